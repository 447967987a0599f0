/*
 * Reports items that are out of stock, with or without a scanned aisle label, and posts a separate
 * request for the isZra state. Both kinds of out go through reportOut, which hands the sending to
 * the outbox. With a label, each sending first looks up the place and writes it into the items.
 * The store hears of the outcome only while the state that this out began with is still the
 * current one.
 */
import { getStore } from '@velmora/global-store';
import { call, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { SECTION_WORK_APP_ID } from '../constants/settings';
import { outNotSentText } from '../constants/texts';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { InNodeLocationAnswer, OutSignal } from '../services/wireFormats';
import { InNodeLocationActions, inNodeLocationReducer } from '../state/inNodeLocation';
import { IoosActions } from '../state/ioos';
import { IsZraActions, IsZraTypes } from '../state/isZra';
import type { User } from '../state/lookup';
import { ioosSelector, itemInfoSelector, outLocationOf, outSignalSelector } from '../state/selectors';
import { apiSaga, callService, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchInNodeLocationRequest, fetchInNodeLocationSuccess, fetchInNodeLocationFailure } =
  InNodeLocationActions;
const { IoosRequest, IoosSuccess, IoosFailure } = IoosActions;
const { IsZraRequest, IsZraSuccess, IsZraFailure } = IsZraActions;

/** Finds the place of a scanned aisle label. Gives the action that tells the outcome. */
async function findPlace(user: User, legacyId: string) {
  try {
    const request = API.IN_NODE_LOCATION(siteOf(user), legacyId);
    log.info('InNodeLocationSaga, call InNodeLocation service, ', request);
    const { data } = await callService<InNodeLocationAnswer | null>(request);
    log.info('InNodeLocationSaga, InNodeLocation service success, ', data);
    // An empty body counts as a success without a place. Since a failed lookup also comes back as
    // an action, it does not stop the out from being sent.
    return fetchInNodeLocationSuccess(data ?? {});
  } catch (failure) {
    return fetchInNodeLocationFailure(reportFailure('inNodeLocationSaga, error: ', failure));
  }
}

async function sendSignal(user: User, payload: OutSignal) {
  const headers = { 'USER-ID': user.userId, 'APP-ID': SECTION_WORK_APP_ID };
  const request = { ...API.REGISTER_ITEM_OUT(siteOf(user)), payload, headers };
  log.info('ioosSaga, call ioos service, ', request);
  // Failures are not caught here: the rejection is what tells deliver that the sending failed.
  const response = await callService(request);
  log.info('ioosSaga, ioos service success, ', response);
  return response;
}

/** Signals an out. That of a scanned aisle label takes its place: none, if it was not found. */
function* reportOut(user: User, signal: OutSignal, label?: string) {
  const { dispatch, getState } = getStore();
  const { itemDescription, gtin } = yield* select(itemInfoSelector);
  // Each out begins with a state of its own, which goes when its associate closes the notice or goes on.
  const own = yield* select(ioosSelector);
  // This compares by reference, so an out whose state has been replaced stays silent in the store,
  // though its delivery goes on.
  const isAwaited = () => ioosSelector(getState()) === own;
  // Kept outside `send` so that `tell` can name the place that the last lookup found.
  let items = signal.items;

  const delivery = yield* call(() =>
    deliver({
      about: `out ${gtin} ${label ?? ''}`,
      name: itemDescription,
      async send(isSameUser) {
        if (label) {
          const place = await findPlace(user, label);
          // The lookup takes time, and the user may change meanwhile. This check must stay between
          // the lookup and the signal, which carries the user's id in its headers.
          if (!isSameUser()) throw new Error('Not sent: its sender has signed out');
          if (isAwaited()) dispatch(place);
          // The location is worked out from this lookup's own outcome, not from the store, which
          // may by now belong to another out.
          const location = outLocationOf(inNodeLocationReducer(undefined, place));
          // Each entry is copied with the new location, so the signal that came in stays
          // unchanged.
          items = items.map(entry => ({ ...entry, location }));
        }
        return sendSignal(user, { items });
      },
      replacedByNext: true,
      shownHere: () => ioosSelector(getState()),
      tell(failure) {
        const error = reportFailure('ioosSaga, error: ', failure);
        if (isAwaited()) dispatch(IoosFailure(error));
        // The first item's location names the place for the whole out: zone "A", aisle 12 and
        // section 3 give "A12-3". Without a zone name the label is used, which is undefined for an
        // out without a scan.
        const { zoneName, aisleNumber, sectionNumber } = items[0]?.location ?? {};
        return outNotSentText(zoneName ? `${zoneName}${aisleNumber}-${sectionNumber}` : label);
      },
    }),
  );
  // This success is put after the outbox is done. A failure has already been dispatched by `tell`,
  // so nothing is put for it here.
  if (delivery && isAwaited()) yield* put(IoosSuccess(delivery.answer));
}

function* fetchInNodeLocationSaga({ legacyId, user }: ReturnType<typeof fetchInNodeLocationRequest>) {
  // The signal is read from the state when the label is scanned; later changes there do not reach
  // this out.
  yield* reportOut(user, yield* select(outSignalSelector), legacyId);
}

function* putIoosSaga({ user, payload }: ReturnType<typeof IoosRequest>) {
  yield* reportOut(user, payload);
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

/**
 * Outs are taken with takeEvery, so a new one does not cancel the saga of one still being
 * delivered. The isZra request below is bound to the item and its reset instead, and a newer one
 * replaces it.
 */
export const fetchInNodeLocationWatcher = takeEvery(fetchInNodeLocationRequest, fetchInNodeLocationSaga);
export const putIoosWatcher = takeEvery(IoosRequest, putIoosSaga);
export const postZraWatcher = takeLatest(IsZraRequest, whileSameItem(postIsZraSaga, IsZraTypes.RESET_IS_ZRA));
