import { KorvaniTime } from '../serverTime/components/KorvaniTime';
import { TodaysPunches } from './TodaysPunches';

/** The "Today" tab. Header and banners belong to the tabs around it. */
export const NewTimeClockScreen = () => (
  <TodaysPunches refreshControlID="refreshControl" spinnerID="SpinnerNewTimeClockScreen">
    <KorvaniTime />
  </TodaysPunches>
);
