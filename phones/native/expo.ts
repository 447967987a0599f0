/*
 * Builds in-memory replacements for the native modules that Expo's libraries call. Most answers
 * are fixed, while the time, the position and the notifications go through the surroundings that
 * the caller hands in. These are read at each call, so a walk can move the person or the clock in
 * between. What the app stores securely lives as long as the one set of modules.
 */
import { randomUUID, webcrypto } from 'node:crypto';
import type { System } from '../offers';
import { SharedObject } from './expoObjects';
import type { Fakes } from './Guard';

export interface ShownNotification {
  readonly identifier: string;
  readonly content: Readonly<Record<string, unknown>>;
}

/** What a walk changes or looks at. */
export interface Surroundings {
  readonly now: () => number;
  readonly position: { readonly latitude: number; readonly longitude: number };
  readonly notifications: ShownNotification[];
}

const PRECISE = { android: { accuracy: 'fine' }, ios: { accuracy: 'full' } };

/**
 * Each call makes a new object, and `details` are spread last, so they win over a field of the
 * same name.
 */
const allowed = (details: object = {}) => {
  return () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never', ...details });
};

function secureStore() {
  // Each call of `expoFakes` gets a map of its own, so nothing stored carries over to the next
  // set.
  const kept = new Map<string, string>();
  return {
    getValueWithKeyAsync: (key: string) => kept.get(key),
    // The value comes before the key here, the reverse of `Map.set`; swapping them would compile,
    // as both are strings.
    setValueWithKeyAsync: (value: string, key: string) => void kept.set(key, value),
    deleteValueWithKeyAsync: (key: string) => void kept.delete(key),
  };
}

class AudioPlayer extends SharedObject {
  play() {
    // The sound ends as soon as it starts: listeners hear of it before `play` returns, so they
    // must be added earlier.
    this.emit('playbackStatusUpdate', { didJustFinish: true });
  }
}

export const expoFakes = (system: System, around: Surroundings): Fakes => ({
  ExpoApplication: {
    applicationName: 'Me@Korvani',
    applicationId: 'com.korvani.velmora',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    getAndroidId: () => 'test-installation',
  },
  ExpoAsset: { downloadAsync: (url: string) => `file:///cache/${url.split('/').pop()}` },
  ExpoAudio: { AudioPlayer },
  ExpoCrypto: {
    getRandomValues: (array: Uint8Array<ArrayBuffer>) => webcrypto.getRandomValues(array),
    randomUUID,
  },
  ExpoDevice: { osVersion: '18.0', brand: 'Test', modelName: 'Test Phone', isDevice: true },
  ExpoLocalAuthentication: { hasHardwareAsync: () => true },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }] },
  ExpoLocation: {
    getForegroundPermissionsAsync: allowed({ [system]: PRECISE[system] }),
    hasServicesEnabledAsync: () => true,
    getCurrentPositionAsync: () => ({
      coords: { ...around.position, accuracy: 10 },
      timestamp: around.now(),
    }),
  },
  ExpoNotificationPermissionsModule: { getPermissionsAsync: allowed() },
  ExpoNotificationScheduler: {
    // It lands at once in the caller's own array, with no waiting for a time to show it.
    scheduleNotificationAsync: (identifier: string, content: ShownNotification['content']) =>
      void around.notifications.push({ identifier, content }),
  },
  ExpoSecureStore: secureStore(),
});
