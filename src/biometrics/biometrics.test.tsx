/*
 * Launches the app with a fake sensor and judges the unlocking by the route that is on top
 * afterwards. Each test starts with Ana remembered, the PIN and biometrics switched on in the
 * remote configuration, and a Face ID sensor. The tables at the end call the device helpers
 * directly.
 */
import { screen } from '@testing-library/react-native';
import { biometrics } from '@velmora/platform/biometrics';
import { device } from '@velmora/platform/device';
import { fakeDevice, fakeRemoteConfig } from '@velmora/platform/testing';
import {
  enterPin,
  launchApp,
  launchUnlocked,
  PIN,
  press,
  pressText,
  rememberAna,
  settle,
} from '../startup/testing/launchApp';
import { getDefaultDeviceBiometric, getShouldPromptOnCheckError } from './deviceBiometrics';

beforeEach(() => {
  rememberAna();
  fakeRemoteConfig.sections = { core: { pinFeatureEnabled: true, biometricsEnabled: true } };
  fakeDevice.sensor = { available: true, biometryType: 'FaceID' };
});

test('a cancelled prompt neither unlocks nor fills in the PIN; a recognised face unlocks', async () => {
  const app = await launchApp();
  await press('pinAccessDigitbiometric');
  // Had the cancelled prompt filled in digits, one more could complete the PIN.
  await press('pinAccessDigit1');
  expect(app.route()).toBe('PinAccessScreen');

  fakeDevice.sensorRecognises = true;
  await press('pinAccessDigitbiometric');

  expect(app.route()).toBe('home');
});

test('an answer to an earlier prompt does not unlock a later one', async () => {
  const app = await launchApp();
  let answer = (_: { success: boolean }) => {};
  // Leaves the first prompt open, so that its answer can be given after the PIN has unlocked the
  // app and idling has locked it again.
  jest.spyOn(biometrics, 'simplePrompt').mockImplementationOnce(
    () =>
      new Promise(resolve => {
        answer = resolve;
      }),
  );
  await press('pinAccessDigitbiometric');
  await enterPin(PIN);
  await app.goIdle();

  await settle(() => answer({ success: true }));

  expect(app.route()).toBe('Core.PinAccessModal');
});

test.each([
  ['"Not now"', () => pressText('Not now')],
  ['the back key', () => settle(fakeDevice.pressBack)],
])('a sensor that is not allowed leads to the settings, until declined with %s', async (_, decline) => {
  fakeDevice.sensor = { available: false, error: 'Error Code=-6 "Not allowed"' };
  const app = await launchApp();
  expect(screen.getByText('Would you like to enable Face ID?')).toBeVisible();

  await decline();
  await enterPin(PIN);
  // The sensor is still not allowed, so ending on the PIN and not on the offer shows that
  // "skipped" was remembered.
  await app.goIdle();

  expect(app.route()).toBe('Core.PinAccessModal');
});

test('a PIN that lands as the offer opens closes both, and leaves no dead prompt behind', async () => {
  const app = await launchUnlocked();
  fakeDevice.sensor = { available: false, error: 'Error Code=-6 "Not allowed"' };
  await app.goIdle();
  expect(app.route()).toBe('Core.BiometricModal');

  // Ends the PIN prompt while its workflow still waits for the offer to close.
  await settle(() => app.store.dispatch({ type: 'core/PASSCODE_MATCH' }));

  expect(app.route()).toBe('home');
});

// Only iPhone10,4 is on the list of Touch ID models, so the part after the comma matters. Android
// gets TouchID whatever the model.
test.each([
  ['ios', 'iPhone10,3', 'FaceID'],
  ['ios', 'iPhone10,4', 'TouchID'],
  ['android', 'TC52', 'TouchID'],
] as const)('the default sensor of %s %s is %s', (os, deviceId, kind) => {
  jest.replaceProperty(device, 'os', os);
  jest.replaceProperty(device, 'deviceId', deviceId);
  expect(getDefaultDeviceBiometric()).toBe(kind);
});

// The first gives the code 7 and the others give none, so nothing equals the 6 that leads to the
// settings.
test.each(['Code=-7', 'no code', undefined])('the check error %s does not lead to the settings', error => {
  expect(getShouldPromptOnCheckError(error)).toBe(false);
});
