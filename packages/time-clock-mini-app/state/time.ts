/*
 * Holds the store's official time, its time zone and the progress of the two reads that supply
 * them. Each read has a request action, which sets its status to loading, and then a success or a
 * failure. Nothing here fetches or runs a timer: the callers dispatch the requests, their outcomes
 * and the ticks, and the selectors hand out the result.
 */
import { type ActionOf, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

interface TimeState {
  /** The store's official time in milliseconds since the epoch, moved on once a minute. */
  readonly korvaniTime: number | null;
  /** The same as last fetched: the base of the running clock. */
  readonly korvaniServerTime: number | null;
  /**
   * Set only by a successful clock configuration read. A failed read, a new request or a cleared
   * time leaves the last known zone in place.
   */
  readonly timeZone: string | null;
  readonly timeStatus: Status;
  readonly timeError: string | null;
  readonly clockConfigStatus: Status;
  readonly clockConfigError: string | null;
}

const INITIAL_STATE: TimeState = {
  korvaniTime: null,
  korvaniServerTime: null,
  timeZone: null,
  timeStatus: Status.idle,
  timeError: null,
  clockConfigStatus: Status.idle,
  clockConfigError: null,
};

export const { types: TimeTypes, creators: TimeActions } = defineActions('timeClock/korvaniTime/', {
  createTimeReq: noFields,
  timeReqSuccess: (korvaniTime: number) => ({ korvaniTime }),
  timeReqFailure: (timeError: string) => ({ timeError }),
  korvaniTimeTick: (korvaniTime: number) => ({ korvaniTime }),
  clearKorvaniTime: noFields,
  createClockConfigReq: noFields,
  clockConfigReqSuccess: (timeZone: string) => ({ timeZone }),
  clockConfigReqFailure: (clockConfigError: string) => ({ clockConfigError }),
});

export function TimeReducer(state = INITIAL_STATE, action: ActionOf<typeof TimeActions>): TimeState {
  switch (action.type) {
    case TimeTypes.CREATE_TIME_REQ:
      // The time already held stays during a refresh, so `getIsBusy`, which counts this loading
      // only while there is no time, does not block the user.
      return { ...state, timeStatus: Status.loading, timeError: null };
    case TimeTypes.TIME_REQ_SUCCESS:
      // One value fills both fields, so they are written out. After a success with 1000000 and a
      // tick with 1060000, `korvaniTime` is 1060000 and the base is still 1000000.
      return {
        ...state,
        korvaniTime: action.korvaniTime,
        korvaniServerTime: action.korvaniTime,
        timeStatus: Status.succeeded,
        timeError: null,
      };
    case TimeTypes.TIME_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), timeStatus: Status.failed };
    case TimeTypes.KORVANI_TIME_TICK:
      return { ...state, ...fieldsOf(action) };
    case TimeTypes.CLEAR_KORVANI_TIME:
      // The status and the zone stay, so a succeeded status does not prove that a time is held.
      // `getStoreNow` then falls back on the device's time.
      return { ...state, korvaniTime: null, korvaniServerTime: null };
    case TimeTypes.CREATE_CLOCK_CONFIG_REQ:
      return { ...state, clockConfigStatus: Status.loading, clockConfigError: null };
    case TimeTypes.CLOCK_CONFIG_REQ_SUCCESS:
      return { ...state, ...fieldsOf(action), clockConfigStatus: Status.succeeded, clockConfigError: null };
    case TimeTypes.CLOCK_CONFIG_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), clockConfigStatus: Status.failed };
    default:
      return state;
  }
}

/**
 * The reducer's key in `timeClockState.ts` is the same name; change both together.
 */
const field = fieldSelectors('time', INITIAL_STATE);

export const TimeSelectors = {
  getKorvaniTime: field('korvaniTime'),
  getKorvaniServerTime: field('korvaniServerTime'),
  getKorvaniTimeStatus: field('timeStatus'),
  getKorvaniTimeReqError: field('timeError'),
  getTimeZone: field('timeZone'),
  getClockConfigStatus: field('clockConfigStatus'),
  getClockConfigReqError: field('clockConfigError'),
};
