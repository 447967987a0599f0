import { type PlainAction, whileSameUser } from '@velmora/global-store';
import { put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { tellLateFailure } from '@velmora/ui-components/lateFailures';
import { SECTION_WORK_APP_ID } from '../constants/settings';
import { TEXTS } from '../constants/texts';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { InNodeLocationAnswer } from '../services/wireFormats';
import { InNodeLocationActions, InNodeLocationTypes, inNodeLocationReducer } from '../state/inNodeLocation';
import { IoosActions, IoosTypes } from '../state/ioos';
import { IsZraActions, IsZraTypes } from '../state/isZra';
import { itemInfoSelector, outLocationOf, outSignalSelector } from '../state/selectors';
import { apiSaga, nameOf, outliving, reportFailure, siteOf, whileSameItem } from './apiSaga';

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

/** Ends the part of an out that has the screen: the next one may be of the same item. */
const NEXT_OUT = [InNodeLocationTypes.GET_IN_NODE_LOCATION_REQUEST, IoosTypes.PUT_IOOS_REQUEST];

/** Another item or out is on show: only a failure is worth a word. */
function reportLateOutcome(itemDescription: string, { payload }: OutRequest, outcome: PlainAction) {
  if (outcome.type !== IoosTypes.PUT_IOOS_FAILURE) return;
  const { zoneName, aisleNumber, sectionNumber } = payload.items[0]?.location ?? {};
  const place = zoneName ? `${zoneName}${aisleNumber}-${sectionNumber}` : undefined;
  tellLateFailure(nameOf(itemDescription, place), TEXTS.IOOS_FAILED);
}

/** Finds the place of a scanned aisle label, then signals the out: without a place, if none was found. */
function* fetchInNodeLocationSaga(scan: LabelScan) {
  const { items } = yield* select(outSignalSelector);
  const { itemDescription } = yield* select(itemInfoSelector);
  const { result: place, isLeft } = yield* outliving(findPlace(scan), ...NEXT_OUT);

  const location = outLocationOf(inNodeLocationReducer(undefined, place));
  const request = IoosRequest(scan.user, { items: items.map(entry => ({ ...entry, location })) });
  if (isLeft) return reportLateOutcome(itemDescription, request, yield* sendSignal(request));
  yield* put(place);
  yield* put(request);
}

function* putIoosSaga(request: OutRequest) {
  const { itemDescription } = yield* select(itemInfoSelector);
  const { result: outcome, isLeft } = yield* outliving(sendSignal(request), ...NEXT_OUT);
  if (isLeft) reportLateOutcome(itemDescription, request, outcome);
  else yield* put(outcome);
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
export const putIoosWatcher = takeEvery(IoosRequest, whileSameUser(putIoosSaga));
export const postZraWatcher = takeLatest(IsZraRequest, whileSameItem(postIsZraSaga, IsZraTypes.RESET_IS_ZRA));
