/*
 * Fetches an item's replenishment plan and its carry info, in two independent sagas. Both are
 * started by request actions, such as those put after the additional item facts arrive. Each
 * stores its answer first and passes on the alerts in it afterwards, and turns a failure into its
 * own failure action.
 */
import { put, takeLatest } from '@velmora/global-store/effects';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { OrderPlan, WithAlerts } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { CarryInfoActions } from '../state/carryInfo';
import { ReplenishmentActions } from '../state/replenishment';
import { fetchData, passOnAlerts, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchCarryInfoRequest, fetchCarryInfoSuccess, fetchCarryInfoFailure } = CarryInfoActions;
const { fetchItemReplenishmentRequest, fetchItemReplenishmentSuccess, fetchItemReplenishmentFailure } =
  ReplenishmentActions;

function* getItemReplenishmentSaga({
  storeNumber,
  countryCode,
  primeItemNumber,
  onHandQty,
}: ReturnType<typeof fetchItemReplenishmentRequest>) {
  try {
    // This request carries the store and country as plain values instead of a user, so the site is
    // put together here in the form the API paths take.
    const site = { store: storeNumber, country: countryCode };
    // The service is told whether stock is lacking, not how much there is: quantities of 0 and -2
    // both give true, 5 gives false.
    const data = yield* fetchData<OrderPlan>(API.ITEM_REPLENISHMENT(site, primeItemNumber, onHandQty <= 0));
    // Only an explicit null makes the plan incomplete. A part that is left out is undefined, which
    // `includes(null)` does not match, and passes.
    if ([data.inTransitInfo, data.nextArrivalInfo, data.plannedOrdersInfo].includes(null))
      throw new Error('The order plan is incomplete');
    yield* put(fetchItemReplenishmentSuccess({ data }));
    log.info('replenishmentSaga, itemReplenishment service success', data);
    yield* passOnAlerts(
      'replenishmentSaga, dispatch reducerReplenishmentAlerts action, ',
      data,
      AlertActions.reducerReplenishmentAlerts,
    );
  } catch (failure) {
    yield* put(
      fetchItemReplenishmentFailure(reportFailure('replenishmentSaga, itemReplenishment error: ', failure)),
    );
  }
}

function* getCarryInfoSaga({ user, itemNumber }: ReturnType<typeof fetchCarryInfoRequest>) {
  try {
    const request = API.ITEM_CARRY_INFO(siteOf(user), itemNumber);
    log.info('CarryInfoSaga, call carryInfo service, ', request);
    const data = yield* fetchData<WithAlerts>(request);
    yield* put(fetchCarryInfoSuccess({ data }));
    log.info('CarryInfoSaga, carryInfo service success', data);
    yield* passOnAlerts(
      'CarryInfoSaga, dispatch reducerCarryInfoAlerts action, ',
      data,
      AlertActions.reducerCarryInfoAlerts,
    );
  } catch (failure) {
    yield* put(fetchCarryInfoFailure(reportFailure('CarryInfoSaga, carryInfo service error: ', failure)));
  }
}

/**
 * A newer request cancels the running one of the same kind, so an older plan cannot overwrite a
 * newer one.
 */
export const getItemReplenishmentWatcher = takeLatest(
  fetchItemReplenishmentRequest,
  whileSameItem(getItemReplenishmentSaga),
);
export const getCarryInfoWatcher = takeLatest(fetchCarryInfoRequest, whileSameItem(getCarryInfoSaga));
