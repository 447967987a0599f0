import { whileSameUser } from '@velmora/global-store';
import { put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { tellLateFailure } from '@velmora/ui-components/lateFailures';
import { shelfCapFailedText, TEXTS } from '../constants/texts';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { LocationAnswer, ShelfCapAnswer, Wrapped } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { LocationAvailabilityActions } from '../state/locationAvailability';
import { itemInfoSelector, itemLocationAvailabilitySelector } from '../state/selectors';
import { failedPositionsOf, ShelfCapActions, ShelfCapTypes, shelfCapReducer } from '../state/shelfCap';
import {
  apiSaga,
  fetchData,
  nameOf,
  outliving,
  passOnAlerts,
  reportFailure,
  siteOf,
  whileSameItem,
} from './apiSaga';

const {
  fetchLocationAvailabilityRequest,
  fetchLocationAvailabilitySuccess,
  fetchLocationAvailabilityFailure,
} = LocationAvailabilityActions;
const { ShelfCapEditRequest, ShelfCapEditSuccess, ShelfCapEditFailure, UpdateShelfCapModalTitle } =
  ShelfCapActions;

type ShelfCapEdit = ReturnType<typeof ShelfCapEditRequest>;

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

/** Gives the action that tells the outcome. */
function* sendShelfCaps({ primeGtin14, user, payload }: ShelfCapEdit) {
  try {
    const request = { ...API.ITEM_INFO_SHELF_CAP_EDIT(siteOf(user), primeGtin14), payload };
    log.info('postShelfCapEditSaga, call shelfCapEdit service, ', request);
    const { data: body } = yield* apiSaga<Wrapped<ShelfCapAnswer>>(request);
    log.info('postShelfCapEditSaga, shelfCapEdit service success, ', { primeGtin14 });
    return ShelfCapEditSuccess(body?.data ?? {});
  } catch (failure) {
    return ShelfCapEditFailure(reportFailure('shelfCapEdit, error: ', failure));
  }
}

function* postShelfCapEditSaga(edit: ShelfCapEdit) {
  const { sgln195, positionEdits } = edit.payload;
  const { itemDescription } = yield* select(itemInfoSelector);
  const { salesFloorLocations } = yield* select(itemLocationAvailabilitySelector);
  const { result: outcome, isLeft } = yield* outliving(sendShelfCaps(edit), ShelfCapTypes.RESET_SHELF_CAP);
  const { data, error } = shelfCapReducer(undefined, outcome);
  if (isLeft) {
    // The outcome for a sheet that was closed must not appear in the next one.
    const unsaved = error ? positionEdits.map(({ position }) => position) : failedPositionsOf(data);
    const place = salesFloorLocations.find(location => location.sgln195 === sgln195)?.displayName;
    if (unsaved.length > 0) tellLateFailure(nameOf(itemDescription, place), shelfCapFailedText(unsaved));
    return;
  }
  yield* put(outcome);
  if (error) yield* put(UpdateShelfCapModalTitle(error.isClientError ? TEXTS.WE_ARE_UNABLE : TEXTS.OOPS));
}

export const fetchLocationAvailabilityWatcher = takeLatest(
  fetchLocationAvailabilityRequest,
  whileSameItem(fetchLocationAvailabilitySaga),
);

export const postShelfCapEditWatcher = takeEvery(ShelfCapEditRequest, whileSameUser(postShelfCapEditSaga));
