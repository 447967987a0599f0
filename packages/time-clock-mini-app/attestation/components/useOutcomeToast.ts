import type { Moment } from '@velmora/dates';
import { useDayText } from '../../components/useDayText';
import { SHORT_MONTH_DAY } from '../../shared/timeFormats';
import { ClockAppActions } from '../../state/clockApp';

/** Makes the toast that tells what has become of a day. */
export function useOutcomeToast() {
  const dayText = useDayText();
  return (day: Moment, isAttested: boolean) =>
    ClockAppActions.setToastMessage([
      dayText(day, SHORT_MONTH_DAY),
      `clocking.punchAttestation.${isAttested ? 'confirmToast' : 'notConfirmToast'}`,
    ]);
}
