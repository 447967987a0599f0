/*
 * Joins backroom and top stock with the item's places on the sales floor, which come in one answer
 * from two sources. The helper maps the raw lists, derives the sums and flags from them, and falls
 * back on the current state for stock lists or places that the answer lacks. An ordinary request
 * marks the state as loading but keeps its values, so moving to another item needs a reset first,
 * or the fallback can show the values of the item before.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import { numberOf, textOf } from '@velmora/platform/http';
import { TEXTS } from '../constants/texts';
import type { BackroomLocation, Id, LocationAnswer, SalesFloorLocation } from '../services/wireFormats';
import { recordsOf, round, sum } from '../utils/values';
import { actionTypes } from './actionTypes';
import { type User, withError } from './lookup';

export const LocationAvailabilityTypes = actionTypes(
  'GET_LOCATION_AVAILABILITY_REQUEST',
  'GET_LOCATION_AVAILABILITY_SUCCESS',
  'GET_LOCATION_AVAILABILITY_FAILURE',
  'RESET_LOCATION_AVAILABILITY',
);
const Types = LocationAvailabilityTypes;

export const LocationAvailabilityActions = {
  fetchLocationAvailabilityRequest: defineAction(
    Types.GET_LOCATION_AVAILABILITY_REQUEST,
    /** A refresh leaves what is on show until its answer comes. */
    (primeGtin14: Id, replenishGroupNumber: Id, user: User, isRefresh = false) => ({
      primeGtin14,
      replenishGroupNumber,
      user,
      isRefresh,
    }),
  ),
  fetchLocationAvailabilitySuccess: defineAction(
    Types.GET_LOCATION_AVAILABILITY_SUCCESS,
    (locationAvailabilityDetails: LocationAnswer) => ({ locationAvailabilityDetails }),
  ),
  fetchLocationAvailabilityFailure: defineAction(Types.GET_LOCATION_AVAILABILITY_FAILURE, withError),
  resetLocationAvailability: defineAction(Types.RESET_LOCATION_AVAILABILITY),
};

export interface LocationAvailability {
  readonly backroomAvailability: readonly BackroomLocation[];
  readonly topStockAvailability: readonly { readonly quantity?: number }[];
  readonly isBackroomAvailable: boolean;
  readonly isTopstockAvailable: boolean;
  /**
   * The quantities of the listed bins added up, to two decimals.
   */
  readonly backroomQty: number;
  readonly fillOutQty: number;
  /** Holds a placeholder while the item has no location. */
  readonly salesFloorLocations: readonly [SalesFloorLocation, ...SalesFloorLocation[]];
  readonly isSalesFloorLocationsEmpty: boolean;
  /**
   * Tells whether the last good answer named more than one sales floor location.
   */
  readonly isMultiLocation: boolean;
  readonly success: boolean;
  readonly isLoading: boolean;
  /** A good answer can still report that one of its two sources failed. */
  readonly error?: SeError | { readonly availabilityError: unknown; readonly locationError: unknown };
  /**
   * Tells a failed call from a good answer. `error` cannot do so by its presence, since a good
   * answer also stores an object there, with two nulls when both sources worked.
   */
  readonly apiError?: boolean;
}

/**
 * The placeholder location satisfies the type, which demands at least one entry, so readers can
 * take the first without a check. The state counts as loading from the start.
 */
const initialLocationAvailabilityDetail: LocationAvailability = {
  backroomAvailability: [],
  topStockAvailability: [],
  isBackroomAvailable: false,
  isTopstockAvailable: false,
  backroomQty: 0,
  fillOutQty: 0,
  salesFloorLocations: [{ zone: null, aisle: null, section: null, sgln195: null, finalDisplayName: null }],
  isSalesFloorLocationsEmpty: false,
  isMultiLocation: false,
  success: false,
  isLoading: true,
};

/**
 * The name of the first mod goes before that of the location. An empty mod name falls through to
 * the location's name, while `NONE` steps in when that one is null or undefined.
 */
const getFinalDisplayName = ({ mods, displayName }: SalesFloorLocation) =>
  mods?.[0]?.displayName || (displayName ?? TEXTS.NONE);

/**
 * Fields not named here pass through as they came, but each mod is cut down to its three listed
 * fields.
 */
const toSalesFloorLocation = (location: SalesFloorLocation): SalesFloorLocation => ({
  ...location,
  displayName: textOf(location.displayName),
  location: textOf(location.location),
  mods: recordsOf(location.mods).map(mod => ({
    displayName: textOf(mod.displayName),
    position: numberOf(mod.position),
    capacityCnt: numberOf(mod.capacityCnt),
  })),
});

/**
 * Aisle "B" with rack "4" and no slot gives "B/4/": the slashes stay, so each part keeps its
 * position. Without an aisle the name is `NONE`, whatever the rack and slot hold.
 */
const toBackroomLocation = (bin: BackroomLocation): BackroomLocation => ({
  ...bin,
  quantity: numberOf(bin.quantity),
  displayName: bin.aisle ? `${bin.aisle}/${bin.rack ?? ''}/${bin.slot ?? ''}` : TEXTS.NONE,
});

/**
 * A missing quantity counts as 0, so a bin that is listed without a figure does not make the stock
 * available.
 */
const holdsStock = ({ quantity = 0 }) => quantity > 0;

function getLocationSuccessHelper(
  { availabilityEnvelope, locationEnvelope }: LocationAnswer,
  state: LocationAvailability,
): LocationAvailability {
  const stock = availabilityEnvelope?.availability;
  // The fallback applies when the answer has no list at all; an empty list is taken as it is and
  // clears the stock. Bins from the state can be mapped again, because they still carry the aisle,
  // rack and slot that their name is built from.
  const backroom = recordsOf(stock?.backroomAvailability ?? state.backroomAvailability).map(
    toBackroomLocation,
  );
  const topStock = recordsOf(stock?.topStockAvailability ?? state.topStockAvailability);
  const [first, ...others] = recordsOf(locationEnvelope?.locations?.salesFloorLocations).map(
    toSalesFloorLocation,
  );
  // Just the first location gets a `finalDisplayName`; the others go without one. The sum is
  // rounded because decimal quantities add up inexactly: 0.1 and 0.2 give 0.30000000000000004
  // before rounding.
  return {
    backroomAvailability: backroom,
    topStockAvailability: topStock,
    isBackroomAvailable: backroom.some(holdsStock),
    isTopstockAvailable: topStock.some(holdsStock),
    backroomQty: round(sum(backroom.map(({ quantity = 0 }) => quantity)), 2),
    fillOutQty: locationEnvelope?.locations?.fillOutQty || state.fillOutQty,
    salesFloorLocations: first
      ? [{ ...first, finalDisplayName: getFinalDisplayName(first) }, ...others]
      : state.salesFloorLocations,
    isSalesFloorLocationsEmpty: !first || state.isSalesFloorLocationsEmpty,
    isMultiLocation: others.length > 0,
    success: true,
    isLoading: false,
    error: {
      availabilityError: availabilityEnvelope?.error ?? null,
      locationError: locationEnvelope?.error ?? null,
    },
    apiError: false,
  };
}

export function locationAvailabilityReducer(
  state = initialLocationAvailabilityDetail,
  action: ActionOf<typeof LocationAvailabilityActions>,
): LocationAvailability {
  switch (action.type) {
    case Types.RESET_LOCATION_AVAILABILITY:
      return initialLocationAvailabilityDetail;
    case Types.GET_LOCATION_AVAILABILITY_REQUEST:
      // A refresh returns the same state object, so nothing that depends on it sees a change.
      return action.isRefresh ? state : { ...state, isLoading: true, success: false, error: undefined };
    case Types.GET_LOCATION_AVAILABILITY_SUCCESS:
      return getLocationSuccessHelper(action.locationAvailabilityDetails, state);
    case Types.GET_LOCATION_AVAILABILITY_FAILURE:
      // The values and `success` stay as they were. After a failed refresh the earlier stock thus
      // remains on show with `success` still true, and `apiError` reports the failure.
      return { ...state, isLoading: false, error: action.error, apiError: true };
    default:
      return state;
  }
}
