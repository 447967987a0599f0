import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appConfigActions, getStore, versionsActions } from '@velmora/global-store';
import { storage } from '@velmora/platform/storage';
import { fakeDevice } from '@velmora/platform/testing';
import { changeLanguage } from '@velmora/texts';
import { renderMiniApp, type Situation } from '@velmora/ui-components/testing';
import { SettingsMiniApp } from '..';
import { withErrorFallback } from '../components/withErrorFallback';
import { notificationActions, registerNotificationSetting } from '../state/notifications';
import { getHapticsOn } from '../state/timeclock';

const store = getStore();

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const rows = () => [...screen.getAllByRole('button'), ...screen.queryAllByRole('link')];

async function openSettings(row?: string, situation?: Situation) {
  await renderMiniApp(SettingsMiniApp, situation);
  await wait(0);
  if (row) await press(row);
}

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await changeLanguage('en-US');
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('data saver and language wait for the remote configuration, which hides a row only by false', async () => {
  await openSettings(undefined, { config: null });
  expect(rows()).toHaveLength(8);
  expect(screen.queryByText('Language')).toBeNull();

  await act(async () => appConfigActions.appConfigFetchSuccess({ settings: { enableChangePin: false } }));

  expect(rows()).toHaveLength(9);
  expect(screen.queryByText('Change PIN')).toBeNull();
});

test('a link opens its remote address, and one without an address is logged', async () => {
  await openSettings('Internet speed test', {
    config: { settings: { urlSpeedTest: 'https://speed.example' } },
  });
  await press('Privacy policy');

  expect(fakeDevice.openedUrls).toEqual(['https://speed.example']);
  expect(fakeDevice.logs).toContainEqual(
    expect.objectContaining({ message: 'error while loading urlPrivacyPolicy url' }),
  );
});

test('the language screen marks the language that is shown, and stores another', async () => {
  await openSettings('Idioma', { language: 'es-MX' });
  expect(screen.getByRole('radio', { name: 'Español' })).toBeChecked();

  await press('English');

  expect(screen.getByText('Select your default language preference')).toBeOnTheScreen();
  expect(fakeDevice.storage.get('settings/selectedLocale')).toBe('{"language":"en-US","languageCode":101}');
});

test('a language that cannot be stored is shown, and the failure is reported', async () => {
  await openSettings('Language');
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('disk full'));

  await press('Español');

  expect(screen.getByRole('radio', { name: 'Español' })).toBeChecked();
  expect(fakeDevice.telemetry.slice(-2)).toMatchObject([
    { name: 'spanish_selected', params: { current_language: 'english' } },
    {
      name: 'language_change_failed',
      params: { current_language: 'english', requested_language: 'spanish' },
    },
  ]);
});

test('sounds change only once the choice is stored, and are confirmed for three seconds', async () => {
  await openSettings('Timeclock');
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('disk full'));
  await press('Timeclock sounds off');
  expect(getHapticsOn(store.getState())).toBe(false);
  expect(screen.queryByTestId('time-clock-snackbar')).toBeNull();

  await press('Timeclock sounds off');
  expect(screen.getByText('Timeclock sounds turned on')).toBeOnTheScreen();
  expect(fakeDevice.storage.get('settings/hepticsState')).toBe('true');

  await wait(3000);
  expect(screen.queryByTestId('time-clock-snackbar')).toBeNull();
});

test('turning on an inverse category stores false', async () => {
  await openSettings();
  act(
    () => void store.dispatch(registerNotificationSetting([{ id: 'shiftSwap', value: true, inverse: true }])),
  );
  await press('Push notifications');
  expect(screen.getByRole('switch', { name: 'Shift swaps' })).not.toBeChecked();

  await press('Shift swaps');
  expect(screen.queryByRole('switch', { name: 'Shift swaps' })).toBeNull();
  await wait(3000);

  expect(screen.getByRole('switch', { name: 'Shift swaps' })).toBeChecked();
  expect(store.getState().settings?.notifications).toEqual({ shiftSwap: false });
});

test('category values that are read later replace those of the same categories only', async () => {
  await openSettings();
  const categories = [
    { id: 'shiftSwap', value: true },
    { id: 'timeOff', value: true },
  ];
  act(() => {
    store.dispatch(registerNotificationSetting(categories));
    store.dispatch(notificationActions.tagInitSuccess({ timeOff: false }));
  });

  expect(store.getState().settings?.notifications).toEqual({ shiftSwap: true, timeOff: false });
});

test('a failed read of the versions shows the warning, not a spinner for ever', async () => {
  await openSettings();
  act(() => void versionsActions.versionsFetchError(new Error('unreadable')));

  await press('App version');

  expect(screen.getByText(/versions is currently unavailable/)).toBeOnTheScreen();
});

test('a screen that cannot be rendered says so and is reported', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = withErrorFallback(
    () => {
      throw new Error('broken');
    },
    { event: 'crashed' },
  );

  render(<Broken />);

  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  expect(fakeDevice.telemetry).toContainEqual(
    expect.objectContaining({ appName: 'settings', name: 'crashed' }),
  );
});
