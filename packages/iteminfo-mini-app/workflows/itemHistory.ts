/*
 * Loads one page of an item's history for each request action. A request for day offset 0 first
 * clears the stored history; the page is then fetched and its outcome put as a success or a
 * failure action. Pages are taken with takeEvery, so a later page does not cancel one still under
 * way.
 */
import { put, takeEvery } from '@velmora/global-store/effects';
import { isRecord } from '@velmora/platform/http';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { HistoryPage } from '../services/wireFormats';
import { ItemHistoryActions, ItemHistoryTypes } from '../state/itemHistory';
import { fetchData, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchItemHistoryRequest, fetchItemHistorySuccess, fetchItemHistoryFailure, resetItemHistory } =
  ItemHistoryActions;

type PageRequest = ReturnType<typeof fetchItemHistoryRequest>;

function* fetchPage({ replId, user, dayOffset, dayLimit, storeTimeZone }: PageRequest) {
  try {
    const request = API.ITEM_HISTORY(siteOf(user), replId, storeTimeZone, dayLimit, dayOffset);
    log.info('itemInfoSaga, call itemHistory service, ', request);
    const { items } = yield* fetchData<{ readonly items?: HistoryPage }>(request);
    // A missing or malformed page counts as a success with an empty page, not as a failure.
    yield* put(fetchItemHistorySuccess(isRecord(items) ? items : {}));
    log.info('itemInfoSaga, itemHistory service success, ', items);
  } catch (failure) {
    yield* put(fetchItemHistoryFailure(reportFailure('itemInfoSaga, history error: ', failure)));
  }
}

const fetchPageOfThisHistory = whileSameItem(fetchPage, ItemHistoryTypes.RESET_ITEM_HISTORY);

function* fetchItemHistorySaga(action: PageRequest) {
  // Without an id nothing is put, neither success nor failure.
  if (!action.replId) return;
  // This reset must stay outside the wrapped fetch, which is given the same action type to watch:
  // inside, the fetch would meet its own reset. An offset of 30 skips it and keeps the earlier
  // pages.
  if (action.dayOffset === 0) yield* put(resetItemHistory());
  yield* fetchPageOfThisHistory(action);
}

export const fetchItemHistoryWatcher = takeEvery(fetchItemHistoryRequest, fetchItemHistorySaga);
