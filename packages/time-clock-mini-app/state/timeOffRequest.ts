/*
 * Keeps what the time-off screens share: the associate's requests and balances, the choices made
 * for a new request, and the outcome of each day submitted. Callers dispatch a value through a
 * creator, the reducer puts it in place of the old one, and the selectors read it back. Nothing is
 * merged, sorted or checked on the way.
 */
import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf } from '@velmora/global-store';
import type { RequestStatus } from '@velmora/wfm-ui/requestStatus';
import type { Balance, NewRequestNode } from '../services/linkedFormats';
import { fieldSelectors } from './fieldSelectors';

/** A request with the texts of its references. A text is null when its table has no such row. */
export interface TimeOffRequest {
  readonly id: string;
  /**
   * Moments are mutable: `add` or `startOf` would alter the stored request without the store
   * noticing, so clone one before calculating with it.
   */
  readonly timeoffStartDate: Moment;
  readonly timeoffEndDate: Moment;
  readonly tcode: string;
  readonly tofftypName: string | null;
  readonly tofftypDesc: string | null;
  readonly timeoffMinQty: number;
  readonly timeoffReason: string;
  readonly timeoffReasonDesc: string | null;
  readonly timeoffReasonEto: number | null;
  readonly timeoffStatus?: string;
  /** Such as "PENDING". */
  readonly timeoffStatusDesc: string | null;
  readonly validateRsn?: string;
  readonly validateRsnDesc: string | null;
  readonly timeoffValidateEmp?: string;
  readonly timeOffValidateEmpFullName: string | null;
  readonly createTime: Moment;
  readonly lastUpdateTime: Moment;
  readonly etoUpdateTime: Moment;
}

/** How one day of a request ended. A cancelled day has no more than its start. */
export interface SubmittedTorRecord extends Partial<NewRequestNode> {
  /**
   * Text here, where `TimeOffRequest` has a Moment, so the two kinds of record cannot be compared
   * directly.
   */
  readonly timeoffStartDate: string;
  readonly timeoffStatus: RequestStatus;
  /** When. */
  readonly date: Moment;
}

/**
 * One date serves all four balances, which are replaced together.
 */
export interface TorBalances {
  readonly date: Moment;
  readonly pto: Balance;
  readonly ppto: Balance;
  readonly sick: Balance;
  readonly personal: Balance;
}

interface TorAppState {
  /**
   * Null until a list has been set; an empty list means that it was set and holds no requests.
   */
  readonly currentTors: readonly TimeOffRequest[] | null;
  readonly pastTors: readonly TimeOffRequest[] | null;
  readonly submittedTors: readonly SubmittedTorRecord[];
  readonly torBalances: TorBalances | null;
  /** "YYYY-MM-DD", in order. During the submission, those still to be sent. */
  readonly selectedDays: readonly string[] | null;
  /** Hours and hundredths, such as "7.50". */
  readonly selectedHours: string;
  readonly selectedType?: string;
  readonly selectedReason: string;
  readonly showTimePicker: boolean;
  readonly toastMessage: string | null;
}

const INITIAL_STATE: TorAppState = {
  currentTors: null,
  pastTors: null,
  submittedTors: [],
  torBalances: null,
  selectedDays: null,
  selectedHours: '',
  selectedReason: '',
  showTimePicker: false,
  toastMessage: null,
};

/**
 * The prefix differs from the other slices', yet this state also lives under `timeClock` and is
 * reset by `forgetAssociate`.
 */
export const { types: TorAppTypes, creators: TorAppActions } = defineActions('tor/torApp/', {
  currentTorsSet: (tors: readonly TimeOffRequest[]) => ({ tors }),
  pastTorsSet: (tors: readonly TimeOffRequest[]) => ({ tors }),
  // Replaces the whole list, so whoever adds a record must pass the earlier ones too.
  submittedTorsSet: (submittedTors: readonly SubmittedTorRecord[]) => ({ submittedTors }),
  torBalancesSet: (torBalances: TorBalances) => ({ torBalances }),
  // Takes all the days that remain: once the first of 2027-03-02 and 2027-03-03 is sent, the
  // caller passes just 2027-03-03.
  selectedDaysSet: (days: readonly string[] | null) => ({ days }),
  setSelectedHours: (selectedHours: string) => ({ selectedHours }),
  // Without an argument the field becomes undefined, which takes back the earlier choice.
  setSelectedType: (selectedType?: string) => ({ selectedType }),
  setSelectedReason: (selectedReason: string) => ({ selectedReason }),
  setShowTimePicker: (showTimePicker: boolean) => ({ showTimePicker }),
  setToastMessage: (toastMessage: string | null) => ({ toastMessage }),
});

export function TorAppReducer(state = INITIAL_STATE, action: ActionOf<typeof TorAppActions>): TorAppState {
  switch (action.type) {
    // Both lists travel as `tors`, so spreading the action's fields would add a `tors` key and
    // leave `currentTors` as it was.
    case TorAppTypes.CURRENT_TORS_SET:
      return { ...state, currentTors: action.tors };
    case TorAppTypes.PAST_TORS_SET:
      return { ...state, pastTors: action.tors };
    case TorAppTypes.SELECTED_DAYS_SET:
      return { ...state, selectedDays: action.days };
    // These can share a case only because each payload is named exactly like its field in the
    // state.
    case TorAppTypes.SUBMITTED_TORS_SET:
    case TorAppTypes.TOR_BALANCES_SET:
    case TorAppTypes.SET_SELECTED_HOURS:
    case TorAppTypes.SET_SELECTED_TYPE:
    case TorAppTypes.SET_SELECTED_REASON:
    case TorAppTypes.SET_SHOW_TIME_PICKER:
    case TorAppTypes.SET_TOAST_MESSAGE:
      return { ...state, ...fieldsOf(action) };
    default:
      return state;
  }
}

const field = fieldSelectors('timeOffRequest', INITIAL_STATE);

export const TorAppSelectors = {
  getCurrentTors: field('currentTors'),
  getPastTors: field('pastTors'),
  getSubmittedTors: field('submittedTors'),
  getTorBalances: field('torBalances'),
  getSelectedDays: field('selectedDays'),
  getSelectedHours: field('selectedHours'),
  getSelectedType: field('selectedType'),
  getSelectedReason: field('selectedReason'),
  getShowTimePicker: field('showTimePicker'),
  getToastMessage: field('toastMessage'),
};
