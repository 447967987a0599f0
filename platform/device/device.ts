/*
 * Gathers facts about the phone and the installed app. The plain facts are read once, as the
 * module loads, and the questions at the end are answered on each call. Falling back with `||`
 * replaces empty texts as well as null ones.
 */
import * as Application from 'expo-application';
import * as Hardware from 'expo-device';
import { getApplicationIconAsync } from 'expo-intent-launcher';
import { getLocales } from 'expo-localization';
import { Platform, Settings } from 'react-native';
import { uuid } from '../random';
import type { Device } from './types';

const UNKNOWN = 'unknown';
const INSTALLATION_KEY = 'velmoraInstallationId';

/**
 * Android supplies an id of its own. Elsewhere the first start stores a random one, and later
 * starts read it back. It runs while `device` is being built, so the key must be declared above
 * that.
 */
function uniqueId(): string {
  if (Platform.OS === 'android') return Application.getAndroidId();
  if (!Settings.get(INSTALLATION_KEY)) Settings.set({ [INSTALLATION_KEY]: uuid() });
  return Settings.get(INSTALLATION_KEY);
}

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: Hardware.osVersion || UNKNOWN,
  brand: Hardware.brand || UNKNOWN,
  model: Hardware.modelName || UNKNOWN,
  deviceId: Hardware.modelId || Hardware.productName || UNKNOWN,
  uniqueId: uniqueId(),
  isTablet: Hardware.deviceType === Hardware.DeviceType.TABLET,
  appName: Application.applicationName || UNKNOWN,
  appVersion: Application.nativeApplicationVersion || '0.0.0',
  buildNumber: Application.nativeBuildVersion || '0',
  bundleId: Application.applicationId || UNKNOWN,
  locale: getLocales()[0].languageTag.replace('-', '_'),
  getDeviceName: async () => Hardware.designName || Hardware.modelId || UNKNOWN,
  isEmulator: async () => !Hardware.isDevice,
  async isAppInstalled(packageId) {
    if (Platform.OS !== 'android') return false;
    // Asking for the icon fails only without the app; the icon itself may come back empty.
    // Android shows us just the apps that app.config.js asks about.
    return getApplicationIconAsync(packageId).then(
      () => true,
      () => false,
    );
  },
};
