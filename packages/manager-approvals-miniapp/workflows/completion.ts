/*
 * Submits the manager's choices in batches through the outbox and reports the end result to the
 * approvals state. The choices are read once, at the start. From then on `left` holds the titles
 * of those not known to be saved, and the functions handed to `deliver` shrink it as batches go
 * through. `isOutdated` and `isUnknown` gather what the closing error text has to say.
 */
import { getStore, getUser, getUserId } from '@velmora/global-store';
import { call, put, select } from '@velmora/global-store/effects';
import { deliver, getUnsent } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { KVNetworkSelectors } from '@velmora/network';
import { isCancel, isHttpError } from '@velmora/platform/http';
import { FINALIZATION_BATCH_SIZE } from '../constants';
import { ApprovalsApi } from '../services/ApprovalsApi';
import { logger } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import { titleOf } from '../state/records';
import { ApprovalsSelectors, getApprovalsState } from '../state/selectors';
import { t } from '../texts';

/**
 * A code that isn't numeric becomes NaN, which compares false and so doesn't count as a refusal.
 */
const isRefusal = (error: unknown) => isHttpError(error) && Number(error.code) < 500;

/** Sends the choices as they stand now, batch after batch. */
export function* onUpdateManagerApprovalsRequest() {
  const user = yield* select(getUser);
  const approvedBy = yield* select(getUserId);
  const { department, subWorkType = '' } = yield* select(getApprovalsState);
  const chosen = yield* select(ApprovalsSelectors.getUpdatedManagerApprovals);
  const entries = (yield* select(ApprovalsSelectors.getUpdateManagerApprovalsRequestData)).map(entry => ({
    ...entry,
    approvedBy,
  }));
  const left = new Map(chosen.map(approval => [approval.id, titleOf(approval)]));
  let isOutdated = false;
  let isUnknown = false;

  /** Without a proper answer, a batch that has left may have been saved. Then the list no longer has it. */
  async function lookUp(batch: typeof entries) {
    // A missing user and a failed fetch both end as undefined, which means that the fate of the
    // batch can't be told.
    const pending =
      user && (await ApprovalsApi.fetchApprovals(user, department, subWorkType).catch(() => undefined));
    if (!pending) isUnknown = true;
    else for (const { id } of batch) if (!pending.some(one => one.id === id)) left.delete(id);
  }

  async function sendBatches(isSameUser: () => boolean) {
    // With 25 entries and a batch size of 10, this sends 10, 10 and 5, one after the other.
    for (let start = 0; start < entries.length && isSameUser(); start += FINALIZATION_BATCH_SIZE) {
      const batch = entries.slice(start, start + FINALIZATION_BATCH_SIZE);
      logger.info('Update Approval Request', { message: 'Req Params', batch: JSON.stringify(batch) });
      // Read before the call, because the connection may change while the request is under way.
      const isConnected = KVNetworkSelectors.getIsConnected(getStore().getState());
      try {
        const answer = await ApprovalsApi.completeManagerApprovals(batch);
        if (!isSameUser()) return;
        getStore().dispatch(ApprovalsActions.updateApprovalsBatchSuccess(answer));
        for (const { id } of batch) left.delete(id);
      } catch (error) {
        logger.error('Error updating Manager Approvals', {
          message: errorMessage(error),
          updatedWorkOrders: JSON.stringify(entries),
        });
        // When a colleague has decided one of them meanwhile, the later batches still go out.
        if (!isRefusal(error)) {
          // A batch begun offline or cancelled isn't looked up, so all of it stays in `left`.
          if (isConnected && !isCancel(error)) await lookUp(batch);
          if (!isSameUser()) return;
          const unsaved = batch.filter(({ id }) => left.has(id));
          // If the list still has one of a batch of three, `unsaved` is 1 and two were saved: the
          // review is out of date, and the throw keeps the later batches back. If it has none, the
          // batch counts as saved.
          isOutdated ||= isUnknown || unsaved.length < batch.length;
          if (unsaved.length > 0) throw error;
          // The service gave no answer to pass on, so the batch itself takes its place.
          getStore().dispatch(ApprovalsActions.updateApprovalsBatchSuccess(batch));
        }
      }
      // Also reached after a refusal, whose entries stay in `left`.
      isOutdated = true;
    }
    // Refusals don't stop the loop, so they surface only here.
    if (left.size > 0) throw new Error('Some requests were refused');
  }

  const about = `approvals ${subWorkType} ${department}`;
  const delivery = yield* call(() =>
    deliver({
      about,
      queue: 'approvals',
      name: t('approvals.yours'),
      send: sendBatches,
      shownHere: true,
      // A review that is out of date makes way for the list.
      shownToo: 'approvals',
      // A function, so that the names are those still left when it is called.
      tell: () =>
        t(isUnknown ? 'approvals.notKnown' : 'approvals.notSaved', { names: [...left.values()].join('; ') }),
    }),
  );
  if (delivery) {
    yield* put(ApprovalsActions.updateApprovalsSuccess());
    return;
  }
  const outdatedText = isUnknown ? 'approvals.someUnknown' : 'approvals.someLeft';
  const text = t(isOutdated ? outdatedText : 'applicationErrors.completeManagerApprovals');
  yield* put(ApprovalsActions.updateApprovalsFailure(text, isOutdated));
  // The same `about` text finds this submission again among the unsent ones.
  const isToldElsewhere = (yield* select(getUnsent)).some(one => one.about === about && one.message);
  if (!isToldElsewhere) return;
  // In this order: completed batches without an error would read as success.
  yield* put(ApprovalsActions.clearUpdatedApprovals());
  yield* put(ApprovalsActions.clearUpdateError());
}
