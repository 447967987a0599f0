/*
 * Gathers facts about the device and the app, and works out the device type from two of them, the
 * sign-on app and the device name. The facts are getters, so each is asked of the platform when it
 * is read and not when the module loads.
 */
import { type DeviceType, DeviceTypes } from '@velmora/global-store';
import { device, KVSSO_PACKAGE_NAME, XCOVER_PRO_DEVICE } from '@velmora/platform/device';
import { links } from '@velmora/platform/links';

const no = () => false;

/** What kind of device this is, and the facts about it and the app. */
export const DeviceConfig = {
  // Without the sign-on app the name is not even asked for. With it, the name alone parts COPE
  // from BYOD.
  async getType(): Promise<DeviceType> {
    if (!(await DeviceConfig.__isKVSSOInstalled())) return DeviceTypes.PERSONAL;
    return (await DeviceConfig.device) === XCOVER_PRO_DEVICE ? DeviceTypes.COPE : DeviceTypes.BYOD;
  },

  // A check that fails counts as not installed, so getType then answers PERSONAL instead of
  // rejecting.
  __isAndroidAppInstalled: (packageId: string) => device.isAppInstalled(packageId).catch(no),
  __isIOSAppInstalled: (url: string) => links.canOpenURL(url).catch(no),
  __isKVSSOInstalled: (): Promise<boolean> => DeviceConfig.__isAndroidAppInstalled(KVSSO_PACKAGE_NAME),

  /** Takes no part in the device type. */
  __isAptroveInstalled: async () => false,

  get os() {
    return device.os;
  },
  // Gives a promise, unlike its neighbours such as deviceId, and a failure to get the name is not
  // caught here.
  get device() {
    return device.getDeviceName();
  },
  get deviceId() {
    return device.deviceId;
  },
  get brand() {
    return device.brand;
  },
  get appName() {
    return device.appName;
  },
  get buildNumber() {
    return device.buildNumber;
  },
  get bundleId() {
    return device.bundleId;
  },
  get isEmulator() {
    return device.isEmulator();
  },
  get isTablet() {
    return device.isTablet;
  },
};
