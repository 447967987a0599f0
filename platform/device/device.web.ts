import { expo as app } from '../../app.json';
import { uuid } from '../random';
import { COMPANY_HANDSET_NAME, SIGN_ON_APP_ID } from './companyDevices';
import type { Device } from './types';

const INSTALLATION_KEY = 'velmora_installation_id';

/** A browser is a personal device, unless "COPE" or "BYOD" is stored here to try a company one. */
const playedType = () => localStorage.getItem('velmora_device_type');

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
  getDeviceName: async () => (playedType() === 'COPE' ? COMPANY_HANDSET_NAME : 'browser'),
  isEmulator: async () => false,
  isAppInstalled: async id => id === SIGN_ON_APP_ID && (playedType() === 'COPE' || playedType() === 'BYOD'),
};
