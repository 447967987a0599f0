/*
 * Carries out the feature's requests: the lookups of item, image, backroom status and count
 * status, and the submission of a count. Each workflow logs its start, calls the service, checks
 * that the answer is usable, and puts a success or failure action for the reducers. The submission
 * hands its work to deliver, whose callbacks are ordinary functions, so they read and dispatch on
 * the store directly instead of yielding effects.
 */
import { getStore, getUser } from '@velmora/global-store';
import { call, put, select } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { lookUp } from '@velmora/network';
import { isHttpError, isRecord } from '@velmora/platform/http';
import { getLanguage } from '@velmora/texts';
import {
  fetchBackroomStatus,
  fetchCountExecutionStatus,
  fetchImageInfo,
  fetchItemInfo,
  submitItemCount,
} from '../services/countsApi';
import { setDataHubHeaders } from '../services/httpClient';
import { CountExecutionStatus, isReadable } from '../services/records';
import { logEvent, logger } from '../services/reporting';
import { BackroomStatusActions } from '../state/backroomStatus';
import { CountExecutionStatusActions } from '../state/countExecutionStatus';
import { CountWorkOrderActions } from '../state/countWorkOrder';
import { getDeviceInfo } from '../state/device';
import { ItemInfoActions } from '../state/itemInfo';
import { countsMessagesSelector, getLocalizedMessage } from '../state/messages';
import { getCounts } from '../state/slice';

/**
 * The HTTP status read below as an earlier count still being in progress.
 */
const CONFLICT = 409;
const UNKNOWN_STATUS = 'Unknown status';

/** Logs that a request begins. Gives the user, and the facts for its later log lines. */
function* begin(logLine: string, gtin: string, more?: object) {
  const user = yield* select(getUser);
  const facts = {
    message: 'Request Params',
    countryCode: user?.countryCode,
    siteId: user?.siteId,
    gtin,
    ...more,
  };
  logger.info(logLine, facts);
  return { user, facts };
}

/** A refresh that fails leaves the item as it is. */
function* failItemInfo(message: string) {
  // After a finished load the flag is false, so a failed refresh is only logged. A refresh that
  // overtakes a first load finds it still true, and its failure is then reported, which ends the
  // loading state.
  const { itemInfoFetching } = yield* select(state => getCounts(state).itemInfo);
  if (itemInfoFetching) yield* put(ItemInfoActions.itemInfoFailure(message));
}

export function* onItemInfoRequestSaga({ gtin }: ReturnType<typeof ItemInfoActions.itemInfoRequest>) {
  const { user, facts } = yield* begin('Fetch Item Info - Request', gtin);
  const result = yield* lookUp(signal => fetchItemInfo(user, Number(gtin), signal));
  if (!result.ok) {
    const { message } = result.originalError;
    logger.error('Fetch Item Info - Error', { ...facts, message });
    return yield* failItemInfo(message);
  }
  logger.info('Fetch Item Info - Success', facts);
  const item = result.data;
  // Tested apart from isReadable so that the log can tell the two faults apart: a null item or an
  // empty unit code gives 'Invalid UOM', and any other unusable item 'Unreadable item'.
  const hasUnit = item && typeof item.baseRetailUomCode === 'string' && item.baseRetailUomCode !== '';
  if (hasUnit && isReadable(item)) return yield* put(ItemInfoActions.itemInfoSuccess(item));
  const message = hasUnit ? 'Unreadable item' : 'Invalid UOM';
  logger.error('Item Info Data - Error', { ...facts, message, itemInfoResponse: item });
  yield* failItemInfo(message);
}

export function* onImageInfoRequestSaga({ gtin }: ReturnType<typeof ItemInfoActions.imageInfoRequest>) {
  const { user, facts } = yield* begin('Fetch Image Info - Request', gtin);
  const result = yield* lookUp(signal => fetchImageInfo(user, Number(gtin), signal));
  if (!result.ok) {
    const { message } = result.originalError;
    logger.error('Fetch Image Info - Error', { ...facts, message });
    return yield* put(ItemInfoActions.imageInfoFailure(message));
  }
  logger.info('Fetch Image Info - Success', facts);
  // An answer that is not text still counts as a success, with an empty string for the image.
  yield* put(ItemInfoActions.imageInfoSuccess(typeof result.data === 'string' ? result.data : ''));
}

export function* onBackroomStatusRequestSaga({
  gtin,
  replGroup,
  department,
}: ReturnType<typeof BackroomStatusActions.backroomStatusRequest>) {
  const { user, facts } = yield* begin('Fetch Backroom Status - Request', gtin);
  const result = yield* lookUp(signal =>
    fetchBackroomStatus(user, Number(gtin), Number(replGroup), Number(department), signal),
  );
  // An answer that arrives but is not a record ends as a failure with the fixed message, since
  // there is no error to quote.
  if (result.ok && isRecord(result.data)) {
    logger.info('Fetch Backroom Status - Success', facts);
    return yield* put(BackroomStatusActions.backroomStatusSuccess(result.data));
  }
  const message = result.ok ? UNKNOWN_STATUS : result.originalError.message;
  logger.error('Fetch Backroom Status - Error', { ...facts, message });
  yield* put(BackroomStatusActions.backroomStatusFailure(message));
}

export function* onCountExecutionRequestSaga({
  gtin,
}: ReturnType<typeof CountExecutionStatusActions.countExecutionStatusRequest>) {
  const { user, facts } = yield* begin('Fetch Count Execution Status - Request', gtin);
  const result = yield* lookUp(signal => fetchCountExecutionStatus(user, Number(gtin), signal));
  // The status must be one the view knows. Passed on unchecked, an unknown one would reach the
  // default case of getCountsView and show 'loading' for a loaded item.
  if (result.ok && result.data && Object.values<string>(CountExecutionStatus).includes(result.data.status)) {
    logger.info('Fetch Count Execution Status Submit - Success', {
      ...facts,
      message: 'Fetch Count execution status submit response',
    });
    return yield* put(CountExecutionStatusActions.countExecutionStatusSuccess(result.data));
  }
  const message = result.ok ? UNKNOWN_STATUS : result.originalError.message;
  logger.error('Count Execution Status Submit - Error', { ...facts, message });
  yield* put(CountExecutionStatusActions.countExecutionStatusFailure(message));
}

/**
 * Taking type and gtin out leaves only the quantities, which are both logged and sent.
 */
export function* onCountSubmitRequestSaga({
  type: _,
  gtin,
  ...quantities
}: ReturnType<typeof CountWorkOrderActions.countSubmitRequest>) {
  const { user, facts } = yield* begin('Count Work Order Submit - Request', gtin, quantities);
  setDataHubHeaders(yield* select(getDeviceInfo));
  const { dispatch, getState } = getStore();
  // The itemCount object serves as the mark of this flow. It is compared by reference, so any
  // action that replaces the object makes the flow count as closed. It must be read before
  // delivery begins.
  const { itemInfo, itemCount: own } = yield* select(getCounts);
  // The next scan and a step back end the flow, but the count is on its way and its outcome still matters.
  const isFlowOpen = () => getCounts(getState()).itemCount === own;

  // Reads the item afresh, past the copy in the store. A read that fails counts as no match.
  async function isOnHand(quantity: number) {
    const known = await fetchItemInfo(user, Number(gtin));
    return known.ok && known.data?.onHand === quantity;
  }

  const delivery = yield* call(() =>
    deliver({
      about: `count ${gtin}`,
      name: itemInfo.itemInfoResponse?.description ?? gtin,
      replacedByNext: true,
      // Returning means the count went through; throwing means it failed. If newOnHand is 12, the
      // connection drops and a new read shows 12 on hand, this returns undefined and no error is
      // raised.
      async send(isSameUser) {
        const result = await submitItemCount(user, Number(gtin), quantities);
        if (!result.ok) {
          // An HTTP error with a response is a real refusal, so the stock is not read again for
          // it.
          const isUnanswered = isHttpError(result.originalError) && !result.originalError.response;
          // Only the answer may have been lost: then the stock is what was counted.
          if (isUnanswered && isSameUser() && (await isOnHand(quantities.newOnHand))) return undefined;
          logger.error('Count Work Order Submit - Error', {
            ...facts,
            message: result.originalError.message,
          });
          throw result.originalError;
        }
        logger.info('Count Work Order Submit - Success', {
          ...facts,
          message: 'Work order submit response',
          response: result.data,
        });
        return result.data;
      },
      shownHere: () => getCounts(getState()).itemCount,
      tell(error) {
        const message = errorMessage(error);
        const isPending = isHttpError(error) && error.response?.status === CONFLICT;
        const { countSubmitFailure, countSubmitFailureByPendingMA } = CountWorkOrderActions;
        // An open flow gets failure actions, and the analytics watcher logs countSubmitFailure
        // from there. A closed flow gets no action, so the event is logged here directly; a
        // conflict is left out in both cases.
        if (isFlowOpen()) {
          dispatch(isPending ? countSubmitFailureByPendingMA(message) : countSubmitFailure(message));
          // The stock may have changed since it was read. The next attempt must begin from what it is now.
          dispatch(ItemInfoActions.itemInfoRequest(gtin, true));
        } else if (!isPending) logEvent('count_workorder_failure', { error: message });
        const { messages } = countsMessagesSelector(getState());
        const reason = isPending ? 'countSubmissionErrorByPendingApprovalMsg' : 'countSubmissionErrorMsg';
        return getLocalizedMessage(messages, reason, getLanguage());
      },
    }),
  );
  // Without a delivery there is no success to announce; the failure actions are dispatched in
  // tell.
  if (!delivery) return;
  // The success action would make a closed flow's outcome show over whatever came next, so a late
  // success is only logged. The analytics watcher logs the same event for the action, so each
  // success is logged once.
  if (isFlowOpen()) yield* put(CountWorkOrderActions.countSubmitSuccess(delivery.answer));
  else logEvent('count_workorder_success');
}
