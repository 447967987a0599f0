/*
 * Answers for location in a browser: the permission is settled through `permissions`, and a
 * position comes from the browser's callback interface, wrapped in a promise and put under
 * `withDeadline`.
 */
import { permissions } from '../permissions';
import type { Geolocation } from './types';
import { withDeadline } from './withDeadline';

export const geolocation: Geolocation = {
  async requestAuthorization() {
    if (!navigator.geolocation) return 'disabled';
    const held = await permissions.checkLocation();
    // Of the refusals, "denied" can still be asked for; "blocked" skips the request and comes out
    // as "denied" below.
    const status = held === 'denied' ? await permissions.requestLocation() : held;
    return status === 'granted' ? 'granted' : 'denied';
  },

  async getCurrentPosition({ timeout }) {
    const fix = new Promise<GeolocationPosition>((resolve, reject) => {
      const options = { enableHighAccuracy: true, maximumAge: 0, timeout };
      navigator.geolocation.getCurrentPosition(resolve, error => reject(new Error(error.message)), options);
    });
    const { coords, timestamp } = await withDeadline(fix, timeout);
    const { latitude, longitude, accuracy } = coords;
    return { coords: { latitude, longitude, accuracy }, timestamp };
  },
};
