/*
 * Tests which language the app starts in, first by calling `getDeviceLanguage` alone and then
 * through the sign-in screen of a launched app.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { device } from '@velmora/platform/device';
import { fakeDevice } from '@velmora/platform/testing';
import { launchApp, pressText, settle } from '../startup/testing/launchApp';
import { getDeviceLanguage, LANGUAGE_KEY } from './initTranslations';

// A stored choice beats the device. Without one, `es` must end there or go on with `_` or `-`, so
// `est` gives English.
test.each([
  ['es_ES', undefined, 'es-MX'],
  ['es-419', undefined, 'es-MX'],
  ['est', undefined, 'en-US'],
  ['fr_CA', undefined, 'en-US'],
  ['es_MX', 'en-US', 'en-US'],
])('a device in %s with the stored choice %s starts in %s', async (locale, stored, language) => {
  jest.replaceProperty(device, 'locale', locale);
  if (stored) fakeDevice.storage.set(LANGUAGE_KEY, stored);

  expect(await getDeviceLanguage()).toBe(language);
});

test('the language chosen on the sign-in screen shows at once and at the next launch', async () => {
  const app = await launchApp();
  await settle(() => fireEvent.press(screen.getByLabelText('Change Language')));

  await pressText('Español (ES)');
  expect(app.route()).toBe('login');
  expect(screen.getByText('Hola Asociados!')).toBeVisible();

  // Nothing is pressed after this launch, so the Spanish text has to come from the choice made
  // before.
  await launchApp();
  expect(screen.getByText('Hola Asociados!')).toBeVisible();
});
