import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import { Status } from '../shared/enums';
import type { PunchType } from '../shared/punchCodes';
import type { ModalMessageRecord } from './clockApp';
import { fieldSelectors } from './fieldSelectors';

export type SendError = ModalMessageRecord | string;

/** Held from the press on: a device that is pocketed right after it clears the sheet's fields. */
export interface ConfirmedPunch {
  readonly punchType: PunchType | null;
  readonly punchTime: Moment | null;
  /** The punch time as it was confirmed. The books may tell another. */
  readonly pressTime?: Moment | null;
  /** The time of the last punch that was known at the press, or at the first one for the same punch. */
  readonly knownBefore?: Moment | null;
  /** An earlier press for the same punch, which nobody has answered either. */
  readonly formerTry?: ConfirmedPunch;
  /** When the books told of it. No answer has said that it was taken. */
  readonly foundAt?: Moment;
}

/** A punch that nobody has answered. */
export interface UnansweredPunch extends ConfirmedPunch {
  /** What called it failed, until the books tell of it. */
  readonly message?: ModalMessageRecord;
}

/** The outcome of the last punch sent to the transporter (`sendPunch…`) and to the punch service (`punchAdjust…`). */
interface SendPunchState {
  readonly sendPunchStatusCode: number | null;
  readonly sendPunchStatus: Status;
  readonly sendPunchError: SendError | null;
  readonly punchAdjustStatusCode: number | null;
  readonly punchAdjustStatus: Status;
  readonly punchAdjustError: SendError | null;
  readonly unansweredPunch: UnansweredPunch | null;
}

const INITIAL_STATE: SendPunchState = {
  sendPunchStatusCode: null,
  sendPunchStatus: Status.idle,
  sendPunchError: null,
  punchAdjustStatusCode: null,
  punchAdjustStatus: Status.idle,
  punchAdjustError: null,
  unansweredPunch: null,
};

export const { types: SendPunchTypes, creators: SendPunchActions } = defineActions('timeClock/sendPunch/', {
  createSendPunchReq: noFields,
  sendPunchReqSuccess: (sendPunchStatusCode: number) => ({ sendPunchStatusCode }),
  sendPunchReqFailure: (sendPunchError: SendError, sendPunchStatusCode: number | null = null) => ({
    sendPunchError,
    sendPunchStatusCode,
  }),
  createPunchAdjustReq: noFields,
  punchAdjustReqSuccess: (punchAdjustStatusCode: number) => ({ punchAdjustStatusCode }),
  punchAdjustReqFailure: (punchAdjustError: SendError, punchAdjustStatusCode: number | null = null) => ({
    punchAdjustError,
    punchAdjustStatusCode,
  }),
  setUnansweredPunch: (unansweredPunch: UnansweredPunch | null) => ({ unansweredPunch }),
});

export function SendPunchReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof SendPunchActions>,
): SendPunchState {
  switch (action.type) {
    case SendPunchTypes.CREATE_SEND_PUNCH_REQ:
      return { ...state, sendPunchStatusCode: null, sendPunchStatus: Status.loading, sendPunchError: null };
    case SendPunchTypes.SEND_PUNCH_REQ_SUCCESS:
      return { ...state, ...fieldsOf(action), sendPunchStatus: Status.succeeded, sendPunchError: null };
    case SendPunchTypes.SEND_PUNCH_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), sendPunchStatus: Status.failed };
    case SendPunchTypes.CREATE_PUNCH_ADJUST_REQ:
      return {
        ...state,
        punchAdjustStatusCode: null,
        punchAdjustStatus: Status.loading,
        punchAdjustError: null,
      };
    case SendPunchTypes.PUNCH_ADJUST_REQ_SUCCESS:
      return { ...state, ...fieldsOf(action), punchAdjustStatus: Status.succeeded, punchAdjustError: null };
    case SendPunchTypes.PUNCH_ADJUST_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), punchAdjustStatus: Status.failed };
    case SendPunchTypes.SET_UNANSWERED_PUNCH:
      return { ...state, ...fieldsOf(action) };
    default:
      return state;
  }
}

const field = fieldSelectors('sendPunch', INITIAL_STATE);

export const SendPunchSelectors = {
  getSendPunchStatusCode: field('sendPunchStatusCode'),
  getSendPunchStatus: field('sendPunchStatus'),
  getSendPunchError: field('sendPunchError'),
  getPunchAdjustStatus: field('punchAdjustStatus'),
  getPunchAdjustError: field('punchAdjustError'),
  getUnansweredPunch: field('unansweredPunch'),
};
