/*
 * Answers for the device's facilities out of fakeDevice: a test sets fields there and the code
 * under test sees them through these objects, while actions such as copying a text or opening a
 * link are appended to its lists. State is read at call time, so a change or a reset shows at the
 * next call. Subscriptions go into the shared listener sets, through which fakeDevice delivers
 * network changes, links and back presses.
 */
import type { Alerts } from '../alerts/types';
import type { Biometrics } from '../biometrics/types';
import type { Clipboard } from '../clipboard/types';
import type { Device } from '../device/types';
import type { Haptics } from '../haptics/types';
import type { HardwareBack } from '../hardwareBack/types';
import type { IncomingLinks } from '../incomingLinks/types';
import type { Links } from '../links/types';
import type { Geolocation } from '../location/types';
import type { NetworkStateSource } from '../networkState/types';
import { toJson } from '../outbox/toJson';
import type { Permissions } from '../permissions/types';
import type { SecureStorage } from '../secureStorage/types';
import type { Sound } from '../sound/types';
import type { Splash } from '../splash/types';
import type { KeyValueStorage } from '../storage/types';
import type { StoreWifiLocator } from '../storeWifi/types';
import { fakeDevice, listeners, type SentRecord } from './fakeDevice';

/**
 * The sets hold a function once: if it is added twice, it is called once per event and the first
 * remover takes it out for both. fakeDevice.reset leaves the sets as they are, so a listener
 * outlasts a reset unless its remover is called.
 */
export function listen<Listener>(all: Set<Listener>, listener: Listener) {
  all.add(listener);
  return () => void all.delete(listener);
}

/**
 * The map is looked up by name inside each call because fakeDevice.reset puts new maps in place;
 * one captured here would go on serving the entries from before the reset.
 */
const keptIn = (place: 'storage' | 'secrets'): SecureStorage => ({
  getItem: async key => fakeDevice[place].get(key) ?? null,
  setItem: async (key, value) => void fakeDevice[place].set(key, value),
  removeItem: async key => void fakeDevice[place].delete(key),
});

export const secureStorage = keptIn('secrets');

/** In bytes, and as on Android. */
const LONGEST_READABLE = 2 * 1024 * 1024;

const plain = keptIn('storage');

/**
 * Called without a length, it refuses only when the space is 0, which is the case for removals.
 * Filling the space exactly is allowed: with a space of 10, a length of 10 passes and 11 throws.
 */
async function refuseIfFull(length = 0) {
  if (fakeDevice.storageSpace === 0 || length > fakeDevice.storageSpace)
    throw new Error('database or disk is full (code 13 SQLITE_FULL)');
}

const removeAll = async (keys: readonly string[]) => {
  await refuseIfFull();
  for (const key of keys) fakeDevice.storage.delete(key);
};

export const storage: KeyValueStorage = {
  async getItem(key) {
    const value = await plain.getItem(key);
    // Null and the empty string return at once. The limit counts UTF-8 bytes, not characters, so a
    // text of 1.5 million "é" takes 3 million bytes and is too long to read, though it fits the
    // default space.
    if (!value || Buffer.byteLength(value) <= LONGEST_READABLE) return value;
    // On a full disk the removal throws; swallowing that lets the read still answer null, and the
    // entry stays.
    await removeAll([key]).catch(() => {});
    return null;
  },
  async setItem(key, value) {
    // The key's old value is left out because it is about to be replaced. If only "a" is stored,
    // with "123", setting it to "45" counts "a45", 3 characters, and not 7.
    const others = [...fakeDevice.storage].filter(([other]) => other !== key).flat();
    await refuseIfFull([...others, key, value].join('').length);
    await plain.setItem(key, value);
  },
  removeItem: key => removeAll([key]),
  multiRemove: removeAll,
  getAllKeys: async () => [...fakeDevice.storage.keys()],
};

export const device: Device = {
  os: 'ios',
  osVersion: '18.0',
  brand: 'Test',
  model: 'Test Phone',
  deviceId: 'test-model',
  uniqueId: 'test-installation',
  isTablet: false,
  appName: 'Me@Korvani',
  appVersion: '1.0.0',
  buildNumber: '1',
  bundleId: 'com.korvani.velmora',
  locale: 'en_US',
  getDeviceName: async () => fakeDevice.deviceName,
  isEmulator: async () => false,
  isAppInstalled: async id => fakeDevice.installedApps.includes(id),
};

export const networkState: NetworkStateSource = {
  fetch: async () => fakeDevice.network,
  addEventListener(listener) {
    // The first report comes a microtask later, after the caller has its remover. The membership
    // check keeps a listener that was removed in the meantime from being called, and the network
    // is read at that moment, not at subscription.
    void Promise.resolve().then(() => listeners.network.has(listener) && listener(fakeDevice.network));
    return listen(listeners.network, listener);
  },
};

/**
 * Only 'denied' gives way to the person's answer. Any other status comes back unchanged, however
 * permissionAnswer is set.
 */
const askFor = (permission: 'locationPermission' | 'notificationPermission') => async () => {
  if (fakeDevice[permission] === 'denied') fakeDevice[permission] = fakeDevice.permissionAnswer;
  return fakeDevice[permission];
};

export const permissions: Permissions = {
  onChange: () => () => {},
  checkLocation: async () => fakeDevice.locationPermission,
  requestLocation: askFor('locationPermission'),
  checkNotifications: async () => fakeDevice.notificationPermission,
  requestNotifications: askFor('notificationPermission'),
};

let lastFixAt = 0;

export const geolocation: Geolocation = {
  requestAuthorization: async () => fakeDevice.locationAuthorization,
  async getCurrentPosition() {
    if (!fakeDevice.coords) throw new Error('Location request timed out');
    // Timestamps rise strictly, even with a halted or rewound clock: two fixes at 1000 get 1000
    // and 1001. lastFixAt is not part of fakeDevice, so a reset does not restart it.
    lastFixAt = Math.max(Date.now(), lastFixAt + 1);
    return { coords: fakeDevice.coords, timestamp: lastFixAt };
  },
};

export const WifiStoreLocator: StoreWifiLocator = {
  async getStoreIDList() {
    if (fakeDevice.wifiStoreIds.length === 0) throw new Error('Not on a store network');
    return fakeDevice.wifiStoreIds;
  },
};

export const biometrics: Biometrics = {
  isSensorAvailable: async () => fakeDevice.sensor,
  simplePrompt: async () => ({ success: fakeDevice.sensorRecognises }),
};

export const clipboard: Clipboard = {
  // push gives the new length, which is at least 1, so this resolves to true.
  setString: async text => fakeDevice.copiedTexts.push(text) > 0,
};

export const links: Links = {
  canOpenURL: async url => /^(https?|tel):/.test(url),
  openURL: async url => void fakeDevice.openedUrls.push(url),
  openSettings: async () => void fakeDevice.openedUrls.push('app-settings:'),
};

export const incomingLinks: IncomingLinks = {
  getInitialURL: async () => fakeDevice.launchLink,
  addEventListener: (_event, listener) => ({ remove: listen(listeners.link, listener) }),
};

export const haptics: Haptics = { impact: strength => void fakeDevice.pulses.push(strength) };

export const alerts: Alerts = {
  alert: (title, message, buttons) => void fakeDevice.alerts.push({ title, message, buttons }),
};

export const hardwareBack: HardwareBack = {
  addListener: listener => listen(listeners.back, listener),
  setFallback() {},
};

export const splash: Splash = {
  hold() {},
  hide() {
    fakeDevice.splashShown = false;
  },
};

export const sound: Sound = {
  play: async asset => fakeDevice.sounds.push(asset) > 0,
  vibrate: pattern => void fakeDevice.vibrations.push(pattern),
};

/**
 * A record with a kind goes to telemetry, any other to logs. The trip through JSON stores a
 * snapshot, so objects that the sender goes on changing, such as shared user properties, do not
 * alter what was recorded.
 */
export const createOutbox = () => ({
  add: (record: SentRecord) =>
    void fakeDevice[record.kind ? 'telemetry' : 'logs'].push(JSON.parse(toJson(record))),
});
