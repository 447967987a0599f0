/*
 * Fetches where an item is located and saves edits of its shelf capacities. A fetch belongs to the
 * item on show and gives way to a newer one. An edit is handed to the outbox and is bound to the
 * user, not the item, so it goes on when the associate moves to another item. Its outcome reaches
 * the sheet that sent it only if that sheet's state is still the same; otherwise a successful save
 * may lead to a fresh fetch of the locations.
 */
import { getStore, whileSameUser } from '@velmora/global-store';
import { call, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { shelfCapFailedText, TEXTS } from '../constants/texts';
import { API } from '../services/apiPaths';
import { itemInfoLoggingService as log } from '../services/loggingService';
import type { LocationAnswer, ShelfCapAnswer, Wrapped } from '../services/wireFormats';
import { AlertActions } from '../state/alerts';
import { LocationAvailabilityActions } from '../state/locationAvailability';
import {
  itemInfoAdditionalSelector,
  itemInfoSelector,
  iteminfoShelfCapSelector,
  itemLocationAvailabilitySelector,
} from '../state/selectors';
import { failedPositionsOf, ShelfCapActions, shelfCapReducer } from '../state/shelfCap';
import { callService, fetchData, passOnAlerts, reportFailure, siteOf, whileSameItem } from './apiSaga';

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
    // The flag is read from the state, so this must follow the success action. It serves the log
    // alone.
    if ((yield* select(itemLocationAvailabilitySelector)).isSalesFloorLocationsEmpty)
      log.info('locationAvailabilityReducer, Sales Floor Locations array is empty');
    yield* passOnAlerts(
      'locationAvailabilitySaga, dispatch reducerLocationAvailabilityAlerts action, ',
      answer,
      AlertActions.reducerLocationAvailabilityAlerts,
    );
  } catch (failure) {
    const error = reportFailure('locationAvailabilitySaga, error: ', failure);
    // A failure is logged in any case but stored only while the state is still loading. One that
    // comes later, such as an error while passing on alerts, leaves the stored locations as they
    // are.
    const { isLoading } = yield* select(itemLocationAvailabilitySelector);
    if (isLoading) yield* put(fetchLocationAvailabilityFailure(error));
  }
}

/** Gives the action that tells the outcome. */
async function sendShelfCaps({ primeGtin14, user, payload }: ShelfCapEdit) {
  try {
    const request = { ...API.ITEM_INFO_SHELF_CAP_EDIT(siteOf(user), primeGtin14), payload };
    log.info('postShelfCapEditSaga, call shelfCapEdit service, ', request);
    const { data: body } = await callService<Wrapped<ShelfCapAnswer>>(request);
    log.info('postShelfCapEditSaga, shelfCapEdit service success, ', { primeGtin14 });
    // Failures of the call are turned into an action as well, so the caller must look into the
    // outcome to learn whether the save worked.
    return ShelfCapEditSuccess(body?.data ?? {});
  } catch (failure) {
    return ShelfCapEditFailure(reportFailure('shelfCapEdit, error: ', failure));
  }
}

function* postShelfCapEditSaga(edit: ShelfCapEdit) {
  const { sgln195, positionEdits } = edit.payload;
  // These are read before the delivery starts, so the name given to the outbox and the item
  // compared later are those of the edit, whatever is on show by then.
  const { itemDescription } = yield* select(itemInfoSelector);
  const item = yield* select(itemInfoAdditionalSelector);
  const { salesFloorLocations } = yield* select(itemLocationAvailabilitySelector);
  // If no sales floor location matches, the place is undefined and the delivery is named by the
  // item alone.
  const place = salesFloorLocations.find(location => location.sgln195 === sgln195)?.displayName;
  // The state is this edit's own until its sheet closes: the outcome must not appear in the next one.
  const own = yield* select(iteminfoShelfCapSelector);
  // The comparison is by reference: once the slice is replaced by another object, this edit no
  // longer counts as having an open sheet.
  const isSheetOpen = () => iteminfoShelfCapSelector(getStore().getState()) === own;
  let outcome: Awaited<ReturnType<typeof sendShelfCaps>> | undefined;
  let unsaved: readonly number[] = [];

  yield* call(() =>
    deliver({
      about: `shelf capacity ${edit.primeGtin14} ${sgln195}`,
      name: place ? `${itemDescription}, ${place}` : itemDescription,
      async send() {
        outcome = await sendShelfCaps(edit);
        // Running the reducer on no state reads the outcome the way the store would, without
        // changing the store.
        const { data, error } = shelfCapReducer(undefined, outcome);
        // With positions 1, 2 and 3 edited, a failed call leaves all three unsaved; an answer that
        // reports position 2 as failed leaves [2]. In both cases the throw below tells the outbox
        // that the delivery failed, even though the service may have answered.
        unsaved = error ? positionEdits.map(({ position }) => position) : failedPositionsOf(data);
        if (unsaved.length > 0) throw new Error('Some capacities were not saved');
      },
      shownHere: () => iteminfoShelfCapSelector(getStore().getState()),
      tell: () => shelfCapFailedText(unsaved),
    }),
  );
  // No outcome means that no sending got as far as a result, so there is nothing to show.
  if (!outcome) return;
  const { error } = shelfCapReducer(undefined, outcome);
  // With the sheet gone the outcome itself is dropped. The locations are fetched again only if the
  // call succeeded and the item on show is still the edited one.
  if (!isSheetOpen()) {
    const { primeGtin14, replenishGroupNumber } = yield* select(itemInfoAdditionalSelector);
    if (!error && primeGtin14 === item.primeGtin14)
      yield* put(fetchLocationAvailabilityRequest(primeGtin14, replenishGroupNumber, edit.user, true));
    return;
  }
  yield* put(outcome);
  // A partly saved edit has no `error`, so it changes no title; its failed positions are in the
  // outcome just put.
  if (error) yield* put(UpdateShelfCapModalTitle(error.isClientError ? TEXTS.WE_ARE_UNABLE : TEXTS.OOPS));
}

export const fetchLocationAvailabilityWatcher = takeLatest(
  fetchLocationAvailabilityRequest,
  whileSameItem(fetchLocationAvailabilitySaga),
);

/**
 * With takeLatest a second edit would cancel the saga of the first before its outcome was handled.
 */
export const postShelfCapEditWatcher = takeEvery(ShelfCapEditRequest, whileSameUser(postShelfCapEditSaga));
