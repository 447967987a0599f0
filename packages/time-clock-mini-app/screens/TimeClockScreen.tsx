/*
 * Shows today's punches under the official time and the banners, as a page without tabs. The
 * page's content and the punch buttons belong to TodaysPunches; this screen adds the title, the
 * test names and one more reason to disable the buttons.
 */
import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import { DataSaverBanner, ImpersonationMode } from '../components/banners';
import { useTitle } from '../components/useTitle';
import { OldKorvaniTime } from '../serverTime/components/KorvaniTime';
import { GlobalSelectors } from '../state/globalSelectors';
import { useTexts } from '../texts';
import { RefreshButton } from './RefreshButton';
import { TodaysPunches } from './TodaysPunches';

// A browser cannot pull to refresh, and most failures ask for a refresh.
const browserHeader = Platform.OS === 'web' && { headerRight: () => <RefreshButton /> };

export function TimeClockScreen() {
  const navigation = useNavigation();
  useTitle(useTexts()('clocking.title.timeClock'));
  // Only an explicit false disables the buttons, so a value that is not known yet does not.
  const mayUseNetwork = useSelector(GlobalSelectors.getConnectivity);
  // Off the web browserHeader is false, and spreading false adds no options.
  useLayoutEffect(() => navigation.setOptions({ ...browserHeader }), [navigation]);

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
