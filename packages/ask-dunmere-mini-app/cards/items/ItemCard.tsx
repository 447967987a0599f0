/*
 * Shows one item as a card that can be pressed, with an optional map on top and a footer for
 * stock, seller or both. What the footer holds is worked out from the item's inventory and seller.
 * The card, its title and the link to more locations share one press handler, which picks the
 * screen from the app config and from how the item is sold.
 */
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { getTestProps } from '../../components/getTestProps';
import { getLocations, isOnlineOnly } from '../../format/products';
import { useAppConfig } from '../../hooks/useAppConfig';
import type { LookupItem } from '../../model/items';
import { getItemInfoEnabled } from '../../state/selectors';
import { layout } from '../../theme';
import {
  InventoryDetails,
  MapHeader,
  PrimaryInfo,
  SalesFloorLocations,
  SupplierDetails,
} from './cardSections';
import { openItemInfo, openNearbyStores } from './itemActions';

interface Props {
  readonly item: LookupItem;
  /** Above the card, when the item has a store and a place in it. */
  readonly includeMap?: boolean;
  readonly showBadges?: boolean;
  readonly noMargin?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

/**
 * noMargin and style stay in frame and go to ChatCard as they are. They are spread before the
 * card's own props, so they cannot replace its press handler or padding.
 */
export function ItemCard({ item, includeMap, showBadges = true, titleStyle, testID, ...frame }: Props) {
  const linksToItemInfo = useAppConfig('itemInfoCardLinkEnabled', false);
  const isItemInfoEnabled = useSelector(getItemInfoEnabled);
  const { inventory, storeNbr } = item;
  const locations = getLocations(item);
  // At least one of the two parts is shown. Without inventory or seller, an online-only item gets
  // the supplier part and any other item gets the inventory part with its counts missing. An item
  // with both gets both.
  const showsSupplier = !!item.primarySeller || (!inventory && isOnlineOnly(item));
  const showsInventory = !!inventory || !showsSupplier;

  function onPress() {
    // With the link switched on and item info disabled, pressing an item that is not online only
    // does nothing.
    if (!linksToItemInfo || isOnlineOnly(item)) navigate('ItemDetails', { item });
    else if (isItemInfoEnabled) openItemInfo(item, 'item_card');
  }

  // The map's condition ends in null rather than in a bare &&, so that an empty storeNbr is not
  // itself handed to React Native as a child outside a Text.
  return (
    <ChatCard {...getTestProps('ItemCard', testID)} {...frame} noPadding holdsButtons onPress={onPress}>
      {includeMap && storeNbr && locations.length > 0 ? (
        <MapHeader storeNbr={storeNbr} locations={locations} />
      ) : null}
      <View style={[layout.padded, styles.grown]}>
        <PrimaryInfo {...{ item, showBadges, titleStyle, onPress }} />
        <ChatCard.Footer bordered>
          {showsInventory && (
            <>
              <InventoryDetails
                {...inventory}
                countMismatchWarningFlag={item.countMismatchWarningFlag}
                onCheckNearbyStores={() => openNearbyStores(item)}
              />
              <SalesFloorLocations locations={locations} onViewMore={onPress} />
            </>
          )}
          {showsSupplier && <SupplierDetails {...item} />}
        </ChatCard.Footer>
      </View>
    </ChatCard>
  );
}

const styles = StyleSheet.create({ grown: { flexGrow: 1 } });
