import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { useLayoutEffect } from 'react';
import { DataSaverBanner, ImpersonationMode } from '../components/banners';
import { OldKorvaniTime } from '../serverTime/components/KorvaniTime';
import { GlobalSelectors } from '../shared/globalSelectors';
import { useTexts } from '../texts';
import { TodaysPunches } from './TodaysPunches';

export function TimeClockScreen() {
  const navigation = useNavigation();
  const title = useTexts()('clocking.title.timeClock');
  const mayUseNetwork = useSelector(GlobalSelectors.getConnectivity);
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  return (
    <TodaysPunches
      disabled={mayUseNetwork === false}
      refreshControlID="RefreshControl"
      spinnerID="SpinnerTimeClockScreen"
    >
      <OldKorvaniTime />
      <ImpersonationMode />
      <DataSaverBanner />
    </TodaysPunches>
  );
}
