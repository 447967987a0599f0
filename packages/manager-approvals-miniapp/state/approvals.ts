/*
 * Holds the approvals list, the choices made on it and the course of a submit. A load runs from
 * request to success or failure, and choices are stored on the records themselves, so each answer
 * has to be merged with what was chosen before. A submit runs from its request through one action
 * per answered batch to a final success or failure. The two clear actions then return it to idle.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import { type ApprovalRecord, choiceOf, informationOf, isChosen } from './records';

/**
 * The creators' names yield the type constants: `approvalsRequest` becomes `APPROVALS_REQUEST`.
 * Renaming one means changing its case in the reducer.
 */
export const { types: ApprovalsTypes, creators: ApprovalsActions } = defineActions(
  'managerApprovals/approvals/',
  {
    listOpened: noFields,
    approvalsRequest: (subWorkType: string, department?: number) => ({ subWorkType, department }),
    approvalsSuccess: (response: readonly ApprovalRecord[]) => ({ response }),
    approvalsFailure: (error: string) => ({ error }),
    approvalsClear: noFields,
    setManagerApprovalChoice: (id: string, choice: string) => ({ id, choice }),
    setAllManagerApprovalsChoices: (choice: string) => ({ choice }),
    updateApprovalsRequest: noFields,
    updateApprovalsBatchSuccess: (response: unknown) => ({ response }),
    updateApprovalsSuccess: noFields,
    /** `isOutdated`: the service has answered some of the batches, so that the list is not what it was. */
    updateApprovalsFailure: (error: string, isOutdated = false) => ({ error, isOutdated }),
    clearUpdatedApprovals: noFields,
    clearUpdateError: noFields,
  },
);

/**
 * Spread into the initial state, into a new submit and into the clearing, so that the three fields
 * are reset together.
 */
const NO_UPDATE_ERROR = {
  approvalsUpdateError: false,
  approvalsUpdateErrorMsg: '',
  approvalsOutdated: false,
};

const INITIAL_STATE = {
  approvalsFetching: false,
  /** With the choices made on them. */
  approvals: [] as readonly ApprovalRecord[],
  /** The list that a failed reload took off the screen. Its choices return with the next answer. */
  setAside: [] as readonly ApprovalRecord[],
  noApprovals: false,
  approvalsError: false,
  approvalsErrorMsg: '',
  department: undefined as number | undefined,
  subWorkType: undefined as string | undefined,
  approvalsUpdating: false,
  /** What the batches of the latest submit have answered so far. */
  updatedApprovals: [] as readonly unknown[],
  ...NO_UPDATE_ERROR,
};

const withChoice = (approval: ApprovalRecord, managerApprovalResult: string): ApprovalRecord => ({
  ...approval,
  metadata: { ...approval.metadata, managerApprovalResult },
});

/** The same choice once more takes it back. */
const toggled = (approval: ApprovalRecord, choice: string) =>
  withChoice(approval, choiceOf(approval) === choice ? '' : choice);

/** A choice outlasts a reload, unless the request no longer reads as it did when the manager chose. */
function withEarlierChoices(loaded: readonly ApprovalRecord[], earlier: readonly ApprovalRecord[]) {
  // Only chosen records enter the map, keyed by id, so the rest of the answer is taken as it
  // comes.
  const chosen = new Map(earlier.filter(isChosen).map(one => [one.id, one]));
  return loaded.map(one => {
    const before = chosen.get(one.id);
    // Compares the entries as text, so their order counts too. If a quantity goes from 3 to 4
    // under the same id, the choice is dropped and the manager has to decide anew.
    const isUnchanged =
      before && one.metadata && JSON.stringify(informationOf(before)) === JSON.stringify(informationOf(one));
    return isUnchanged ? withChoice(one, choiceOf(before)) : one;
  });
}

export function ApprovalsReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof ApprovalsActions>,
): Readonly<typeof INITIAL_STATE> {
  switch (action.type) {
    // Empties both lists, since choices left in either would return on records with the same ids.
    case ApprovalsTypes.LIST_OPENED:
      return { ...state, approvals: [], setAside: [] };
    // The old records stay in place during the load, because the merge on success takes the
    // choices from them.
    case ApprovalsTypes.APPROVALS_REQUEST:
      return {
        ...state,
        subWorkType: action.subWorkType,
        department: action.department,
        approvalsFetching: true,
        approvalsError: false,
      };
    // At most one of the two lists holds records here: a failure moves them to `setAside`, and a
    // success empties it.
    case ApprovalsTypes.APPROVALS_SUCCESS:
      return {
        ...state,
        approvalsFetching: false,
        approvals: withEarlierChoices(action.response, [...state.setAside, ...state.approvals]),
        setAside: [],
        noApprovals: action.response.length === 0,
      };
    // Appending keeps the choices through repeated failures: the second time `approvals` is empty
    // and `setAside` stays as it was.
    case ApprovalsTypes.APPROVALS_FAILURE:
      return {
        ...state,
        approvalsFetching: false,
        approvalsError: true,
        approvalsErrorMsg: action.error,
        approvals: [],
        setAside: [...state.setAside, ...state.approvals],
        noApprovals: false,
      };
    // Choosing "approve" on a record already set to it clears the choice, while another value
    // replaces it.
    case ApprovalsTypes.SET_MANAGER_APPROVAL_CHOICE:
      return {
        ...state,
        approvals: state.approvals.map(one => (one.id === action.id ? toggled(one, action.choice) : one)),
      };
    // Records without metadata are dropped from the list, as they have nowhere to keep a choice.
    case ApprovalsTypes.SET_ALL_MANAGER_APPROVALS_CHOICES:
      return {
        ...state,
        approvals: state.approvals.filter(one => one.metadata).map(one => withChoice(one, action.choice)),
      };
    // The answers of the last submit must go, or progress would start above 0 and the old result
    // could show again.
    case ApprovalsTypes.UPDATE_APPROVALS_REQUEST:
      return { ...state, approvalsUpdating: true, updatedApprovals: [], ...NO_UPDATE_ERROR };
    // `concat` flattens a list by one level: an answer with 20 entries adds 20, a single object
    // adds one. Progress is worked out from this length.
    case ApprovalsTypes.UPDATE_APPROVALS_BATCH_SUCCESS:
      return { ...state, updatedApprovals: state.updatedApprovals.concat(action.response) };
    // The collected answers stay, since they are what makes the status read "done" until they are
    // cleared.
    case ApprovalsTypes.UPDATE_APPROVALS_SUCCESS:
      return { ...state, approvalsUpdating: false };
    // Batches answered before the failure stay counted, so readers must look at the error first.
    case ApprovalsTypes.UPDATE_APPROVALS_FAILURE:
      return {
        ...state,
        approvalsUpdating: false,
        approvalsUpdateError: true,
        approvalsUpdateErrorMsg: action.error,
        approvalsOutdated: action.isOutdated,
      };
    case ApprovalsTypes.CLEAR_UPDATED_APPROVALS:
      return { ...state, updatedApprovals: [] };
    case ApprovalsTypes.CLEAR_UPDATE_ERROR:
      return { ...state, ...NO_UPDATE_ERROR };
    default:
      return state;
  }
}
