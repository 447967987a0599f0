/*
 * Shows the stock and locations of an item, and hosts the shelf-capacity sheet, the on-hand counts
 * and a short toast. The store decides between a spinner, an error card with a retry and the
 * location cards. Tapping edit on a modular location puts it in local state, which mounts the
 * sheet. Closing clears that state and fetches the locations again if a post has been answered in
 * the meantime.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { Spinner } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shelfCapUpdatedText } from '../../constants/texts';
import { ErrorCard, InStoreMapWrapper, Notice, NoticeLayer } from '../../kit';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import type { SalesFloorLocation } from '../../services/wireFormats';
import { LocationAvailabilityActions } from '../../state/locationAvailability';
import {
  flexAndFeatureLocationsSelector,
  itemInfoAdditionalSelector,
  iteminfoShelfCapDataSelector,
  itemLocationAvailabilityHasErrorSelector,
  itemLocationAvailabilitySelector,
  itemLocationsSelector,
  locationsFailedSelector,
  modularLocationsSelector,
  retailUOMSelector,
  salesFloorQtySelector,
} from '../../state/selectors';
import { appConfigSelector, userSelector } from '../../state/shellSelectors';
import { ItemBasicInfoMini } from '../basicInfo/ItemBasicInfoMini';
import { OnHandCounts } from '../inventory/OnHandCounts';
import { EditShelfCapQty } from './EditShelfCapQty';
import {
  AvailableInventory,
  BackroomLocations,
  FlexAndFeatureLocations,
  ModularLocations,
} from './locationCards';

const TOAST_MS = 5000;

interface LocationCardsProps {
  readonly onEditOnHand: () => void;
  readonly onEditShelfCap: (location: SalesFloorLocation) => void;
}

/**
 * Takes its data straight from the store and only the two callbacks from the page. The config
 * flags work by withholding a callback: a card given undefined for onEdit draws no edit button.
 */
function LocationCards({ onEditOnHand, onEditShelfCap }: LocationCardsProps) {
  const { enableCounts, enableEditShelfCap, enableStoreMap } = useSelector(appConfigSelector);
  const { siteId = '' } = useSelector(userSelector);
  const { onHandQty } = useSelector(itemInfoAdditionalSelector);
  const { backroomAvailability, backroomQty, isLoading } = useSelector(itemLocationAvailabilitySelector);
  const hasError = useSelector(itemLocationAvailabilityHasErrorSelector);
  const salesFloorQty = useSelector(salesFloorQtySelector);
  const modulars = useSelector(modularLocationsSelector);
  const displays = useSelector(flexAndFeatureLocationsSelector);
  const pins = useSelector(itemLocationsSelector);
  const unit = useSelector(retailUOMSelector);

  return (
    <ScrollView contentContainerStyle={styles.cards}>
      <AvailableInventory
        salesFloor={salesFloorQty}
        backroom={backroomQty}
        onHand={onHandQty}
        onEdit={enableCounts ? onEditOnHand : undefined}
      />
      <ModularLocations
        locations={modulars}
        unit={unit}
        onEdit={enableEditShelfCap ? onEditShelfCap : undefined}
      />
      {enableStoreMap && (
        <InStoreMapWrapper locations={pins} isLoading={isLoading} hasError={hasError} siteId={siteId} />
      )}
      <FlexAndFeatureLocations locations={displays} />
      <BackroomLocations bins={backroomAvailability} unit={unit} />
    </ScrollView>
  );
}

export function ItemLocationDetailsList() {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const { primeGtin14, replenishGroupNumber } = useSelector(itemInfoAdditionalSelector);
  const { isLoading } = useSelector(itemLocationAvailabilitySelector);
  const hasFailed = useSelector(locationsFailedSelector);
  const unit = useSelector(retailUOMSelector);
  // Read here as well as in the sheet, so that closing can tell whether anything was posted and
  // answered.
  const outcomes = useSelector(iteminfoShelfCapDataSelector);
  const [isCounting, setIsCounting] = useState(false);
  // Doubles as the open flag: undefined means that no sheet is mounted.
  const [editing, setEditing] = useState<SalesFloorLocation>();
  const [toast, showToast] = useTimedMessage(TOAST_MS);

  // Serves both the error card's retry and the refresh after an edit, so the two ask with the same
  // item numbers and user.
  const reload = () =>
    dispatch(
      LocationAvailabilityActions.fetchLocationAvailabilityRequest(primeGtin14, replenishGroupNumber, user),
    );

  function openSheet(floorLocation: SalesFloorLocation) {
    telemetryService.event(TelemetryConstants.BOTTOMSHEET_EXPANDED, {
      bottomSheet: 'shelf_cap_edit',
      floorLocation,
    });
    setEditing(floorLocation);
  }

  // Runs for a plain dismissal and for a full save, so both report the collapse with the location
  // that was open.
  function closeSheet() {
    telemetryService.event(TelemetryConstants.BOTTOMSHEET_COLLAPSED, {
      bottomSheet: 'shelf_cap_edit',
      floorLocation: editing,
    });
    // Failed outcomes count too, since other positions of the same post may have been saved. A
    // sheet closed without an answer costs no request. The value belongs to this render, so the
    // reset that follows the sheet's unmounting cannot empty it before this check.
    if (outcomes) reload();
    setEditing(undefined);
  }

  function closeSheetAfterSuccess() {
    closeSheet();
    // The location can still be read after closeSheet, because setEditing changes the next render
    // and not the constant that this function has captured.
    showToast(shelfCapUpdatedText(editing?.displayName ?? ''));
  }

  // The next item closes the sheet at once, while this page is still sliding away.
  if (editing && isLoading) setEditing(undefined);

  // Loading is checked first, so a retry replaces the error card with the spinner even while the
  // old failure is still in the store. The sheet is mounted anew for each opening, which it relies
  // on to build its rows from the chosen location. The on-hand counts stay mounted and are
  // switched through their visible prop.
  return (
    <View style={styles.list}>
      <ItemBasicInfoMini />
      {isLoading && <Spinner style={styles.spinner} />}
      {!isLoading && hasFailed && <ErrorCard isCircleWarning retry={reload} />}
      {!isLoading && !hasFailed && (
        <LocationCards onEditOnHand={() => setIsCounting(true)} onEditShelfCap={openSheet} />
      )}
      {editing && (
        <EditShelfCapQty
          retailUOM={unit}
          locationEditing={editing}
          onDismiss={closeSheet}
          dismissShelfEditModalFromSuccess={closeSheetAfterSuccess}
        />
      )}
      <NoticeLayer>
        {toast !== undefined && <Notice>{toast}</Notice>}
        <OnHandCounts visible={isCounting} onClose={() => setIsCounting(false)} />
      </NoticeLayer>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  cards: { paddingTop: 14, paddingBottom: 80 },
  spinner: { alignSelf: 'center', marginTop: '30%' },
});
