import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import type { PermissionStatus, Permissions } from './types';

function toStatus({ granted, canAskAgain }: { granted: boolean; canAskAgain: boolean }): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

// An approximate location cannot tell whether someone stands in the store.
const toLocationStatus = (answer: Location.LocationPermissionResponse) =>
  toStatus({ ...answer, granted: answer.granted && answer.android?.accuracy !== 'coarse' });

export const permissions: Permissions = {
  checkLocation: async () => toLocationStatus(await Location.getForegroundPermissionsAsync()),
  requestLocation: async () => toLocationStatus(await Location.requestForegroundPermissionsAsync()),
  checkNotifications: async () => toStatus(await Notifications.getPermissionsAsync()),
  requestNotifications: async () =>
    toStatus(
      await Notifications.requestPermissionsAsync({
        ios: { allowAlert: true, allowBadge: true, allowSound: true },
      }),
    ),
};
