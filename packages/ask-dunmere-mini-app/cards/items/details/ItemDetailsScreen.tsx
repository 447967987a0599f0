/*
 * Shows everything known about one item, which arrives complete in the route parameters; nothing
 * is fetched here. Summary and QR code section are present for any item, while stock, map and
 * shipping depend on how the item is sold and which of its fields are filled. Setting the item as
 * VPI is not done here either: the row goes to the chat with a ready sentence as its suggestion.
 */
import { getIsClockedIn, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { IconButton } from '../../../components/IconButton';
import { boldTitle } from '../../../components/ListItem';
import { Bold, Text } from '../../../components/Text';
import { getAllItemLocations, getProductPrice, isSoldInStore } from '../../../format/products';
import { InStoreMap } from '../../../map/InStoreMap';
import type { LookupItem } from '../../../model/items';
import type { ScreenProps } from '../../../routes';
import { getIsStoreUser } from '../../../state/selectors';
import { Colors, layout, Metrics } from '../../../theme';
import { FreeShipping, SHIPPING_UNKNOWN } from '../cardSections';
import { ItemImage } from '../itemParts';
import { InventorySection } from './InventorySection';
import { ItemBadges, ItemBarcode, LaunchSection } from './identifiers';

type Styled = Pick<ViewProps, 'style'>;

/**
 * Knows nothing of the item or of navigation; the screen supplies both through onSetVpi.
 */
const ItemActionRow = ({ onSetVpi, style }: Styled & { onSetVpi(): void }) => (
  <IconButton
    testID="SetVpiBtn"
    icon="TagIcon"
    title="Set as my VPI"
    size={Metrics.icons.xxtiny}
    color={Colors.blue007}
    titleStyle={[boldTitle, { color: Colors.blue007 }]}
    style={[layout.ruleAbove, styles.action, style]}
    onPress={onSetVpi}
  />
);

/**
 * Rendered only for an item with a seller, so the text for unknown shipping covers a seller
 * without a display name.
 */
const ShippingSection = ({ primarySeller, freeShipping, style }: LookupItem & Styled) => (
  <View testID="ItemShipping" style={[layout.block, layout.stack, style]}>
    <Text role="heading" bold size="regular">
      Shipping information
    </Text>
    {primarySeller?.partnerDisplayName ? (
      <Text>
        Sold and shipped by<Bold> {primarySeller.partnerDisplayName}</Bold>
      </Text>
    ) : (
      <Text>{SHIPPING_UNKNOWN}</Text>
    )}
    {freeShipping ? <FreeShipping /> : null}
  </View>
);

export function ItemDetailsScreen({ route }: ScreenProps<'ItemDetails'>) {
  // The item has to bring its own storeNbr, or the map is left out. ItemList and ProductLookupList
  // copy the number of the answer into the item for this.
  const { item } = route.params;
  // Both have to hold: a store user who is not clocked in does not get the VPI row, nor does a
  // clocked-in user who is not a store user.
  const isAtWork = useSelector(state => getIsClockedIn(state) && getIsStoreUser(state));
  // The helper takes a list of items, as ItemList uses it, hence the list of one.
  const locations = getAllItemLocations([item]);

  // The conditions on itemNumber and storeNbr end in null instead of a bare &&, because a 0 left
  // over from them would be rendered outside a Text, which React Native does not allow. For item
  // number 7 the suggestion reads 'Set VPI to 7'.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page} contentContainerStyle={layout.stack}>
      <View style={[layout.block, styles.summary]}>
        <ItemImage item={item} size={130} />
        <Text bold size="h5" align="center">
          {getProductPrice(item)}
        </Text>
        <Text bold size="regular" align="center" numberOfLines={2}>
          {item.title}
        </Text>
        <ItemBadges {...item} />
        <ItemBarcode upc={item.upc} />
        {isAtWork && item.itemNumber && isSoldInStore(item) ? (
          <ItemActionRow onSetVpi={() => navigate('Chat', { suggestion: `Set VPI to ${item.itemNumber}` })} />
        ) : null}
      </View>
      {isSoldInStore(item) && <InventorySection item={item} />}
      {item.storeNbr && locations.length > 0 ? (
        <InStoreMap storeNbr={item.storeNbr} zoomLevel={2} locations={locations} style={styles.map} />
      ) : null}
      {item.primarySeller && <ShippingSection {...item} />}
      <LaunchSection canonicalUrl={item.canonicalUrl} />
    </ScrollView>
  );
}

/**
 * The content of a scroll view has no fixed height to share out, so the map is given its own.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Colors.grayF6 },
  summary: { alignItems: 'center', gap: Metrics.margins.medium },
  action: { alignSelf: 'stretch', gap: Metrics.margins.xsmall, paddingTop: Metrics.margins.medium },
  map: { height: 175 },
});
