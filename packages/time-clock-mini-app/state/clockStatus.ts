import {
  type ActionOf,
  ActionTypes,
  defineActions,
  fieldsOf,
  noFields,
  type SharedAction,
} from '@velmora/global-store';
import type { StorePunch } from '../services/wireFormats';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

type TimerHandle = ReturnType<typeof setInterval>;

/** The time clock's record of its reads. The status that the app goes by is in the core's slice of the same name. */
interface ClockStatusState {
  readonly clockStatusData: StorePunch | null;
  readonly clockStatusReqStatus: Status;
  readonly clockStatusError: string | null;
  readonly clockStatusTimer: TimerHandle | null;
  /** By the device's clock. */
  readonly lastClockStatusCheckSuccess: string | null;
  /** The answer to the read in flight is out of date before it arrives. */
  readonly clockStatusReqCancelFlag: boolean;
  /** The app's status is the one configured for a failed service, not one that a service told. */
  readonly isClockStatusAssumed: boolean;
}

const INITIAL_STATE: ClockStatusState = {
  clockStatusData: null,
  clockStatusReqStatus: Status.idle,
  clockStatusError: null,
  clockStatusTimer: null,
  lastClockStatusCheckSuccess: null,
  clockStatusReqCancelFlag: false,
  isClockStatusAssumed: false,
};

export const { types: ClockStatusTypes, creators: ClockStatusActions } = defineActions(
  'timeClock/clockStatus/',
  {
    clockStatusReqCreate: (payload: { qin: string; storeId: string }) => ({ payload }),
    clockStatusReqSuccess: (clockStatusData: StorePunch, lastClockStatusCheckSuccess: string) => ({
      clockStatusData,
      lastClockStatusCheckSuccess,
    }),
    clockStatusReqFailure: (clockStatusError: string) => ({ clockStatusError }),
    clockStatusReqCancel: (clockStatusReqCancelFlag: boolean) => ({ clockStatusReqCancelFlag }),
    startClockStatusTimer: (clockStatusTimer: TimerHandle) => ({ clockStatusTimer }),
    stopClockStatusTimer: noFields,
    clockStatusAssumed: noFields,
  },
);

export function ClockStatusReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof ClockStatusActions> | SharedAction,
): ClockStatusState {
  switch (action.type) {
    case ClockStatusTypes.CLOCK_STATUS_REQ_CREATE:
      return { ...state, clockStatusReqStatus: Status.loading };
    case ClockStatusTypes.CLOCK_STATUS_REQ_SUCCESS:
      return {
        ...state,
        ...fieldsOf(action),
        clockStatusReqStatus: Status.succeeded,
        clockStatusError: null,
      };
    case ClockStatusTypes.CLOCK_STATUS_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), clockStatusReqStatus: Status.failed };
    case ClockStatusTypes.CLOCK_STATUS_REQ_CANCEL:
      return action.clockStatusReqCancelFlag
        ? { ...state, clockStatusReqCancelFlag: true }
        : { ...state, clockStatusReqCancelFlag: false, clockStatusReqStatus: Status.idle };
    case ClockStatusTypes.START_CLOCK_STATUS_TIMER:
      return { ...state, ...fieldsOf(action) };
    case ClockStatusTypes.STOP_CLOCK_STATUS_TIMER:
      return { ...state, clockStatusTimer: null };
    case ClockStatusTypes.CLOCK_STATUS_ASSUMED:
      return { ...state, isClockStatusAssumed: true };
    case ActionTypes.CLOCK_CHECK_SUCCESS:
      return { ...state, isClockStatusAssumed: false };
    default:
      return state;
  }
}

const field = fieldSelectors('clockStatus', INITIAL_STATE);

export const ClockStatusSelectors = {
  getClockStatusReqData: field('clockStatusData'),
  getClockStatusReqStatus: field('clockStatusReqStatus'),
  getClockStatusReqError: field('clockStatusError'),
  getClockStatusReqCancelFlag: field('clockStatusReqCancelFlag'),
  getIsClockStatusAssumed: field('isClockStatusAssumed'),
  getClockStatusTimer: field('clockStatusTimer'),
  getLastClockStatusCheckSuccess: field('lastClockStatusCheckSuccess'),
};
