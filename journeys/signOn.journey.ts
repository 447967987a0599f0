/*
 * Checks what a session keeps and what it gives up when the app restarts, the network fails, the
 * session is ended elsewhere or another person signs in. The tests disturb a session through the
 * gateway or from a second tab, then compare the screen with what the gateway received. A second
 * App on a page of the same browser context shares local storage with the first, which is how one
 * tab's sign-out reaches the other. One test puts a small proxy before the gateway to make answers
 * cacheable.
 */
import { once } from 'node:events';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { findItem, type Gateway } from '@velmora/gateway';
import { expect, people, stores, test } from './support';
import { App } from './support/App';
import { scanWithHardware } from './support/scanning';
import { openProviderPage, submitCredentials } from './support/signOn';

const HOUR_MS = 3_600_000;

/** Another address of the gateway, under which every service lets its answers be kept. */
async function letAnswersBeKept(gateway: Gateway) {
  const server = createServer((incoming, outgoing) => {
    const { url = '', method, headers } = incoming;
    // Passes the method and headers on as they came. The body follows through the pipe below,
    // which also ends the forwarded request.
    const forwarded = request(gateway.url + url, { method, headers }, answer => {
      // For other paths this is false, and spreading false adds nothing. For the services it comes
      // last and replaces their own cache-control, as Node gives header names in lower case. Their
      // answers may then be kept for 3600 seconds, an hour.
      const kept = url.startsWith('/api-proxy/') && { 'cache-control': 'max-age=3600' };
      outgoing.writeHead(answer.statusCode ?? 502, { ...answer.headers, ...kept });
      answer.pipe(outgoing);
    });
    // When the gateway drops a request, the browser's connection is dropped too. Without a
    // listener the error event would end the test process, and the browser would be left waiting.
    forwarded.on('error', () => outgoing.destroy());
    incoming.pipe(forwarded);
  });
  // Port 0 lets the system pick a free port, which can be read only once the server is listening.
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const { port } = server.address() as AddressInfo;
  // Closing alone would leave open connections to run on, so they are ended as well.
  return { url: `http://localhost:${port}`, close: () => server.close().closeAllConnections() };
}

test('a session outlives a restart and a dead network, and the next person starts from nothing', async ({
  app,
  gateway,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  await app.restart();
  await app.enterPin();
  await expect(app.tabs).toBeVisible();

  // The token has expired, and nothing but the app's own files can be reached.
  await app.page.clock.setSystemTime(Date.now() + 2 * HOUR_MS);
  const renewals = () => gateway.requests('/sign-on/token').length;
  const renewalsBefore = renewals();
  const mend = gateway.faults.drop(/^\/(sign-on|api-proxy|push)\//);
  await app.restart();
  await app.enterPin();
  await expect(app.tabs).toBeVisible();
  // The tabs appear whether or not the token could be renewed. The higher count shows that a
  // renewal was really tried, and dropped requests are counted too.
  await expect.poll(renewals).toBeGreaterThan(renewalsBefore);

  mend();
  await app.restart();
  // Pressed at the PIN prompt, without unlocking first. The sign-out must still revoke the
  // session, exactly once.
  await app.press('Sign out');
  await expect(app.element('retryButton')).toBeVisible();
  await expect.poll(() => gateway.requests('/sign-on/revoke')).toHaveLength(1);
  await app.restart();

  await app.signIn(people.colleague);
  await expect.poll(() => gateway.push.isRegistered(people.colleague)).toBe(true);
  // The browser now gets the second person's messages and must no longer be registered for the
  // first.
  expect(gateway.push.isRegistered(people.hourly)).toBe(false);
  // The permissions load beside the push registration, not before it.
  const permissionsHolder = () => {
    // Takes the second word of the authorization header of the latest request. Before there is a
    // request the token is undefined, and the poll simply goes on.
    const [, token] = gateway.requests('/rbac/token').at(-1)?.headers.authorization?.split(' ') ?? [];
    return gateway.tokens.holderOf(token);
  };
  await expect.poll(permissionsHolder).toBe(people.colleague);
});

test('a wrong password, a closed window and a blocked one never leave the sign-in screen hanging', async ({
  app,
}) => {
  await app.open();
  const signInButton = app.element('retryButton');
  const provider = await openProviderPage(app.page, () => signInButton.click());
  await submitCredentials(provider, people.hourly, 'guess');
  await expect(provider.getByRole('alert')).toContainText('do not match');
  // A wrong password does not end the attempt. The button stays busy for as long as the provider's
  // window is open.
  await expect(signInButton).toHaveAttribute('aria-busy', 'true');

  await provider.close();
  // Closing the window is the person's own choice, so the button is freed without an error. A
  // window that could not open, as below, does bring one.
  await expect(signInButton).not.toHaveAttribute('aria-busy', 'true');
  await expect(app.element('errorMessage')).toBeHidden();

  // Makes window.open return null, as it does when a browser blocks the window. The trailing
  // undefined keeps evaluate from trying to send the whole window object back.
  await app.page.evaluate(() => Object.assign(window, { open: () => null }) && undefined);
  await signInButton.click();
  await expect(app.element('errorMessage')).toBeVisible();
});

test('a candidate signs in on the candidates’ own page', async ({ app, gateway }) => {
  await app.open();

  await app.authenticate(people.candidate, 'CandidateSignIn');

  await expect.poll(() => gateway.push.isRegistered(people.candidate)).toBe(true);
});

test('someone without a store is asked for its number, once', async ({ app, gateway }) => {
  await app.open();
  await app.authenticate(people.withoutStore);
  await app.press('Continue');
  await expect(app.text(/^A store number has/)).toBeVisible();
  await app.look('store number');

  await app.page.getByRole('textbox', { name: 'Store number' }).fill('5260');
  await app.page.keyboard.press('Enter');
  await expect(app.element('AgreeButton')).toBeVisible();
  // The number was not just accepted but used to fetch that store's configuration.
  expect(gateway.requests('/storeConfigs/v2/store/5260')).not.toEqual([]);

  await app.restart();
  // Waits for a screen that comes after the question, so that the absence checked next means
  // something.
  await expect(app.element('AgreeButton')).toBeVisible();
  await expect(app.text('Where do you work?')).toBeHidden();
});

test('a session that the company has ended leads back to the sign-in screen', async ({ app, gateway }) => {
  await app.open();
  await app.signIn(people.hourly);

  // The app is not told. It finds out after the restart, and still has to send one revocation.
  gateway.signOn.endSessionsOf(people.hourly);
  await app.restart();

  await expect.poll(() => gateway.requests('/sign-on/revoke')).toHaveLength(1);
  await expect(app.element('retryButton')).toBeVisible();
});

test('messages and changes of the configuration arrive, also those sent while the line was down', async ({
  app,
  gateway,
}) => {
  // The test counts log entries to know what has arrived, so the level is set before the app
  // opens.
  gateway.remoteConfig.change('timeClock', { clockStatusLogLevel: 'info' });
  await app.open();
  await app.signIn(people.hourly);
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  const heard = () => gateway.logs.filter(({ message }) => message === 'received_pelko_push');

  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  await expect.poll(heard).toHaveLength(1);

  // The message is sent just after the connection was cut. The count can reach 2 only if the app
  // reconnects and receives what it missed.
  gateway.dropSockets();
  gateway.push.send(people.hourly, { customData: { category: 'YMK-ClockStatus', clockStatus: '1' } });
  await expect.poll(heard).toHaveLength(2);

  gateway.dropSockets();
  gateway.remoteConfig.change('core', { isAccessible: false });
  await expect(app.text('This version has been retired')).toBeVisible();
});

test('a permission token is kept under lock, and no longer than to the sign-out, which reaches other tabs too', async ({
  app,
  gateway,
  page,
}) => {
  // What secure storage leaves in the open is a mark that there is something.
  const storedToken = () => page.evaluate(() => localStorage.getItem('velmora_secret_storage-pvqPolicies'));
  await app.open();
  await app.signIn(people.hourly);
  await expect.poll(storedToken).toBe('');
  // Joins all stored values, so a token kept in readable form under any other key is found as
  // well.
  expect(await page.evaluate(() => Object.values(localStorage).join())).not.toContain('"token"');
  const otherTab = new App(await page.context().newPage(), gateway);
  await otherTab.open();
  await otherTab.enterPin();
  await expect(otherTab.tabs).toBeVisible();

  await app.signOut();
  await expect.poll(storedToken).toBeNull();
  // Stands for the person coming back to the other tab, which must then notice that the session is
  // gone.
  await otherTab.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

  await expect(otherTab.element('retryButton')).toBeVisible();
});

test('a punch from a window whose session another has ended is told, and does not go out at the next sign-in', async ({
  app,
  gateway,
  page,
}) => {
  const punches = () => gateway.time.punchesOf(people.hourly).length;
  await app.open();
  await app.standAt(stores.supercenter);
  await app.signIn(people.hourly);
  const before = punches();
  const otherWindow = new App(await page.context().newPage(), gateway);
  await otherWindow.open();
  await otherWindow.enterPin();
  // The order is the point here: the punch is prepared, the session is ended from the other
  // window, and only then is the punch confirmed.
  await app.press('Clock in');
  await expect(app.button('Confirm')).toBeInViewport({ ratio: 1 });
  await otherWindow.signOut();

  await app.press('Confirm');
  await expect(app.text('You are signed out')).toBeVisible();

  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await app.signIn(people.hourly);
  await expect(app.button('Clock in')).toBeVisible();
  // The screen has said that the punch failed, so it must not have been saved and sent at the next
  // sign-in.
  expect(punches()).toBe(before);
});

test('a tab that the former person left open takes nothing from the next one', async ({
  app,
  gateway,
  page,
}) => {
  const keptEntries = () => page.evaluate(() => Object.keys(localStorage));
  await app.open();
  await app.signIn(people.hourly);
  const nextTab = new App(await page.context().newPage(), gateway);
  await nextTab.open();
  await nextTab.enterPin();
  await nextTab.signOut();
  await nextTab.signIn(people.colleague);
  await expect.poll(() => gateway.push.isRegistered(people.colleague)).toBe(true);
  // Waits until these entries exist before taking the list. Taken earlier, it could lack them, and
  // their loss would go unnoticed.
  await expect.poll(keptEntries).toEqual(expect.arrayContaining(['pttVoiceFilesOwner', 'metricsOwner']));
  const before = await keptEntries();

  // Wakes the old tab, which finds its person signed out. Its tidying up must not remove what now
  // belongs to the next one.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(app.element('retryButton')).toBeVisible();
  // That something does not happen cannot be polled for, so a late removal gets a second to show
  // itself.
  await page.waitForTimeout(1000);

  // New entries are allowed, but none of the earlier ones may be missing.
  expect(await keptEntries()).toEqual(expect.arrayContaining(before));
  expect(gateway.push.isRegistered(people.colleague)).toBe(true);
});

test('the next person gets answers of their own, also where services let them be kept or still owe one', async ({
  gateway,
  page,
}) => {
  const keeping = await letAnswersBeKept(gateway);
  // Only the app is given the proxy's address. The test goes on reading requests from the gateway
  // itself.
  const app = new App(page, { ...gateway, url: keeping.url });
  const openInbox = () => app.page.getByTestId('inbox').click();
  const [first, second] = [people.salaried, people.manager];
  for (const person of [first, second])
    gateway.company.messages.post(person, { title: `For ${person.firstName}`, quiet: true });

  // Delays the inbox by 60 seconds, so that the first person signs out while an answer is still
  // owed.
  const mend = gateway.faults.slow('/inbox/v1/messages', 60_000);
  await app.open();
  await app.signIn(first);
  await openInbox();
  // Makes sure the slow request is really under way. The delay is then lifted, so that it does not
  // slow the second person's own request.
  await expect.poll(() => gateway.requests('/inbox/v1/messages')).not.toEqual([]);
  mend();
  await app.signOut();

  await app.signIn(second);
  await openInbox();
  // The limit of 10 seconds is far below the 60 of the delayed answer, so waiting for that one
  // cannot pass.
  await expect(app.text(`For ${second.firstName}`)).toBeVisible({ timeout: 10_000 });
  await app.signOut();

  // Back within the hour for which answers may be kept, so a copy of the second person's inbox
  // could still be around.
  await app.signIn(first);
  await openInbox();
  await expect(app.text(`For ${first.firstName}`)).toBeVisible();
  keeping.close();
});

test('a manager may still see margins after a restart', async ({ app, gateway, page }) => {
  gateway.wifi.store = stores.supercenter;
  await app.open();
  await app.signIn(people.manager);
  // The restart comes before any item is looked up, so the permission has to be restored or
  // fetched again rather than be left over in memory.
  await app.restartAndUnlock();

  await app.chooseInMenu('Item information');
  await expect(app.text('Scan items and more')).toBeVisible();
  await scanWithHardware(page, findItem('079990920018')?.upc ?? '');

  await expect(app.button('Profit and Margin')).toBeVisible();
});
