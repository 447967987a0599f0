/*
 * Shows the inventory of the item on screen: on-hand, sales floor and backroom quantities, with
 * buttons to report it out of stock, see its locations and check nearby stores. The numbers come
 * from the store through selectors, while the parent supplies retry, on-hand editing and the
 * scanning props, which pass through untouched to TotalInventory. A failure swaps the quantities
 * and their buttons for an error card, but leaves the header and the nearby sheet in place. App
 * config flags decide which actions appear.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { LinkButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { bold, Card, Colors, ErrorCard, LoadableView, VerticalDivider } from '../../kit';
import { type ItemInfoRoutes, ROUTES } from '../../routes';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import {
  inventoryLoadingSelector,
  itemInfoAdditionalSelector,
  itemInfoLoadingSelector,
  itemLocationAvailabilitySelector,
  locationsFailedSelector,
  salesFloorQtySelector,
} from '../../state/selectors';
import { appConfigSelector } from '../../state/shellSelectors';
import { ItemLocationInfoColumn } from './ItemLocationInfoColumn';
import { NearbyStoresSheet } from './NearbyStoresSheet';
import { TotalInventory } from './TotalInventory';
import type { OutLocationScanning } from './useOutOfStock';

interface ItemLocationInfoCardProps extends OutLocationScanning {
  readonly onRetry: () => void;
  readonly onEditOnHand: () => void;
}

/**
 * Reads its own data from the store, so the selectors for the three columns run only while the
 * card is not showing an error.
 */
function Quantities({ onEditOnHand }: Pick<ItemLocationInfoCardProps, 'onEditOnHand'>) {
  const { enableCounts } = useSelector(appConfigSelector);
  const { onHandQty } = useSelector(itemInfoAdditionalSelector);
  const { salesFloorLocations, backroomAvailability, backroomQty } = useSelector(
    itemLocationAvailabilitySelector,
  );
  const isLoading = useSelector(inventoryLoadingSelector);
  const salesFloorQty = useSelector(salesFloorQtySelector);
  // Destructuring takes the first sales floor location and throws on an empty list, so the
  // selector has to supply at least one entry. The backroom list may be empty, which is why its
  // first entry is read with "?." below.
  const [{ finalDisplayName, displayName, location }] = salesFloorLocations;

  return (
    <View style={styles.columns}>
      <ItemLocationInfoColumn
        title={TEXTS.ON_HAND_QTY}
        isLoading={isLoading}
        quantity={onHandQty}
        coloredQty
        showEditOnHand={enableCounts}
        editOnHandLinkButtonHandler={onEditOnHand}
      />
      <VerticalDivider />
      <ItemLocationInfoColumn
        title={TEXTS.SALES_FLOOR}
        isLoading={isLoading}
        quantity={salesFloorQty}
        showLocation
        location={finalDisplayName || displayName || location}
        totalLocations={salesFloorLocations.length}
      />
      <VerticalDivider />
      <ItemLocationInfoColumn
        title={TEXTS.BACKROOM}
        isLoading={isLoading}
        quantity={backroomQty}
        showLocation
        location={backroomAvailability[0]?.displayName}
        totalLocations={backroomAvailability.length}
      />
    </View>
  );
}

/**
 * The rest props are exactly those of OutLocationScanning; a prop added to this card must be taken
 * out by name here, or it ends up in TotalInventory.
 */
export function ItemLocationInfoCard({ onRetry, onEditOnHand, ...scanning }: ItemLocationInfoCardProps) {
  const navigation = useNavigation<NavigationProp<ItemInfoRoutes>>();
  const config = useSelector(appConfigSelector);
  const { primeGtin14, replenishGroupNumber, error } = useSelector(itemInfoAdditionalSelector);
  const isLoading = useSelector(inventoryLoadingSelector);
  // Counts as a failure only once loading is over, so a retry shows the loaders and not the error
  // card of the attempt before. An item error shows at once.
  const locationsFailed = useSelector(locationsFailedSelector);
  const isItemLoading = useSelector(itemInfoLoadingSelector);
  // After a failure the locations are never asked for, but other stores need only the item.
  const canCheckNearby = error ? !isItemLoading : !isLoading;
  // Kept here and not in the header button, so the sheet stays open if the button disappears while
  // the inventory loads again.
  const [isNearbyOpen, setIsNearbyOpen] = useState(false);

  // Both opening and closing go through here, so that each expanded event gets its collapsed
  // counterpart when the user dismisses the sheet.
  function showNearby(isOpen: boolean) {
    const event = isOpen ? TelemetryConstants.BOTTOMSHEET_EXPANDED : TelemetryConstants.BOTTOMSHEET_COLLAPSED;
    telemetryService.event(event, { bottomSheet: 'check_nearby_stores', primeGtin14 });
    setIsNearbyOpen(isOpen);
  }

  // Sends no telemetry itself. TotalInventory calls it after an event of its own, and
  // viewAllLocations adds the event for the plain button.
  const openLocations = () => navigation.navigate(ROUTES.LOCATION_PAGE);

  function viewAllLocations() {
    telemetryService.event(TelemetryConstants.LOCATION_DETAILS_OPENED, {
      replId: replenishGroupNumber,
      primeGtin: primeGtin14,
    });
    openLocations();
  }

  // Shared by both buttons, so their loaders match. Once loading ends, style is false, which React
  // Native ignores, and each button takes its natural size.
  const buttonPlace = { isLoading, style: isLoading && styles.buttonLoader };

  return (
    <Card>
      <View style={styles.header}>
        <FontIcon name="package" size={30} color={Colors.black} />
        <Text role="heading" style={styles.title}>
          {TEXTS.INVENTORY_TITLE}
        </Text>
        {config.enableCheckNearbyStores && canCheckNearby && (
          <LinkButton small onPress={() => showNearby(true)}>
            {TEXTS.CHECK_NEARBY}
          </LinkButton>
        )}
      </View>
      {error || (locationsFailed && !isLoading) ? (
        <ErrorCard isCircleWarning retry={onRetry} />
      ) : (
        <>
          <Quantities onEditOnHand={onEditOnHand} />
          <View style={styles.buttons}>
            {config.enableItemOutOfStock && (
              <LoadableView {...buttonPlace}>
                <TotalInventory
                  accessibilityLabelPrefix={`${ROUTES.INFORMATION_PAGE} total inventory`}
                  onSeeAllLocations={openLocations}
                  {...scanning}
                />
              </LoadableView>
            )}
            {config.enableViewAllLocations && (
              <LoadableView {...buttonPlace}>
                <SecondaryButton small onPress={viewAllLocations}>
                  {TEXTS.VIEW_ALL_LOCATIONS_TEXT}
                </SecondaryButton>
              </LoadableView>
            )}
          </View>
        </>
      )}
      {config.enableCheckNearbyStores && isNearbyOpen && (
        <NearbyStoresSheet onDismiss={() => showNearby(false)} />
      )}
    </Card>
  );
}

/**
 * Half of the loader's height of 32 gives its radius of 16, and the hidden overflow clips the
 * loading animation to that pill shape.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 12 },
  title: { ...bold(16, 24, Colors.black), flex: 1 },
  columns: { flexDirection: 'row' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 16 },
  buttonLoader: { width: 136, height: 32, borderRadius: 16, overflow: 'hidden' },
});
