import { getUserId, whileSameUser } from '@velmora/global-store';
import { call, put, select } from '@velmora/global-store/effects';
import { errorMessage } from '@velmora/logger';
import { FINALIZATION_BATCH_SIZE } from '../constants';
import { ApprovalsApi } from '../services/ApprovalsApi';
import { logger } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import { ApprovalsSelectors } from '../state/selectors';
import { t } from '../texts';

/** Sends the choices as they stand now, batch after batch, and stops at the first that fails. */
function* sendBatches() {
  const approvedBy = yield* select(getUserId);
  const entries = (yield* select(ApprovalsSelectors.getUpdateManagerApprovalsRequestData)).map(entry => ({
    ...entry,
    approvedBy,
  }));
  try {
    for (let start = 0; start < entries.length; start += FINALIZATION_BATCH_SIZE) {
      const batch = entries.slice(start, start + FINALIZATION_BATCH_SIZE);
      logger.info('Update Approval Request', { message: 'Req Params', batch: JSON.stringify(batch) });
      const answer = yield* call(ApprovalsApi.completeManagerApprovals, batch);
      yield* put(ApprovalsActions.updateApprovalsBatchSuccess(answer));
    }
    return 'sent';
  } catch (error) {
    logger.error('Error updating Manager Approvals', {
      message: errorMessage(error),
      updatedWorkOrders: JSON.stringify(entries),
    });
    return 'failed';
  }
}

export function* onUpdateManagerApprovalsRequest() {
  const outcome = yield* call(whileSameUser(sendBatches));
  if (outcome === 'sent') yield* put(ApprovalsActions.updateApprovalsSuccess());
  else yield* put(ApprovalsActions.updateApprovalsFailure(t('applicationErrors.completeManagerApprovals')));
  // The manager has left, and the failure is not the next person's to see.
  if (!outcome) yield* put(ApprovalsActions.clearUpdateError());
}
