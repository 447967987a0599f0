/*
 * Drives the rendered side menu by pressing its entries and checks what follows: a navigation, an
 * opened address, a notice, and the telemetry sent. `openMenu` renders the menu with defaults that
 * a test can replace and returns the callback mocks. `answerCanOpen` decides what the device says
 * when asked whether it can open an address, which together with device type and clock state
 * selects the outcome. The last group covers the form with sub-menus.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { links } from '@velmora/platform/links';
import { telemetry } from '@velmora/platform/telemetry';
import { fakeDevice } from '@velmora/platform/testing';
import { Platform } from 'react-native';
import { ANDROID_STORE_URL, BYOD_ENROLL_URL, IOS_STORE_URL } from '../addresses';
import { GlobalNavigation } from './GlobalNavigation';
import type { GlobalNavigationProps } from './types';

/**
 * `more` is spread last, so it can replace any default, and an explicit `undefined` in it removes
 * one.
 */
const anEntry = (type: string, more?: GlobalNavMenuItem): GlobalNavMenuItem => ({
  title: 'Claims',
  enabled: true,
  action: { type, value: 'claims', metaData: { tab: 2 } },
  ...more,
});

function openMenu(globalNavConfig: readonly GlobalNavMenuItem[], props?: Partial<GlobalNavigationProps>) {
  const heard = {
    navigate: jest.fn(),
    onSignOut: jest.fn(),
    onDndToggle: jest.fn(),
    onDrawerClose: jest.fn(),
  };
  // The order of the spreads matters: props given at opening replace the defaults and mocks, and
  // changes replace both.
  const menu = (changes?: Partial<GlobalNavigationProps>) => (
    <GlobalNavigation
      showDefaultNav
      globalNavConfig={globalNavConfig}
      defaultLocale="en-US"
      displayName="Rosa Diaz"
      nameInitials="RD"
      deviceType="COPE"
      appId="host"
      siteId={100}
      {...heard}
      {...props}
      {...changes}
    />
  );
  render(menu());
  // Each change starts again from the opening props, so changes do not add up: what an earlier
  // call changed is gone unless it is passed again.
  return { ...heard, change: (changes: Partial<GlobalNavigationProps>) => screen.rerender(menu(changes)) };
}

/**
 * The async `act` lets pending promises settle, since a link entry waits for the device's answer
 * before it opens anything or shows a notice.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const eventNames = () => fakeDevice.telemetry.map(event => event.name);
/**
 * Gives the title of the notice, or undefined when none is shown.
 */
const shownNotice = () => screen.queryByRole('heading')?.props.children;
/**
 * "fails" makes the query reject, which the menu treats differently from a plain no.
 */
const answerCanOpen = (answer: boolean | 'fails') =>
  jest.spyOn(links, 'canOpenURL').mockImplementation(async () => {
    if (answer === 'fails') throw new Error('no such scheme');
    return answer;
  });

// Also puts back `Platform.OS` where a test has replaced it.
afterEach(() => jest.restoreAllMocks());

// The rows follow the order of the checks. A deep link that can open but needs the clock brings
// the clock notice; one that cannot open brings a remedy chosen by device type, and none on a
// kiosk. A failed query offers the download without recording that notice. Browse entries stay
// silent, and an unknown type is not even recorded.
test.each<[string, boolean | 'fails', string, boolean, string | undefined, string[]]>([
  ['DEEPLINK', true, 'COPE', true, 'Must be clocked in', ['Claims__clicked', 'clock_out_modal_shown']],
  [
    'DEEPLINK',
    false,
    'PERSONAL',
    false,
    Platform.OS === 'ios' ? 'To access Claims…' : 'BYOD required',
    ['Claims__clicked', 'byod_modal_shown'],
  ],
  ['DEEPLINK', false, 'BYOD', false, 'Download Claims app', ['Claims__clicked', 'install_app_modal_shown']],
  ['DEEPLINK', false, 'COPE', true, 'Download Claims app', ['Claims__clicked', 'install_app_modal_shown']],
  ['DEEPLINK', false, 'KIOSK', false, undefined, ['Claims__clicked']],
  ['DEEPLINK', 'fails', 'PERSONAL', false, 'Download Claims app', ['Claims__clicked']],
  ['BROWSE', true, 'COPE', true, undefined, ['claims_clicked']],
  ['BROWSE', false, 'COPE', false, undefined, ['claims_clicked']],
  ['BROWSE', 'fails', 'COPE', false, undefined, ['claims_clicked']],
  ['NAVIGATE', true, 'COPE', true, 'Must be clocked in', ['claims__clicked']],
  ['TELEPORT', true, 'COPE', false, undefined, []],
])(
  'clocked out, %s (can open: %s, on %s, needs the clock: %s) goes nowhere and shows %p',
  async (type, canOpen, deviceType, clockCheckRequired, notice, events) => {
    answerCanOpen(canOpen);
    const heard = openMenu([anEntry(type, { clockCheckRequired })], { deviceType });
    await press('Claims');

    expect(shownNotice()).toBe(notice);
    // The list is compared in order, so the press has to be recorded before its notice.
    expect(eventNames()).toEqual(events);
    expect(fakeDevice.openedUrls).toEqual([]);
    expect(heard.navigate).not.toHaveBeenCalled();
  },
);

// The lower-case "browse" shows that the case of an action type does not matter.
test.each(['browse', 'DEEPLINK'])('clocked in, a %s entry opens its address', async type => {
  answerCanOpen(true);
  openMenu([anEntry(type, { clockCheckRequired: true })], { clockIn: true });
  await press('Claims');

  expect(fakeDevice.openedUrls).toEqual(['claims']);
  expect(shownNotice()).toBeUndefined();
});

test('a route entry navigates with its parameters, and is recorded with device and clock state', async () => {
  const heard = openMenu([anEntry('navigate')]);
  await press('Claims');

  expect(heard.navigate).toHaveBeenCalledWith('claims', { tab: 2 });
  // The menu passes the clock state as a boolean, yet it is expected here as the text "false".
  expect(fakeDevice.telemetry).toMatchObject([
    {
      appName: 'global_nav',
      params: { navigation_type: 'in_app_navigate', deviceType: 'COPE', clock_status: 'false' },
    },
  ]);
});

test('broken telemetry keeps nobody from an entry or from signing out', async () => {
  jest.spyOn(telemetry, 'logEvent').mockImplementation(() => {
    throw new Error('not started');
  });
  const heard = openMenu([anEntry('NAVIGATE')]);
  await press('Claims');
  await press('Sign out');

  // Both actions come after the recording in the same handler, so an error that got out of it
  // would leave these counts at 0.
  expect(heard.navigate).toHaveBeenCalledTimes(1);
  expect(heard.onSignOut).toHaveBeenCalledTimes(1);
});

test('an app link is recorded under its hyphenated and shortened title', async () => {
  const title = 'Store  claims and returns of the whole week';
  openMenu([anEntry('DEEPLINK', { title: { 'es-MX': title } })], { locale: 'es-MX' });
  await press(title);

  // The double space becomes a single hyphen, and 29 characters of the title are kept: 39 less the
  // 10 of "global_nav".
  expect(eventNames()[0]).toBe('Store-claims-and-returns-of-t__clicked');
});

test.each([
  ['ios', 'PERSONAL', 'Enroll in BYOD', /download Claims from the Aptrove Store/, BYOD_ENROLL_URL],
  ['android', 'PERSONAL', 'Enroll in BYOD', /access Claims.*check your Work profile/s, BYOD_ENROLL_URL],
  ['ios', 'COPE', 'Go to Korvani apps', /download the Claims app/, IOS_STORE_URL],
  ['android', 'COPE', 'Go to Korvani apps', /download the Claims app/, ANDROID_STORE_URL],
] as const)(
  'on %s (%s) "%s" leads to the remedy, and the notice can come again',
  async (os, deviceType, button, text, url) => {
    // Replaced before rendering, because the notice picks its texts by platform when it renders.
    jest.replaceProperty(Platform, 'OS', os);
    answerCanOpen(false);
    openMenu([anEntry('DEEPLINK')], { deviceType });
    await press('Claims');
    await press(button);
    expect(fakeDevice.openedUrls).toEqual([url]);

    fireEvent.press(screen.getByLabelText('Close'));
    expect(screen.queryByText(text)).toBeNull();
    // Closing only hides the notice and keeps its content, so a second press has to make the same
    // notice visible again.
    await press('Claims');
    expect(screen.getByText(text)).toBeVisible();
  },
);

test('the switch shows only while clocked in, and keeps its value in between', () => {
  const menu = openMenu([{ menuType: 'TOGGLE', title: 'Do not disturb', enabled: true }], { clockIn: true });
  fireEvent(screen.getByRole('switch'), 'valueChange', true);
  expect(menu.onDndToggle).toHaveBeenCalledWith(true);

  // Clocking out removes the entry with its switch; the value survives because the menu above it
  // holds the state.
  menu.change({ clockIn: false });
  expect(screen.queryByText('Do not disturb')).toBeNull();
  menu.change({ clockIn: true });
  expect(screen.getByRole('switch')).toBeChecked();
});

test('with a menu that failed to load and no usable entry, one can still retry and sign out', async () => {
  const onRetry = jest.fn();
  const odd = { enabled: true, title: { 'en-US': {} }, action: { type: 7 } } as never;
  // The first entry loses its `enabled` flag and so is not shown. The second has a title that is
  // no text and a number for its type, and must not bring the menu down.
  const heard = openMenu([anEntry('NAVIGATE', { enabled: undefined }), odd], { error: true, onRetry });
  expect(screen.queryByText('Claims')).toBeNull();
  await press('Retry');
  await press('Sign out');

  expect(onRetry).toHaveBeenCalledTimes(1);
  expect(heard.onSignOut).toHaveBeenCalledTimes(1);
  expect(eventNames()).toEqual(['signout_clicked']);
});

describe('the two-level form', () => {
  // The two groups differ in where the clock is required: on a single entry within "Work", but on
  // "Floor" as a whole, whose own entry asks for nothing.
  const twoLevels = [
    {
      title: 'Work',
      enabled: true,
      subMenus: [anEntry('NAVIGATE', { clockCheckRequired: true }), anEntry('NAVIGATE', { title: 'Pay' })],
    },
    {
      title: 'Floor',
      enabled: true,
      clockCheckRequired: true,
      subMenus: [anEntry('NAVIGATE', { title: 'Aisles' })],
    },
  ];

  test('clocked out, each entry answers for itself', async () => {
    const menu = openMenu(twoLevels, { showDefaultNav: false });
    await press('Claims');
    await press('Floor');
    // "Claims" is stopped by its own flag and "Floor" by the one on the group, while "Pay" beside
    // "Claims" stays usable.
    expect(menu.navigate).not.toHaveBeenCalled();
    await press('Pay');
    expect(menu.navigate).toHaveBeenCalledTimes(1);

    menu.change({ clockIn: true });
    await press('Floor');
    expect(screen.getByText('Aisles')).toBeVisible();
  });

  test('a menu that arrives late shows its first sub-menu', () => {
    // The first render has no group to choose, so the choice cannot be fixed at mount.
    openMenu([], { showDefaultNav: false }).change({ globalNavConfig: twoLevels });
    expect(screen.getByText('Pay')).toBeVisible();
  });

  test('other code can ask whether an entry on any level may be used', () => {
    openMenu(twoLevels);
    const allowed = ['Pay', 'Claims', 'Floor', 'Unknown'].filter(title =>
      GlobalNavigation.canNavigate(title, 'en-US'),
    );
    // Rendering the menu stores its entries and clock state, which `canNavigate` then reads.
    // Clocked out, "Claims" and "Floor" are refused, and "Unknown" is in no menu.
    expect(allowed).toEqual(['Pay']);
  });
});
