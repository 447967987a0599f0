/*
 * Launches the whole app with the remote switch off and checks what the user meets: the download
 * page, its button and the PIN afterwards. The last test calls onDownloadPress by itself.
 */
import { screen } from '@testing-library/react-native';
import { links } from '@velmora/platform/links';
import { fakeDevice, fakeRemoteConfig, fakeSignOn } from '@velmora/platform/testing';
import { Platform } from 'react-native';
import { ana, launchApp, press, pressText, rememberAna } from '../startup/testing/launchApp';
import { onDownloadPress } from './onDownloadPress';

/**
 * Has to run before launchApp, so that the app starts with this configuration. It gives no texts,
 * so the page shows its defaults.
 */
function switchOff(urls: object) {
  rememberAna();
  fakeRemoteConfig.sections = { core: { isAccessible: false, accessConfigContent: { urls } } };
}

test('a remembered user gets the download page in place of the splash', async () => {
  switchOff({ ios: 'https://apps.example/ios', android: 'https://apps.example/android' });
  await launchApp();
  expect(fakeDevice.splashShown).toBe(false);

  await pressText('Download now');

  expect(fakeDevice.openedUrls).toEqual([`https://apps.example/${Platform.OS}`]);
});

test('without an address for this platform there is no button', async () => {
  // Gives an address only for another platform: on iOS the configuration holds just "android".
  switchOff({ [Platform.OS === 'ios' ? 'android' : 'ios']: 'https://apps.example/other' });
  await launchApp();

  expect(screen.getByText('The new Me@Korvani app is ready!')).toBeVisible();
  expect(screen.queryByText('Download now')).toBeNull();
});

test('a password given before the app was switched off does not stand in for the PIN afterwards', async () => {
  switchOff({});
  fakeSignOn.reset();
  fakeSignOn.userAtProvider = ana;
  const app = await launchApp();
  await press('retryButton');

  await app.switchApp(true);

  // Ana has signed on in this same run, yet the way in still leads through the PIN.
  expect(app.route()).toBe('PinAccessScreen');
});

test.each([undefined, '', 'https://apps.example/broken'])('the address %p gives the alert', async url => {
  jest.spyOn(links, 'openURL').mockRejectedValue(new Error('cannot open'));

  // Called directly, since the screen shows no button for the first two addresses.
  await onDownloadPress(url);

  expect(fakeDevice.alerts).toMatchObject([{ title: 'Unable to download the app.' }]);
});
