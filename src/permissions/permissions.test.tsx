/*
 * Launches the app on a fake device for a remembered person and presses through the permission
 * prompts, checking the route reached and what the store and telemetry hold. The device's
 * permissions are set before the launch, because the prompts shown depend on them.
 */
import { permissions } from '@velmora/platform/permissions';
import { fakeDevice, fakeRemoteConfig } from '@velmora/platform/testing';
import { Platform } from 'react-native';
import { launchApp, press, rememberAna } from '../startup/testing/launchApp';

beforeEach(() => {
  rememberAna();
  fakeRemoteConfig.sections = {};
});

async function openLocationScreen() {
  // 'denied' is not a settled answer, so the welcome leads to the location question.
  fakeDevice.locationPermission = 'denied';
  const app = await launchApp();
  await press('continueButton');
  return app;
}

test('a permission that is set is not asked for again', async () => {
  fakeDevice.locationPermission = 'blocked';
  fakeDevice.notificationPermission = 'denied';
  const app = await launchApp();

  await press('continueButton');

  expect(app.route()).toBe('Core.PermissionsNotifications');
});

test('without a location service only "Not now" moves on', async () => {
  fakeDevice.permissionAnswer = 'unavailable';
  const app = await openLocationScreen();

  await press('enableButton');
  // 'unavailable' leaves the question open, so the request alone does not move on.
  expect(app.route()).toBe('Core.PermissionsLocation');

  await press('skipButton');
  expect(app.route()).toBe('home');
});

test('on Android a refusal is final, and is reported as a refusal', async () => {
  fakeDevice.permissionAnswer = 'denied';
  const app = await openLocationScreen();
  // Replaced after the launch but before the press, since requestPermission reads Platform.OS once
  // the answer is in.
  jest.replaceProperty(Platform, 'OS', 'android');

  await press('enableButton');

  expect(app.store.getState().permissions?.location).toBe('blocked');
  expect(fakeDevice.telemetry.map(({ name }) => name)).toContain('permissions_location_denied');
});

test('a request that fails counts as skipped', async () => {
  // The rejection ends in the saga's catch, which stores 'skipped' and so lets the flow reach
  // home.
  jest.spyOn(permissions, 'requestLocation').mockRejectedValue(new Error('broken'));
  const app = await openLocationScreen();

  await press('enableButton');

  expect(app.route()).toBe('home');
});
