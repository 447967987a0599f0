/*
 * Drives the app through sign-in, updates, news and menu against a gateway that each test steers
 * and then reads back. Remote configuration and faults are mostly set before the app opens,
 * because they have to be in place when it first asks. Checks then compare what the screen shows
 * with the requests, logs and telemetry that the gateway recorded. Those records pile up within a
 * test, so the helpers look at the latest entry or wait for the right one.
 */
import type { Gateway } from '@velmora/gateway';
import { expect, people, stores, test } from './support';

const CONFIGURATION_CALLS = ['/storeConfigs/v2/store/', '/globalnav/v2', '/rbac/token'];
/**
 * Matches a version 4 UUID in lower case: the third group starts with 4 and the fourth with 8, 9,
 * a or b. It stays a string so that it can be built into a longer expression.
 */
const UUID = '[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}';

/**
 * Checks that each configuration call was last made for this person. For a store numbered 100 the
 * correlation id has to read `US-100-` followed by a UUID. After a change of user the earlier
 * person's requests are still recorded, so the poll waits until the newest one carries the new
 * store number.
 */
async function expectConfigurationCalls(gateway: Gateway, person: typeof people.hourly) {
  const correlationId = new RegExp(`^US-${person.store?.number}-${UUID}$`);
  for (const path of CONFIGURATION_CALLS) {
    // A function rather than a value, so that each poll reads the records again. It gives
    // undefined while no request has come.
    const latest = () => gateway.requests(path).at(-1)?.headers;
    await expect.poll(() => latest()?.['kv_qos.correlation_id']).toMatch(correlationId);
    // Checked once, without polling, because the line above has already waited for the right
    // request. `toBe` compares identity, so the holder has to be the very object from `people`.
    expect(gateway.tokens.holderOf(latest()?.authorization?.replace(/^Bearer /, ''))).toBe(person);
  }
}

const publish = (gateway: Gateway, versionNumber: string, forceUpdate: boolean) =>
  gateway.remoteConfig.change('core', { velmoraUpdates: { versionNumber, forceUpdate } });

test('two people share a device, and each gets the configuration of their own store', async ({
  app,
  gateway,
}) => {
  await app.open();
  await expect(app.text('Hello Associates!')).toBeVisible();
  expect(gateway.requests('/systems-bff/')).toEqual([]);

  await app.reachMain(people.manager);
  await expect(app.text("What's new in Me@Korvani")).toBeVisible();
  await expectConfigurationCalls(gateway, people.manager);
  await app.dismissWhatsNew();
  await app.openMenu();
  await expect(app.button('Manager approvals')).toBeVisible();
  await app.look('menu of a manager');
  await app.element('touchable-nav-close').click();
  await app.signOut();

  // The second person's store configuration now comes late, so the next check also covers news
  // that have to wait for it.
  gateway.faults.slow('/storeConfigs/', 1500);
  await app.reachMain(people.otherStore);
  await expect(app.text('New in Korvani Markets')).toBeVisible();
  await app.look('news of the markets');
  await expectConfigurationCalls(gateway, people.otherStore);
  // An array in `toMatchObject` has to match in length too, so this proves exactly two fetches in
  // order: the manager's with pay type S, then the other person's with H. A further fetch would
  // fail it.
  expect(gateway.requests(/appConfig\/v1$/).map(request => request.body)).toMatchObject([
    { scope: 'dev/US/1', params: { siteId: stores.supercenter.number, payType: 'S' } },
    { scope: 'dev/US/28', params: { siteId: stores.market.number, payType: 'H' } },
  ]);
  await app.dismissWhatsNew();

  const announce = (title: string, scope: string) =>
    gateway.remoteConfig.change('core', { whatsNew: { '*': { whatsNew: [{ title }] } } }, scope);
  await app.openMenu();
  await expect(app.button('Manager approvals')).toBeHidden();
  await app.press("What's new");
  await app.look('page of the markets');
  // The page is already open, so the change has to reach it without a new visit. Both scopes get a
  // title, but the one awaited belongs to 28, the scope this person's configuration was requested
  // with.
  announce('Just in for the markets', 'dev/US/28');
  announce('Just in for the supercenters', 'dev/US/1');
  await expect(app.text('Just in for the markets')).toBeVisible();
});

test('with the store and the remote configuration both failing, one gets in and can retry the menu', async ({
  app,
  gateway,
}) => {
  // Keeps the function that ends this fault. The one for `/appConfig/` is dropped, so the remote
  // configuration goes on failing to the end.
  const mendStore = gateway.faults.fail('/storeConfigs/');
  gateway.faults.fail('/appConfig/');
  await app.open();
  await app.reachMain(people.hourly);

  await app.openMenu();
  await expect(app.text('Failed to load menu options')).toBeVisible();
  await app.look('menu without a store');
  // The app also tries again by itself, and would take the button away.
  const release = gateway.faults.hold('/storeConfigs/');
  // Mended only once the hold is in place. In the other order an automatic try could succeed in
  // between, and the button would be gone before the press.
  mendStore();
  await app.press('Retry');
  release();
  await expect(app.button('Time clock')).toBeVisible();
});

test('code that cannot be fetched keeps nobody out, and reports name nobody until it comes', async ({
  app,
  gateway,
  page,
}) => {
  const lazyChunks = /\/(pseudonyms|promptIfDue)-\w+\.js/;
  const failedCheck = () => gateway.logs.find(({ message }) => message.includes('onCheckForUpdates'));
  await page.route(lazyChunks, route => route.abort());
  await app.open();
  await app.signIn(people.hourly);
  // Waits for the log entry to exist, since the property check below needs an object and not
  // undefined.
  await expect.poll(failedCheck).toMatchObject({ userInfo: { domain: 'store' } });
  expect(failedCheck()?.userInfo).not.toHaveProperty('userId');
  expect(gateway.telemetry.filter(record => record.userId)).toEqual([]);

  // The wait is set up before the route is lifted, or a quick response could be missed. Aborted
  // requests have no response, so this resolves only when a chunk really arrives.
  await Promise.all([page.waitForResponse(lazyChunks), page.unroute(lazyChunks)]);
  await app.chooseInMenu("What's new");
  // Sixteen bytes in base64 are 22 characters and two equals signs, which is the shape expected of
  // the pseudonym.
  await expect.poll(() => gateway.telemetry.at(-1)?.userId).toMatch(/^[\w+/]{22}==$/);
});

test("the time clock's tabs come by themselves after their code could not be fetched", async ({
  app,
  gateway,
  page,
}) => {
  gateway.clock.set('2027-03-02T13:00:00-06:00');
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn', '2027-03-02 08:03');
  await page.clock.install({ time: gateway.clock.now() });
  // Aborts the first request alone. Nothing below reloads the page or asks again, so the tabs
  // appear only if the app repeats the fetch.
  await page.route(/\/AnimatedFlatList-\w+\.js/, route => route.abort(), { times: 1 });
  await app.open();
  await app.signIn(people.hourly);
  await app.press('View time clock');

  await expect(page.getByRole('tab', { name: 'Punch Log' })).toBeVisible();
});

test('an optional update is offered once, and the news follow it', async ({ app, gateway }) => {
  publish(gateway, '1.1.0', false);
  await app.open();
  await app.reachMain(people.hourly);
  await expect(app.text('Faster clocking on weak Wi-Fi')).toBeVisible();
  // While the update is on offer the news have to wait; they are dismissed after it is closed.
  await expect(app.element('GotItButton')).toBeHidden();
  await app.look('optional update');
  await app.element('closeDialogButton').click();
  await app.dismissWhatsNew();

  await app.restartAndUnlock();
  await app.openMenu();
  await expect(app.text('New version available')).toBeVisible();
  await expect(app.element('downloadButton')).toBeHidden();
});

test('a forced update cannot be got round', async ({ app, gateway, page }) => {
  publish(gateway, '2.0.0', true);
  await app.open();
  await app.reachMain(people.hourly);
  await expect(app.text("It's time to update your Me@Korvani beta app!")).toBeVisible();
  await expect(app.element('closeDialogButton')).toBeHidden();
  await app.look('forced update');
  await page.keyboard.press('Escape');

  // The load event is awaited from before the press, as the reload may start at once. The
  // published version has not changed, so the demand has to be back after the PIN.
  await Promise.all([page.waitForEvent('load'), app.press('Update now')]);
  await app.enterPin();
  await expect(app.button('Update now')).toBeVisible();
});

test('the news come once for each person, and stay in the menu', async ({ app }) => {
  await app.open();
  await app.reachMain(people.hourly);
  await expect(app.text('Clock in from your phone')).toBeVisible();
  await app.look('news');
  await app.element('ViewRestrictionsBtn').click();
  await expect(app.text('Be at your store or on its Wi-Fi')).toBeVisible();
  await app.look('restrictions');

  await app.restartAndUnlock();
  await app.openMenu();
  await expect(app.element('GotItButton')).toBeHidden();
  await app.press("What's new");
  await expect(app.text('Time-off requests')).toBeVisible();
  await app.look('page');

  // Same device, another person: having seen the news must count for the person and not for the
  // device.
  await app.restartAndUnlock();
  await app.signOut();
  await app.reachMain(people.colleague);
  await expect(app.text('Clock in from your phone')).toBeVisible();
});

test.describe('on a Spanish device', () => {
  test.use({ locale: 'es-MX' });

  test('the update and the news are in Spanish', async ({ app, gateway }) => {
    publish(gateway, '1.1.0', false);
    await app.open();
    await app.reachMain(people.hourly);
    await expect(app.text('Marcaje más rápido con Wi-Fi débil')).toBeVisible();
    await app.look('update');
    await app.element('closeDialogButton').click();

    await expect(app.text('Marca tu entrada desde el teléfono')).toBeVisible();
    await app.look('news');
    await app.dismissWhatsNew();
    await app.openMenu();
    await app.look('menu');
    await app.press('Novedades');
    await expect(app.text('En el futuro')).toBeVisible();
    await app.look('page');
    await app.element('ViewRestrictionsBtn').click();
    await expect(app.text('Reloj checador')).toBeVisible();
    await app.look('restrictions');
  });
});
