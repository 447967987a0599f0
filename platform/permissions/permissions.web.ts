/*
 * Translates the browser's permission states into the app's own statuses and tells of later
 * changes. Checks read the state without prompting; requests go through the browser calls that may
 * prompt.
 */
import type { PermissionStatus, Permissions } from './types';

/**
 * `prompt` can still be asked for and so becomes "denied"; the browser's own `denied` becomes
 * "blocked".
 */
const STATUS_OF = { granted: 'granted', denied: 'blocked', prompt: 'denied' } as const;

async function check(name: 'geolocation' | 'notifications'): Promise<PermissionStatus> {
  return STATUS_OF[(await navigator.permissions.query({ name })).state];
}

export const permissions: Permissions = {
  checkLocation: () => check('geolocation'),

  // A browser asks only on the way to a position. Any answer but a refusal means that it may try.
  requestLocation: () =>
    new Promise(resolve => {
      navigator.geolocation.getCurrentPosition(
        () => resolve('granted'),
        error => resolve(error.code === error.PERMISSION_DENIED ? 'blocked' : 'granted'),
        { maximumAge: Number.POSITIVE_INFINITY, timeout: 1000 },
      );
    }),

  onChange(listener) {
    // One signal ends both listeners, even if a query answers after the stop: a listener added
    // with an aborted signal is ignored.
    const ending = new AbortController();
    for (const name of ['geolocation', 'notifications'] as const) {
      // A browser rejects a name that it does not know; swallowing that leaves the other
      // permission watched.
      navigator.permissions.query({ name }).then(
        status => status.addEventListener('change', listener, { signal: ending.signal }),
        () => {},
      );
    }
    return () => ending.abort();
  },

  checkNotifications: async () => ('Notification' in window ? check('notifications') : 'blocked'),

  async requestNotifications() {
    if (!('Notification' in window)) return 'blocked';
    return (await Notification.requestPermission()) === 'granted' ? 'granted' : 'blocked';
  },
};
