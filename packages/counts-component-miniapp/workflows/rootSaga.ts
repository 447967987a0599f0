/*
 * Connects the feature's actions to the workflows that answer them. A new lookup replaces the
 * running one of its kind and ends when its state is cleared, while submissions run side by side
 * to their end. Further watchers report analytics events and keep the stored service address
 * current. The root workflow starts them all together.
 */
import {
  createRestartableSagas,
  type PlainAction,
  USER_CHANGED_ACTIONS,
  whileSameUser,
} from '@velmora/global-store';
import {
  all,
  call,
  put,
  race,
  select,
  take,
  takeEvery,
  takeLatest,
  type Workflow,
} from '@velmora/global-store/effects';
import { KVNetworkReducerTypes } from '@velmora/network';
import { getBaseUrl } from '../services/httpClient';
import { logEvent } from '../services/reporting';
import { BackroomStatusActions as Backroom } from '../state/backroomStatus';
import { CountExecutionStatusActions as Execution } from '../state/countExecutionStatus';
import { CountWorkOrderActions as WorkOrder } from '../state/countWorkOrder';
import { ItemInfoActions as Item } from '../state/itemInfo';
import { NetworkActions } from '../state/network';
import {
  onBackroomStatusRequestSaga,
  onCountExecutionRequestSaga,
  onCountSubmitRequestSaga,
  onImageInfoRequestSaga,
  onItemInfoRequestSaga,
} from './requests';

/** An answer that came after its state was cleared would bring a closed flow back, perhaps over another item. */
const until = <Action>(cleared: PlainAction, workflow: (action: Action) => Workflow) =>
  whileSameUser(function* (action: Action) {
    // Whichever comes first cancels the other, so once the clear action arrives the workflow can
    // no longer put its answer.
    yield* race({ cleared: take(cleared.type), done: call(workflow, action) });
  });

const ItemInfoSaga = [
  takeLatest(Item.itemInfoRequest, until(Item.itemInfoClear, onItemInfoRequestSaga)),
  takeLatest(Item.imageInfoRequest, until(Item.imageInfoClear, onImageInfoRequestSaga)),
];

const BackroomStatusSaga = [
  takeLatest(
    Backroom.backroomStatusRequest,
    until(Backroom.backroomStatusClear, onBackroomStatusRequestSaga),
  ),
];

const CountExecutionStatusSaga = [
  takeLatest(
    Execution.countExecutionStatusRequest,
    until(Execution.countExecutionStatusClear, onCountExecutionRequestSaga),
  ),
];

/**
 * Not wrapped in until, unlike the lookups: clearing the flow must not stop a count already on its
 * way. The workflow itself checks whether its flow is still open.
 */
const CountWorkOrderSaga = [
  // Every one: a count of the next item must not hide that this one failed.
  takeEvery(WorkOrder.countSubmitRequest, onCountSubmitRequestSaga),
];

/**
 * These only observe. Item requests include refreshes, such as the one after a failed submission.
 * Outcomes that arrive after their flow has closed put no action, so the submission workflow logs
 * them itself.
 */
const AnalyticsSagas = [
  takeEvery(Item.itemInfoRequest, ({ gtin }) => logEvent('item_info_request', { gtin })),
  takeEvery(Item.itemInfoSuccess, () => logEvent('item_info_request_success')),
  takeEvery(Item.itemInfoFailure, ({ error }) => logEvent('item_info_request_failure', { error })),
  takeEvery(WorkOrder.countSubmitRequest, ({ gtin }) => logEvent('count_workorder_request', { gtin })),
  takeEvery(WorkOrder.countSubmitSuccess, () => logEvent('count_workorder_success')),
  takeEvery(WorkOrder.countSubmitFailure, ({ error }) => logEvent('count_workorder_failure', { error })),
];

/**
 * Copies the base address, as worked out from the current state, into the slice.
 */
function* onNetworkTypeChangeSaga() {
  yield* put(NetworkActions.updateCountsOrchUrl(yield* select(getBaseUrl)));
}

const NetworkSagas = [
  // The package loads long after the network type was announced.
  call(onNetworkTypeChangeSaga),
  // Another user's slice begins empty.
  takeLatest([KVNetworkReducerTypes.UPDATE_NETWORK_TYPE, ...USER_CHANGED_ACTIONS], onNetworkTypeChangeSaga),
];

export function* rootSaga() {
  yield* all(
    createRestartableSagas([
      ...ItemInfoSaga,
      ...CountWorkOrderSaga,
      ...BackroomStatusSaga,
      ...NetworkSagas,
      ...AnalyticsSagas,
      ...CountExecutionStatusSaga,
    ]),
  );
}
