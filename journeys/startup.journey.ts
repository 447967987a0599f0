/*
 * Follows the app from its opening to the home screen, and checks the locks in front of it: the
 * first sign-in, the PIN, the idle lock and the remote switch, also with slow or hanging services.
 * The first three tests run once for each language in firstSignIn and find their texts there.
 * Tests about waiting take over the page's clock and move it by hand, so that minutes pass without
 * real waiting.
 */
import { type App, expect, people, test } from './support';

/**
 * Must differ from the PIN that createPin sets, or the attempts below would unlock the app.
 */
const WRONG_PIN = '1357';

/**
 * The tests read these texts by key, so a key added for one language is needed in the other as
 * well.
 */
const firstSignIn = {
  'en-US': {
    greeting: 'Hello Associates!',
    agree: 'I agree',
    onward: 'Continue',
    location: 'Share your location',
    enableLocation: 'Enable location',
    notifications: 'Get schedule updates',
    notNow: 'Not now',
    sequential: 'The PIN cannot be sequential, for example 1234 or 4321',
    prompt: 'Enter your PIN',
    lastAttempt: 'You have 1 more attempt',
    tooMany: 'Too many failed attempts',
  },
  'es-MX': {
    greeting: 'Hola Asociados!',
    agree: 'Estoy de acuerdo',
    onward: 'Seguir',
    location: 'Comparte tu ubicación',
    enableLocation: 'Habilitar ubicación',
    notifications: 'Obtenga actualizaciones de horarios',
    notNow: 'Ahora no',
    sequential: 'El PIN no puede ser secuencial, por ejemplo 1234 o 4321',
    prompt: 'Ingresa tu PIN',
    lastAttempt: 'Tienes 1 intento más',
    tooMany: 'Demasiados intentos',
  },
};

for (const [locale, texts] of Object.entries(firstSignIn)) {
  test.describe(`on a device in ${locale}`, () => {
    test.use({ locale });

    test('a first sign-in, a restart, and three wrong PINs', async ({ app, page }) => {
      // Starts with no permission granted, so that the app has to show its screens for location
      // and notifications.
      await app.open({ permissions: [] });
      await expect(app.text(texts.greeting)).toBeVisible();
      await app.look('01-sign-in');
      await app.authenticate(people.hourly);

      await expect(app.button(texts.agree)).toBeVisible();
      await app.look('02-terms');
      await app.press(texts.agree);

      await expect(app.button(texts.onward)).toBeVisible();
      await app.look('03-welcome');
      await app.press(texts.onward);

      await expect(app.text(texts.location)).toBeVisible();
      await app.look('04-location');
      // Granted before the button is pressed, so that the browser has an answer ready and a
      // position to give.
      await page.context().grantPermissions(['geolocation']);
      await app.standAt({ latitude: 36, longitude: -94 });
      await app.press(texts.enableLocation);

      await expect(app.text(texts.notifications)).toBeVisible();
      await app.look('05-notifications');
      await app.press(texts.notNow);

      await expect(app.element('createPIN')).toBeVisible();
      await app.look('06-create-pin');
      await app.element('createPIN').click();
      await app.enterPin('1234');
      await expect(app.text(texts.sequential)).toBeVisible();
      await app.look('07-sequential');
      // Leaves the refused PIN and returns to creating one. The refusal must not end the setup.
      await page.goBack();
      await app.createPin();
      await app.dismissWhatsNew();
      await app.look('08-home');
      await expect(page).toHaveTitle('Me@Korvani');

      await page.context().grantPermissions(['geolocation', 'notifications']);
      await app.restart();
      await expect(app.text(texts.prompt)).toBeVisible();
      await app.look('09-launch-prompt');
      await app.enterPin(WRONG_PIN);
      await app.enterPin(WRONG_PIN);
      // Two of the three attempts are used up, which leaves one. The next wrong PIN ends in the
      // lockout.
      await expect(app.text(texts.lastAttempt)).toBeVisible();
      await app.look('10-wrong-pin');
      await app.enterPin(WRONG_PIN);
      await expect(app.text(texts.tooMany)).toBeVisible();
      await app.look('11-too-many');
      await app.element('gotItButton').click();

      // After the lockout a PIN is no longer enough: the person signs in again and chooses a new
      // one. The terms and the prompts for permissions are not repeated.
      await app.authenticate(people.hourly);
      await app.createPin('1397');
      await expect(app.tabs).toBeVisible();
    });

    test('a failed sign-in can be reported', async ({ app, gateway }) => {
      gateway.faults.fail('/sign-on/token');
      await app.open();
      await app.authenticate(people.hourly);

      // The letter is there on purpose: '1a00' has to reach the report as '100'. The user ID is
      // left out at first, so that saving is refused.
      await app.element('siteId-text').fill('1a00');
      await app.element('save-button').click();
      await expect(app.element('error-msg')).toBeVisible();
      await app.look('report-incomplete');
      await app.element('userId-text').fill('areyes');
      await app.element('save-button').click();

      await expect(app.text(/^(Thanks for reporting|Gracias por reportar)/)).toBeVisible();
      await app.look('report-thanks');
      const report = () => gateway.logs.find(({ message }) => message === 'SSO error while Login');
      await expect.poll(report).toMatchObject({ fields: { siteId: '100' } });
      // The user ID is required in the form but may not appear anywhere in the logged entry, so
      // the whole entry is searched as text.
      expect(JSON.stringify(report())).not.toContain('areyes');
    });

    test('the remote switch turns the app off, and on again behind the PIN', async ({ app, gateway }) => {
      await app.open();
      await app.signIn(people.hourly);

      // Changed while the app is running and unlocked. The tabs must go without a restart.
      gateway.remoteConfig.change('core', { isAccessible: false });
      await expect(app.button(/^(Download now|Descargar ahora)$/)).toBeVisible();
      await expect(app.tabs).toBeHidden();
      await app.look('switched-off');

      gateway.remoteConfig.change('core', { isAccessible: true });
      // Being switched off counts as being locked, so the tabs come back only after the PIN.
      await expect(app.text(texts.prompt)).toBeVisible();
      await app.enterPin();
      await expect(app.tabs).toBeVisible();
    });
  });
}

async function idleUntilLocked(app: App) {
  // One second more than five minutes. The clock must have been installed before, or there is
  // nothing to move forward.
  await app.page.clock.fastForward('05:01');
  await expect(app.text('Enter your PIN')).toBeVisible();
}

test('idle: the PIN covers the current screen, nothing gets round it, and it returns there', async ({
  app,
  page,
}) => {
  // Installed before the app opens, so that the idle timer it starts runs on this clock.
  await page.clock.install();
  await app.open();
  await app.signIn(people.colleague);
  const inbox = page.getByRole('tab', { name: /Inbox/ });
  await inbox.click();

  await idleUntilLocked(app);
  await app.look('idle-prompt');
  // Going back in the browser's history, even twice, must not uncover what lies behind the PIN.
  await page.goBack();
  await page.goBack();
  await expect(app.text('Enter your PIN')).toBeVisible();
  // A search by role skips elements hidden from assistive technology, so the tabs may still be in
  // the page as long as they are hidden there.
  await expect(page.getByRole('tab')).toHaveCount(0);
  // Steps through the page with the keyboard, 20 stops, and checks after each that the focus is
  // not inside a hidden part.
  for (let stop = 0; stop < 20; stop++) {
    await page.keyboard.press('Tab', { delay: 50 });
    expect(await page.locator('[aria-hidden=true] :focus').count()).toBe(0);
  }

  await app.enterPin();
  // The tab chosen before the lock is still the selected one, so unlocking did not start the app
  // over.
  await expect(inbox).toHaveAttribute('aria-selected', 'true');

  // Unlocked and put down untouched, it locks again.
  await idleUntilLocked(app);
});

test('idle: an open dialog goes behind the PIN too', async ({ app, page }) => {
  await page.clock.install();
  await app.open();
  await app.signIn(people.hourly);
  await app.openMenu();
  await app.press('Sign out');
  const question = app.text('Are you sure you want to sign out?');
  await expect(question).toBeVisible();

  await idleUntilLocked(app);
  await expect(question).toBeHidden();

  await app.enterPin();
  // The question returns unanswered: locking neither confirmed nor cancelled the sign-out.
  await expect(question).toBeVisible();
});

test('on a slow line a remembered user waits at the splash, not at the sign-in screen', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  const release = gateway.faults.hold('/appConfig/');

  // The wait begins together with the restart. Begun afterwards, it could miss a request sent
  // while the page was loading.
  await Promise.all([page.waitForRequest(/\/appConfig\//), app.restart()]);
  // The sign-in button is already in the page, so being attached says only that the screen was
  // built. What the person must see is the splash on top of it.
  await expect(app.element('retryButton')).toBeAttached();
  await expect(page.locator('#splash')).toBeVisible();

  release();
  await app.enterPin();
  await expect(app.tabs).toBeVisible();
});

test('a guest changes the language, looks round and comes back', async ({ app, page }) => {
  await app.open();
  await app.press('Change Language');
  await app.look('language');
  await page.getByRole('radio', { name: 'Español (ES)' }).click();
  // Choosing a language closes the list by itself.
  await expect(app.element('closeButton')).toBeHidden();

  await app.press('Invitados: Explorar');
  await expect(app.button('Invitados: Explorar')).toBeHidden();
  await app.look('guest');
  await page.goBack();
  await expect(app.text('Hello Associates!')).toBeVisible();
});

test('a candidate gets the onboarding guide, without a store number or a PIN', async ({ app }) => {
  await app.open();
  await app.authenticate(people.candidate, 'CandidateSignIn');
  await app.press('I agree');

  await expect(app.button("Let's get started")).toBeVisible();
  await expect(app.tabs).toBeHidden();
  await app.look('candidate');
});

test('someone without a store number is asked for it', async ({ app, page, gateway }) => {
  await app.open();
  await app.authenticate(people.withoutStore);

  await page.getByRole('textbox').fill('100');
  await app.look('store-number');
  await page.getByRole('textbox').press('Enter');
  await app.passPrompts();

  // The number typed in must be the one whose store configuration was asked for.
  expect(gateway.requests('/storeConfigs/v2/store/100')).not.toEqual([]);
});

test('while every service hangs, the stored configuration brings the PIN pad, and the fresh one follows', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  // The next day, when the store's record has run out too. The page's clock then moves only as it is told.
  const tomorrow = Date.now() + 25 * 3_600_000;
  await page.clock.install({ time: tomorrow });
  // Goes on by another minute and then stops the clock, so that the app's time limits advance only
  // in the loop below.
  await page.clock.pauseAt(tomorrow + 60_000);
  // Held before the restart, so that the app gets no answer from these services while it starts.
  const release = gateway.faults.hold(/^\/(sign-on|api-proxy|push)\//);
  await app.restart();
  // Made while the answers are held, so the app can learn of it only after the release. That tells
  // the fresh configuration from the stored one at the end.
  gateway.remoteConfig.change('settings', { enableChangePin: false });

  // Without a stored configuration it takes at least 7 seconds of the page's time. That passes at a quarter of its
  // speed, as the app itself needs some real time to start.
  const pinPad = app.element('pinAccessDigit1');
  // Goes on for at most 4000 ms of the page's time, in 40 steps of 100. That is well under the 7
  // seconds needed without a stored configuration, so a PIN pad within this limit must owe its
  // appearance to the stored one.
  for (let passed = 0; passed < 4000 && !(await pinPad.isVisible()); passed += 100) {
    await page.clock.runFor(100);
    await page.waitForTimeout(300);
  }
  // The loop also ends when its time runs out, so the pad is checked once more.
  expect(await pinPad.isVisible()).toBe(true);

  // The clock has to run again before the answers come, as the rest of the test no longer moves it
  // by hand.
  await page.clock.resume();
  release();
  await app.enterPin();
  await app.openMenu();
  // The menu that comes late has its entries in other places.
  await expect(app.button('Time clock')).toBeVisible();
  await app.press('Settings');
  // Shows that the settings have been drawn before the missing entry is checked. 'Change PIN' is
  // gone only if the new configuration has arrived.
  await expect(app.text('Language')).toBeVisible();
  await expect(app.text('Change PIN')).toBeHidden();
});
