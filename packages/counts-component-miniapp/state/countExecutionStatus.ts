/*
 * Keeps the progress and result of the lookup for earlier counts of an item, the last one before a
 * count can be entered. The action creators and the reducer belong together: a request sets the
 * fetching flag, and the answer replaces it with either a response or an error text.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { ExecutionStatusRecord } from '../services/records';

export const { types: CountExecutionStatusTypes, creators: CountExecutionStatusActions } = defineActions(
  'countsComponent/countExecutionStatus/',
  {
    countExecutionStatusRequest: (gtin: string) => ({ gtin }),
    countExecutionStatusSuccess: (response: ExecutionStatusRecord) => ({ response }),
    countExecutionStatusFailure: (error: string) => ({ error }),
    countExecutionStatusClear: noFields,
  },
);

/**
 * Each case spreads this first and then sets its own fields; a new field therefore needs its
 * resting value here.
 */
const INITIAL_STATE = {
  countExecutionStatusFetching: false,
  countExecutionStatusFetchSuccess: false,
  countExecutionStatusFetchError: false,
  countExecutionStatusFetchErrorMsg: '',
  countExecutionStatusFetchResponse: null as ExecutionStatusRecord | null,
};

export function CountExecutionStatusReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof CountExecutionStatusActions>,
): typeof INITIAL_STATE {
  switch (action.type) {
    case CountExecutionStatusTypes.COUNT_EXECUTION_STATUS_REQUEST:
      return { ...INITIAL_STATE, countExecutionStatusFetching: true };
    case CountExecutionStatusTypes.COUNT_EXECUTION_STATUS_SUCCESS:
      // Fetching falls back to false through the spread, and an earlier error text goes with it.
      return {
        ...INITIAL_STATE,
        countExecutionStatusFetchSuccess: true,
        countExecutionStatusFetchResponse: action.response,
      };
    case CountExecutionStatusTypes.COUNT_EXECUTION_STATUS_FAILURE:
      // The response is null again here, so an old status cannot stand beside an error.
      return {
        ...INITIAL_STATE,
        countExecutionStatusFetchError: true,
        countExecutionStatusFetchErrorMsg: action.error,
      };
    case CountExecutionStatusTypes.COUNT_EXECUTION_STATUS_CLEAR:
      return INITIAL_STATE;
    default:
      return state;
  }
}
