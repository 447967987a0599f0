import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import type { PermissionStatus, Permissions } from './types';

function toStatus({ granted, canAskAgain }: { granted: boolean; canAskAgain: boolean }): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

// An approximate location cannot tell whether someone stands in the store.
const isApproximate = ({ android, ios }: Location.LocationPermissionResponse) =>
  android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';

// iOS does not ask again once it has granted the approximate one: only its settings help.
const toLocationStatus = (answer: Location.LocationPermissionResponse) =>
  toStatus({
    canAskAgain: answer.canAskAgain && !(answer.granted && answer.ios),
    granted: answer.granted && !isApproximate(answer),
  });

export const permissions: Permissions = {
  checkLocation: async () => toLocationStatus(await Location.getForegroundPermissionsAsync()),
  requestLocation: async () => toLocationStatus(await Location.requestForegroundPermissionsAsync()),
  // Permissions are changed in the system's settings, from which the app returns to the foreground.
  onChange: () => () => {},
  checkNotifications: async () => toStatus(await Notifications.getPermissionsAsync()),
  requestNotifications: async () =>
    toStatus(
      await Notifications.requestPermissionsAsync({
        ios: { allowAlert: true, allowBadge: true, allowSound: true, allowDisplayInCarPlay: true },
      }),
    ),
};
