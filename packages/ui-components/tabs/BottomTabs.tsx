/*
 * Draws a row of tabs from a configured list and marks the one whose id equals the navigator's
 * current route name. A press goes out through `onTabChange`, and the mark moves once the caller
 * hands in a new `state`.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { BackgroundGrey, White } from '../constants';
import { useIsNarrow } from '../utils/useIsNarrow';
import { renderTab, type TabBarItem } from './renderTab';

interface BottomTabsProps {
  /** The list alone gives the order; `centerTab` is not read. */
  readonly config: { readonly navList?: readonly TabBarItem[]; readonly centerTab?: string };
  /** The caller does the navigating; the mark follows the navigator. */
  readonly onTabChange: (item: TabBarItem) => void;
  /**
   * Without it no tab is marked. `index` points into `routeNames`, not into `navList`, which may
   * differ in order and length.
   */
  readonly state?: { readonly routeNames: readonly string[]; readonly index: number };
}

export function BottomTabs(props: BottomTabsProps) {
  return (
    <ErrorBoundary errorMessage="error while rendering Bottom Tab Navigation" testID="bottom-tab-navigator">
      <TabRow {...props} />
    </ErrorBoundary>
  );
}

/**
 * A component of its own, since an error boundary catches only what is thrown below it, and that
 * has to include these hooks.
 */
function TabRow({ config: { navList }, onTabChange, state }: BottomTabsProps) {
  const insets = useSafeAreaInsets();
  const isNarrow = useIsNarrow();
  // Stands after the hooks, which must run on each render. An empty array passes and gives an
  // empty row.
  if (!Array.isArray(navList)) return null;

  const markedId = state?.routeNames[state.index];
  return (
    <View
      role="tablist"
      testID="bottom-tab"
      style={[styles.row, { paddingBottom: insets.bottom }, isNarrow && styles.narrow]}
    >
      {navList.map((item, index) => renderTab(item, index, pressed => onTabChange(pressed), markedId))}
    </View>
  );
}

const styles = StyleSheet.create({
  narrow: { paddingHorizontal: 0 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    backgroundColor: White,
    ...Platform.select({
      android: { elevation: 24, borderTopWidth: 3, borderTopColor: BackgroundGrey },
      default: { boxShadow: '0 -4px 6px rgba(0, 0, 0, 0.1)' },
    }),
  },
});
