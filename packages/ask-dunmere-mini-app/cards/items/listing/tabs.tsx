/*
 * Fills the two tabs of the item listing. Both views start from the same answer and page on with
 * usePagedItems, but read different fields of it, and hand the result to ItemPages. The store view
 * adds a map whose pins narrow the list to one aisle; that choice is local state and filters only
 * the items already loaded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../components/Text';
import { TextButton } from '../../../components/TextButton';
import { getAllItemLocations } from '../../../format/products';
import { joined, phrase } from '../../../format/words';
import { InStoreMap } from '../../../map/InStoreMap';
import type { LookupItem } from '../../../model/items';
import type { MainRoutes } from '../../../routes';
import { isAndroid, layout, Metrics } from '../../../theme';
import { ItemCard } from '../ItemCard';
import { SHOPPING_SITE } from '../shoppingSite';
import { ItemPages } from './ItemPages';
import { usePagedItems } from './usePagedItems';

type Listing = MainRoutes['ItemListing'];

/**
 * Where phrase gives nothing for the search, the sentence says "it" in its place.
 */
const NotFound = ({ search }: Pick<Listing, 'search'>) => (
  <View style={[layout.padded, layout.stack, styles.notFound]}>
    <Text bold size="regular" align="center">
      {joined(' ', "We didn't find", phrase`"${search}"` ?? 'it', 'in your store.')}
    </Text>
    <Text align="center">
      {`Please open the ${SHOPPING_SITE} tab, check your spelling or use different keywords and try again.`}
    </Text>
  </View>
);

/**
 * One matching location is enough, so an item kept in several places shows under each of them.
 */
const standsIn = (aisle: string) => (item: LookupItem) =>
  getAllItemLocations([item]).some(location => location.includes(aisle));

export function StoreView(listing: Listing) {
  const pages = usePagedItems(listing, page => [page.items, page.nextPageStore]);
  const [aisle, setAisle] = useState<string>();
  // Worked out on each render, so pages that arrive while an aisle is chosen are filtered too.
  const shown = aisle ? pages.items.filter(standsIn(aisle)) : pages.items;

  // Tests the loaded items and not the filtered ones, so an aisle without matches keeps the map
  // and the button back to all results.
  if (pages.items.length === 0) return <NotFound search={listing.search} />;
  return (
    <ItemPages
      pages={pages}
      shown={shown}
      count={aisle ? shown.length : listing.totalInStore}
      besideCount={
        aisle && (
          <TextButton testID="SeeAllBtn" onPress={() => setAisle(undefined)}>
            See all results
          </TextButton>
        )
      }
      above={
        listing.storeNbr ? (
          <InStoreMap
            storeNbr={String(listing.storeNbr)}
            locations={[...new Set(getAllItemLocations(pages.items))]}
            selectedLocation={aisle}
            zoomLevel={isAndroid ? 1 : 2}
            onPinClicked={setAisle}
            style={styles.map}
          />
        ) : undefined
      }
      renderCard={(item, index) => <ItemCard item={item} testID={`StoreView-${index}`} />}
    />
  );
}

/**
 * Each card gets a copy of its item with domainBuyCode set to ONLINE_ONLY, so the loaded items
 * stay as they came.
 */
export function OnlineView(listing: Listing) {
  const pages = usePagedItems(listing, page => [page.onlineGmItems, page.nextPageOnlineGm]);
  return (
    <ItemPages
      pages={pages}
      shown={pages.items}
      count={listing.totalOnlineGm}
      renderCard={(item, index) => (
        <ItemCard
          item={{ ...item, domainBuyCode: 'ONLINE_ONLY' }}
          showBadges={false}
          testID={`OnlineView-${index}`}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  map: { height: 175 },
  notFound: { marginTop: 2 * Metrics.margins.listBottom },
});
