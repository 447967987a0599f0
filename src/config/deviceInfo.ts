/*
 * Gathers the device and app details and reports them to the global store as progress, then
 * success or error. A failure while gathering is stored and logged rather than thrown, so start-up
 * code that awaits it carries on.
 */
import { DeviceConfig } from '@velmora/config-components';
import { deviceInfoActions } from '@velmora/global-store';
import { describeError, logger } from '@velmora/logger';
import { device } from '@velmora/platform/device';

export async function initDeviceInfo() {
  deviceInfoActions.deviceInfoProgress();
  try {
    // Both awaits sit inside the argument, so success is dispatched only once the type and the
    // emulator check are known.
    deviceInfoActions.deviceInfoSuccess({
      brand: DeviceConfig.brand,
      deviceId: DeviceConfig.deviceId,
      os: DeviceConfig.os,
      type: await DeviceConfig.getType(),
      appName: DeviceConfig.appName,
      appVersion: device.appVersion,
      buildNumber: DeviceConfig.buildNumber,
      bundleId: DeviceConfig.bundleId,
      isEmulator: await DeviceConfig.isEmulator,
      isTablet: DeviceConfig.isTablet,
    });
  } catch (error) {
    deviceInfoActions.deviceInfoError(error);
    logger.error('Error while initializing device info', describeError(error));
  }
}
