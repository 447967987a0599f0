import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { permissions } from '../permissions';
import type { Geolocation } from './types';
import { withDeadline } from './withDeadline';

const isIos = Platform.OS === 'ios';

export const geolocation: Geolocation = {
  async requestAuthorization() {
    if (isIos && !(await Location.hasServicesEnabledAsync())) return 'disabled';
    if ((await permissions.checkLocation()) === 'granted') return 'granted';
    const status = await permissions.requestLocation();
    if (status === 'granted') return 'granted';
    return status === 'blocked' && !isIos ? 'never_ask_again' : 'denied';
  },

  async getCurrentPosition({ timeout }) {
    const accuracy = isIos ? Location.Accuracy.BestForNavigation : Location.Accuracy.Highest;
    const { coords, timestamp, mocked } = await withDeadline(
      Location.getCurrentPositionAsync({ accuracy, distanceInterval: 0 }),
      timeout,
    );
    const { latitude, longitude } = coords;
    return {
      coords: { latitude, longitude, accuracy: coords.accuracy ?? Number.MAX_SAFE_INTEGER },
      timestamp,
      mocked,
    };
  },
};
