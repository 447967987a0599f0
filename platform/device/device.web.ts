/*
 * Describes the browser in the same terms as a phone, with fixed values where a page has nothing
 * to tell. The stored device type is read on each call, so changing it needs no reload.
 */
import { expo as app } from '../../app.json';
import { uuid } from '../random';
import { KVSSO_PACKAGE_NAME, XCOVER_PRO_DEVICE } from './companyDevices';
import type { Device } from './types';

const INSTALLATION_KEY = 'velmora_installation_id';

/** A browser is a personal device, unless "COPE" or "BYOD" is stored here to try a company one. */
const playedType = () => localStorage.getItem('velmora_device_type');

/**
 * Storing the id again on each load is harmless. Where the browser denies storage, access throws,
 * and the id then lasts only until the page is loaded again.
 */
function uniqueId() {
  try {
    const id = localStorage.getItem(INSTALLATION_KEY) ?? uuid();
    localStorage.setItem(INSTALLATION_KEY, id);
    return id;
  } catch {
    return uuid();
  }
}

export const device: Device = {
  os: 'web',
  osVersion: '1',
  brand: 'Browser',
  model: 'Browser',
  deviceId: 'browser',
  uniqueId: uniqueId(),
  isTablet: false,
  appName: app.name,
  appVersion: app.version,
  buildNumber: app.ios.buildNumber,
  bundleId: app.ios.bundleIdentifier,
  locale: navigator.language.replace('-', '_'),
  getDeviceName: async () => (playedType() === 'COPE' ? XCOVER_PRO_DEVICE : 'browser'),
  isEmulator: async () => false,
  isAppInstalled: async id =>
    id === KVSSO_PACKAGE_NAME && (playedType() === 'COPE' || playedType() === 'BYOD'),
};
