import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';
import type { PunchLogDay } from './punchLog';

interface AttestationState {
  readonly showLastClockOutModal: boolean;
  readonly attestationConfirmStatus: Status;
  readonly attestationConfirmStatusCode: number | null;
  readonly attestationConfirmError: string | null;
  readonly attestationConfirm?: unknown;
  /** One for all the days that are taken back, each of which is a call of its own. */
  readonly removeAttestationStatus: Status;
  readonly removeAttestationStatusCode: number | null;
  readonly removeAttestationError: string | null;
  readonly removeAttestation?: unknown;
  /** The week's days as the service knows them. */
  readonly lastShiftAttestationDays: readonly PunchLogDay[] | null;
  /** Ticked and unticked in the sheet, and not sent yet. No day is in both. */
  readonly confirmAttestationDays: readonly Moment[];
  readonly nonConfirmAttestationDays: readonly Moment[];
  readonly attestationRemoveFailureDays: readonly Moment[];
}

const CONFIRM_IDLE = {
  attestationConfirmStatus: Status.idle,
  attestationConfirmStatusCode: null,
  attestationConfirmError: null,
};

const REMOVE_IDLE = {
  removeAttestationStatus: Status.idle,
  removeAttestationStatusCode: null,
  removeAttestationError: null,
};

const INITIAL_STATE: AttestationState = {
  ...CONFIRM_IDLE,
  ...REMOVE_IDLE,
  showLastClockOutModal: false,
  lastShiftAttestationDays: null,
  confirmAttestationDays: [],
  nonConfirmAttestationDays: [],
  attestationRemoveFailureDays: [],
};

export const { types: AttestationTypes, creators: AttestationActions } = defineActions(
  'timeClock/attestation/',
  {
    setShowLastClockOutModal: (showLastClockOutModal: boolean = false) => ({ showLastClockOutModal }),
    attestationConfirmReqCreate: noFields,
    attestationConfirmReqSuccess: (attestationConfirmStatusCode: number, attestationConfirm: unknown) => ({
      attestationConfirmStatusCode,
      attestationConfirm,
    }),
    attestationConfirmReqFailure: (
      attestationConfirmError: string,
      attestationConfirmStatusCode: number | null = null,
    ) => ({ attestationConfirmError, attestationConfirmStatusCode }),
    removeAttestationReqCreate: noFields,
    removeAttestationReqSuccess: (removeAttestationStatusCode: number, removeAttestation: unknown) => ({
      removeAttestationStatusCode,
      removeAttestation,
    }),
    removeAttestationReqFailure: (
      removeAttestationError: string,
      removeAttestationStatusCode: number | null = null,
    ) => ({ removeAttestationError, removeAttestationStatusCode }),
    setLastShiftAttestationDays: (lastShiftAttestationDays: readonly PunchLogDay[] | null) => ({
      lastShiftAttestationDays,
    }),
    setConfirmAttestationDays: (confirmAttestationDays: readonly Moment[]) => ({ confirmAttestationDays }),
    setNonConfirmAttestationDays: (nonConfirmAttestationDays: readonly Moment[]) => ({
      nonConfirmAttestationDays,
    }),
    setAttestationRemoveFailureDays: (attestationRemoveFailureDays: readonly Moment[]) => ({
      attestationRemoveFailureDays,
    }),
    resetAttestationConfirmStatus: noFields,
    resetAttestationRemoveStatus: noFields,
  },
);

export function AttestationReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof AttestationActions>,
): AttestationState {
  switch (action.type) {
    case AttestationTypes.SET_SHOW_LAST_CLOCK_OUT_MODAL:
    case AttestationTypes.SET_LAST_SHIFT_ATTESTATION_DAYS:
    case AttestationTypes.SET_CONFIRM_ATTESTATION_DAYS:
    case AttestationTypes.SET_NON_CONFIRM_ATTESTATION_DAYS:
    case AttestationTypes.SET_ATTESTATION_REMOVE_FAILURE_DAYS:
      return { ...state, ...fieldsOf(action) };
    case AttestationTypes.ATTESTATION_CONFIRM_REQ_CREATE:
      return { ...state, ...CONFIRM_IDLE, attestationConfirmStatus: Status.loading };
    case AttestationTypes.ATTESTATION_CONFIRM_REQ_SUCCESS:
      return { ...state, ...CONFIRM_IDLE, ...fieldsOf(action), attestationConfirmStatus: Status.succeeded };
    case AttestationTypes.ATTESTATION_CONFIRM_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), attestationConfirmStatus: Status.failed };
    case AttestationTypes.RESET_ATTESTATION_CONFIRM_STATUS:
      return { ...state, ...CONFIRM_IDLE, confirmAttestationDays: [] };
    case AttestationTypes.REMOVE_ATTESTATION_REQ_CREATE:
      return { ...state, ...REMOVE_IDLE, removeAttestationStatus: Status.loading };
    case AttestationTypes.REMOVE_ATTESTATION_REQ_SUCCESS:
      return { ...state, ...REMOVE_IDLE, ...fieldsOf(action), removeAttestationStatus: Status.succeeded };
    case AttestationTypes.REMOVE_ATTESTATION_REQ_FAILURE:
      return { ...state, ...fieldsOf(action), removeAttestationStatus: Status.failed };
    case AttestationTypes.RESET_ATTESTATION_REMOVE_STATUS:
      return { ...state, ...REMOVE_IDLE, nonConfirmAttestationDays: [] };
    default:
      return state;
  }
}

const field = fieldSelectors('attestation', INITIAL_STATE);

export const AttestationSelectors = {
  getShowLastClockOutModal: field('showLastClockOutModal'),
  getAttestationConfirmStatus: field('attestationConfirmStatus'),
  getAttestationConfirmError: field('attestationConfirmError'),
  getRemoveAttestationStatus: field('removeAttestationStatus'),
  getRemoveAttestationError: field('removeAttestationError'),
  getLastShiftAttestationDays: field('lastShiftAttestationDays'),
  getConfimedAttestationDays: field('confirmAttestationDays'),
  getNonConfimedAttestationDays: field('nonConfirmAttestationDays'),
  getAttestationRemoveFailureDays: field('attestationRemoveFailureDays'),
};
