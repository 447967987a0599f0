import { whileSameUser } from '@velmora/global-store';
import { cancel, fork, put, select, take, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { SECTION_WORK_APP_ID } from '../constants/settings';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { InNodeLocationAnswer } from '../services/wireFormats';
import { InNodeLocationActions, InNodeLocationTypes, inNodeLocationReducer } from '../state/inNodeLocation';
import { IoosActions } from '../state/ioos';
import { IsZraActions, IsZraTypes } from '../state/isZra';
import { outLocationOf, outSignalSelector } from '../state/selectors';
import { apiSaga, ITEM_LEFT, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchInNodeLocationRequest, fetchInNodeLocationSuccess, fetchInNodeLocationFailure } =
  InNodeLocationActions;
const { IoosRequest, IoosSuccess, IoosFailure } = IoosActions;
const { IsZraRequest, IsZraSuccess, IsZraFailure } = IsZraActions;

type LabelScan = ReturnType<typeof fetchInNodeLocationRequest>;
type OutRequest = ReturnType<typeof IoosRequest>;

/** Gives the action that tells the outcome. */
function* findPlace({ legacyId, user }: LabelScan) {
  try {
    const request = API.IN_NODE_LOCATION(siteOf(user), legacyId);
    log.info('InNodeLocationSaga, call InNodeLocation service, ', request);
    const { data } = yield* apiSaga<InNodeLocationAnswer | null>(request);
    log.info('InNodeLocationSaga, InNodeLocation service success, ', data);
    return fetchInNodeLocationSuccess(data ?? {});
  } catch (failure) {
    return fetchInNodeLocationFailure(reportFailure('inNodeLocationSaga, error: ', failure));
  }
}

/** Gives the action that tells the outcome. */
function* sendSignal({ user, payload }: OutRequest) {
  try {
    const headers = { 'USER-ID': user.userId, 'APP-ID': SECTION_WORK_APP_ID };
    const request = { ...API.REGISTER_ITEM_OUT(siteOf(user)), payload, headers };
    log.info('ioosSaga, call ioos service, ', request);
    const response = yield* apiSaga(request);
    log.info('ioosSaga, ioos service success, ', response);
    return IoosSuccess(response);
  } catch (failure) {
    return IoosFailure(reportFailure('ioosSaga, error: ', failure));
  }
}

/**
 * Finds the place of a scanned aisle label, then signals the out: without a place, if none was found.
 * The associate may have moved on by then. The signal still goes out, for its own item, and touches no state.
 */
function* fetchInNodeLocationSaga(scan: LabelScan) {
  const { items } = yield* select(outSignalSelector);
  let next: string | undefined;
  const watching = yield* fork(function* () {
    next = (yield* take([...ITEM_LEFT, InNodeLocationTypes.GET_IN_NODE_LOCATION_REQUEST])).type;
  });
  const outcome = yield* findPlace(scan);
  yield* cancel(watching);
  // Another label for the same item took the place of this one.
  if (next === InNodeLocationTypes.GET_IN_NODE_LOCATION_REQUEST) return;

  const location = outLocationOf(inNodeLocationReducer(undefined, outcome));
  const request = IoosRequest(scan.user, { items: items.map(entry => ({ ...entry, location })) });
  if (next) yield* sendSignal(request);
  else {
    yield* put(outcome);
    yield* put(request);
  }
}

function* putIoosSaga(request: OutRequest) {
  yield* put(yield* sendSignal(request));
}

function* postIsZraSaga({ user, payload }: ReturnType<typeof IsZraRequest>) {
  try {
    const request = { ...API.IS_ZRA(siteOf(user)), payload };
    log.info('isZraSaga, call isZra service, ', request);
    const response = yield* apiSaga(request);
    yield* put(IsZraSuccess(response));
    log.info('isZraSaga, isZra service success, ', response);
  } catch (failure) {
    yield* put(IsZraFailure(reportFailure('isZraSaga, error: ', failure)));
  }
}

export const fetchInNodeLocationWatcher = takeEvery(
  fetchInNodeLocationRequest,
  whileSameUser(fetchInNodeLocationSaga),
);
export const putIoosWatcher = takeLatest(IoosRequest, whileSameItem(putIoosSaga));
export const postZraWatcher = takeLatest(IsZraRequest, whileSameItem(postIsZraSaga, IsZraTypes.RESET_IS_ZRA));
