/*
 * Launches the app inside a test and gives the means to drive it. Each launch ends the one before,
 * resets the module registry and imports the app again, so that store and sagas begin afresh, as
 * in a new process. The hooks here install fake timers and a spy on the sign-on listeners before
 * each test, and tear everything down after it. Actions go through settle, which moves the fake
 * clock on until the app is at rest.
 */
import { act, cleanupAsync, fireEvent, render, screen } from '@testing-library/react-native';
import type { PlainAction } from '@velmora/global-store';
import { ssoEventEmitter } from '@velmora/platform/signOn';
import { aUser, fakeDevice, fakeRemoteConfig, fakeSignOn } from '@velmora/platform/testing';

export const ana = aUser();
export const ben = aUser({
  userId: 'bokafor.s00100',
  emailId: 'bokafor@korvani.example',
  displayName: 'Ben Okafor',
});
export const PIN = '2580';
export const PIN_KEY = `${ana.userId}_passcode`;

// A launch loads the app anew, but renders it with the React that the testing library knows.
for (const name of ['react', 'react-native']) {
  // Taken once and handed out again after each module reset. A second copy of React would not work
  // with the renderer already loaded, and hooks would fail.
  const loaded = jest.requireActual(name);
  jest.doMock(name, () => loaded);
}
// Not hoisted, unlike jest.mock, but in time, since the app is imported only in launchApp.
jest.doMock('../../main/UserRootNav', () => jest.requireActual('./MainScreens'));

let signOnListeners: jest.SpyInstance<{ remove(): void }>;

async function quit() {
  await cleanupAsync();
  // The spy has kept what each addListener call returned. Without the removal, listeners of an
  // ended launch would still answer sign-on events.
  for (const { value } of signOnListeners.mock.results) value.remove();
  jest.clearAllTimers();
}

beforeEach(() => {
  jest.useFakeTimers();
  signOnListeners = jest.spyOn(ssoEventEmitter, 'addListener');
  fakeRemoteConfig.sections = { core: { pinFeatureEnabled: true } };
});

afterEach(async () => {
  // Comes first, because it needs both the results kept by the spy and the fake timers.
  await quit();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Does something and lets the app come to rest. */
export async function settle(deed?: () => unknown) {
  // The deed's promise is not awaited, so one that waits for a timer cannot block the clock that
  // is moved on below.
  await act(async () => void deed?.());
  // Four steps of 500 ms make two seconds. Each has its own act, so React renders what one step
  // changed before the next begins.
  for (let turn = 0; turn < 4; turn++) await act(() => jest.advanceTimersByTimeAsync(500));
}

export const press = (testId: string) => settle(() => fireEvent.press(screen.getByTestId(testId)));
export const pressText = (text: string) => settle(() => fireEvent.press(screen.getByText(text)));

export async function enterPin(pin: string) {
  for (const digit of pin) fireEvent.press(screen.getByTestId(`pinAccessDigit${digit}`));
  await settle();
}

/** Ana has been through all first steps on this device, and is still signed in. */
export function rememberAna() {
  fakeSignOn.user = ana;
  fakeDevice.storage.set(`${ana.userId}_termsOfUse`, 'true');
  fakeDevice.secrets.set(PIN_KEY, PIN);
}

/** Starts a new process of the app on the test's device, ending the one before. */
export async function launchApp() {
  await quit();
  jest.resetModules();
  fakeDevice.splashShown = true;
  const { RootContainer } = await import('../../RootContainer');
  const { addSagas, appConfigActions, getStore } = await import('@velmora/global-store');
  const { takeEvery } = await import('@velmora/global-store/effects');
  const navigation = await import('@velmora/shared-navigation');

  const actions: PlainAction[] = [];
  // Added before the render, so that the actions of the start-up itself are recorded too.
  addSagas(function* () {
    yield* takeEvery('*', action => actions.push(action));
  });
  render(<RootContainer />);
  await settle();

  return {
    ...navigation,
    actions,
    store: getStore(),
    // Read anew at each call, and undefined while there is no current route.
    route: () => navigation.navContainerProps.ref.getCurrentRoute()?.name,
    goIdle: () =>
      settle(() =>
        getStore().dispatch({ type: 'core/PROMPT_FOR_PASSCODE', reason: 'foreground_inactivity' }),
      ),
    switchApp: (isAccessible: boolean) =>
      settle(() =>
        appConfigActions.appConfigBackgroundRefresh({ core: { pinFeatureEnabled: true, isAccessible } }),
      ),
  };
}

export type LaunchedApp = Awaited<ReturnType<typeof launchApp>>;

export async function launchUnlocked() {
  rememberAna();
  const app = await launchApp();
  await enterPin(PIN);
  return app;
}

export const loggedErrors = () =>
  fakeDevice.logs.filter(({ level }) => level === 'error').map(({ message }) => message);
