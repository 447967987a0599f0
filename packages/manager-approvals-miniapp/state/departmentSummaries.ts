/*
 * Keeps the department summaries of one work type along with the state of their loading. A request
 * raises the fetching flag, and success or failure lowers it. The state does not record which work
 * type was asked for, so readers depend on the flags to know whether the held list fits.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { DepartmentSummaryList } from './records';

export const { types: DepartmentSummaryTypes, creators: DepartmentSummaryActions } = defineActions(
  'managerApprovals/departmentSummary/',
  {
    departmentSummaryRequest: (subWorkType: string) => ({ subWorkType }),
    departmentSummarySuccess: (response: DepartmentSummaryList) => ({ response }),
    departmentSummaryFailure: (error: string) => ({ error }),
    departmentSummaryClear: noFields,
  },
);

const INITIAL_STATE = {
  departmentSummariesFetching: false,
  /** Of the work type that was loaded last. */
  departmentSummaries: {} as DepartmentSummaryList,
  departmentSummariesError: false,
  departmentSummariesErrorMsg: '',
};

export function DepartmentSummaryReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof DepartmentSummaryActions>,
): Readonly<typeof INITIAL_STATE> {
  switch (action.type) {
    // The previous list stays during the load, and it may belong to another work type.
    case DepartmentSummaryTypes.DEPARTMENT_SUMMARY_REQUEST:
      return { ...state, departmentSummariesFetching: true, departmentSummariesError: false };
    // Replaces the whole answer, total included, without merging.
    case DepartmentSummaryTypes.DEPARTMENT_SUMMARY_SUCCESS:
      return { ...state, departmentSummariesFetching: false, departmentSummaries: action.response };
    // Also leaves the last loaded list in place, so check `departmentSummariesError` before using
    // its total. The message outlives the next request, and only the flag is reset.
    case DepartmentSummaryTypes.DEPARTMENT_SUMMARY_FAILURE:
      return {
        ...state,
        departmentSummariesFetching: false,
        departmentSummariesError: true,
        departmentSummariesErrorMsg: action.error,
      };
    default:
      return state;
  }
}
