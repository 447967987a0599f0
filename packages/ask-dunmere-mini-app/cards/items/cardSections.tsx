/*
 * Holds the sections that ItemCard stacks: map, picture with title and price, stock counts, sales
 * floor locations and supplier. The sections decide how a missing value looks, while ItemCard
 * decides which of them appear. Presses are passed in as callbacks, and only the free shipping
 * line reads the global store. That line and the text for unknown shipping are shared with the
 * details screen, so both places word it alike.
 */
import { useSelector } from '@velmora/global-store';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../../components/Icon';
import { Bold, Text } from '../../components/Text';
import { TextButton } from '../../components/TextButton';
import { NOT_AVAILABLE } from '../../format/numbers';
import {
  getAllAisleLocations,
  getFirstUniqueLocation,
  getProductPrice,
  isOnlineOnly,
} from '../../format/products';
import { InStoreMap } from '../../map/InStoreMap';
import type { Inventory, ItemLocation, LookupItem } from '../../model/items';
import { getPlaceName } from '../../state/selectors';
import { Colors, layout, Metrics } from '../../theme';
import { ItemImage, Quantity, SoldOnlineBadge, Upc } from './itemParts';

interface Located {
  readonly locations: readonly ItemLocation[];
}

/**
 * The map wants plain aisle names, so the location records are converted first. The rounded upper
 * corners follow the card, which has no padding around the map.
 */
export const MapHeader = ({ storeNbr, locations }: Located & { readonly storeNbr: string }) => (
  <InStoreMap
    snapshot
    zoomLevel={2}
    storeNbr={storeNbr}
    locations={getAllAisleLocations(locations)}
    style={styles.map}
  />
);

/**
 * Labels and values are two blocks of text lined up only by their line breaks, so a new row has to
 * be added to both in the same position. A number of 0 counts as not available.
 */
const Identifiers = ({ itemNumber, departmentNumber, upc }: LookupItem) => (
  <View style={layout.row}>
    <Text size="small">{'Item #\nDept\nUPC'}</Text>
    <Text size="small" color={Colors.gray2e2}>
      {`${itemNumber || NOT_AVAILABLE}\n${departmentNumber || NOT_AVAILABLE}\n`}
      <Upc upc={upc} />
    </Text>
  </View>
);

interface PrimaryInfoProps {
  readonly item: LookupItem;
  readonly showBadges: boolean;
  readonly titleStyle?: StyleProp<ViewStyle>;
  readonly onPress: () => void;
}

/**
 * titleStyle takes the place of the filling layout instead of adding to it; ItemList uses this to
 * give titles a fixed width. The picture stays outside the Touchable because it has a press of its
 * own, which enlarges it.
 */
export const PrimaryInfo = ({ item, showBadges, titleStyle, onPress }: PrimaryInfoProps) => (
  <View style={styles.primary}>
    <ItemImage item={item} size={Metrics.images.large} />
    <Touchable onPress={onPress} style={[styles.words, titleStyle ?? layout.fill]}>
      <Text bold numberOfLines={2}>
        {item.title}
      </Text>
      <Text size="regular" color={Colors.gray2e2}>
        {getProductPrice(item)}
      </Text>
      {showBadges && (isOnlineOnly(item) ? <SoldOnlineBadge /> : <Identifiers {...item} />)}
    </Touchable>
  </View>
);

/**
 * Extends Inventory so that ItemCard can spread an item's inventory straight in, even when it is
 * undefined.
 */
interface InventoryProps extends Inventory {
  readonly countMismatchWarningFlag?: boolean;
  readonly onCheckNearbyStores: () => void;
}

export function InventoryDetails({
  onHandQuantity,
  countMismatchWarningFlag: inDoubt,
  ...props
}: InventoryProps) {
  const onHand = { label: 'On hand', count: onHandQuantity, inDoubt };
  // A missing count is treated like 0 here. A count of 3 gives the three columns; 0 or nothing
  // gives only the on-hand figure, next to the button for nearby stores.
  if ((onHandQuantity ?? 0) > 0)
    return (
      <View style={layout.row}>
        <Quantity {...onHand} color={Colors.green28} />
        <Quantity ruled label="Sales floor" count={props.salesFloorQuantity} inDoubt={inDoubt} />
        <Quantity label="Backroom" count={props.backRoomQuantity} inDoubt={inDoubt} />
      </View>
    );
  // An undefined count keeps the default color, so that an unknown stock does not look like the
  // red of a known 0.
  return (
    <View style={layout.spread}>
      <Quantity {...onHand} alignStart color={onHandQuantity === undefined ? undefined : Colors.redDE} />
      <SecondaryButton small testID="NearbyStoreBtn" onPress={props.onCheckNearbyStores}>
        Check nearby stores
      </SecondaryButton>
    </View>
  );
}

/**
 * The number in the link is all locations but one: two locations give '+1 more locations'. With an
 * empty list the fallback text is shown, and not in bold.
 */
export const SalesFloorLocations = ({ locations, onViewMore }: Located & { onViewMore(): void }) => (
  <View style={[layout.row, layout.ruleAbove, styles.locations]}>
    <Icon icon="LocationIcon" size={Metrics.icons.xxtiny} />
    <Text bold={locations.length > 0} style={layout.fill}>
      {getFirstUniqueLocation(locations) ?? 'No locations'}
    </Text>
    {locations.length > 1 && (
      <TextButton
        testID="MoreLocationsBtn"
        onPress={onViewMore}
      >{`+${locations.length - 1} more locations`}</TextButton>
    )}
  </View>
);

export const SHIPPING_UNKNOWN = 'Shipping info unavailable';

/**
 * A component of its own because hooks cannot be called conditionally: the place name is read only
 * where free shipping is really rendered.
 */
export const FreeShipping = () => <Text>Free shipping to {useSelector(getPlaceName)}</Text>;

/**
 * ItemCard also shows this for online-only items without a seller, and a seller may lack a display
 * name. Both end in the text for unknown shipping.
 */
export const SupplierDetails = ({ primarySeller, freeShipping }: LookupItem) => (
  <View>
    {primarySeller?.partnerDisplayName ? (
      <Text>
        Sold & shipped by <Bold>{primarySeller.partnerDisplayName}</Bold>
      </Text>
    ) : (
      <Text>{SHIPPING_UNKNOWN}</Text>
    )}
    {freeShipping ? <FreeShipping /> : null}
  </View>
);

const { card } = Metrics.radius;

const styles = StyleSheet.create({
  map: { minHeight: 110, borderTopLeftRadius: card, borderTopRightRadius: card },
  primary: { flexDirection: 'row', alignItems: 'flex-start', gap: Metrics.margins.medium, flexGrow: 1 },
  words: { gap: Metrics.margins.xsmall },
  locations: { paddingTop: Metrics.margins.medium },
});
