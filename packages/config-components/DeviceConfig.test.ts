import { COMPANY_HANDSET_NAME, device, SIGN_ON_APP_ID } from '@velmora/platform/device';
import { fakeDevice } from '@velmora/platform/testing';
import { DeviceConfig } from './DeviceConfig';

test.each([
  ['COPE', COMPANY_HANDSET_NAME, [SIGN_ON_APP_ID]],
  ['BYOD', 'own-phone', [SIGN_ON_APP_ID]],
  ['PERSONAL', COMPANY_HANDSET_NAME, []],
])('a device is %s by its name and the sign-on app', async (type, deviceName, installedApps) => {
  Object.assign(fakeDevice, { deviceName, installedApps });

  expect(await DeviceConfig.getType()).toBe(type);
});

test('a device that will not tell what is installed is a personal one', async () => {
  jest.spyOn(device, 'isAppInstalled').mockRejectedValueOnce(new Error('Not allowed'));

  expect(await DeviceConfig.getType()).toBe('PERSONAL');
});
