/*
 * Loads an item's additional facts and, from the identifiers in the answer, starts the lookups of
 * locations, replenishment and carry info. The answer is stored first, then the follow-ups are put
 * as request actions, and the item's alerts are passed on last. The follow-ups run in sagas of
 * their own, so this one neither waits for their answers nor handles their failures.
 */
import { put, takeLatest } from '@velmora/global-store/effects';
import { numberOf } from '@velmora/platform/http';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import { isItemNotFound } from '../services/serviceError';
import type { ItemFields, ItemRecord } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { CarryInfoActions } from '../state/carryInfo';
import { ItemInfoAdditionalActions } from '../state/itemInfoAdditional';
import { LocationAvailabilityActions } from '../state/locationAvailability';
import type { User } from '../state/lookup';
import { ReplenishmentActions } from '../state/replenishment';
import { plainValue } from '../utils/values';
import { fetchData, passOnAlerts, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchItemInfoAdditionalRequest, fetchItemInfoAdditionalSuccess, fetchItemInfoAdditionalFailure } =
  ItemInfoAdditionalActions;

/** Starts the lookups that need the identifiers of this one. */
function* startFollowUps(basicInfo: ItemFields, inventory: ItemFields, user: User) {
  const { store: siteId, country: countryCode } = siteOf(user);
  // Missing identifiers become 0, not undefined. The location and replenishment requests go out
  // even then, with the 0 in them.
  const primeGtin14 = plainValue(basicInfo.primeGtin14) ?? 0;
  const replenishGroupNumber = plainValue(basicInfo.replenishGroupNumber) ?? 0;
  const primeItemNumber = plainValue(basicInfo.primeItemNumber) ?? 0;
  // An unknown quantity counts as 0, which getItemReplenishmentSaga treats like an empty stock:
  // its test is `onHandQty <= 0`.
  const onHandQty = numberOf(inventory.onHandQty) ?? 0;
  const facts = { siteId, countryCode, primeGtin14, replenishGroupNumber, primeItemNumber, onHandQty };

  log.info('itemInfoAdditionalSaga, dispatch fetchLocationAvailabilityRequest action, ', facts);
  yield* put(
    LocationAvailabilityActions.fetchLocationAvailabilityRequest(primeGtin14, replenishGroupNumber, user),
  );

  log.info('itemInfoAdditionalSaga, dispatch fetchItemReplenishmentRequest action, ', facts);
  yield* put(
    ReplenishmentActions.fetchItemReplenishmentRequest(siteId, countryCode, primeItemNumber, onHandQty),
  );

  // Carry info is looked up by this number alone, so 0, which also stands for a missing number,
  // ends the follow-ups here. This check must stay below the other two requests, which do not
  // depend on it.
  if (!primeItemNumber) return;
  log.info('itemInfoAdditionalSaga, dispatch fetchCarryInfoRequest action, ', facts);
  yield* put(CarryInfoActions.fetchCarryInfoRequest(user, primeItemNumber));
}

function* fetchItemInfoAdditionalSaga({
  itemId,
  barcodeType,
  user,
}: ReturnType<typeof fetchItemInfoAdditionalRequest>) {
  try {
    const request = { ...API.ITEM_INFO_ADDITIONAL(siteOf(user), itemId), headers: { barcodeType } };
    log.info('itemInfoAdditionalSaga, call itemInfo Additional service, ', request);
    const item = yield* fetchData<ItemRecord>(request);
    // startFollowUps reads both parts, so an answer that lacks either one fails as a whole:
    // nothing is stored and no follow-up starts.
    if (!item.basicInfo || !item.inventory) throw new Error('The answer holds no item');
    yield* put(fetchItemInfoAdditionalSuccess(item));
    log.info('itemInfoAdditionalSaga, itemInfo Additional service success, ', item);
    // This puts up to three request actions and returns without waiting for any service.
    yield* startFollowUps(item.basicInfo, item.inventory, user);
    yield* passOnAlerts(
      'itemInfoAdditionalSaga, dispatch reducerItemInfoAdditionalAlerts action, ',
      item,
      AlertActions.reducerItemInfoAdditionalAlerts,
    );
  } catch (failure) {
    const error = reportFailure(
      'itemInfoAdditionalSaga, itemInfo Additional error: ',
      failure,
      isItemNotFound,
    );
    yield* put(fetchItemInfoAdditionalFailure(error));
  }
}

export const fetchItemInfoAdditionalWatcher = takeLatest(
  fetchItemInfoAdditionalRequest,
  whileSameItem(fetchItemInfoAdditionalSaga),
);
