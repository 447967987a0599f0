import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { TabView } from '@velmora/ui-components/tabView';
import { useLayoutEffect, useState } from 'react';
import { SceneMap } from 'react-native-tab-view';
import { DataSaverBanner, ImpersonationMode } from '../components/banners';
import { useTitle } from '../components/useTitle';
import { PunchLogActions, PunchLogSelectors, TimeClockTab } from '../state/punchLog';
import { DlxSelectors } from '../state/remoteConfig';
import { useTexts } from '../texts';
import { NewTimeClockScreen } from './NewTimeClockScreen';
import { PunchLogTab } from './PunchLogTab';
import { RefreshButton } from './RefreshButton';
import { TabBar } from './TabBar';
import { TimeClockScreen } from './TimeClockScreen';

const renderScene = SceneMap({ today: NewTimeClockScreen, punchLog: PunchLogTab });

function Tabs({ index }: { readonly index: number }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const routes = (['today', 'punchLog'] as const).map(key => ({ key, title: t(`clocking.title.${key}`) }));
  const choose = (chosen: number) => dispatch(PunchLogActions.setTabViewInitialValue(chosen));
  return (
    <>
      <ImpersonationMode />
      <DataSaverBanner />
      <TabView
        navigationState={{ index, routes }}
        // Today is always there, since it loads the time and the zone for both.
        lazy={({ route }) => route.key === 'punchLog'}
        // In the punch log a sideways stroke turns the calendar.
        swipeEnabled={index === TimeClockTab.today}
        renderScene={renderScene}
        renderTabBar={() => (
          <TabBar titles={routes.map(route => route.title)} index={index} onChoose={choose} />
        )}
        onIndexChange={choose}
      />
    </>
  );
}

/** The time clock as the widgets open it: with the punch log beside it where both switches are on. */
export function TimeClockTabs() {
  const t = useTexts();
  const navigation = useNavigation();
  const showsTabs = useSelector(DlxSelectors.getIsTimeClockTabsVisible);
  // Taken once, so that no tab comes or goes under someone's finger.
  const [hasPunchLog] = useState(useSelector(DlxSelectors.getIsPunchLogVisible));
  const index = useSelector(PunchLogSelectors.getTabViewInitialTab);
  const isTabbed = showsTabs && hasPunchLog;
  const showsToday = !isTabbed || index === TimeClockTab.today;

  useTitle(t(showsToday ? 'clocking.title.timeClock' : 'clocking.title.punchLog'));
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <RefreshButton isForPunchLog={!showsToday} /> });
  }, [navigation, showsToday]);

  return isTabbed ? <Tabs index={index} /> : <TimeClockScreen />;
}
