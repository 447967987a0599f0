/*
 * Combines the mini app's slices into one reducer, adds its state to the type of the global store,
 * and registers it there under `REDUX_STORE_KEY`. Actions pass through `timeClockReducer` first,
 * which cuts the state down when the associate is to be forgotten.
 */
import { addReducerIfAbsent, combineReducers, defineAction, type PlainAction } from '@velmora/global-store';
import { AttestationReducer } from './attestation';
import { ClockAppReducer, withoutAssociate } from './clockApp';
import { ClockStatusReducer } from './clockStatus';
import { REDUX_STORE_KEY } from './fieldSelectors';
import { GeoLocationReducer } from './geoLocation';
import { GeoValidationReducer } from './geoValidation';
import { LinkedReducer } from './linked';
import { GetNearByStoresReducer } from './mdmStores';
import { PunchReducer } from './punch';
import { PunchLogReducer } from './punchLog';
import { SendPunchReducer } from './sendPunch';
import { TimeReducer } from './time';
import { TorAppReducer } from './timeOffRequest';

const slices = {
  attestation: AttestationReducer,
  clockApp: ClockAppReducer,
  time: TimeReducer,
  punch: PunchReducer,
  sendPunch: SendPunchReducer,
  linked: LinkedReducer,
  timeOffRequest: TorAppReducer,
  geoValidation: GeoValidationReducer,
  mdmStoresData: GetNearByStoresReducer,
  clockStatus: ClockStatusReducer,
  geoLocation: GeoLocationReducer,
  punchLog: PunchLogReducer,
};

type TimeClockState = { readonly [Key in keyof typeof slices]: ReturnType<(typeof slices)[Key]> };

declare module '@velmora/global-store' {
  interface GlobalState {
    /**
     * Optional, because the store has no such part before `addReducersToStore` has run.
     */
    readonly timeClock?: TimeClockState;
  }
}

/** The device changes hands. Every slice starts afresh, so a new slice cannot forget to. */
export const forgetAssociate = defineAction('timeClock/FORGET_ASSOCIATE');

/**
 * The cast admits a state with slices left out, which forgetting relies on.
 */
const combined = combineReducers(slices) as (
  state: Partial<TimeClockState> | undefined,
  action: PlainAction,
) => TimeClockState;

function timeClockReducer(state: TimeClockState | undefined, action: PlainAction) {
  const isForgetting = state && action.type === forgetAssociate.type;
  // A slice left out reaches its reducer as undefined and takes its initial state, so
  // `unansweredPunch` is null again. `clockApp` alone keeps whatever `withoutAssociate` leaves of
  // it.
  return combined(isForgetting ? { clockApp: withoutAssociate(state.clockApp) } : state, action);
}

export function addReducersToStore() {
  addReducerIfAbsent(REDUX_STORE_KEY, timeClockReducer);
}
