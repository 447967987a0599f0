/*
 * Shows one item and, below it, the stores near the user's own one, in pages of five. The position
 * comes from the site configuration in the global store; a load keyed on it fetches the stores and
 * takes out the user's own, and the paging hook feeds what is left to the list. The next page is
 * asked for in two ways: when the list reports its end, and when its content has changed size but
 * still leaves room. Each row then looks up its own stock.
 */
import { getSiteConfigLocation, getUserSiteWithDc, useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Empty } from '../../components/Empty';
import { Picture } from '../../components/Picture';
import { Bold, Text } from '../../components/Text';
import { usePaginateList } from '../../hooks/usePaginateList';
import type { MainRoutes } from '../../routes';
import { dataOf } from '../../services/client';
import { VelmoraApi } from '../../services/VelmoraApi';
import { getPlaceName } from '../../state/selectors';
import { Colors, layout, Metrics } from '../../theme';
import { StoreAvailabilityItem } from './StoreAvailabilityItem';

const PAGE_SIZE = 5;
/** How near its end the list takes the next page, in heights of itself. */
const END_THRESHOLD = 0.5;

async function fetchOtherStores(ownStore?: string, longitude?: number, latitude?: number) {
  // Tests for undefined and not for falsy values, since 0 is a valid longitude or latitude. Thrown
  // inside an async function, the error reaches the caller as a rejected promise.
  if (longitude === undefined || latitude === undefined) throw new Error("The store's position is not known");
  const { nearbyStoresList } = await dataOf(VelmoraApi.getNearbyStores(longitude, latitude));
  // Compared as numbers, so that "0123" and 123 are the same store. Without an own store the right
  // side is NaN, which differs from everything, and the whole list stays.
  return nearbyStoresList.filter(({ storeNbr }) => Number(storeNbr) !== Number(ownStore));
}

interface Props {
  /** Item information makes one up: it shows the screen in a sheet, without a navigator. */
  readonly route: { readonly params: MainRoutes['NearbyAvailability'] };
}

export function NearbyAvailabilityScreen({ route }: Props) {
  const { title, upc, image } = route.params.item;
  const ownStore = useSelector(getUserSiteWithDc);
  const place = useSelector(getPlaceName);
  // The empty object lets the destructuring work before there is a location; both values are then
  // undefined and the fetch rejects.
  const { longitude, latitude } = useSelector(getSiteConfigLocation) ?? {};
  const stores = useAsync(() => fetchOtherStores(ownStore, longitude, latitude), [longitude, latitude]);
  const { list, loadNextPage } = usePaginateList(stores.result ?? [], PAGE_SIZE);
  // A ref, because a new height needs no render. It starts at 0, and no content is lower than
  // that, so nothing is loaded from here before the first layout.
  const visibleHeight = useRef(0);

  return (
    <View style={styles.page}>
      <View style={[layout.block, layout.row, layout.ruleBelow]}>
        <Picture uri={image} size={Metrics.images.large} />
        <View style={[layout.fill, layout.stack]}>
          <Text bold numberOfLines={2}>
            {title}
          </Text>
          {upc ? (
            <Text size="small" style={styles.tag}>
              UPC <Bold>{upc}</Bold>
            </Text>
          ) : null}
        </View>
      </View>
      <FlatList
        testID="NearbyStoresList"
        data={list}
        keyExtractor={({ storeNbr }) => String(storeNbr)}
        renderItem={({ item, index }) => <StoreAvailabilityItem {...item} upc={upc} index={index} />}
        onEndReached={loadNextPage}
        onEndReachedThreshold={END_THRESHOLD}
        onLayout={({ nativeEvent }) => {
          visibleHeight.current = nativeEvent.layout.height;
        }}
        // Rows that come after the list has opened do not always make it report its end, and where they leave room
        // on the screen it cannot be scrolled to report it either.
        onContentSizeChange={(_, height) => {
          // The same limit as the list's own threshold, seen from the top. In a list 600 high it
          // is 900: five rows of 120 make 600 and bring the next page, ten make 1200 and stop it.
          if (height < (1 + END_THRESHOLD) * visibleHeight.current) loadNextPage();
        }}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          <Empty
            fetching={stores.fetching}
            fetchingError={stores.error}
            errorMsg="Unable to get nearby stores"
            emptyMsg={`No stores found near ${place}`}
            onRetry={stores.reload}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: Metrics.margins.base, backgroundColor: Colors.grayF6 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: Metrics.margins.base,
    paddingVertical: Metrics.margins.xxsmall,
    borderRadius: Metrics.radius.tag,
    backgroundColor: Colors.grayF1,
  },
});
