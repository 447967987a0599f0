import { put, select, takeLatest } from '@velmora/global-store/effects';
import { SECTION_WORK_APP_ID } from '../constants/settings';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { InNodeLocationAnswer } from '../services/wireFormats';
import { InNodeLocationActions } from '../state/inNodeLocation';
import { IoosActions } from '../state/ioos';
import { IsZraActions, IsZraTypes } from '../state/isZra';
import { outSignalSelector } from '../state/selectors';
import { apiSaga, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchInNodeLocationRequest, fetchInNodeLocationSuccess, fetchInNodeLocationFailure } =
  InNodeLocationActions;
const { IoosRequest, IoosSuccess, IoosFailure } = IoosActions;
const { IsZraRequest, IsZraSuccess, IsZraFailure } = IsZraActions;

/** Finds the place of a scanned aisle label, then signals the out: without a place, if none was found. */
function* fetchInNodeLocationSaga({ legacyId, user }: ReturnType<typeof fetchInNodeLocationRequest>) {
  try {
    const request = API.IN_NODE_LOCATION(siteOf(user), legacyId);
    log.info('InNodeLocationSaga, call InNodeLocation service, ', request);
    const { data } = yield* apiSaga<InNodeLocationAnswer | null>(request);
    yield* put(fetchInNodeLocationSuccess(data ?? {}));
    log.info('InNodeLocationSaga, InNodeLocation service success, ', data);
  } catch (failure) {
    yield* put(fetchInNodeLocationFailure(reportFailure('inNodeLocationSaga, error: ', failure)));
  }
  yield* put(IoosRequest(user, yield* select(outSignalSelector)));
}

function* putIoosSaga({ user, payload }: ReturnType<typeof IoosRequest>) {
  try {
    const headers = { 'USER-ID': user.userId, 'APP-ID': SECTION_WORK_APP_ID };
    const request = { ...API.REGISTER_ITEM_OUT(siteOf(user)), payload, headers };
    log.info('ioosSaga, call ioos service, ', request);
    const response = yield* apiSaga(request);
    yield* put(IoosSuccess(response));
    log.info('ioosSaga, ioos service success, ', response);
  } catch (failure) {
    yield* put(IoosFailure(reportFailure('ioosSaga, error: ', failure)));
  }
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

export const fetchInNodeLocationWatcher = takeLatest(
  fetchInNodeLocationRequest,
  whileSameItem(fetchInNodeLocationSaga),
);
export const putIoosWatcher = takeLatest(IoosRequest, whileSameItem(putIoosSaga));
export const postZraWatcher = takeLatest(IsZraRequest, whileSameItem(postIsZraSaga, IsZraTypes.RESET_IS_ZRA));
