/*
 * Exercises what surrounds the app's tools: tabs, menu, settings, impersonation, the data saver
 * and a candidate's onboarding. A hook opens the app before each test, so the tests begin at the
 * sign-in and set gateway faults before the step that should meet them. The checks look at what is
 * on the screen, often again after a restart or a sign-out, to tell what is stored from what is
 * only held in memory.
 */
import type { Locator } from '@playwright/test';
import { type App, expect, people, test } from './support';

const openTab = (app: App, name: string) => app.page.getByRole('tab', { name }).click();
/**
 * Without exact, Playwright matches part of a name and ignores case, so 'Me' would also find
 * 'Me@Korvani'. The last match is taken because a screen opened over another can leave an equal
 * heading earlier in the page.
 */
const heading = (app: App, name: string) => app.page.getByRole('heading', { name, exact: true }).last();
const flip = (app: App, name: string) => app.page.getByRole('switch', { name }).click();

/**
 * Asks for the focus directly and expects the browser to refuse it, as it does for inert or
 * invisible elements. The element has to exist in the page, since focus waits for it and would
 * otherwise time out.
 */
async function expectOutOfReach(covered: Locator) {
  await covered.focus();
  await expect(covered).not.toBeFocused();
}

// The tests below go straight to the sign-in and rely on the page being open already.
test.beforeEach(({ app }) => app.open());

test('an associate walks through the tabs and the menu, and signs out', async ({ app }) => {
  await app.signIn(people.otherStore);
  await expect(heading(app, 'Me@Korvani')).toBeVisible();
  await app.look('home');
  // The closed menu is still part of the page, so its entries must not take the keyboard focus.
  // Further down the reverse is checked: with the menu open, the page behind it is out of reach.
  await expectOutOfReach(app.page.getByTestId('touchable-menu-Settings'));

  for (const tab of ['Me', 'My Team', 'Inbox']) {
    // Filters by an exact text inside the tab. A search by the tab's name would accept any name
    // that contains 'Me'.
    await app.page
      .getByRole('tab')
      .filter({ has: app.page.getByText(tab, { exact: true }) })
      .click();
    await expect(heading(app, tab)).toBeVisible();
    await app.look(tab);
  }

  await app.element('askDunmere').click();
  await expect(heading(app, 'Ask Dunmere')).toBeVisible();
  await app.look('assistant');
  await app.press('Close');
  // Inbox was the last tab visited in the loop, and closing the assistant must lead back to it.
  await expect(heading(app, 'Inbox')).toBeVisible();

  await app.openMenu();
  await expect(app.text('Maximiliana Villanueva-Featherstonehaugh')).toBeVisible();
  await expect(app.text('Developers')).toBeHidden();
  await expectOutOfReach(app.element('askDunmere'));
  await app.look('menu');
  await app.press('Sign out');
  await app.look('sign-out question');
  // Cancelling first shows that the question can be dismissed without signing out, as the second
  // press needs the menu entry to be there still.
  await app.press('Cancel');
  await app.press('Sign out');
  await app.element('primary-button').click();
  await expect(app.text('Hello Associates!')).toBeVisible();
});

// The later steps of a time-off request and the walkie-talkie's dialogs need what came before them.
const titlesByRoute = {
  timeClock: 'Time Clock',
  timeClockTabs: 'Time Clock',
  newTor: 'New Request',
  torInbox: 'Time Off Requests',
  scheduleScreen: 'Full Schedule',
  Feedback: 'Feedback',
  Settings: 'Settings',
  HealthSurveyNav: 'Covid-19 Self Assessment',
  FeedbackDialogScreen: 'Your opinion matters!',
  WhatsNew: "What's New",
  FeatureRestrictions: 'Feature restrictions',
  Impersonation: 'Impersonation',
  AnniversaryListScreen: 'Celebrate your teammates!',
  Vantra: 'Welcome to Vantra',
  ManagerApprovals: 'Manager Approvals',
  itemInfo: 'Scan Item',
  shelfAvailability: 'Shelf Availability',
};

test('a remote menu can open every route, and each has a way back', async ({ app, gateway }) => {
  // Triples the time limit, as 17 screens are opened and left one after the other.
  test.slow();
  // The keys of titlesByRoute become the entries of the menu and its values the headings expected.
  // For example, itemInfo gives the entry 'Open itemInfo', which must lead to 'Scan Item'. A route
  // added there is covered here too, but if it has an unusual way back, the branches below need a
  // case for it.
  const globalNavs = Object.keys(titlesByRoute).map(route => ({
    menuType: 'SUBMENU',
    title: `Open ${route}`,
    enabled: true,
    action: { type: 'NAVIGATE', value: route },
  }));
  // Has to be in place before the sign-in, so that the app receives this menu when it loads one.
  gateway.faults.lie('/globalnav/v2', { globalNavs });
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  await app.signIn(people.hourly);

  for (const [route, title] of Object.entries(titlesByRoute)) {
    await app.chooseInMenu(`Open ${route}`);
    await expect(heading(app, title)).toBeVisible();
    await app.look(route);
    // Their first screens have the menu where the others have their back button.
    if (['itemInfo', 'ManagerApprovals', 'shelfAvailability'].includes(route)) await app.page.goBack();
    else if (route === 'newTor') {
      // The new request lies on top of the full schedule, so it takes two steps back to reach the
      // tabs.
      await app.press('Back');
      await expect(heading(app, 'Full Schedule')).toBeVisible();
      await app.press('Back');
    } else await app.press(/^(Back|Close)$/);
    // The next round opens the menu from the tabs, so they must have returned first.
    await expect(app.tabs).toBeVisible();
  }
});

test('when the remote menu fails, the built-in one stands in and offers the update', async ({
  app,
  gateway,
}) => {
  gateway.remoteConfig.change('core', { velmoraUpdates: { versionNumber: '1.1.0' }, whatsNew: {} });
  // Set before the app reaches its main screen, so that no remote menu has been loaded that could
  // be shown instead of the built-in one.
  gateway.faults.fail('/globalnav/v2');
  await app.reachMain(people.hourly);
  await app.element('closeDialogButton').click();

  await app.openMenu();
  await expect(app.button('Give feedback')).toBeVisible();
  await expect(app.button('Update now')).toBeVisible();
  await app.look('built-in menu');
  await app.press('Settings');
  await expect(heading(app, 'Settings')).toBeVisible();
});

test('support views the app as an associate, also after a restart, and leaves', async ({ app }) => {
  // A locator looks the element up anew at each use, so this one serves before, during and after
  // the impersonation.
  const strip = app.text('Impersonation mode');
  await app.signIn(people.support);
  await expect(strip).toBeHidden();

  await app.chooseInMenu('Developers');
  await app.press('Start impersonation');
  await app.look('empty fields');
  await app.page.getByLabel('User ID').fill('nobody');
  await app.page.getByLabel('Site ID').fill('5260');
  await app.press('Start impersonation');
  await expect(app.text(/unable to impersonate/)).toBeVisible();
  await app.look('not found');
  // Only the user is corrected. The site ID entered for the refused attempt is still in its field.
  await app.page.getByLabel('User ID').fill('mvillan');
  await app.press('Start impersonation');
  await expect(app.button('Clock in')).toBeVisible();
  await expect(strip).toBeVisible();
  await app.look('as the associate');
  await app.chooseInMenu('Time clock');
  await expect(heading(app, 'Time Clock')).toBeVisible();
  // With a screen open on top of the tabs there must still be exactly one strip, not one for each
  // screen.
  await expect(app.page.getByRole('status').filter({ hasText: 'Impersonation mode' })).toHaveCount(1);

  await app.restart();
  await app.enterPin();
  await app.dismissWhatsNew();
  await expect(app.button('Clock in')).toBeVisible();
  await expect(strip).toBeVisible();
  await openTab(app, 'My Team');
  await expect(strip).toBeVisible();
  await app.look('team tab');
  await app.openMenu();
  await expect(app.text('Maximiliana Villanueva-Featherstonehaugh')).toBeVisible();
  await app.look('menu after the restart');
  await app.press('Developers');
  // The field comes back filled after the restart. This holds only as long as the login typed
  // above is the one of people.otherStore.
  await expect(app.page.getByLabel('User ID')).toHaveValue(people.otherStore.login);
  await app.press('Exit impersonation');
  await app.look('exit question');
  await app.press('Exit');
  await expect(heading(app, 'Me@Korvani')).toBeVisible();
  await expect(strip).toBeHidden();
  // The button belongs to the associate's view, so its absence shows that the app is back in
  // support's own.
  await expect(app.button('Clock in')).toBeHidden();

  // A second restart shows that the exit was stored too, and that the impersonation does not
  // return from storage.
  await app.restartAndUnlock();
  await expect(strip).toBeHidden();
  await app.openMenu();
  await expect(app.text('Sal Ortiz')).toBeVisible();
});

test('a sign-out ends the impersonation for good, and turns the location checks on again', async ({
  app,
}) => {
  await app.signIn(people.support);
  await app.chooseInMenu('Developers');
  await app.page.getByLabel('User ID').fill('mvillan');
  await app.page.getByLabel('Site ID').fill('5260');
  // Turns the checks off. After the sign-out the switch must be on again, although nobody has
  // touched it.
  await flip(app, 'Allow geo validation on clocking');
  await app.press('Start impersonation');
  await expect(app.text('Impersonation mode')).toBeVisible();

  await app.signOut();
  await app.signIn(people.support);
  await app.chooseInMenu('Developers');
  await expect(app.page.getByRole('switch', { name: 'Allow geo validation on clocking' })).toBeChecked();

  await app.restartAndUnlock();
  await expect(app.text('Impersonation mode')).toBeHidden();
});

test('Spanish, chosen in the settings, shows at once and after a restart', async ({ app }) => {
  await app.signIn(people.hourly);
  await app.chooseInMenu('Settings');
  await app.look('settings');
  await app.press('Language');
  await app.page.getByRole('radio', { name: 'Español' }).click();
  // The heading changes with the choice itself, without a restart or a confirmation.
  await expect(heading(app, 'Idioma')).toBeVisible();
  await app.look('language');
  await app.press('Atrás');
  await expect(app.button('Ahorro de datos')).toBeVisible();
  await app.look('settings in Spanish');
  await app.press('Cerrar');
  await openTab(app, 'Mi trabajo');
  await expect(heading(app, 'Mi trabajo')).toBeVisible();
  await app.look('tabs in Spanish');
  await app.openMenu();
  await expect(app.button('Cerrar sesión')).toBeVisible();
  await app.look('menu in Spanish');

  // Nothing chooses the language again after this restart, so the Spanish names below can only
  // come from the stored setting.
  await app.restartAndUnlock();
  await openTab(app, 'Mi trabajo');
  await app.chooseInMenu('Ajustes');
  await app.press('Condiciones de uso');
  // The document is shown in a frame, which ordinary page locators do not look into.
  await expect(app.page.frameLocator('iframe').getByText('Condiciones de uso de Me@Korvani')).toBeVisible();
  await app.look('terms in Spanish');
});

test('the preferences and documents of the settings', async ({ app, gateway }) => {
  await app.signIn(people.hourly);
  await app.chooseInMenu('Settings');

  await app.press('Timeclock');
  // The switch is named after its present state, so flipping 'off' makes it 'on'. A later flip has
  // to use the new name, as the push switch below does.
  await flip(app, 'Timeclock sounds off');
  await expect(app.text('Timeclock sounds turned on')).toBeVisible();
  await app.look('sounds');
  await app.press('Back');

  await app.press('Push notifications');
  await flip(app, 'Push notifications on');
  await expect(app.text('Push notifications off')).toBeVisible();
  // Fails the registration only after push was turned off successfully, so that it is the turning
  // on that gets refused.
  gateway.faults.fail('/push/register');
  await flip(app, 'Push notifications off');
  await expect(app.text(/unable to update your push notifications/)).toBeVisible();
  await app.look('push refused');
  await app.press('Back');

  await app.press('App version');
  await expect(app.text('Time Clock')).toBeVisible();
  await app.look('versions');
  await app.press('Back');

  await app.press('3rd party notices');
  await expect(app.page.frameLocator('iframe').getByText('Tarnel typeface')).toBeAttached();
  await app.look('notices');
  await app.press('Back');

  await app.press('Change PIN');
  await expect(app.element('pinAccessDigit1')).toBeVisible();
});

test('a store tool is closed while clocked out, and opens with the punch', async ({ app, gateway }) => {
  await app.signIn(people.hourly);
  await app.chooseInMenu('Item information');
  await expect(app.text('You must be clocked in to use Item Info')).toBeVisible();
  await app.look('clocked out');

  // The screen is not reloaded between the two states, so the app has to learn of the punch by
  // itself. Waiting for the push registration makes sure that the message about the punch has
  // somewhere to go.
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');

  await expect(heading(app, 'Scan Item')).toBeVisible();
  await expect(app.text('Must be clocked in')).toBeHidden();
  await app.look('clocked in');
});

test('the data saver keeps its owner off the cellular network, and nobody else', async ({ app, page }) => {
  const banner = app.text(/not connected to a network/);
  await page.evaluate(() => {
    const { connection } = navigator as unknown as { connection: EventTarget };
    // Setting a property fires no event, so the change is announced by hand. Object.assign returns
    // the connection itself, which allows the event to be dispatched on it directly.
    Object.assign(connection, { type: 'cellular' }).dispatchEvent(new Event('change'));
  });
  await app.signIn(people.hourly);
  await app.chooseInMenu('Settings');
  await app.press('Data saver');
  // A cellular connection alone must not bring the banner. It takes the data saver as well.
  await expect(banner).toBeHidden();

  await flip(app, 'Data saver off');
  await expect(banner).toBeVisible();
  await app.look('saver on');
  await app.press('Back');
  await app.press('Close');
  await expect(banner).toBeVisible();
  await app.look('home without network');

  await app.signOut();
  await app.signIn(people.colleague);
  // Waits for the home screen before looking for the banner, whose absence would prove nothing on
  // a page still loading. The connection is still cellular, so a hidden banner shows that the
  // saver did not pass to the next person.
  await expect(app.button('Clock in')).toBeVisible();
  await expect(banner).toBeHidden();
});

test('a candidate gets the onboarding alone, and can sign out', async ({ app }) => {
  await app.authenticate(people.candidate, 'CandidateSignIn');
  await app.element('AgreeButton').click();
  await app.press("Let's get started");
  await expect(heading(app, 'Hi Casey!')).toBeVisible();
  // A candidate has no tabs, so the sign-out is pressed on the onboarding screen itself.
  await expect(app.tabs).toBeHidden();
  await app.look('candidate');

  await app.press('Sign out');
  await expect(app.text('Hello Associates!')).toBeVisible();
});
