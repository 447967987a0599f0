/*
 * Joins the reducers of the separate lookups into one slice and gives typed access to it.
 * Selectors read through `itemInfoState`, which supplies initial values as long as the global
 * store has no `item_info`.
 */
import { combineReducers, type GlobalState } from '@velmora/global-store';
import { alertsReducer } from './alerts';
import { carryInfoReducer } from './carryInfo';
import { inNodeLocationReducer } from './inNodeLocation';
import { ioosReducer } from './ioos';
import { isZraReducer } from './isZra';
import { itemHistoryReducer } from './itemHistory';
import { itemInfoReducer } from './itemInfo';
import { itemInfoAdditionalReducer } from './itemInfoAdditional';
import { itemInfoImageReducer } from './itemInfoImage';
import { itemInfoUrlReducer } from './itemInfoUrl';
import { locationAvailabilityReducer } from './locationAvailability';
import { replenishmentReducer } from './replenishment';
import { salesCardReducer } from './salesCard';
import { shelfCapReducer } from './shelfCap';

export const rootReducer = combineReducers({
  itemInfo: itemInfoReducer,
  itemInfoAdditional: itemInfoAdditionalReducer,
  itemInfoImage: itemInfoImageReducer,
  itemInfoUrl: itemInfoUrlReducer,
  itemHistory: itemHistoryReducer,
  ioos: ioosReducer,
  locationAvailabilityDetails: locationAvailabilityReducer,
  inNodeLocationDetails: inNodeLocationReducer,
  isZra: isZraReducer,
  carryInfo: carryInfoReducer,
  salesCard: salesCardReducer,
  alerts: alertsReducer,
  replenishment: replenishmentReducer,
  shelfCap: shelfCapReducer,
});

/**
 * Declaration merging adds the slice to the global type. It is optional, so the compiler makes
 * readers handle its absence.
 */
declare module '@velmora/global-store' {
  interface GlobalState {
    readonly item_info?: ReturnType<typeof rootReducer>;
  }
}

/**
 * Reducers called without a state give their initial one. Doing this once, at load, means that
 * early reads share one object and memoised selectors see no change.
 */
const initialState = rootReducer(undefined, { type: '' } as never);

export const itemInfoState = (state: GlobalState) => state.item_info ?? initialState;
