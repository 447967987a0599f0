/*
 * Looks up an item's basic facts, its image record and its link, each in a saga of its own that
 * ends in a success or a failure action. The basic lookup leads: it clears what other state holds
 * about the former item, stores the answer, and asks for the link by putting another request
 * action. It also reports its result to telemetry. Each kind of request is taken with takeLatest,
 * so a newer one cancels the running one of its kind and leaves the other kinds alone.
 */
import { put, select, takeLatest } from '@velmora/global-store/effects';
import { textOf } from '@velmora/platform/http';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import { isItemNotFound } from '../services/serviceError';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import type { ItemRecord, Wrapped } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { CarryInfoActions } from '../state/carryInfo';
import { IoosActions } from '../state/ioos';
import { IsZraActions } from '../state/isZra';
import { ItemHistoryActions } from '../state/itemHistory';
import { ItemInfoActions } from '../state/itemInfo';
import { ItemInfoImageActions } from '../state/itemInfoImage';
import { ItemInfoUrlActions } from '../state/itemInfoUrl';
import { LocationAvailabilityActions } from '../state/locationAvailability';
import { ReplenishmentActions } from '../state/replenishment';
import { SalesCardActions } from '../state/salesCard';
import { itemInfoSelector } from '../state/selectors';
import { ShelfCapActions } from '../state/shelfCap';
import { apiSaga, fetchData, passOnAlerts, reportFailure, siteOf, whileSameItem } from './apiSaga';

const { fetchItemInfoRequest, fetchItemInfoSuccess, fetchItemInfoFailure } = ItemInfoActions;
const { fetchItemInfoImageRequest, fetchItemInfoImageSuccess, fetchItemInfoImageFailure } =
  ItemInfoImageActions;
const { fetchItemInfoUrlRequest, fetchItemInfoUrlSuccess, fetchItemInfoUrlFailure } = ItemInfoUrlActions;

/**
 * These are action creators, called afresh at the start of each basic lookup. The info, image and
 * link states are not among them.
 */
const RESETS_OF_FORMER_ITEM = [
  AlertActions.resetAlerts,
  IoosActions.resetIoos,
  IsZraActions.resetIsZra,
  CarryInfoActions.resetCarryInfo,
  LocationAvailabilityActions.resetLocationAvailability,
  SalesCardActions.resetSalesCard,
  ReplenishmentActions.resetReplenishment,
  ItemHistoryActions.resetItemHistory,
  ShelfCapActions.ResetShelfCap,
];

function* fetchItemInfoSaga({ itemId, barcodeType, user }: ReturnType<typeof fetchItemInfoRequest>) {
  // The resets come before the call. If they came after the answer, they would wipe the alerts
  // that passOnAlerts raises from it, and the former item's figures would stay in the state during
  // the wait.
  for (const reset of RESETS_OF_FORMER_ITEM) yield* put(reset());
  // Both outcomes share this event. A success adds the two search flags, a failure carries
  // `success: false` without them.
  const reportResult = (result: object) =>
    telemetryService.event(TelemetryConstants.ITEM_BASIC_INFO_RESULT, {
      searchIdentifier: itemId,
      ...result,
    });

  try {
    const request = { ...API.ITEM_INFO(siteOf(user), itemId), headers: { barcodeType } };
    log.info('itemInfoSaga, call itemInfo service, ', request);
    const item = yield* fetchData<ItemRecord>(request);
    // An answer without basic facts takes the failure path before anything is stored. The flags
    // below rely on basicInfo being there.
    if (!item.basicInfo) throw new Error('The answer holds no item');
    yield* put(fetchItemInfoSuccess(item));
    log.info('itemInfoSaga, itemInfo service success, ', item);
    // The gtin14 is read from the state, not from the answer, so this must stay after the success
    // action. Without one, no link is asked for.
    const { gtin14 } = yield* select(itemInfoSelector);
    if (gtin14) yield* put(fetchItemInfoUrlRequest(gtin14, user));
    // The flags compare text strictly: a search for "0123" does not match an item number whose
    // text is "123". Both are false if the item was found by some other identifier.
    reportResult({
      isGtinSearch: itemId === textOf(item.basicInfo.gtin),
      isItemNumberSearch: itemId === textOf(item.basicInfo.itemNumber),
      success: true,
    });
    yield* passOnAlerts(
      'itemInfoSaga, dispatch reducerItemInfoAlerts action, ',
      item,
      AlertActions.reducerItemInfoAlerts,
    );
  } catch (failure) {
    // The two item lookups pass isItemNotFound along with the failure; the link lookup does not.
    const error = reportFailure('itemInfoSaga, itemInfo error: ', failure, isItemNotFound);
    reportResult({ success: false });
    yield* put(fetchItemInfoFailure(error));
  }
}

function* fetchItemInfoImageSaga({
  itemId,
  barcodeType,
  user,
}: ReturnType<typeof fetchItemInfoImageRequest>) {
  try {
    const request = { ...API.ITEM_INFO_IMAGE(siteOf(user), itemId), headers: { barcodeType } };
    log.info('itemInfoImageSaga, call itemInfo Image service, ', request);
    const image = yield* fetchData<ItemRecord>(request);
    // The image answer has the same shape as the basic one and must pass the same test before it
    // is stored.
    if (!image.basicInfo) throw new Error('The answer holds no item');
    yield* put(fetchItemInfoImageSuccess(image));
    log.info('itemInfoImageSaga, itemInfo Image service success, ', image);
  } catch (failure) {
    const error = reportFailure('itemInfoImageSaga, itemInfo Image error: ', failure, isItemNotFound);
    yield* put(fetchItemInfoImageFailure(error));
  }
}

function* fetchItemInfoUrlSaga({ gtin14, user }: ReturnType<typeof fetchItemInfoUrlRequest>) {
  try {
    const request = API.ITEM_INFO_URL(siteOf(user), gtin14);
    log.info('itemInfoUrlSaga, call itemInfo Url service, ', request);
    // The link sits two levels deep, in the `data` of the response's own `data`. An empty body
    // gives a success with undefined.
    const { data: body } = yield* apiSaga<Wrapped<unknown>>(request);
    yield* put(fetchItemInfoUrlSuccess(body?.data));
    log.info('itemInfoUrlSaga, itemInfo Url service success, ', body?.data);
  } catch (failure) {
    yield* put(fetchItemInfoUrlFailure(reportFailure('itemInfoUrlSaga, itemInfo Url error: ', failure)));
  }
}

export const fetchItemInfoWatcher = takeLatest(fetchItemInfoRequest, whileSameItem(fetchItemInfoSaga));
export const fetchItemInfoImageWatcher = takeLatest(
  fetchItemInfoImageRequest,
  whileSameItem(fetchItemInfoImageSaga),
);
export const fetchItemInfoUrlWatcher = takeLatest(
  fetchItemInfoUrlRequest,
  whileSameItem(fetchItemInfoUrlSaga),
);
