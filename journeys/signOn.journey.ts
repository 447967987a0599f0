import { expect, people, test } from './support';
import { App } from './support/App';
import { openProviderPage, submitCredentials } from './support/signOn';

const HOUR_MS = 3_600_000;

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
  await expect.poll(renewals).toBeGreaterThan(renewalsBefore);

  mend();
  await app.restart();
  await app.press('Sign out');
  await expect(app.element('retryButton')).toBeVisible();
  await expect.poll(() => gateway.requests('/sign-on/revoke')).toHaveLength(1);
  await app.restart();

  await app.signIn(people.colleague);
  await expect.poll(() => gateway.push.isRegistered(people.colleague)).toBe(true);
  expect(gateway.push.isRegistered(people.hourly)).toBe(false);
  // The permissions load beside the push registration, not before it.
  const permissionsHolder = () => {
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
  await expect(signInButton).toHaveAttribute('aria-busy', 'true');

  await provider.close();
  await expect(signInButton).not.toHaveAttribute('aria-busy', 'true');
  await expect(app.element('errorMessage')).toBeHidden();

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
  expect(gateway.requests('/storeConfigs/v2/store/5260')).not.toEqual([]);

  await app.restart();
  await expect(app.element('AgreeButton')).toBeVisible();
  await expect(app.text('Where do you work?')).toBeHidden();
});

test('a session that the company has ended leads back to the sign-in screen', async ({ app, gateway }) => {
  await app.open();
  await app.signIn(people.hourly);

  gateway.signOn.endSessionsOf(people.hourly);
  await app.restart();

  await expect.poll(() => gateway.requests('/sign-on/revoke')).toHaveLength(1);
  await expect(app.element('retryButton')).toBeVisible();
});

test('messages and changes of the configuration arrive, also those sent while the line was down', async ({
  app,
  gateway,
}) => {
  gateway.remoteConfig.change('timeClock', { clockStatusLogLevel: 'info' });
  await app.open();
  await app.signIn(people.hourly);
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  const heard = () => gateway.logs.filter(({ message }) => message === 'received_pelko_push');

  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  await expect.poll(heard).toHaveLength(1);

  gateway.dropSockets();
  gateway.push.send(people.hourly, { customData: { category: 'YMK-ClockStatus', clockStatus: '1' } });
  await expect.poll(heard).toHaveLength(2);

  gateway.dropSockets();
  gateway.remoteConfig.change('core', { isAccessible: false });
  await expect(app.text('This version has been retired')).toBeVisible();
});

test('a sign-out leaves no permission token, and reaches another tab when that is looked at again', async ({
  app,
  gateway,
  page,
}) => {
  const storedToken = () => page.evaluate(() => localStorage.getItem('storage-pvqPolicies'));
  await app.open();
  await app.signIn(people.hourly);
  await expect.poll(storedToken).not.toBeNull();
  const otherTab = new App(await page.context().newPage(), gateway);
  await otherTab.open();
  await otherTab.enterPin();
  await expect(otherTab.tabs).toBeVisible();

  await app.signOut();
  await expect.poll(storedToken).toBeNull();
  await otherTab.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

  await expect(otherTab.element('retryButton')).toBeVisible();
});
