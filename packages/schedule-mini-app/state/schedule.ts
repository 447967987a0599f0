import { type ActionOf, ActionTypes, defineAction, type SharedAction } from '@velmora/global-store';

export const REDUX_KEY = 'schedule';

export interface ScheduleShift {
  /** The store's wall clock, in ISO 8601 with its offset. */
  readonly startTime: string;
  readonly endTime: string;
}

/** By the store's date, "YYYY-MM-DD". A day without shifts is missing. */
export type ScheduleItems = Readonly<
  Record<string, { readonly assigned?: readonly ScheduleShift[] } | undefined>
>;

export interface Schedule {
  readonly current: { readonly items: ScheduleItems | null } | null;
}

export interface ScheduleAssociate {
  readonly qin: string;
  readonly site: string;
  readonly countryCode: string;
}

export interface ScheduleState {
  readonly schedule: Schedule;
  /** Whose schedule it is. */
  readonly impersonation: ScheduleAssociate;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly schedule?: ScheduleState;
  }
}

const initialState: ScheduleState = {
  schedule: { current: { items: null } },
  impersonation: { qin: '', site: '', countryCode: '' },
};

export const ScheduleActions = {
  setScheduleItemsAction: defineAction('schedule/setScheduleItems', (items: Schedule['current']) => ({
    items,
  })),
  setImpersonation: defineAction('schedule/setImpersonation', (details: ScheduleAssociate) => ({ details })),
};

export function scheduleReducer(
  state = initialState,
  action: ActionOf<typeof ScheduleActions> | SharedAction,
): ScheduleState {
  switch (action.type) {
    case ScheduleActions.setScheduleItemsAction.type:
      return { ...state, schedule: { ...state.schedule, current: action.items } };
    case ScheduleActions.setImpersonation.type:
      return { ...state, impersonation: action.details };
    case ActionTypes.SIGN_IN_SUCCESS:
    case ActionTypes.START_IMPERSONATION:
      return action.payload?.qin === state.impersonation.qin ? state : initialState;
    case ActionTypes.SIGN_OUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
