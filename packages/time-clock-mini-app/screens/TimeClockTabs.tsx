import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Subheader, Subheader2 } from '@velmora/xnr-shared-components';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { SceneMap, TabBar, TabView } from 'react-native-tab-view';
import { DataSaverBanner, ImpersonationMode } from '../components/banners';
import { PunchLogActions, PunchLogSelectors, TimeClockTab } from '../state/punchLog';
import { DlxSelectors } from '../state/remoteConfig';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { NewTimeClockScreen } from './NewTimeClockScreen';
import { PunchLogTab } from './PunchLogTab';
import { RefreshButton } from './RefreshButton';
import { TimeClockScreen } from './TimeClockScreen';

const renderScene = SceneMap({ today: NewTimeClockScreen, punchLog: PunchLogTab });

function TabLabel({ focused, labelText }: { readonly focused: boolean; readonly labelText?: string }) {
  const Label = focused ? Subheader2 : Subheader;
  return (
    <Label numberOfLines={1} style={[styles.label, focused && styles.focusedLabel]}>
      {labelText}
    </Label>
  );
}

function Tabs({ index }: { readonly index: number }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { width } = useWindowDimensions();
  const routes = (['today', 'punchLog'] as const).map(key => ({ key, title: t(`clocking.title.${key}`) }));
  return (
    <>
      <ImpersonationMode />
      <DataSaverBanner />
      <TabView
        navigationState={{ index, routes }}
        initialLayout={{ width }}
        commonOptions={{ label: label => <TabLabel {...label} /> }}
        renderScene={renderScene}
        renderTabBar={bar => <TabBar {...bar} style={styles.bar} indicatorStyle={styles.indicator} />}
        onIndexChange={chosen => dispatch(PunchLogActions.setTabViewInitialValue(chosen))}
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

  const title = t(showsToday ? 'clocking.title.timeClock' : 'clocking.title.punchLog');
  useLayoutEffect(() => {
    navigation.setOptions({ title, headerRight: () => showsToday && <RefreshButton /> });
  }, [navigation, title, showsToday]);

  return isTabbed ? <Tabs index={index} /> : <TimeClockScreen />;
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.white },
  indicator: {
    height: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colors.assistantPrimary,
  },
  // The bar lays the bold label over the plain one, so both take the room of the wider.
  label: { minWidth: 150, textAlign: 'center', color: colors.subHeaderText },
  focusedLabel: { color: colors.headerText },
});
