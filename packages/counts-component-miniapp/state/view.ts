/*
 * Reduces the whole counts slice to the one view to show. The order of the checks is the rule: a
 * submitted count outranks loading, loading outranks failure, and backroom work outranks the state
 * of an earlier count. Editing is reached only when nothing before it applies.
 */
import type { GlobalState } from '@velmora/global-store';
import { BackroomApp, BackroomStatus, CountExecutionStatus } from '../services/records';
import { getCounts } from './slice';

export type Refusal = 'bakrun' | 'uncappedBin' | 'pendingApproval' | 'processing';

export type CountsView = 'loading' | 'failed' | Refusal | 'editing' | 'submitted' | 'nothing';

/** One thing shows at a time: the first that applies. */
export function getCountsView(state: GlobalState): CountsView {
  const { itemInfo, backroomStatus, countExecutionStatus, itemCount } = getCounts(state);
  if (itemCount.countSubmissionSuccess) return 'submitted';
  if (itemInfo.itemInfoFetching || backroomStatus.backroomStatusFetching) return 'loading';
  if (
    itemInfo.itemInfoFetchError ||
    backroomStatus.backroomStatusError ||
    countExecutionStatus.countExecutionStatusFetchError
  )
    return 'failed';

  const { actionRequired, backroomApp } = backroomStatus.backroomStatusResponse ?? {};
  // Only these two statuses can block, and only with an app named below; otherwise the count
  // status decides.
  if (actionRequired === BackroomStatus.allCases || actionRequired === BackroomStatus.backroomCount) {
    if (backroomApp === BackroomApp.bakrun) return 'bakrun';
    if (backroomApp === BackroomApp.tovak) return 'uncappedBin';
  }

  switch (countExecutionStatus.countExecutionStatusFetchResponse?.status) {
    case CountExecutionStatus.pendingManagerApproval:
      return 'pendingApproval';
    case CountExecutionStatus.pendingCountUpdate:
      return 'processing';
    case CountExecutionStatus.noPendingCountUpdate:
      return 'editing';
    default:
      // Without a known count status, a loaded item still shows 'loading'; with no item there is
      // nothing to show.
      return itemInfo.itemInfoFetchSuccess ? 'loading' : 'nothing';
  }
}
