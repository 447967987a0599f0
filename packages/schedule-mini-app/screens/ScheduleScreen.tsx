/*
 * Shows the calendar and the requests of the associate as two tabs, with a refresh button in the
 * header and a notice below. The selected tab is state of ScheduleScreen: presses on TabBar and
 * changes made by TabView both set it, and it decides what the refresh button reloads. Route
 * params can choose the tab and bring a text for the notice.
 */
import { TabView } from '@velmora/ui-components/tabView';
import { Subheader, Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CalendarScreen } from '../calendar/CalendarScreen';
import { Notice, useNotice } from '../components/Notice';
import { MyRequestsScreen } from '../requests/MyRequestsScreen';
import type { ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { RefreshButton } from './RefreshButton';

/**
 * The order counts: the position in this list is the tab index, while `key` decides which scene is
 * rendered.
 */
const TABS = [
  { key: 'schedule', text: 'scheduleIndex.my_schedule' } as const,
  { key: 'myRequests', text: 'scheduleIndex.my_requests' } as const,
];
/**
 * The position of `myRequests` in TABS. The two have to change together.
 */
const REQUESTS_TAB = 1;

function TabBar({
  selected,
  onSelect,
}: {
  readonly selected: number;
  readonly onSelect: (index: number) => void;
}) {
  const t = useTexts();
  return (
    <View role="tablist" style={styles.bar}>
      {TABS.map(({ key, text }, index) => (
        <Touchable
          key={key}
          accessibilityRole="tab"
          aria-selected={index === selected}
          style={styles.tab}
          onPress={() => onSelect(index)}
        >
          {index === selected ? (
            <>
              <Subheader2 style={styles.selectedTitle}>{t(text)}</Subheader2>
              <View style={styles.indicator} />
            </>
          ) : (
            <Subheader style={styles.title}>{t(text)}</Subheader>
          )}
        </Touchable>
      ))}
    </View>
  );
}

export function ScheduleScreen(props: ScreenProps<'scheduleNav.schedule'>) {
  const { navigation } = props;
  const { params } = props.route;
  // Read at the first render, so that the right tab is there from the start. A later `tabIndex`
  // has no effect.
  const [tab, setTab] = useState(
    params?.tabIndex === REQUESTS_TAB || params?.showRequests ? REQUESTS_TAB : 0,
  );
  const [notice, showNotice] = useNotice();

  // Handles params that arrive while the screen is already mounted, as when another screen
  // navigates back to it. Params without `showRequests` leave the tab as the user had it.
  useEffect(() => {
    if (params?.showRequests) setTab(REQUESTS_TAB);
    if (params?.snackbarMessage) showNotice(params.snackbarMessage);
  }, [params, showNotice]);

  // Runs before the frame is painted, so the header does not first appear without its button. It
  // runs again on a change of tab, or the button would go on reloading the other one.
  useLayoutEffect(() => {
    const reloads = tab === REQUESTS_TAB ? 'myRequests' : 'schedule';
    navigation.setOptions({ headerRight: () => <RefreshButton reloads={reloads} showNotice={showNotice} /> });
  }, [navigation, tab, showNotice]);

  return (
    <>
      <TabView
        navigationState={{ index: tab, routes: TABS }}
        renderTabBar={() => <TabBar selected={tab} onSelect={setTab} />}
        renderScene={({ route }) =>
          route.key === 'schedule' ? <CalendarScreen {...props} /> : <MyRequestsScreen />
        }
        onIndexChange={setTab}
      />
      <Notice text={notice} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: Colors.SilverGray,
    backgroundColor: Colors.White,
  },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  title: { color: Colors.CharcoalGray },
  selectedTitle: { color: Colors.Black },
  indicator: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: Colors.Blue100,
  },
});
