/*
 * Lays out a few items of an answer in a strip, with a store map in front and a card for the
 * remainder behind. In-store items take the first places and online ones fill what is left. The
 * totals of the answer, not the lengths of its lists, decide where the remainder is said to be
 * sold. The map and the remainder card both open the full listing and differ only in the tab they
 * ask for.
 */
import { navigate } from '@velmora/shared-navigation';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { Rows, Strip } from '../../components/Rows';
import { Text } from '../../components/Text';
import { getAllItemLocations } from '../../format/products';
import { InStoreMap } from '../../map/InStoreMap';
import type { ItemAnswer } from '../../model/items';
import type { CardProps } from '../../model/messages';
import { Colors, isIos, layout, Metrics } from '../../theme';
import { ItemCard } from './ItemCard';

/**
 * Limit for in-store and online items together, not for each list.
 */
const MOST_SHOWN = 5;

interface StoreMapCardProps {
  readonly storeNbr: string;
  readonly locations: readonly string[];
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

function StoreMapCard({ onPress, style, ...map }: StoreMapCardProps) {
  return (
    <ChatCard testID="StoreMap" noMargin noPadding onPress={onPress} style={[styles.narrow, style]}>
      <InStoreMap {...map} snapshot zoomLevel={isIos ? 10 : 8} style={styles.map} />
    </ChatCard>
  );
}

interface MoreItemsCardProps {
  readonly count: number;
  /** Where the others are sold. */
  readonly store: boolean;
  readonly online: boolean;
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * With both flags set the text reads 'sold in store', then 'and online' on a second line; with one
 * flag only that place is named.
 */
const MoreItemsCard = ({ count, store, online, onPress, style }: MoreItemsCardProps) => (
  <ChatCard testID="MoreItems" noMargin onPress={onPress} style={[styles.narrow, styles.more, style]}>
    <View style={[layout.centered, layout.fill]}>
      <Text bold size="h5" align="center" color={Colors.white}>{`+${count} more`}</Text>
      <Text align="center" color={Colors.white}>
        {`sold ${[store && 'in store', online && 'online'].filter(Boolean).join('\nand ')}`}
      </Text>
    </View>
    <Text underline align="center" color={Colors.white}>
      View all
    </Text>
  </ChatCard>
);

/** Several items side by side, between their map and the way to all the others. */
export function ItemList({ message }: CardProps<ItemAnswer>) {
  // The defaults cover undefined only. A null total still counts as 0 in the sums below, but a
  // null list would make the spread throw, so the lists must arrive as arrays.
  const { items, onlineGmItems = [], totalInStore = 0, totalOnlineGm = 0, searchTerm } = message;
  // String would turn a missing number into the word 'undefined', which passes the check for ''
  // below. ProductLookupList therefore puts the number through joined first.
  const storeNbr = String(message.storeNbr);
  const locations = getAllItemLocations(items);
  const shown = [...items, ...onlineGmItems].slice(0, MOST_SHOWN);
  // With two items in each list and totals of 9 and 9, four are shown and the count is 14.
  const count = totalInStore + totalOnlineGm - shown.length;
  const store = totalInStore > MOST_SHOWN;
  // Online items have only the places that in-store items leave free. With totals of 3 and 4 two
  // places are left, so online is true while store is false, and the remainder card opens the
  // online tab.
  const online = totalOnlineGm > Math.max(MOST_SHOWN - totalInStore, 0);

  // Passes the whole answer along, with its search term under the name search.
  const openListing = (tabFocus: string) =>
    navigate('ItemListing', { ...message, search: searchTerm, tabFocus });

  // Each item is copied with storeNbr because a press hands over the item alone, and the map of
  // the details screen needs the number.
  return (
    <Strip>
      {storeNbr !== '' && locations.length > 0 && (
        <StoreMapCard storeNbr={storeNbr} locations={locations} onPress={() => openListing('store')} />
      )}
      <Rows of={shown}>
        {(item, { index }) => (
          <ItemCard
            item={{ ...item, storeNbr }}
            noMargin
            testID={`ItemList-${index}`}
            titleStyle={styles.title}
          />
        )}
      </Rows>
      {count > 0 && (
        <MoreItemsCard
          {...{ count, store, online }}
          onPress={() => openListing(store ? 'store' : 'online')}
        />
      )}
    </Strip>
  );
}

const styles = StyleSheet.create({
  narrow: { width: 144 },
  map: { flex: 1, borderRadius: Metrics.radius.card },
  more: { backgroundColor: Colors.blue007 },
  title: { width: 215 },
});
