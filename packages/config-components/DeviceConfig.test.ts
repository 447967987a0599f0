/*
 * Checks how the device type follows from the device's name and the sign-on app, with a fake
 * device in place of the real one.
 */
import { device, KVSSO_PACKAGE_NAME, XCOVER_PRO_DEVICE } from '@velmora/platform/device';
import { fakeDevice } from '@velmora/platform/testing';
import { DeviceConfig } from './DeviceConfig';

// The last row has the company device's name but no sign-on app, and is personal all the same: the
// app is what counts first.
test.each([
  ['COPE', XCOVER_PRO_DEVICE, [KVSSO_PACKAGE_NAME]],
  ['BYOD', 'own-phone', [KVSSO_PACKAGE_NAME]],
  ['PERSONAL', XCOVER_PRO_DEVICE, []],
])('a device is %s by its name and the sign-on app', async (type, deviceName, installedApps) => {
  Object.assign(fakeDevice, { deviceName, installedApps });

  expect(await DeviceConfig.getType()).toBe(type);
});

test('a device that will not tell what is installed is a personal one', async () => {
  jest.spyOn(device, 'isAppInstalled').mockRejectedValueOnce(new Error('Not allowed'));

  expect(await DeviceConfig.getType()).toBe('PERSONAL');
});
