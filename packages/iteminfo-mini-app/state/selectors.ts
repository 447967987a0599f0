/*
 * Derives what the screens show from the mini app's slice of the global store. Reads of the slice
 * go through `itemInfoState`, so they also work before the slice exists. Plain selectors hand on a
 * stored value or a simple result, while those that build an array or object use `createSelector`,
 * which keeps the same result until an input changes and so spares subscribers needless updates.
 * Several results join lookups that are stored apart, such as the sales floor quantity and the out
 * signal, and the visible alerts also depend on the remote configuration.
 */
import { createSelector, type GlobalState } from '@velmora/global-store';
import { ANNUAL_EVENT } from '../constants/codes';
import { TEXTS } from '../constants/texts';
import type { OutSignal, SalesFloorLocation } from '../services/wireFormats';
import { dotComUrl } from '../utils/dotComUrl';
import { round } from '../utils/values';
import { failedPositionsOf } from './shelfCap';
import { appConfigSelector } from './shellSelectors';
import { itemInfoState } from './slice';

// The item

export const itemInfoSelector = (state: GlobalState) => itemInfoState(state).itemInfo;
export const itemInfoLoadingSelector = (state: GlobalState) => itemInfoSelector(state).isLoading;
export const itemInfoFailedSelector = (state: GlobalState) => Boolean(itemInfoSelector(state).error);
export const profitMarginErrorSelector = (state: GlobalState) => itemInfoSelector(state).profitMarginError;
export const profitMarginDataSelector = (state: GlobalState) => itemInfoSelector(state).profitMargin;
/**
 * Falls back to a text, so callers can print the unit before the item has one.
 */
export const retailUOMSelector = (state: GlobalState) => itemInfoSelector(state).retailUOM ?? '';

export const itemInfoAdditionalSelector = (state: GlobalState) => itemInfoState(state).itemInfoAdditional;
export const itemInfoAdditionalErrorSelector = (state: GlobalState) =>
  itemInfoAdditionalSelector(state).error;
/**
 * A missing number alone does not show that the item has no group, because it is also missing
 * before the lookup has answered. `hasNoGroupSelector` therefore asks for `success` as well.
 */
export const replIdSelector = (state: GlobalState) => itemInfoAdditionalSelector(state).replenishGroupNumber;
/** Sales and history are kept by group, so such an item has neither. */
export const hasNoGroupSelector = (state: GlobalState) =>
  itemInfoAdditionalSelector(state).success && !replIdSelector(state);
export const inTransitQtySelector = (state: GlobalState) => itemInfoAdditionalSelector(state).inTransitQty;

export const itemInfoImageSelector = (state: GlobalState) => itemInfoState(state).itemInfoImage;

const itemInfoUrlSelector = (state: GlobalState) => itemInfoState(state).itemInfoUrl;

/**
 * The address found by the lookup wins. Otherwise one is built from the description and product
 * id: "Oat Cereal" with id 55 ends in "/ip/oat-cereal/55". Without a product id the result is an
 * empty text, so no broken link is made.
 */
const itemInfoUrlValueSelector = createSelector(
  [itemInfoUrlSelector, itemInfoSelector],
  (page, item) => page.korvaniCanonicalUrl || dotComUrl(item.itemDescription, page.productId),
);

/**
 * Gives consumers one resolved address beside the lookup's flags, so they need not know which of
 * the two sources it came from.
 */
export const itemInfoUrlDataSelector = createSelector(
  [itemInfoUrlSelector, itemInfoUrlValueSelector],
  ({ success, isLoading, error }, korvaniDotComUrl) => ({ success, isLoading, error, korvaniDotComUrl }),
);

// Alerts

const alertsSelector = (state: GlobalState) => itemInfoState(state).alerts;

export const globalAlertsSelector = (state: GlobalState) => alertsSelector(state).globalAlertsList;
export const itemAttributeAlertsSelector = (state: GlobalState) => alertsSelector(state).itemAttributesList;

/**
 * Kept apart from the hiding rule because the full entries are needed twice: as objects to drop
 * from the expandables, and for their titles to drop from the status flags.
 */
const alertAnnualEventsSelector = createSelector([alertsSelector], ({ alertExpandablesList }) =>
  alertExpandablesList.filter(({ alertType }) => alertType === ANNUAL_EVENT),
);

/**
 * An empty list means that nothing is hidden, which is what enabling annual events comes down to.
 * Both alert selectors below take their decision from here, so they cannot disagree.
 */
const hiddenAlertsSelector = createSelector(
  [alertAnnualEventsSelector, appConfigSelector],
  (events, config) => (config.enableAlertAnnualEvents ? [] : events),
);

/**
 * `includes` compares by reference. That works because the hidden entries are the very objects of
 * this list; copying them on the way would let them all through.
 */
export const alertExpandablesSelector = createSelector(
  [alertsSelector, hiddenAlertsSelector],
  (alerts, hidden) => alerts.alertExpandablesList.filter(alert => !hidden.includes(alert)),
);

/**
 * A flag is only a title, so it is matched by text. When an annual event titled "Holiday" is
 * hidden, the flag "Holiday" goes with it, and the other flags keep their order.
 */
export const statusFlagAlertsSelector = createSelector(
  [alertsSelector, hiddenAlertsSelector],
  (alerts, hidden) =>
    alerts.statusFlagsList.filter(flag => !hidden.some(({ alertTitle }) => alertTitle === flag)),
);

// Locations

export const itemLocationAvailabilitySelector = (state: GlobalState) =>
  itemInfoState(state).locationAvailabilityDetails;
export const itemLocationAvailabilitylsLoadingSelector = (state: GlobalState) =>
  itemLocationAvailabilitySelector(state).isLoading;
/**
 * Narrower than `locationsFailedSelector`: a source that failed inside an otherwise good answer
 * does not count here.
 */
export const itemLocationAvailabilityHasErrorSelector = (state: GlobalState) =>
  Boolean(itemLocationAvailabilitySelector(state).apiError);

/** The request failed, or one of the two sources behind its answer did. */
export function locationsFailedSelector(state: GlobalState) {
  // `apiError` stands for the request and `error` for what the answer reports. The `in` check
  // picks the form of `error` that names both sources before either is read; an error of another
  // form does not count.
  const { apiError, error } = itemLocationAvailabilitySelector(state);
  return Boolean(
    apiError || (error && 'locationError' in error && (error.availabilityError || error.locationError)),
  );
}

/** The quantities and an out signal draw on three lookups, which answer in any order. */
export const inventoryLoadingSelector = (state: GlobalState) =>
  itemInfoLoadingSelector(state) ||
  itemInfoAdditionalSelector(state).isLoading ||
  itemLocationAvailabilitylsLoadingSelector(state);

/**
 * Rounding removes binary remainders: 5.3 on hand less 2.1 in the backroom computes to
 * 3.1999999999999997 and comes out as 3.2. A backroom count above the stock on hand gives a
 * negative number, so 2 less 5 is -3. The figure means something only once both lookups have
 * answered; see `inventoryLoadingSelector`.
 */
export const salesFloorQtySelector = (state: GlobalState) =>
  round(itemInfoAdditionalSelector(state).onHandQty - itemLocationAvailabilitySelector(state).backroomQty, 2);

const salesFloorSelector = (state: GlobalState) =>
  itemLocationAvailabilitySelector(state).salesFloorLocations;

/**
 * Matches the type exactly. A location that is neither modular, flex nor feature is in neither
 * this list nor the next.
 */
export const modularLocationsSelector = createSelector([salesFloorSelector], locations =>
  locations.filter(({ locationType }) => locationType === TEXTS.MODULAR),
);

/**
 * Both types share one list and keep the order in which they were stored.
 */
export const flexAndFeatureLocationsSelector = createSelector([salesFloorSelector], locations =>
  locations.filter(({ locationType }) => locationType === TEXTS.FLEX || locationType === TEXTS.FEATURE),
);

/** The pins of the store map, such as "A12-3". */
export const itemLocationsSelector = createSelector([salesFloorSelector], locations =>
  locations
    .filter(({ finalDisplayName, zone }) => finalDisplayName || zone)
    .map(({ zone, aisle, section }) => `${zone}${aisle}-${section}`),
);

// Out of stock

const inNodeLocationSelector = (state: GlobalState) => itemInfoState(state).inNodeLocationDetails;
export const isZraSelector = (state: GlobalState) => itemInfoState(state).isZra;
export const ioosSelector = (state: GlobalState) => itemInfoState(state).ioos;

/**
 * Renames the fields of a location to those that an out signal uses. It takes just these four, so
 * the rest of a location never reaches the signal.
 */
export const outLocationOf = ({ zone, aisle, section, sgln195 }: SalesFloorLocation) => ({
  zoneName: zone,
  aisleNumber: aisle,
  sectionNumber: section,
  sgln195,
});

/**
 * With several locations the list cannot tell which shelf is empty, so the scanned one is
 * reported. With a single location the head of the list is used, which means a location must be
 * known before this is read. The `items` list holds one entry, for the current item.
 */
export const outSignalSelector = createSelector(
  [itemInfoSelector, replIdSelector, itemLocationAvailabilitySelector, inNodeLocationSelector],
  ({ departmentNumber, gtin, itemNumber }, replenishmentGroupNumber, locations, scanned): OutSignal => ({
    items: [
      {
        item: { departmentNumber, replenishmentGroupNumber, gtin, itemNumber },
        location: outLocationOf(locations.isMultiLocation ? scanned : locations.salesFloorLocations[0]),
        fillOutQuantity: locations.fillOutQty,
      },
    ],
  }),
);

/** There is stock on hand, and somewhere else than the empty shelf to look for it. */
export function shouldBeAvailableSelector(state: GlobalState) {
  // Five on hand with all three flags off gives a false result, as the empty shelf is then the
  // only known place. Nothing on hand gives false whatever the flags say.
  const { isTopstockAvailable, isBackroomAvailable, isMultiLocation } =
    itemLocationAvailabilitySelector(state);
  return (
    itemInfoAdditionalSelector(state).onHandQty > 0 &&
    (isTopstockAvailable || isBackroomAvailable || isMultiLocation)
  );
}

// Orders, sales and history

export const carryInfoSelector = (state: GlobalState) => itemInfoState(state).carryInfo;
export const carryInfoIsLoadingSelector = (state: GlobalState) => carryInfoSelector(state).isLoading;

const replenishmentSelector = (state: GlobalState) => itemInfoState(state).replenishment;
export const replenishmentDataSelector = (state: GlobalState) => replenishmentSelector(state).data;
export const replenishmentErrorSelector = (state: GlobalState) => replenishmentSelector(state).errorData;
export const orderStatusVisibilitySelector = (state: GlobalState) =>
  replenishmentSelector(state).orderStatusesVisible;
export const itemReplenishmentlsLoadingSelector = (state: GlobalState) =>
  replenishmentSelector(state).isLoading;

export const dailySalesSelector = (state: GlobalState) => itemInfoState(state).salesCard.daily;
export const weeklySalesSelector = (state: GlobalState) => itemInfoState(state).salesCard.weekly;
/**
 * The details are a nested record with `daily` and `weekly` figures of their own, separate from
 * those of the card above.
 */
export const salesDetailsSelector = (state: GlobalState) => itemInfoState(state).salesCard.details.visible;
export const dailyDetailsSelector = (state: GlobalState) => itemInfoState(state).salesCard.details.daily;
export const weeklyDetailsSelector = (state: GlobalState) => itemInfoState(state).salesCard.details.weekly;

export const itemHistorySelector = (state: GlobalState) => itemInfoState(state).itemHistory;
export const itemHistoryDataSelector = (state: GlobalState) => itemHistorySelector(state).data;

// Shelf capacity

export const iteminfoShelfCapSelector = (state: GlobalState) => itemInfoState(state).shelfCap;
export const iteminfoShelfCapIsLoadingSelector = (state: GlobalState) =>
  iteminfoShelfCapSelector(state).isLoading;
export const iteminfoShelfCapModalTitleSelector = (state: GlobalState) =>
  iteminfoShelfCapSelector(state).modalTitle;
export const iteminfoShelfCapDataSelector = (state: GlobalState) => iteminfoShelfCapSelector(state).data;
export const iteminfoShelfCapErrorSelector = (state: GlobalState) => iteminfoShelfCapSelector(state).error;

/**
 * Null means that no outcomes are stored, which is not a success. Positions 7 (true) and 8 (false)
 * give false here and [8] from `iteminfoShelfCapFailedPositions`. The two are not exact opposites:
 * an outcome whose `successful` is missing prevents success here but is not listed there.
 */
export function iteminfoShelfCapEditAllSuccess(state: GlobalState) {
  const outcomes = iteminfoShelfCapDataSelector(state);
  return outcomes !== null && Object.values(outcomes).every(({ successful }) => successful === true);
}

/**
 * `failedPositionsOf` sorts into a new array on each call, so it is memoised on the outcomes.
 * Without outcomes the list is empty.
 */
export const iteminfoShelfCapFailedPositions = createSelector(
  [iteminfoShelfCapDataSelector],
  failedPositionsOf,
);
