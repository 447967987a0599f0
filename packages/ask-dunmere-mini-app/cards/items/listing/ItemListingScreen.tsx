/*
 * Shows the results of an item search in two tabs, the store's and the shopping site's. The
 * route's params carry the first answer, and both tab views get them whole, so each pages on by
 * itself from there. The chosen tab is kept here as an index into `routes`.
 */
import { TabBar, TabView } from '@velmora/ui-components/tabView';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '../../../components/Text';
import { useTitle } from '../../../hooks/useTitle';
import type { ScreenProps } from '../../../routes';
import { logTelemtetryEvent } from '../../../services/reporting';
import { Colors } from '../../../theme';
import { SHOPPING_SITE } from '../shoppingSite';
import { OnlineView, StoreView } from './tabs';

/**
 * The order matters: the starting index below takes 0 for the store and 1 for online.
 */
const routes = [
  { key: 'store', title: 'At Your Store' },
  { key: 'online', title: SHOPPING_SITE },
];

const renderTabLabel = ({ focused, labelText }: { focused: boolean; labelText?: string }) => (
  <Text bold={focused} align="center" style={styles.label}>
    {labelText}
  </Text>
);

export function ItemListingScreen({ route: { params } }: ScreenProps<'ItemListing'>) {
  const { search, tabFocus = 'store' } = params;
  // Without a tabFocus the store tab opens, and any value other than 'store' opens the online one.
  // It is read on the first render only, so later params don't move the tab.
  const [index, setIndex] = useState(tabFocus === 'store' ? 0 : 1);
  useTitle(search || 'Search Results');

  function onIndexChange(chosen: number) {
    setIndex(chosen);
    logTelemtetryEvent('item_listing_tab_change', { tab: routes[chosen]?.key });
  }

  return (
    <TabView
      navigationState={{ index, routes }}
      commonOptions={{ label: renderTabLabel }}
      renderScene={({ route }) =>
        route.key === 'store' ? <StoreView {...params} /> : <OnlineView {...params} />
      }
      renderTabBar={bar => <TabBar {...bar} style={styles.bar} indicatorStyle={styles.indicator} />}
      onIndexChange={onIndexChange}
    />
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.white },
  indicator: { height: 3, backgroundColor: Colors.blue007 },
  // The bar lays the bold label over the plain one, so both take the room of the wider.
  label: { minWidth: 130 },
});
