import { put, select, takeLatest } from '@velmora/global-store/effects';
import { TEXTS } from '../constants/texts';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { LocationAnswer, ShelfCapAnswer, Wrapped } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { LocationAvailabilityActions } from '../state/locationAvailability';
import { itemLocationAvailabilitySelector } from '../state/selectors';
import { ShelfCapActions, ShelfCapTypes } from '../state/shelfCap';
import { apiSaga, fetchData, passOnAlerts, reportFailure, siteOf, whileSameItem } from './apiSaga';

const {
  fetchLocationAvailabilityRequest,
  fetchLocationAvailabilitySuccess,
  fetchLocationAvailabilityFailure,
} = LocationAvailabilityActions;
const { ShelfCapEditRequest, ShelfCapEditSuccess, ShelfCapEditFailure, UpdateShelfCapModalTitle } =
  ShelfCapActions;

function* fetchLocationAvailabilitySaga({
  primeGtin14,
  replenishGroupNumber,
  user,
}: ReturnType<typeof fetchLocationAvailabilityRequest>) {
  try {
    const request = API.ITEM_INFO_LOCATION_AVAILABILITY(siteOf(user), replenishGroupNumber, primeGtin14);
    log.info('locationAvailabilitySaga, call locationAvailability service, ', request);
    const answer = yield* fetchData<LocationAnswer>(request);
    yield* put(fetchLocationAvailabilitySuccess(answer));
    log.info('locationAvailabilitySaga, locationAvailability service success, ', answer);
    if ((yield* select(itemLocationAvailabilitySelector)).isSalesFloorLocationsEmpty)
      log.info('locationAvailabilityReducer, Sales Floor Locations array is empty');
    yield* passOnAlerts(
      'locationAvailabilitySaga, dispatch reducerLocationAvailabilityAlerts action, ',
      answer,
      AlertActions.reducerLocationAvailabilityAlerts,
    );
  } catch (failure) {
    yield* put(fetchLocationAvailabilityFailure(reportFailure('locationAvailabilitySaga, error: ', failure)));
  }
}

function* postShelfCapEditSaga({ primeGtin14, user, payload }: ReturnType<typeof ShelfCapEditRequest>) {
  try {
    const request = { ...API.ITEM_INFO_SHELF_CAP_EDIT(siteOf(user), primeGtin14), payload };
    log.info('postShelfCapEditSaga, call shelfCapEdit service, ', request);
    const { data: body } = yield* apiSaga<Wrapped<ShelfCapAnswer>>(request);
    yield* put(ShelfCapEditSuccess(body?.data ?? {}));
    log.info('postShelfCapEditSaga, shelfCapEdit service success, ', { primeGtin14 });
  } catch (failure) {
    const error = reportFailure('shelfCapEdit, error: ', failure);
    yield* put(ShelfCapEditFailure(error));
    yield* put(UpdateShelfCapModalTitle(error.isClientError ? TEXTS.WE_ARE_UNABLE : TEXTS.OOPS));
  }
}

export const fetchLocationAvailabilityWatcher = takeLatest(
  fetchLocationAvailabilityRequest,
  whileSameItem(fetchLocationAvailabilitySaga),
);

// The outcome for a sheet that was closed must not appear in the next one.
export const postShelfCapEditWatcher = takeLatest(
  ShelfCapEditRequest,
  whileSameItem(postShelfCapEditSaga, ShelfCapTypes.RESET_SHELF_CAP),
);
