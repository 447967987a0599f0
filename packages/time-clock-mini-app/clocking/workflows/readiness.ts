import {
  type Dispatch,
  type FunctionAction,
  setLocationStatus,
  setNotificationStatus,
} from '@velmora/global-store';
import { networkState } from '@velmora/platform/networkState';
import { type PermissionStatus, permissions } from '@velmora/platform/permissions';
import { Platform } from 'react-native';
import {
  ClockAppActions,
  ClockAppSelectors,
  type PermissionRecord,
  type PermissionRecords,
} from '../../state/clockApp';
import type { TimeClockTextKey } from '../../texts';

async function toRecord(
  name: PermissionRecord['name'],
  answer: Promise<PermissionStatus>,
): Promise<PermissionRecord> {
  const status = await answer.catch(() => 'unavailable');
  return { name, status, isEnabled: status === 'granted' };
}

// The shell tracks the permissions for the whole app, and hears from us of one that was granted later.
async function getIsGeoLocationEnabled(dispatch: Dispatch) {
  const record = await toRecord('location', permissions.checkLocation());
  if (record.isEnabled) dispatch(setLocationStatus('granted'));
  return record;
}

async function getIsNotificationsEnabled(dispatch: Dispatch) {
  const record = await toRecord('notification', permissions.checkNotifications());
  if (record.isEnabled) dispatch(setNotificationStatus('granted'));
  return record;
}

const requestGeoPermission = () => permissions.requestLocation();
const requestNotificationPermission = () => permissions.requestNotifications();

export function errMessage([location, notification]: PermissionRecords): TimeClockTextKey | '' {
  if (location.isEnabled) return notification.isEnabled ? '' : 'clocking.widget.notificationDeclined';
  return notification.isEnabled ? 'clocking.widget.locationDeclined' : 'clocking.widget.permissionsDeclined';
}

/** Only the system's settings can help. A browser is like iOS in this: it does not ask a second time. */
const isIosPermissionBlocked = (records: PermissionRecords) =>
  Platform.OS !== 'android' && records.some(({ status }) => status === 'blocked');

export const checkPermissionsAsync = (): FunctionAction<Promise<void>> => async dispatch => {
  const records = await Promise.all([getIsGeoLocationEnabled(dispatch), getIsNotificationsEnabled(dispatch)]);
  const reason = errMessage(records);
  dispatch(ClockAppActions.setClockingStatus(!reason, reason, isIosPermissionBlocked(records), records));
};

/** Asks for the first permission that is missing. */
export const requestMissingPermission = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const missing = ClockAppSelectors.getClockingStatus(getState()).permissionsStatusesObj?.find(
    ({ isEnabled }) => !isEnabled,
  );
  if (!missing) return;
  const request = missing.name === 'location' ? requestGeoPermission : requestNotificationPermission;
  // Whatever came of it, the check tells.
  await request().catch(() => undefined);
  await dispatch(checkPermissionsAsync());
};

/** Keeps the network status current, until the function that it gives is called. */
export const checkIfInternetAvailable = (): FunctionAction<() => void> => dispatch =>
  networkState.addEventListener(({ isConnected }) =>
    dispatch(ClockAppActions.setNetworkStatus(!!isConnected)),
  );
