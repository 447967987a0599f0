/*
 * Holds the state of the punch log: loaded days, the chosen day's details, the open dialogs, the
 * adjustment being made and the requests behind them. Setters and request steps go to
 * `PunchLogReducer`, which asks `changeBy` for the fields to change and lays them over the state.
 * Small helpers give each request's fields for a status and clear its old error. Most payload
 * fields bear the names of state fields, so they can be merged without renaming.
 */
import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import type {
  DayFacts,
  DetailsAnswer,
  PunchEditReasons,
  PunchHistoryEntry,
} from '../services/punchLogFormats';
import type { ServiceShift } from '../services/wireFormats';
import { Status } from '../shared/enums';
import type { PunchRecord, ShiftRecord } from '../shared/punchCodes';
import type { Shifts } from '../shared/shifts';
import { fieldSelectors } from './fieldSelectors';

/**
 * The values are what `tabViewInitialValue` holds, which starts at `today`.
 */
export const TimeClockTab = { today: 0, punchLog: 1 } as const;

export interface PunchLogDay extends DayFacts {
  /** In the store's zone, so that it names the same day on every device. */
  readonly date: Moment;
  readonly shifts: Shifts | null;
}

/**
 * The service's details answer with its shifts swapped for the app's own `Shifts` type.
 */
interface PunchDayDetail extends Omit<DetailsAnswer, 'shifts'> {
  readonly shifts: Shifts | null;
}

/** The history of the day that was asked for last. */
interface PunchHistoryQuery {
  /**
   * `setPunchHistory` replaces the whole query, so an answer or error that the new value leaves
   * out is gone.
   */
  readonly data?: readonly PunchHistoryEntry[];
  readonly error?: string;
  readonly isFetching: boolean;
}

interface PunchLogState {
  readonly tabViewInitialValue: number;
  /** The days of all the months that are loaded. */
  readonly punchLogSummary: readonly PunchLogDay[] | null;
  /** "YYYY-MM" */
  readonly summaryLoadedMonths: readonly string[];
  readonly punchLogDetail: PunchDayDetail | null;
  readonly punchHistory: PunchHistoryQuery;
  /**
   * The dialog flags are independent: opening one doesn't close another, so callers must do that
   * themselves.
   */
  readonly showOptionsDialog: boolean;
  readonly showAddShiftDialog: boolean;
  readonly showPunchAdjustDialog: boolean;
  readonly showEditShiftDialog: boolean;
  readonly showReviewAdjustmentsDialog: boolean;
  readonly showTimePicker: boolean;
  readonly showConfirmDialog: boolean;
  readonly showPunchHistoryDialog: boolean;
  readonly newShift: ShiftRecord | null;
  readonly adjustedPunch: PunchRecord | null;
  /** The time in the picker, and the name of the chosen reason. All sheets share them. */
  readonly adjustedPunchTime: Moment | null;
  readonly adjustedPunchReason: string | null;
  readonly selectedDay: Moment | null;
  readonly selectedMonth: Moment | null;
  readonly punchSummaryStatusCode: number | null;
  readonly punchSummaryStatus: Status;
  readonly punchSummaryError: string | null;
  readonly punchDetailsStatusCode: number | null;
  readonly punchDetailsStatus: Status;
  readonly punchDetailsError: string | null;
  /**
   * Absent until a confirmation has succeeded. Later requests and `resetPunchConfirmEdit` leave it
   * in place, so read it only together with its status.
   */
  readonly punchConfirmEdit?: string;
  readonly punchConfirmEditStatusCode: number | null;
  readonly punchConfirmEditStatus: Status;
  readonly punchConfirmEditError: string | null;
  readonly punchEditReasons: PunchEditReasons | null;
  readonly punchEditReasonsStatusCode: number | null;
  readonly punchEditReasonsStatus: Status;
  readonly punchEditReasonsError: string | null;
  /**
   * Unlike the other requests, an edit keeps no status code.
   */
  readonly punchEditStatus: Status;
  /** Text keys and numbers, joined by "-". */
  readonly punchEditErrorMsg: string | null;
  readonly punchEditShifts: readonly ServiceShift[] | null;
  readonly punchEditNumHoursWorked: number | null;
}

/**
 * Leaves the loaded days alone, so they can stay on screen during a reload. The null code and
 * error are defaults: a success or failure spreads the action's fields after them and so overrides
 * them.
 */
const summary = (punchSummaryStatus: Status) => ({
  punchSummaryStatus,
  punchSummaryStatusCode: null,
  punchSummaryError: null,
});
/**
 * Doesn't touch `punchLogDetail`; the create step clears that separately.
 */
const details = (punchDetailsStatus: Status) => ({
  punchDetailsStatus,
  punchDetailsStatusCode: null,
  punchDetailsError: null,
});
const confirmation = (punchConfirmEditStatus: Status) => ({
  punchConfirmEditStatus,
  punchConfirmEditStatusCode: null,
  punchConfirmEditError: null,
});
/**
 * The list of reasons isn't among these fields, so it outlasts a reload and a failure.
 */
const reasons = (punchEditReasonsStatus: Status) => ({
  punchEditReasonsStatus,
  punchEditReasonsStatusCode: null,
  punchEditReasonsError: null,
});
/**
 * Clears the shifts of the former edit but not `punchEditNumHoursWorked`, which holds until the
 * next success or a full reset.
 */
const edit = (punchEditStatus: Status) => ({
  punchEditStatus,
  punchEditErrorMsg: null,
  punchEditShifts: null,
});

/**
 * The punch, its new time and its reason belong together, so they are cleared as one. The initial
 * state uses the same object.
 */
const NOTHING_ADJUSTED = { adjustedPunch: null, adjustedPunchTime: null, adjustedPunchReason: null };

const INITIAL_STATE: PunchLogState = {
  tabViewInitialValue: TimeClockTab.today,
  punchLogSummary: null,
  summaryLoadedMonths: [],
  punchLogDetail: null,
  punchHistory: { isFetching: false },
  showOptionsDialog: false,
  showAddShiftDialog: false,
  showPunchAdjustDialog: false,
  showEditShiftDialog: false,
  showReviewAdjustmentsDialog: false,
  showTimePicker: false,
  showConfirmDialog: false,
  showPunchHistoryDialog: false,
  newShift: null,
  selectedDay: null,
  selectedMonth: null,
  punchEditReasons: null,
  punchEditNumHoursWorked: null,
  ...NOTHING_ADJUSTED,
  ...summary(Status.idle),
  ...details(Status.idle),
  ...confirmation(Status.idle),
  ...reasons(Status.idle),
  ...edit(Status.idle),
};

/** The fields of an action that sets one field of the same name. */
const setting =
  <Field extends keyof PunchLogState>(name: Field) =>
  (value: PunchLogState[Field]) =>
    ({ [name]: value }) as Pick<PunchLogState, Field>;

/**
 * Each `setting` names the state field it fills, and `changeBy` merges that field as it is. A new
 * setter also needs a case there, or its action has no effect.
 */
export const { types: PunchLogTypes, creators: PunchLogActions } = defineActions('timeClock/punchLog/', {
  setTabViewInitialValue: setting('tabViewInitialValue'),
  setPunchLogSummary: setting('punchLogSummary'),
  setLoadedMonths: setting('summaryLoadedMonths'),
  setPunchLogDetail: setting('punchLogDetail'),
  setPunchHistory: setting('punchHistory'),
  setShowOptionsDialog: setting('showOptionsDialog'),
  setShowAddShiftDialog: setting('showAddShiftDialog'),
  setShowPunchAdjustDialog: setting('showPunchAdjustDialog'),
  setShowEditShiftDialog: setting('showEditShiftDialog'),
  setShowReviewAdjustmentsDialog: setting('showReviewAdjustmentsDialog'),
  setShowTimePicker: setting('showTimePicker'),
  setShowConfirmDialog: setting('showConfirmDialog'),
  setShowPunchHistoryDialog: setting('showPunchHistoryDialog'),
  setNewShift: setting('newShift'),
  setAdjustedPunch: setting('adjustedPunch'),
  setSelectedDay: setting('selectedDay'),
  setSelectedMonth: setting('selectedMonth'),
  setAdjustedPunchTime: setting('adjustedPunchTime'),
  setAdjustedPunchReason: setting('adjustedPunchReason'),
  punchSummaryReqCreate: noFields,
  // The days given replace the whole summary, so a caller that loads a further month must pass the
  // earlier days too. The list of loaded months is not changed here; `setLoadedMonths` does that.
  punchSummaryReqSuccess: (punchSummaryStatusCode: number, punchLogSummary: readonly PunchLogDay[]) => ({
    punchSummaryStatusCode,
    punchLogSummary,
  }),
  // The code stays null when the caller has none to give.
  punchSummaryReqFailure: (punchSummaryError: string, punchSummaryStatusCode: number | null = null) => ({
    punchSummaryError,
    punchSummaryStatusCode,
  }),
  resetPunchSummaryStatus: noFields,
  punchDetailsReqCreate: noFields,
  // The code comes first here, but second in the failure, where it is optional.
  punchDetailsReqSuccess: (punchDetailsStatusCode: number, punchLogDetail: PunchDayDetail) => ({
    punchDetailsStatusCode,
    punchLogDetail,
  }),
  punchDetailsReqFailure: (punchDetailsError: string, punchDetailsStatusCode: number | null = null) => ({
    punchDetailsError,
    punchDetailsStatusCode,
  }),
  punchConfirmEditReqCreate: noFields,
  punchConfirmEditReqSuccess: (punchConfirmEditStatusCode: number, punchConfirmEdit: string) => ({
    punchConfirmEditStatusCode,
    punchConfirmEdit,
  }),
  punchConfirmEditReqFailure: (
    punchConfirmEditError: string,
    punchConfirmEditStatusCode: number | null = null,
  ) => ({ punchConfirmEditError, punchConfirmEditStatusCode }),
  punchEditReasonsReqCreate: noFields,
  punchEditReasonsReqSuccess: (punchEditReasonsStatusCode: number, punchEditReasons: PunchEditReasons) => ({
    punchEditReasonsStatusCode,
    punchEditReasons,
  }),
  punchEditReasonsReqFailure: (
    punchEditReasonsError: string,
    punchEditReasonsStatusCode: number | null = null,
  ) => ({ punchEditReasonsError, punchEditReasonsStatusCode }),
  resetToDefault: noFields,
  resetPunchConfirmEdit: noFields,
  resetAdjustedPunch: noFields,
  punchEditReqCreate: noFields,
  punchEditReqReset: noFields,
  // Called without arguments, it still marks the edit as succeeded, with null for both shifts and
  // hours.
  punchEditReqSuccess: (
    shifts: readonly ServiceShift[] | null = null,
    numHoursWorked: number | null = null,
  ) => ({ shifts, numHoursWorked }),
  punchEditReqFailure: (errorMsg: string) => ({ errorMsg }),
});

/**
 * Gives only the fields that change, or undefined for an action that it doesn't know. Anything
 * left out of a case keeps its value, so a case must name each field that it means to clear.
 */
function changeBy(action: ActionOf<typeof PunchLogActions>): Partial<PunchLogState> | undefined {
  switch (action.type) {
    case PunchLogTypes.SET_TAB_VIEW_INITIAL_VALUE:
    case PunchLogTypes.SET_PUNCH_LOG_SUMMARY:
    case PunchLogTypes.SET_LOADED_MONTHS:
    case PunchLogTypes.SET_PUNCH_LOG_DETAIL:
    case PunchLogTypes.SET_PUNCH_HISTORY:
    case PunchLogTypes.SET_SHOW_OPTIONS_DIALOG:
    case PunchLogTypes.SET_SHOW_REVIEW_ADJUSTMENTS_DIALOG:
    case PunchLogTypes.SET_SHOW_TIME_PICKER:
    case PunchLogTypes.SET_SHOW_CONFIRM_DIALOG:
    case PunchLogTypes.SET_SHOW_PUNCH_HISTORY_DIALOG:
    case PunchLogTypes.SET_NEW_SHIFT:
    case PunchLogTypes.SET_ADJUSTED_PUNCH:
    case PunchLogTypes.SET_SELECTED_DAY:
    case PunchLogTypes.SET_SELECTED_MONTH:
      return fieldsOf(action);
    case PunchLogTypes.SET_SHOW_ADD_SHIFT_DIALOG:
    case PunchLogTypes.SET_SHOW_PUNCH_ADJUST_DIALOG:
    case PunchLogTypes.SET_SHOW_EDIT_SHIFT_DIALOG:
      // Opening or closing one of these three sheets forgets how the last edit went. After a
      // failed edit, `setShowEditShiftDialog(true)` gives the idle status and no message, so the
      // sheet doesn't open with an old error.
      return { ...fieldsOf(action), punchEditStatus: Status.idle, punchEditErrorMsg: null };
    case PunchLogTypes.SET_ADJUSTED_PUNCH_TIME:
    case PunchLogTypes.SET_ADJUSTED_PUNCH_REASON:
      // A new time or reason makes the message out of date. The status is left as it was, so after
      // a failure it still reads failed.
      return { ...fieldsOf(action), punchEditErrorMsg: null };
    case PunchLogTypes.RESET_ADJUSTED_PUNCH:
      return NOTHING_ADJUSTED;

    case PunchLogTypes.PUNCH_SUMMARY_REQ_CREATE:
      return summary(Status.loading);
    case PunchLogTypes.PUNCH_SUMMARY_REQ_SUCCESS:
      // The order of the spreads matters: `punchSummaryReqSuccess(200, days)` must end with code
      // 200, and the helper's null would win if it came last.
      return { ...summary(Status.succeeded), ...fieldsOf(action) };
    case PunchLogTypes.PUNCH_SUMMARY_REQ_FAILURE:
      // The days loaded before stay, since neither part names them.
      return { ...summary(Status.failed), ...fieldsOf(action) };
    case PunchLogTypes.RESET_PUNCH_SUMMARY_STATUS:
      // Only the status goes back to idle; the code, the error and the days remain.
      return { punchSummaryStatus: Status.idle };

    case PunchLogTypes.PUNCH_DETAILS_REQ_CREATE:
      // The old details go at the start, unlike the summary, so one day's punches can't show under
      // another while loading.
      return { ...details(Status.loading), punchLogDetail: null };
    case PunchLogTypes.PUNCH_DETAILS_REQ_SUCCESS:
      return { ...details(Status.succeeded), ...fieldsOf(action) };
    case PunchLogTypes.PUNCH_DETAILS_REQ_FAILURE:
      // The details were already cleared by the create step, so after a failure there are none.
      return { ...details(Status.failed), ...fieldsOf(action) };

    case PunchLogTypes.PUNCH_CONFIRM_EDIT_REQ_CREATE:
      return confirmation(Status.loading);
    case PunchLogTypes.PUNCH_CONFIRM_EDIT_REQ_SUCCESS:
      return { ...confirmation(Status.succeeded), ...fieldsOf(action) };
    case PunchLogTypes.PUNCH_CONFIRM_EDIT_REQ_FAILURE:
      return { ...confirmation(Status.failed), ...fieldsOf(action) };
    case PunchLogTypes.RESET_PUNCH_CONFIRM_EDIT:
      // Back to idle without an error or code, ready for another confirmation.
      return confirmation(Status.idle);

    case PunchLogTypes.PUNCH_EDIT_REASONS_REQ_CREATE:
      return reasons(Status.loading);
    case PunchLogTypes.PUNCH_EDIT_REASONS_REQ_SUCCESS:
      return { ...reasons(Status.succeeded), ...fieldsOf(action) };
    case PunchLogTypes.PUNCH_EDIT_REASONS_REQ_FAILURE:
      return { ...reasons(Status.failed), ...fieldsOf(action) };

    case PunchLogTypes.PUNCH_EDIT_REQ_CREATE:
      return edit(Status.loading);
    case PunchLogTypes.PUNCH_EDIT_REQ_RESET:
      return edit(Status.idle);
    case PunchLogTypes.PUNCH_EDIT_REQ_SUCCESS:
      // The payload names differ from the state's here, so they are mapped by hand. The message
      // isn't named, as the create step has already cleared it.
      return {
        punchEditStatus: Status.succeeded,
        punchEditShifts: action.shifts,
        punchEditNumHoursWorked: action.numHoursWorked,
      };
    case PunchLogTypes.PUNCH_EDIT_REQ_FAILURE:
      // The message must follow the helper, which sets it to null. The shifts of an earlier edit
      // are cleared too.
      return { ...edit(Status.failed), punchEditErrorMsg: action.errorMsg };
    default:
      return undefined;
  }
}

export function PunchLogReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof PunchLogActions>,
): PunchLogState {
  // A merge couldn't do this: `punchConfirmEdit` is absent from the initial state, so spreading
  // that over the present one would leave the old value. The reset covers everything, including
  // the tab, the loaded months and open dialogs.
  if (action.type === PunchLogTypes.RESET_TO_DEFAULT) return INITIAL_STATE;
  const change = changeBy(action);
  // For a foreign action the same object is returned, so readers that compare by reference see no
  // change.
  return change ? { ...state, ...change } : state;
}

/**
 * The slice name must be the one under which this reducer's state is stored, or the selectors
 * would keep answering from the initial state.
 */
const field = fieldSelectors('punchLog', INITIAL_STATE);

/**
 * `getPunchLogDetailStatus` and `getPunchDetailStatus` read the same field, so a change to
 * `punchDetailsStatus` reaches the users of both.
 */
export const PunchLogSelectors = {
  getPunchLogSummary: field('punchLogSummary'),
  getPunchLogDetail: field('punchLogDetail'),
  getPunchHistory: field('punchHistory'),
  getLoadedMonths: field('summaryLoadedMonths'),
  getPunchLogDetailStatus: field('punchDetailsStatus'),
  getConfirmEditStatus: field('punchConfirmEditStatus'),
  getShowOptionsDialog: field('showOptionsDialog'),
  getShowAddShiftDialog: field('showAddShiftDialog'),
  getShowPunchAdjustDialog: field('showPunchAdjustDialog'),
  getShowEditShiftDialog: field('showEditShiftDialog'),
  getShowReviewAdjustmentsDialog: field('showReviewAdjustmentsDialog'),
  getShowConfirmDialog: field('showConfirmDialog'),
  getShowPunchHistoryDialog: field('showPunchHistoryDialog'),
  getShowTimePicker: field('showTimePicker'),
  getNewShift: field('newShift'),
  getAdjustedPunch: field('adjustedPunch'),
  getAdjustedPunchTime: field('adjustedPunchTime'),
  getAdjustedPunchReason: field('adjustedPunchReason'),
  getSelectedDay: field('selectedDay'),
  getSelectedMonth: field('selectedMonth'),
  getTabViewInitialTab: field('tabViewInitialValue'),
  getPunchSummaryStatus: field('punchSummaryStatus'),
  getPunchDetailStatus: field('punchDetailsStatus'),
  getPunchEditReasonsList: field('punchEditReasons'),
  getPunchEditReasonsStatus: field('punchEditReasonsStatus'),
  getPunchEditStatus: field('punchEditStatus'),
  getPunchEditShifts: field('punchEditShifts'),
  getPunchEditNumHoursWorked: field('punchEditNumHoursWorked'),
  getPunchEditErrorMsg: field('punchEditErrorMsg'),
};
