/*
 * Runs the update check from the dispatched action to the visible prompt, with a published
 * configuration and a fake device, and then checks the versions list. The sagas are registered
 * once for the whole run, while the completion counter, the timers and the rendered modal are
 * renewed for each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { addSagas, appConfigActions, getStore } from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import { fakeDevice } from '@velmora/platform/testing';
import { signalTextsInitialized } from '@velmora/texts';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { initAppVersions, initUpdateCheck, UpdateCheckActionCreators, UpdateVersionModal } from '.';

const { checkForUpdates, checkForUpdatesComplete } = UpdateCheckActionCreators;

const completed = jest.fn();

/**
 * The iOS address is listed twice on purpose: the later entry wins, so the download must open
 * new.ipa. Addresses and notes exist for 1.10.0 alone; any other version is published without
 * them.
 */
function publish(versionNumber: string | undefined, forceUpdate = false) {
  appConfigActions.appConfigFetchSuccess({
    core: {
      velmoraUpdates: { versionNumber, forceUpdate },
      urlUpdatesList: [
        { platform: 'ios', '1.10.0': 'https://apps.example/withdrawn.ipa' },
        { platform: 'ios', '1.10.0': 'https://apps.example/new.ipa' },
        { platform: 'android', '1.10.0': 'https://apps.example/new.apk' },
      ],
      versionReleaseNotes: { '1.10.0': { title: { 'en-US': 'Good news' }, 'en-US': ['Faster clocking'] } },
    },
  });
}

/**
 * Advancing the fake timers by zero lets pending promises settle, so the saga can get through its
 * import and storage calls.
 */
const check = () =>
  act(async () => {
    getStore().dispatch(checkForUpdates());
    await jest.advanceTimersByTimeAsync(0);
  });

beforeAll(() => {
  initUpdateCheck();
  addSagas(function* () {
    yield* takeEvery(checkForUpdatesComplete, () => completed());
  });
});

beforeEach(async () => {
  jest.useFakeTimers();
  completed.mockClear();
  await renderMiniApp(UpdateVersionModal);
});
afterEach(() => jest.useRealTimers());

test('an optional update is offered once, with its notes and its download', async () => {
  publish('1.10.0');
  await check();

  // The prompt is imported lazily, so the first wait for it gets a generous limit.
  expect(await screen.findByText('Good news', {}, { timeout: 20_000 })).toBeVisible();
  expect(screen.getByText('Faster clocking')).toBeVisible();
  await act(async () => fireEvent.press(screen.getByText('Update now')));
  expect(fakeDevice.openedUrls).toEqual(['https://apps.example/new.ipa']);
  // Starting the download leaves the prompt open, so the check is still unfinished.
  expect(completed).not.toHaveBeenCalled();

  fireEvent.press(screen.getByTestId('closeDialogButton'));
  await check();
  expect(screen.queryByText('Good news')).toBeNull();
  // Closing the prompt completed the first check. The second finds 1.10.0 already prompted and
  // completes at once, which makes two.
  expect(completed).toHaveBeenCalledTimes(2);
  expect(getStore().getState().updateChecks?.updateAvailable).toBe(true);
});

test('a forced update comes back and cannot be closed; without an address it says so', async () => {
  // With this version recorded as prompted, an optional update would stay silent; a forced one
  // must ignore the record.
  fakeDevice.storage.set('lastVersionFromUpdateCheck', '2.0.0');
  publish('2.0.0', true);
  await check();

  const download = await screen.findByText('Update now', {}, { timeout: 20_000 });
  await act(async () => fireEvent.press(download));
  // Asks the modal to close without using the button, which reaches the guard in `close`.
  fireEvent(download, 'requestClose');

  expect(screen.getByText("It's time to update your Me@Korvani beta app!")).toBeVisible();
  expect(screen.queryByTestId('closeDialogButton')).toBeNull();
  expect(fakeDevice.alerts).toMatchObject([{ title: 'Unable to download the app.' }]);
  expect(completed).not.toHaveBeenCalled();
});

test('an update is offered on a device that is full, too', async () => {
  fakeDevice.storageSpace = 0;
  publish('1.10.0');
  await check();

  expect(await screen.findByText('Good news', {}, { timeout: 20_000 })).toBeVisible();
});

// Each case is published as forced, so the once-per-version rule cannot be what keeps the prompt
// away. '1.6' lacks its third number, so the comparison throws and the check completes through the
// error path.
test.each([
  ['nothing is published', undefined, 'phone'],
  ['the installed version is the newest', '1.0.0', 'phone'],
  ['the published version is no version', '1.6', 'phone'],
  ['the device cannot install anything', '1.10.0', 'Handheld TC21'],
])('the sign-in goes on when %s', async (_, version, deviceName) => {
  fakeDevice.deviceName = deviceName;
  publish(version, true);
  await check();

  expect(getStore().getState().updateChecks?.prompt).toBe(false);
  expect(completed).toHaveBeenCalledTimes(1);
});

test('the versions list names the app and its packages in order', () => {
  initAppVersions();
  signalTextsInitialized();

  const [app] = getStore().getState().versions.data ?? [];
  expect(app).toMatchObject({ title: 'Me@Korvani', version: '1.0.0' });
  // Sorted by title, and the package names have lost their 'appNames.' prefix.
  expect(app?.data.slice(0, 2)).toEqual([
    { packageName: '@korvani/ask-dunmere-mini-app', title: 'Ask Dunmere', version: expect.any(String) },
    expect.objectContaining({ title: 'Counts' }),
  ]);
});
