import type { AppStateStatus } from 'react-native';
import type { AlertButton } from '../alerts/types';
import type { SensorAvailability } from '../biometrics/types';
import type { LocationAuthorization, Position } from '../location/types';
import type { NetworkState } from '../networkState/types';
import type { PermissionStatus } from '../permissions/types';

export interface SentRecord {
  readonly level?: string;
  readonly message?: string;
  readonly fields?: Record<string, unknown>;
  readonly userInfo?: Record<string, string>;
  readonly kind?: string;
  readonly appName?: string;
  readonly name?: string;
  readonly params?: Record<string, string>;
  readonly userId?: string;
  readonly userProperties?: Record<string, string>;
  readonly crashAttributes?: Record<string, string>;
}

const networkOf = (type: string): NetworkState => ({
  type,
  isConnected: type !== 'none',
  isInternetReachable: type !== 'none',
  details: type === 'wifi' ? { strength: 80 } : type === 'cellular' ? { cellularGeneration: '4g' } : null,
});

const factorySettings = () => ({
  storage: new Map<string, string>(),
  /** The characters that `storage` holds in all. With 0 the whole disk is full: nothing can be removed either. */
  storageSpace: 5_000_000,
  secrets: new Map<string, string>(),
  network: networkOf('wifi'),
  locationPermission: 'granted' as PermissionStatus,
  notificationPermission: 'granted' as PermissionStatus,
  /** What the person says when the system asks for a permission. */
  permissionAnswer: 'granted' as PermissionStatus,
  locationAuthorization: 'granted' as LocationAuthorization,
  /** Without one, a fix fails. */
  coords: undefined as Position['coords'] | undefined,
  /** Without any, the device is not on a store's Wi-Fi. */
  wifiStoreIds: [] as readonly string[],
  sensor: { available: false, error: 'BIOMETRIC_ERROR_NO_HARDWARE' } as SensorAvailability,
  sensorRecognises: false,
  deviceName: 'test-phone',
  installedApps: [] as readonly string[],
  splashShown: true,
  alerts: [] as { title: string; message?: string; buttons?: readonly AlertButton[] }[],
  copiedTexts: [] as string[],
  openedUrls: [] as string[],
  launchLink: null as string | null,
  pulses: [] as string[],
  sounds: [] as number[],
  vibrations: [] as (readonly number[])[],
  /** What went to the log collector and to telemetry. */
  logs: [] as SentRecord[],
  telemetry: [] as SentRecord[],
});

export const listeners = {
  network: new Set<(state: NetworkState) => void>(),
  appState: new Set<(state: AppStateStatus) => void>(),
  link: new Set<(event: { url: string }) => void>(),
  back: new Set<() => boolean>(),
};

/** The device of a unit test: set what it answers, read what it was told. It is reset before each test. */
export const fakeDevice = {
  ...factorySettings(),

  reset() {
    Object.assign(fakeDevice, factorySettings());
  },

  connect(type: 'wifi' | 'cellular' | 'none' | 'unknown') {
    fakeDevice.network = networkOf(type);
    for (const listener of [...listeners.network]) listener(fakeDevice.network);
  },

  moveTo(state: AppStateStatus) {
    for (const listener of [...listeners.appState]) listener(state);
  },

  /** Another app opens this one, which is running, with a link. */
  openLink(url: string) {
    for (const listener of [...listeners.link]) listener({ url });
  },

  /** True when a listener took the press. */
  pressBack: () => [...listeners.back].reverse().some(listener => listener()),
};
