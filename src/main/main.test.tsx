/*
 * Runs the signed-in part of the app, from `UserRootNav` down, on the real store with a fake
 * device and server. `openMain` sets the configuration, signs somebody in and renders the tree;
 * the tests then press and navigate, and look at the texts, the current route or the actions
 * heard. Time is fake, so each step goes through `then`, which lets a second pass. The store is
 * shared by all tests, and a sign-out after each one removes its user.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { env } from '@velmora/env';
import {
  addSagas,
  appConfigActions,
  type CoreAppConfig,
  getStore,
  initEnv,
  type SSOUser,
  StoreProvider,
  ssoActions,
} from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import { KVNetwork } from '@velmora/network';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { aUser, fakeDevice, fakeServer } from '@velmora/platform/testing';
import { navigateToCellularScreen, SettingsMiniApp, setConnectivity } from '@velmora/settings-mini-app';
import { navContainerProps, navigateByName } from '@velmora/shared-navigation';
import { initNavConfig, NavConfigActionCreators } from '../config';
import { lockNavigation, unlockNavigation } from '../navigation/navigationLock';
import { PinAccessTypes } from '../pin/pinActions';
import { initUpdateCheck, UpdateCheckActionCreators } from '../updates';
import { mainRoutes } from './stack/mainRoutes';
import { loadUserTree, UserRootNav } from './UserRootNav';

const SCREEN_BROKEN = 'Something went wrong. Please open it again.';

/**
 * Holds the action types of the running test, in order. The saga in `beforeAll` reads this
 * variable anew for each action, so a fresh array in `beforeEach` is enough to start over.
 */
let heard: string[] = [];
const timesHeard = (type: string) => heard.filter(other => other === type).length;

const wait = (milliseconds = 1000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * What the step returns is dropped, even a promise; the second that follows gives it time to
 * finish. That second also counts towards the idle time in the PIN tests.
 */
async function then(step: () => unknown) {
  await act(async () => void step());
  await wait();
}

const press = (name: string) => then(() => fireEvent.press(screen.getByRole('button', { name })));
const openTab = (name: string) => then(() => fireEvent.press(screen.getByRole('tab', { name })));
const openMenu = () => then(() => fireEvent.press(screen.getByTestId('DrawerButton')));
// The drawer's animation, which would reveal the menu, does not run here.
const pressInMenu = (text: string) =>
  then(() => fireEvent.press(screen.getByText(text, { includeHiddenElements: true })));
const clock = (clockStatus: string) => then(() => ssoActions.clockCheckSuccess({ clockStatus }));
/**
 * Gives the innermost focused route, so a screen inside a tab is named and not the tab.
 */
const currentRoute = () => navContainerProps.ref.getCurrentRoute()?.name;

/**
 * Configuration and user must be in the store before the first render, and the tree is loaded
 * ahead, so that the render does not have to wait for it.
 */
async function openMain(user: SSOUser = {}, core: CoreAppConfig = {}) {
  appConfigActions.appConfigFetchSuccess({ core });
  ssoActions.signInSuccess(aUser(user));
  await loadUserTree(user.userType);
  render(
    <StoreProvider store={getStore()}>
      <NavigationContainer {...navContainerProps}>
        <UserRootNav />
      </NavigationContainer>
    </StoreProvider>,
  );
  await wait();
}

// Done once for all tests: a listener added anew before each of them would record an action
// several times.
beforeAll(() => {
  unlockNavigation();
  initEnv();
  KVNetwork.initialize(env.internalUrl);
  initNavConfig();
  initUpdateCheck();
  addSagas(function* () {
    yield* takeEvery('*', ({ type }) => heard.push(type));
  });
});
beforeEach(() => {
  jest.useFakeTimers();
  heard = [];
});
afterEach(() => {
  ssoActions.signOutSuccess();
  jest.useRealTimers();
});

test('the mini apps are announced once for each kind of user, before their screens are there', async () => {
  await openMain({ userType: undefined });
  // Another site but the same kind of user, so nothing may be announced a second time.
  await then(() => ssoActions.signInSuccess(aUser({ siteId: '205' })));
  // The comparison covers the order too: the announcement has to come before the navigation stack
  // reports itself.
  expect(heard.filter(type => /MINI_APP/.test(type))).toEqual([
    'core/LOAD_MINI_APPS',
    'core/MINI_APP_NAV_STACK_LOADED',
  ]);

  await then(() => ssoActions.signInSuccess(aUser({ userType: 'pre_hire' })));
  expect(currentRoute()).toBe('OnvessaMiniApp');

  await then(ssoActions.signOutSuccess);
  expect(screen.queryByTestId('spinner')).toBeNull();
  // One for the associates and one for the candidate; the sign-out adds none.
  expect(timesHeard('core/LOAD_MINI_APPS')).toBe(2);
});

test('the mini apps listen before they are announced', async () => {
  let slices: string[] = [];
  addSagas(function* () {
    yield* takeEvery('core/LOAD_MINI_APPS', () => {
      // Notes the slices while the announcement is being handled. One that is missing now belongs
      // to a mini app that came too late to hear it.
      slices = Object.keys(getStore().getState());
    });
  });
  await openMain();
  expect(slices).toEqual(expect.arrayContaining(['inbox', 'metrics', 'ptt', 'schedule', 'timeClock']));
});

test('every route opens by its name', async () => {
  // The navigator remarks that route "Impersonation" holds a route of the same name.
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  await openMain();

  for (const name of Object.keys(mainRoutes)) {
    await then(() => navigateByName(name));
    // The first root route is the drawer's `mainStack`, and the last route in its state is the one
    // just opened. `currentRoute` would not do, because some routes hold a navigator of their own
    // and it would name the screen inside.
    expect(navContainerProps.ref.getRootState()?.routes[0]?.state?.routes.at(-1)?.name).toBe(name);
    expect(screen.queryByText(SCREEN_BROKEN)).toBeNull();
    // Goes back to the tabs, so that each route is opened from the same place.
    await then(() => navigateByName('tabs'));
  }
  warn.mockRestore();
});

test('a screen that cannot be rendered leaves the rest of the app standing', async () => {
  // React reports the error of a failed render on the console, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('A list in place of a text');
  };
  // The spread keeps the other settings of the route; just its screen is exchanged for one that
  // throws.
  jest.replaceProperty(mainRoutes, 'scheduleScreen', { ...mainRoutes.scheduleScreen, screen: Broken });
  await openMain();

  await then(() => navigateByName('scheduleScreen'));
  expect(screen.getByText(SCREEN_BROKEN)).toBeOnTheScreen();
  await press('Me@Korvani home');
  expect(currentRoute()).toBe('homeNav.home');
  // Puts back the route as well as `console.error`.
  jest.restoreAllMocks();
});

test('a store tool follows the clock status, and its notice leads home from any tab', async () => {
  await openMain();
  // Starts away from the home tab, so that the last check proves a change of tab and not just a
  // step back.
  await openTab('Inbox');
  // The status '9' is indeterminate and must not block the tool.
  await clock('9');
  await then(() => navigateByName('itemInfo'));
  expect(screen.queryByText('Must be clocked in')).toBeNull();

  // The tool is already open when '2' arrives, so the notice has to replace its content on the
  // spot.
  await clock('2');
  expect(screen.getByText('You must be clocked in to use Item Info')).toBeOnTheScreen();
  expect(screen.queryByText('Scan Item')).toBeNull();

  await press('Me@Korvani home');
  expect(currentRoute()).toBe('homeNav.home');
});

test('the team tab has the search icon and just one impersonation strip; every tab tells of a lost network', async () => {
  const atWork = { userId: 'areyes', firstName: 'Ana', lastName: 'Reyes', punch: { clockStatus: '1' } };
  fakeServer.answer({ operation: 'searchAssociates' }, { data: { searchAssociates: [atWork] } });
  await openMain();
  await clock('1');
  await then(() => ssoActions.startImpersonation(aUser()));
  expect(screen.getByText('Impersonation mode')).toBeOnTheScreen();

  await openTab('My Team');
  await then(() => getStore().dispatch(setConnectivity(false)));

  // Exactly one: a second strip, drawn by the tab besides the one already there, would make this
  // fail.
  expect(screen.getAllByText('Impersonation mode')).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Search' })).toBeOnTheScreen();
  expect(screen.getByText(/not connected to a network/)).toBeOnTheScreen();
});

// The last column is the number of prompts after five minutes. A month is 2,592,000,000 ms, more
// than the 2,147,483,647 that a timer can hold; passed on as it is, it would fire at once.
// `JSON.parse` brings in a text where the type asks for a number.
test.each<[string, SSOUser, CoreAppConfig, number]>([
  ['an idle time of 0 means five minutes', {}, { pinFeatureEnabled: true, inactivityTimeMs: 0 }, 1],
  [
    'an idle time that is no number means that too',
    {},
    JSON.parse('{ "pinFeatureEnabled": true, "inactivityTimeMs": "five minutes" }'),
    1,
  ],
  ['an idle time below 0 means that too', {}, { pinFeatureEnabled: true, inactivityTimeMs: -1 }, 1],
  ['a month is not over at once', {}, { pinFeatureEnabled: true, inactivityTimeMs: 30 * 86_400_000 }, 0],
  ['not without the PIN feature', {}, { inactivityTimeMs: 5000 }, 0],
  ['not without a site', { siteId: 'NOT_FOUND' }, { pinFeatureEnabled: true }, 0],
])('the idle PIN prompt: %s', async (_, user, core, prompts) => {
  await openMain(user, core);
  // With the second from `openMain` about 291 seconds have passed, still short of 300. The next
  // ten lead to about 301, just beyond the five minutes.
  await wait(290_000);
  expect(timesHeard(PinAccessTypes.PROMPT_FOR_PASSCODE)).toBe(0);

  await wait(10_000);
  expect(timesHeard(PinAccessTypes.PROMPT_FOR_PASSCODE)).toBe(prompts);
});

test('the idle time starts anew with the unlock, which is no touch of the main screens', async () => {
  await openMain({}, { pinFeatureEnabled: true, inactivityTimeMs: 10_000 });
  await wait(10_000);
  await then(lockNavigation);
  await then(unlockNavigation);
  // Still one: locking and unlocking take two seconds and bring no prompt themselves.
  expect(timesHeard(PinAccessTypes.PROMPT_FOR_PASSCODE)).toBe(1);

  // No press has happened since the unlock, so a second prompt shows that the unlock itself
  // started the ten seconds again.
  await wait(10_000);
  expect(timesHeard(PinAccessTypes.PROMPT_FOR_PASSCODE)).toBe(2);
});

test('the data saver opens from outside the settings, with a way back', async () => {
  await openMain();
  await SettingsMiniApp.load();

  await then(navigateToCellularScreen);
  expect(currentRoute()).toBe('CellularDataSaver');

  await press('Back');
  // The way back leads to the home screen, where the user came from, and not into the settings.
  expect(currentRoute()).toBe('homeNav.home');
});

test('an empty entry in the remote menu hides neither the others nor the way out', async () => {
  await openMain();
  // Parsed from text, as null would not pass the type of a menu entry.
  const globalNavs = JSON.parse('[null, { "title": "Payslips", "enabled": true }]');
  await then(() => getStore().dispatch(NavConfigActionCreators.refresh({ globalNavs })));
  await openMenu();

  for (const entry of ['Payslips', 'Sign out'])
    expect(screen.getByText(entry, { includeHiddenElements: true })).toBeTruthy();
});

test('whoever signs out is out, also when the sign-on cannot remove the session', async () => {
  // Rejects the next call only; later sign-outs work as usual.
  jest.spyOn(KVSingleSignOn, 'signOut').mockRejectedValueOnce(new Error('The storage is locked'));
  await openMain();
  await openMenu();
  await pressInMenu('Sign out');

  // The press in the menu merely opened the dialog; this is its confirming button.
  await then(() => fireEvent.press(screen.getByTestId('primary-button', { includeHiddenElements: true })));

  expect(getStore().getState().user.data).toBeNull();
});

test('without a remote menu the built-in entries work, and an update without an address gives an alert', async () => {
  await openMain();
  // The empty object is an update without an address: the card appears, but there is nothing to
  // download from.
  await then(() => getStore().dispatch(UpdateCheckActionCreators.setUpdateAvailable(true, {})));
  await openMenu();

  await pressInMenu('Update now');
  expect(fakeDevice.alerts).toMatchObject([{ title: 'Unable to download the app.' }]);

  await pressInMenu('Give feedback');
  // The entry's route 'Feedback' holds a navigator of its own, so the current route is the first
  // screen inside it.
  expect(currentRoute()).toBe('feedbackNav.menu');
});
