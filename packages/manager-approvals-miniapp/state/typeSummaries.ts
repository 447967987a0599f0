/*
 * Keeps the latest list of type summaries together with the progress of its request. A request
 * raises the fetching flag, and the success or failure that the loading saga dispatches afterwards
 * lowers it. The list is replaced only by a success, so a failed reload leaves the earlier one in
 * place.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { TypeSummary } from './records';

export const { types: TypeSummaryTypes, creators: TypeSummaryActions } = defineActions(
  'managerApprovals/typeSummary/',
  {
    typeSummaryRequest: noFields,
    typeSummarySuccess: (response: readonly TypeSummary[]) => ({ response }),
    typeSummaryFailure: (error: string) => ({ error }),
    typeSummaryClear: noFields,
  },
);

const INITIAL_STATE = {
  typeSummariesFetching: false,
  typeSummaries: [] as readonly TypeSummary[],
  typeSummariesError: false,
  typeSummariesErrorMsg: '',
};

export function TypeSummaryReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof TypeSummaryActions>,
): Readonly<typeof INITIAL_STATE> {
  switch (action.type) {
    case TypeSummaryTypes.TYPE_SUMMARY_REQUEST:
      // The old message text stays here, so the flag and not the text tells whether there is an
      // error.
      return { ...state, typeSummariesFetching: true, typeSummariesError: false };
    case TypeSummaryTypes.TYPE_SUMMARY_SUCCESS:
      return { ...state, typeSummariesFetching: false, typeSummaries: action.response };
    case TypeSummaryTypes.TYPE_SUMMARY_FAILURE:
      return {
        ...state,
        typeSummariesFetching: false,
        typeSummariesError: true,
        typeSummariesErrorMsg: action.error,
      };
    default:
      return state;
  }
}
