/*
 * Loads the daily and weekly sales of an item at the same time. One request forks the two series,
 * and each puts its own requested, loaded and failed actions. The card's success action says that
 * both were started, not that their figures have arrived.
 */
import { fork, put, takeLatest } from '@velmora/global-store/effects';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { SalesAnswer } from '../services/wireFormats';
import { SalesCardActions as Actions } from '../state/salesCard';
import { apiSaga, reportFailure, siteOf, whileSameItem } from './apiSaga';

type SalesRequest = ReturnType<typeof Actions.salesCardRequest>;

/**
 * The keys must match those of WEEKLY, since fetchSeries works with either.
 */
const DAILY = {
  name: 'dailySalesData',
  api: API.DAILY_SALES_DATA,
  requested: Actions.getDailySalesDataRequest,
  loaded: Actions.getDailySalesDataSuccess,
  failed: Actions.getDailySalesDataFailure,
};

const WEEKLY = {
  name: 'weeklySalesData',
  api: API.WEEKLY_SALES_DATA,
  requested: Actions.getWeeklySalesDataRequest,
  loaded: Actions.getWeeklySalesDataSuccess,
  failed: Actions.getWeeklySalesDataFailure,
};

function* fetchSeries(series: typeof DAILY | typeof WEEKLY, { replId, user, storeTimeZone }: SalesRequest) {
  yield* put(series.requested(replId, user, storeTimeZone));
  try {
    const request = {
      ...series.api(siteOf(user), replId, storeTimeZone),
      headers: { 'USER-ID': user.userId },
    };
    log.info(`salesCardSaga, call ${series.name} service, `, request);
    const { data } = yield* apiSaga<SalesAnswer>(request);
    yield* put(series.loaded(data));
    log.info(`salesCardSaga, ${series.name} service success, `, data);
  } catch (failure) {
    // Each series handles its own failure. If the error left the fork, it would end the parent and
    // cancel the other series too.
    yield* put(series.failed(reportFailure(`salesCardSaga, ${series.name} error: `, failure)));
  }
}

function* getSalesDataSaga(action: SalesRequest) {
  try {
    // A fork does not wait, so the weekly call starts without the daily answer. Both forks stay
    // attached: when takeLatest cancels this saga, they are cancelled with it.
    yield* fork(fetchSeries, DAILY, action);
    yield* fork(fetchSeries, WEEKLY, action);
    yield* put(Actions.salesCardSuccess());
  } catch (failure) {
    yield* put(Actions.salesCardFailure(reportFailure('salesCardSaga, salesData error: ', failure)));
  }
}

export const getSalesDataWatcher = takeLatest(Actions.salesCardRequest, whileSameItem(getSalesDataSaga));
