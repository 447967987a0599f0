/*
 * Starts the watchers of this app's workflows together, each wrapped by createRestartableSagas.
 * They have to run side by side because some sagas put requests that other watchers take: the item
 * lookup, for example, asks for the link that way.
 */
import { createRestartableSagas } from '@velmora/global-store';
import { all } from '@velmora/global-store/effects';
import { fetchItemHistoryWatcher } from './itemHistory';
import { fetchItemInfoImageWatcher, fetchItemInfoUrlWatcher, fetchItemInfoWatcher } from './itemInfo';
import { fetchItemInfoAdditionalWatcher } from './itemInfoAdditional';
import { fetchLocationAvailabilityWatcher, postShelfCapEditWatcher } from './locations';
import { getCarryInfoWatcher, getItemReplenishmentWatcher } from './orders';
import { fetchInNodeLocationWatcher, postZraWatcher, putIoosWatcher } from './outOfStock';
import { getSalesDataWatcher } from './sales';

export function* rootSaga() {
  // A watcher takes effect through this list; a request whose watcher is left out finds no saga
  // here to answer it.
  yield* all(
    createRestartableSagas([
      fetchItemInfoWatcher,
      fetchItemInfoAdditionalWatcher,
      fetchItemInfoImageWatcher,
      fetchItemInfoUrlWatcher,
      fetchItemHistoryWatcher,
      putIoosWatcher,
      fetchLocationAvailabilityWatcher,
      fetchInNodeLocationWatcher,
      postZraWatcher,
      getCarryInfoWatcher,
      getSalesDataWatcher,
      getItemReplenishmentWatcher,
      postShelfCapEditWatcher,
    ]),
  );
}
