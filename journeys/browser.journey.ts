// What the browser does in the place of a phone's facilities.
import type { Locator, Page } from '@playwright/test';
import { expect, PIN, people, stores, test } from './support';
import { expectAccessible } from './support/accessibility';
import { ask, openAssistant } from './support/assistant';

/** Everything that somebody could read in the site's stored data. */
const readSiteData = (page: Page) =>
  page.evaluate(async () => {
    // IndexedDB answers by event, so a request is wrapped in a promise to be awaited. The helper
    // sits in here because the function given to evaluate runs in the page and cannot reach this
    // module.
    const resultOf = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>(resolve => request.addEventListener('success', () => resolve(request.result)));
    const database = await resultOf(indexedDB.open('velmora'));
    const secrets = await resultOf(database.transaction('secrets').objectStore('secrets').getAll());
    // An open connection can hold up the deletion of a database, and the first test clears this
    // one soon after reading it.
    database.close();
    // Keys and buffers would both come out of JSON.stringify as empty objects and hide what they
    // hold. So a key is replaced by whether it can be exported, and a buffer by its bytes read as
    // text, in which a token stored as bytes would show up.
    const readable = (_name: string, value: unknown) => {
      if (value instanceof CryptoKey) return value.extractable ? 'a readable key' : 'a locked key';
      return value instanceof ArrayBuffer ? new TextDecoder().decode(value) : value;
    };
    return { secrets: JSON.stringify(secrets, readable), plain: Object.values<string>({ ...localStorage }) };
  });

/**
 * Adds a virtual authenticator built into the device, through the DevTools protocol, which ties
 * these tests to Chromium. It has to be there before the app opens, so that the app finds a sensor
 * when somebody signs in. The returned functions switch whether the user is recognised and list
 * the credentials made so far.
 */
async function addSensor(page: Page) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('WebAuthn.enable');
  const { authenticatorId } = await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: { protocol: 'ctap2', transport: 'internal', hasUserVerification: true, isUserVerified: true },
  });
  return {
    recognises: (isUserVerified: boolean) =>
      browser.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified }),
    credentials: async () => (await browser.send('WebAuthn.getCredentials', { authenticatorId })).credentials,
  };
}

test('the stored data gives away neither token nor PIN, and clearing it does not stop the app', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  // Takes the token from a request the app really sent: the header is split at its space, and the
  // first part, the scheme, is skipped.
  const [, token] = gateway.requests('/storeConfigs/')[0]?.headers.authorization?.split(' ') ?? [];

  const { secrets, plain } = await readSiteData(page);
  expect(secrets).toContain('a locked key');
  for (const secret of [token, PIN, 'a readable key']) expect(secrets).not.toContain(secret);
  expect(plain.join()).not.toContain(token);
  // The token is searched for inside the joined values, but the PIN is compared with whole values,
  // since so short a code could turn up by chance within a longer one.
  expect(plain).not.toContain(PIN);

  const browser = await page.context().newCDPSession(page);
  // Only IndexedDB is emptied. Local storage stays, so the app has to cope with one half of its
  // data being gone while it runs.
  await browser.send('Storage.clearDataForOrigin', { origin: gateway.url, storageTypes: 'indexeddb' });
  await app.signOut();
  await app.signIn(people.colleague);
  await app.restartAndUnlock();
});

test('a finger that the sensor knows stands in for the PIN, and no other', async ({ app, gateway, page }) => {
  const sensor = await addSensor(page);
  await app.open();
  await app.signIn(people.hourly);

  await app.restart();
  await expect(app.tabs).toBeVisible();
  // The tabs appeared without a PIN being entered, and the one credential shows that the sensor
  // was what let the person in.
  expect(await sensor.credentials()).toHaveLength(1);

  // The credential stays on the sensor, but the person is no longer verified, so the app must fall
  // back to the PIN.
  await sensor.recognises(false);
  await app.restart();
  // Waits until the attempt at the sensor has failed. The tabs are hidden right after a restart
  // anyway, so checking them sooner would prove nothing.
  await expect.poll(() => gateway.telemetry.map(({ name }) => name)).toContain('entered_error');
  await expect(app.tabs).toBeHidden();
  await app.enterPin();
  await expect(app.tabs).toBeVisible();
});

test('a download address that would run a script is refused with an alert', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  gateway.remoteConfig.change('core', {
    isAccessible: false,
    accessConfigContent: { title: 'Retired', button: 'Download', urls: { web: 'javascript:alert(1)' } },
  });

  await app.press('Download');
  const alert = page.getByRole('alertdialog', { name: 'Unable to download the app.' });
  await expect(alert).toBeVisible();
  await app.look('alert');
  await app.press('OK');

  await expect(alert).toBeHidden();
  // A download that had been opened in a window of its own would count as a second page.
  expect(page.context().pages()).toHaveLength(1);
});

test('the back button closes one screen a press and never leaves the app, also after a reload', async ({
  app,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  await app.restartAndUnlock();
  await app.chooseInMenu('Settings');
  await app.press('Language');
  const spanish = page.getByRole('radio', { name: 'Español' });
  await spanish.click();
  await expect(page.locator('html')).toHaveAttribute('lang', 'es-MX');

  await page.goBack();
  await expect(spanish).toBeHidden();
  await expect(app.button('Ahorro de datos')).toBeVisible();
  await page.goBack();
  await expect(app.button('Ahorro de datos')).toBeHidden();
  // No screen is left to close by now. Two steps back in one go must still leave the tabs
  // standing, and opening the menu afterwards shows that the app still responds.
  await page.evaluate(() => {
    history.back();
    history.back();
  });

  await expect(app.tabs).toBeVisible();
  await app.openMenu();
});

test('with haptics switched on, a punch can be heard', async ({ app, gateway, page }) => {
  const heard: string[] = [];
  await page.exposeFunction('reportHeard', (address: string) => heard.push(address));
  // Init scripts run before those of the page, so the setting and the wrapped play are in place
  // when the app starts. The address is reported when the sound has ended, so a sound that was
  // begun but cut off does not count as heard.
  await page.addInitScript(`
    localStorage.setItem('settings/hepticsState', 'true');
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      this.addEventListener('ended', () => reportHeard(this.src));
      return play.call(this);
    };`);
  gateway.clock.set('2027-03-02T09:00:00-06:00');
  gateway.time.setSchedule(people.hourly, [{ start: '2027-03-02 09:00', end: '2027-03-02 17:00' }]);
  await page.clock.install({ time: gateway.clock.now() });
  await app.open();
  await app.standAt(stores.supercenter);
  await app.signIn(people.hourly);

  await app.press('Clock in');
  await app.press('Confirm');

  await expect.poll(() => heard[0]).toContain('clockin');
});

test('a browser of 2021 starts the app, and opens a modular', async ({ app, page }) => {
  // Takes away functions that browsers of 2021 lacked, before any script of the app runs. A call
  // that relies on one of them without a replacement then fails here as it would there.
  await page.addInitScript(`
    for (const name of ['at', 'findLast', 'findLastIndex', 'toReversed']) delete Array.prototype[name];
    delete Object.hasOwn;
    delete URL.canParse;
    delete window.structuredClone;`);
  await openAssistant(app);
  await ask(app, 'Cereal modular');
  await app.element('ModularDetailItem0').click();
  await expect(page.getByRole('document').locator('canvas')).toHaveCount(2);
  await app.look('modular');
});

test.describe('on a laptop', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('the app, its menu and its dialogs stand in one column', async ({ app }) => {
    // The column is 430 pixels wide in the middle of 1280: it begins at (1280 - 430) / 2 = 425 and
    // ends at 855.
    async function expectInColumn(element: Locator) {
      await expect(async () => {
        // An element without a box counts as x = 0 and misses the left bound, so toPass tries
        // again until it is laid out and any sliding is over.
        const { x = 0, width = 0 } = (await element.boundingBox()) ?? {};
        expect([x >= 425, x + width <= 855]).toEqual([true, true]);
      }).toPass();
    }
    await app.open();
    await app.look('sign-in');
    await app.signIn(people.hourly);
    await expectInColumn(app.button('Clock in'));
    await app.look('home');
    await app.openMenu();
    await expectInColumn(app.button('Sign out'));
    await app.look('menu');
    await app.press('Sign out');
    await expectInColumn(app.element('primary-button'));
    await app.look('dialog');
  });

  test('the keyboard reaches nothing on the tabs that are hidden', async ({ app, page }) => {
    await app.open();
    await app.signIn(people.hourly);
    await app.element('me').click();
    await expect(app.element('onTimeOffRequests')).toBeVisible();
    await expectAccessible(page);
  });
});

test('allowing location after a refusal brings the clock back without a reload', async ({ app, page }) => {
  // Location is left out of the permissions, which is what a refusal amounts to for the app.
  await app.open({ permissions: ['notifications'] });
  await app.signIn(people.hourly);
  await expect(app.text(/location/i)).toBeVisible();

  await page.context().grantPermissions(['notifications', 'geolocation']);

  await expect(app.text(/location/i)).toBeHidden();
  await expect(app.button('Clock in')).toBeEnabled();
});

/** Down to the last character, with entries of at most this length. */
function fillStorage(longest: number) {
  // Halves the length whenever an entry no longer fits: 500,000, then 250,000, and so on down to
  // 1, after which 0 ends the loop. The count goes up only after a success, so no key is used
  // twice. The function must stay self-contained, because it is sent to the page as text.
  for (let length = longest, count = 0; length > 0; )
    try {
      localStorage.setItem(`other-${count}`, 'x'.repeat(length));
      count++;
    } catch {
      length = Math.floor(length / 2);
    }
}

test('a browser without any room lets people sign in, clock in, read and plan, and knows their PIN again', async ({
  app,
  gateway,
  page,
}) => {
  gateway.wifi.store = stores.supercenter;
  gateway.clock.set('2027-03-02T09:00:05-06:00');
  await page.clock.install({ time: gateway.clock.now() });
  // As an init script this runs again whenever the page loads, so a restart finds the storage full
  // as well.
  await page.addInitScript(fillStorage, 500_000);
  await app.open();
  await app.standAt(stores.supercenter);

  await app.signIn(people.hourly);
  await app.press('Clock in');
  await app.press('Confirm');
  await expect(app.text('Clocked in')).toBeVisible();

  await app.element('inbox').click();
  await app.text('Team meeting on Friday').click();
  await app.press('Got it');
  await expect(app.text('Team meeting on Friday')).toBeVisible();
  await app.element('me').click();
  await app.element('viewFullSchedule').click();
  await expect(app.text('9:00am – 5:00pm')).toBeVisible();

  await app.restart();
  // What was agreed to and read before the restart found no room to be kept, so both are asked for
  // again. The PIN has to be known all the same.
  await app.element('AgreeButton').click();
  await app.enterPin();
  await app.dismissWhatsNew();
  await expect(app.tabs).toBeVisible();

  // What reminded the browser of its unmarked secrets goes once there is room again: it would slow down each start.
  const findMarks = () =>
    page.evaluate(() => [document.cookie, Object.keys(localStorage).some(key => key.endsWith('_passcode'))]);
  expect(await findMarks()).toEqual([expect.stringMatching(/^\w+=1$/), false]);
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage)) if (key.startsWith('other-')) localStorage.removeItem(key);
  });
  await app.signOut();
  // Signing out with room to spare swaps the two marks: the cookie goes, and an entry ending in
  // _passcode takes its place in local storage.
  expect(await findMarks()).toEqual(['', true]);
});

test('a browser that an overgrown cache has filled up makes room by itself', async ({ app, page }) => {
  await app.open();
  // Runs once, after the app has opened, and not as an init script: room that the app makes must
  // stay free across the restart. The long first entry stands for the overgrown cache.
  await page.evaluate(fillStorage, 4_000_000);
  await app.signIn(people.hourly);

  await app.restartAndUnlock();
});
