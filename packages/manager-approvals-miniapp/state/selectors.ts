/*
 * Reads the module's section of the store and derives from it what is submitted and how far that
 * has come. Chosen approvals are filtered once, and both the request data and the number of
 * batches rest on that one list. The submit status is not stored but worked out from the flags and
 * the collected answers.
 */
import {
  combineReducers,
  createSelector,
  type GlobalState,
  getUser,
  remoteSection,
} from '@velmora/global-store';
import { FINALIZATION_BATCH_SIZE } from '../constants';
import { type CompletionRecord, choiceOf, isChosen } from './records';
import { reducers } from './reducers';

/**
 * Running the reducers on undefined yields their defaults. It is done once, so that the fallback
 * is the same object at every read and memoised selectors do not recompute.
 */
const INITIAL_STATE = combineReducers(reducers)(undefined, { type: 'none' } as never);
const getSlice = (state: GlobalState) => state.managerApprovals ?? INITIAL_STATE;

export const getTypeSummaryState = (state: GlobalState) => getSlice(state).typeSummaries;
export const getDepartmentSummaryState = (state: GlobalState) => getSlice(state).departmentSummaries;
export const getApprovalsState = (state: GlobalState) => getSlice(state).approvals;

export const appConfigSelector = remoteSection('manager-approvals', { enableIteminfo: true });
/**
 * False as well when there is no user.
 */
export const getIsSalaried = (state: GlobalState) => getUser(state)?.employeeType === 'S';

const getApprovals = (state: GlobalState) => getApprovalsState(state).approvals;

/** Those that have a choice. */
const getUpdatedManagerApprovals = createSelector(getApprovals, approvals => approvals.filter(isChosen));

/**
 * Rounds up, as a part-filled batch is still a batch: with a size of 10, 21 records make 3.
 */
const batchesOf = ({ length }: readonly unknown[]) => Math.ceil(length / FINALIZATION_BATCH_SIZE);

export const ApprovalsSelectors = {
  getApprovals,
  getUpdatedManagerApprovals,

  getUpdateManagerApprovalsRequestData: createSelector(getUpdatedManagerApprovals, chosen =>
    chosen.map((approval): CompletionRecord => {
      const { id, gtin, country, store, department } = approval;
      // The choice is sent in capitals, whatever case it was stored in.
      return { id, action: choiceOf(approval).toUpperCase(), gtin, country, site: store, department };
    }),
  ),

  // 0 when nothing is chosen, which is why the percentage divides by at least 1. With 1 of 3
  // batches answered it gives 33.
  getTotalBatchesToBeProcessed: (state: GlobalState) => batchesOf(getUpdatedManagerApprovals(state)),
  getBatchesProcessed: (state: GlobalState) => batchesOf(getApprovalsState(state).updatedApprovals),
};

export const NetworkSelectors = {
  getManagerApprovalsOrchUrl: (state: GlobalState) => getSlice(state).network.managerApprovalsOrchUrl,
};

/** In whole per cent. */
export const getSubmitProgress = (state: GlobalState) =>
  Math.floor(
    (ApprovalsSelectors.getBatchesProcessed(state) * 100) /
      (ApprovalsSelectors.getTotalBatchesToBeProcessed(state) || 1),
  );

/** How the latest submit stands, until its message has gone. */
export function getSubmitStatus(state: GlobalState) {
  const { approvalsUpdating, approvalsUpdateError, approvalsOutdated, updatedApprovals } =
    getApprovalsState(state);
  if (approvalsUpdating) return 'running';
  // Tested before the answers: a submit that fails in its third batch has already collected some,
  // and would otherwise read as "done".
  if (approvalsUpdateError) return approvalsOutdated ? 'outdated' : 'failed';
  return updatedApprovals.length > 0 ? 'done' : 'idle';
}
