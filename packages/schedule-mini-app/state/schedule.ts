/*
 * Keeps the schedule slice of the global store. Actions reach `reducer`, which returns a new state
 * with the touched part replaced; `inSchedule` and `inRequests` do the copying for the two nested
 * parts. Within the schedule, `current` is the snapshot on show, while `known` gathers days over
 * many loads. A change of associate goes through `turnTo`, which can drop everything but the
 * flags. Importing the module registers the reducer.
 */
import { type ActionOf, addReducerIfAbsent, resetOnUserChange } from '@velmora/global-store';
import type { DateSpan, ScheduleAssociate, ScheduleItems } from '../library/records';
import type * as actions from './actions';
import { DEFAULT_CONFIG, type FeatureFlags } from './flags';
import type {
  AvailabilityState,
  RequestRecord,
  ScheduleDiffs,
  ScheduleLoadError,
  ScheduleSnapshot,
  ScheduleStatus,
} from './types';

/**
 * Must equal the property declared on `GlobalState` below, because the selectors read the slice
 * through that property.
 */
export const REDUX_KEY = 'schedule';

export interface Schedule {
  readonly status: ScheduleStatus | null;
  readonly requestDetails: { readonly cache: DateSpan } | null;
  /** What the screens show. Each of their loads blanks it first. */
  readonly current: ScheduleSnapshot | null;
  /** Every day that has been loaded, as it was last seen. */
  readonly known: ScheduleItems | null;
  readonly diffs: ScheduleDiffs | null;
  readonly error: ScheduleLoadError | null;
  readonly selectedDate: string;
  /** The calendar is to load again, whatever the cache holds. */
  readonly refresh: boolean;
}

interface Requests {
  readonly current: readonly RequestRecord[];
  readonly past: readonly RequestRecord[];
  /**
   * True once a load has ended, even in failure. An empty list with `currentError` set is a failed
   * load; without it there are simply no requests.
   */
  readonly currentLoaded: boolean;
  readonly pastLoaded: boolean;
  readonly currentError?: string;
  readonly pastError?: string;
  readonly refreshNeeded?: boolean;
}

export interface ScheduleState {
  readonly schedule: Schedule;
  readonly requests: Requests;
  /** Whose schedule it is. */
  readonly impersonation: ScheduleAssociate;
  readonly availability: AvailabilityState;
  readonly config: FeatureFlags;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly schedule?: ScheduleState;
  }
}

/**
 * The selectors also read this object while the slice is absent, and `turnTo` goes back to it, so
 * it must hold nothing that belongs to a particular associate.
 */
export const initialState: ScheduleState = {
  schedule: {
    status: null,
    requestDetails: null,
    current: { type: '', days: [], items: null, lastUpdateTime: '' },
    known: null,
    diffs: null,
    error: null,
    selectedDate: '',
    refresh: false,
  },
  requests: { current: [], past: [], currentLoaded: false, pastLoaded: false },
  impersonation: { qin: '', site: '', countryCode: '', langCode: '' },
  availability: {},
  config: DEFAULT_CONFIG,
};

/** Nothing of one associate stays when a home-office user turns to another. */
function turnTo(state: ScheduleState, impersonation: ScheduleAssociate): ScheduleState {
  const { qin } = state.impersonation;
  // Going from `qin` 'A' to 'B', or to none, starts again from `initialState` with only the flags
  // kept. The first associate set on a blank state keeps what is there, and so does the same `qin`
  // with another site.
  const kept = qin && qin !== impersonation.qin ? { ...initialState, config: state.config } : state;
  return { ...kept, impersonation };
}

export function reducer(state = initialState, action: ActionOf<typeof actions>): ScheduleState {
  const { known } = state.schedule;
  const inSchedule = (fields: Partial<Schedule>) => ({
    ...state,
    schedule: { ...state.schedule, ...fields },
  });
  const inRequests = (fields: Partial<Requests>) => ({
    ...state,
    requests: { ...state.requests, ...fields },
  });

  switch (action.type) {
    case 'schedule/setScheduleDays':
      // Only the days change, so the items of the present snapshot remain. `current` may be null
      // here, and spreading null adds nothing. Setting the days is also what ends a pending
      // refresh.
      return inSchedule({ current: { ...state.schedule.current, days: action.days }, refresh: false });
    case 'schedule/setScheduleDiffs':
      return inSchedule({ diffs: action.diffs });
    case 'schedule/setScheduleReqDetails':
      return inSchedule({ requestDetails: action.requestDetails });
    case 'schedule/setScheduleStatus':
      return inSchedule({ status: action.status });
    case 'schedule/setScheduleItems':
      // Days already known win over those of the snapshot: if `known` has Monday and the snapshot
      // brings Monday and Tuesday, the known Monday stays and Tuesday is added. A snapshot without
      // items leaves `known` as it was.
      return inSchedule({
        current: action.items,
        // These may be older: a backup, or days from the cache.
        known: action.items?.items ? { ...action.items.items, ...known } : known,
      });
    case 'schedule/addKnownDays':
      // The spread runs the other way round from the case above, so here an incoming day replaces
      // the known one.
      return inSchedule({ known: { ...known, ...action.items } });
    case 'schedule/setScheduleError':
      return inSchedule({ error: action.error });
    case 'schedule/calendarRefresh':
      return inSchedule({ selectedDate: action.selectedDate, refresh: true });

    case 'schedule/setCurrentRequests':
      return inRequests({ current: action.requests, currentError: undefined, currentLoaded: true });
    case 'schedule/setCurrentRequestsError':
      return inRequests({ current: [], currentError: action.error, currentLoaded: true });
    case 'schedule/setPastRequests':
      return inRequests({ past: action.requests, pastError: undefined, pastLoaded: true });
    case 'schedule/setPastRequestsError':
      return inRequests({ past: [], pastError: action.error, pastLoaded: true });
    case 'schedule/setRequestsLoading':
      return inRequests({ refreshNeeded: false, currentLoaded: false, pastLoaded: false });
    case 'schedule/setRequestsRefresh':
      return inRequests({ refreshNeeded: action.refreshNeeded });

    case 'schedule/setImpersonation':
      return turnTo(state, action.details);
    case 'schedule/clearImpersonation':
      // Only `allowed` survives. The new associate has no `qin`, so if one was set before,
      // `turnTo` also resets the schedule, requests and availability.
      return turnTo(state, { allowed: state.impersonation.allowed });
    case 'schedule/setAvailability':
      return { ...state, availability: action.availability };
    case 'schedule/setAvailabilityError':
      // The error takes the place of the whole availability, so `current` and `future` are gone
      // until the next successful load.
      return { ...state, availability: { error: action.error } };
    case 'schedule/setKvConfig':
      return { ...state, config: action.config };
    default:
      return state;
  }
}

addReducerIfAbsent(REDUX_KEY, resetOnUserChange(reducer));
