import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf, noFields, type PlainAction } from '@velmora/global-store';
import type { PunchType } from '../shared/punchCodes';
import { fieldSelectors } from './fieldSelectors';

/** What started a punch: a button of the time clock screen, or the home card. */
export type PunchOrigin = 'screen' | 'widget';

export interface PermissionRecord {
  readonly name: 'location' | 'notification';
  readonly status: string;
  readonly isEnabled: boolean;
}

export type PermissionRecords = readonly [location: PermissionRecord, notification: PermissionRecord];

/** Whether this device can take part in clocking. */
export interface ClockingStatus {
  readonly enabled: boolean;
  /** The text key of the reason why not. */
  readonly errMessage: string | null;
  readonly iosPermissionBlocked: boolean;
  readonly permissionsStatusesObj: PermissionRecords | null;
}

/** The parts of a toast, each a text key or a finished text. The empty text clears it. */
type ToastMessage = readonly string[] | '' | null;

/** Every text is a key of the time clock's texts. */
export interface ModalMessageRecord {
  readonly headerText: string;
  readonly bodyText1: string;
  /** With `minutes`, the text that follows them. */
  readonly bodyText2?: string;
  readonly buttonText?: string;
  readonly buttonText2?: string;
  /** The punch that the primary button starts. */
  readonly clockAction?: PunchType | '';
  /** What the primary button dispatches before that. */
  readonly buttonFunction?: PlainAction;
  readonly minutes?: number;
  /** After this failure the app no longer knows whether the associate is clocked in. */
  readonly isIndeterminateStatus?: boolean;
}

interface ClockAppState {
  readonly showDialog: boolean;
  readonly punchType: PunchType | null;
  readonly punchTime: Moment | null;
  readonly punchSource: PunchOrigin | null;
  readonly showTimePicker: boolean;
  readonly toastMessage: ToastMessage;
  readonly loading: boolean;
  /** Set only by impersonation. */
  readonly disableGeoValidation: boolean;
  /** Seen only once `showModalMessage` is set. */
  readonly modalMessage: ModalMessageRecord | null;
  readonly showModalMessage: boolean;
  /** Those that came while another was being read, and follow it. */
  readonly nextMessages: readonly ModalMessageRecord[];
  /** Why a step has stopped the punch under way. Apart from `modalMessage`, for other news must not stop it. */
  readonly heldMessage: ModalMessageRecord | null;
  /** A punch was started after the store's day changed, and waits for the reload. */
  readonly diffDayFlag: boolean;
  readonly clockingStatus: ClockingStatus;
  readonly networkStatus: boolean;
}

const NO_PUNCH = { punchType: null, punchTime: null, punchSource: null };

const INITIAL_STATE: ClockAppState = {
  ...NO_PUNCH,
  showDialog: false,
  showTimePicker: false,
  toastMessage: null,
  loading: false,
  disableGeoValidation: false,
  modalMessage: null,
  showModalMessage: false,
  nextMessages: [],
  heldMessage: null,
  diffDayFlag: false,
  clockingStatus: {
    enabled: true,
    errMessage: null,
    iosPermissionBlocked: false,
    permissionsStatusesObj: null,
  },
  networkStatus: false,
};

export const { types: ClockAppTypes, creators: ClockAppActions } = defineActions('timeClock/clockApp/', {
  setShowDialog: (showDialog: boolean) => ({ showDialog }),
  setShowTimePicker: (showTimePicker: boolean) => ({ showTimePicker }),
  setPunchType: (punchType: PunchType | null) => ({ punchType }),
  setPunchTime: (punchTime: Moment | null) => ({ punchTime }),
  setPunchSource: (punchSource: PunchOrigin | null) => ({ punchSource }),
  resetPunchFields: noFields,
  setToastMessage: (toastMessage: ToastMessage) => ({ toastMessage }),
  setModalMessage: (modalMessage: ModalMessageRecord | null) => ({ modalMessage }),
  resetModalMessage: noFields,
  showModalMessage: (modalMessage?: ModalMessageRecord) => ({ modalMessage }),
  hideModalMessage: noFields,
  /** For one that has turned out to be wrong, whether it is being read or waits. */
  withdrawModalMessage: (modalMessage: ModalMessageRecord) => ({ modalMessage }),
  setHeldMessage: (heldMessage: ModalMessageRecord | null) => ({ heldMessage }),
  setDiffDayFlag: (diffDayFlag: boolean) => ({ diffDayFlag }),
  setLoading: (loading: boolean) => ({ loading }),
  resetToDefault: noFields,
  punchDialogCreate: (punchType: PunchType, punchTime: Moment, punchSource: PunchOrigin) => ({
    punchType,
    punchTime,
    punchSource,
  }),
  punchDialogCancel: noFields,
  setDisableGeoValidation: (disableGeoValidation: boolean) => ({ disableGeoValidation }),
  setClockingStatus: (
    enabled: boolean,
    errMessage: string | null,
    iosPermissionBlocked: boolean,
    permissionsStatusesObj: PermissionRecords | null,
  ) => ({ enabled, errMessage, iosPermissionBlocked, permissionsStatusesObj }),
  setNetworkStatus: (networkStatus: boolean) => ({ networkStatus }),
});

/** Whoever reads a message reads it to the end: the next one waits. */
function showMessage(state: ClockAppState, message = state.modalMessage): ClockAppState {
  const others = state.nextMessages.filter(next => next !== message);
  const isBeingRead = state.showModalMessage && state.modalMessage && state.modalMessage !== message;
  return isBeingRead && message
    ? { ...state, nextMessages: [...others, message] }
    : { ...state, modalMessage: message, showModalMessage: true, nextMessages: others };
}

function withdrawMessage(state: ClockAppState, message: ModalMessageRecord): ClockAppState {
  const others = state.nextMessages.filter(next => next !== message);
  if (state.modalMessage !== message) return { ...state, nextMessages: others };
  const [next = null, ...nextMessages] = others;
  return { ...state, modalMessage: next, showModalMessage: !!next, nextMessages };
}

export function ClockAppReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof ClockAppActions>,
): ClockAppState {
  switch (action.type) {
    case ClockAppTypes.SET_SHOW_DIALOG:
    case ClockAppTypes.SET_SHOW_TIME_PICKER:
    case ClockAppTypes.SET_PUNCH_TYPE:
    case ClockAppTypes.SET_PUNCH_TIME:
    case ClockAppTypes.SET_PUNCH_SOURCE:
    case ClockAppTypes.SET_TOAST_MESSAGE:
    case ClockAppTypes.SET_MODAL_MESSAGE:
    case ClockAppTypes.SET_HELD_MESSAGE:
    case ClockAppTypes.SET_DIFF_DAY_FLAG:
    case ClockAppTypes.SET_LOADING:
    case ClockAppTypes.SET_DISABLE_GEO_VALIDATION:
    case ClockAppTypes.SET_NETWORK_STATUS:
      return { ...state, ...fieldsOf(action) };
    case ClockAppTypes.RESET_PUNCH_FIELDS:
      return { ...state, ...NO_PUNCH };
    case ClockAppTypes.RESET_MODAL_MESSAGE:
      return { ...state, modalMessage: null };
    case ClockAppTypes.SHOW_MODAL_MESSAGE:
      return showMessage(state, action.modalMessage);
    case ClockAppTypes.HIDE_MODAL_MESSAGE:
      return { ...state, modalMessage: null, showModalMessage: false };
    case ClockAppTypes.WITHDRAW_MODAL_MESSAGE:
      return withdrawMessage(state, action.modalMessage);
    case ClockAppTypes.PUNCH_DIALOG_CREATE:
      return { ...state, ...fieldsOf(action), showDialog: true };
    case ClockAppTypes.PUNCH_DIALOG_CANCEL:
      return { ...state, ...NO_PUNCH, showDialog: false };
    case ClockAppTypes.SET_CLOCKING_STATUS:
      return { ...state, clockingStatus: fieldsOf(action) };
    case ClockAppTypes.RESET_TO_DEFAULT:
      return INITIAL_STATE;
    default:
      return state;
  }
}

/** What stays when the device changes hands: the facts about the device, and the switch that impersonation owns. */
export const withoutAssociate = ({
  clockingStatus,
  networkStatus,
  disableGeoValidation,
}: ClockAppState): ClockAppState => ({
  ...INITIAL_STATE,
  clockingStatus,
  networkStatus,
  disableGeoValidation,
});

const field = fieldSelectors('clockApp', INITIAL_STATE);

export const ClockAppSelectors = {
  getShowDialog: field('showDialog'),
  getShowTimePicker: field('showTimePicker'),
  getPunchType: field('punchType'),
  getPunchTime: field('punchTime'),
  getPunchSource: field('punchSource'),
  getToastMessage: field('toastMessage'),
  getModalMessage: field('modalMessage'),
  getShowModalMessage: field('showModalMessage'),
  getNextMessages: field('nextMessages'),
  getHeldMessage: field('heldMessage'),
  getDiffDayFlag: field('diffDayFlag'),
  getLoading: field('loading'),
  getGeoValidationDisabled: field('disableGeoValidation'),
  getClockingStatus: field('clockingStatus'),
  getNetworkStatus: field('networkStatus'),
};
