/*
 * Compares the store ids that the device's Wi-Fi locator lists with one store's id, and sends each
 * outcome of that lookup to both the log and the analytics.
 */
import { errorMessage } from '@velmora/logger';
import { WifiStoreLocator } from '@velmora/platform/storeWifi';
import { sendApiFailureError, sendApiSuccess, sendEvent, sendNonFatalLogs } from '../shared/logging';

function report(event: string, data: object) {
  sendApiSuccess(event, { data });
  sendEvent(event, { data });
}

/** Whether the device is on the network of this store. When the locator cannot tell, it is not. */
export async function isOnStoreWifi(storeId: string | undefined) {
  // Without a store id the locator is not asked and nothing is reported.
  if (!storeId) return false;
  try {
    const storeIds = await WifiStoreLocator.getStoreIDList();
    // Only the listed ids are trimmed: ' 123 ' matches a `storeId` of '123', but not the other way
    // round.
    const isInStore = storeIds.some(id => id.trim() === storeId);
    if (isInStore) report('wifi_loc_success', storeIds);
    else report('wifi_loc_not_in_store', { storeIds, storeId });
    return isInStore;
  } catch (error) {
    const message = errorMessage(error);
    sendApiFailureError('wifi_loc_failed', error, message);
    sendNonFatalLogs(message);
    sendEvent('wifi_loc_failed', { error: message });
    return false;
  }
}
