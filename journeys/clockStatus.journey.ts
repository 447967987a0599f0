/*
 * Checks that the clock status follows the punches of whoever is signed in and the time of the
 * store, not what the device remembers or believes. Every test starts at 13:00 at the store with
 * the first associate clocked in since 8:03. Punches are made in the app or at the store's own
 * clock, from where a push tells the app. The gateway's clock is set first, because the clock of
 * the page is derived from it.
 */
import { expect, people, stores, test } from './support';

const { hourly: ana, colleague: ben } = people;
const HOUR = 3_600_000;

test.beforeEach(({ gateway }) => {
  gateway.clock.set('2027-03-02T13:00:00-06:00');
  gateway.time.punchAtStoreClock(ana, 'clockIn', '2027-03-02 08:03');
});

test("the next associate on the device neither sees nor sends the first one's punches", async ({
  app,
  gateway,
  page,
}) => {
  // The punch service is the one that is sent the shifts which the app holds.
  gateway.remoteConfig.change('timeClock', { isPunchMsPostEnabled: true });
  await page.clock.install({ time: gateway.clock.now() });
  await app.open();
  await app.standAt(stores.supercenter);
  await app.signIn(ana);
  await app.chooseInMenu('Time clock');
  await expect(app.text('8:03am')).toBeVisible();
  await app.look('first associate');
  await app.press(/back/i);
  await app.signOut();

  await app.signIn(ben);
  await expect(app.text('Clocked out')).toBeVisible();
  await app.look('second associate');
  await app.press('Clock in');
  await app.press('Confirm');
  await expect(app.text('Clocked in')).toBeVisible();

  const [sent] = gateway.requests(({ method, path }) => method === 'POST' && path.endsWith('/punches'));
  expect(sent?.headers['x-qin']).toBe(ben.qin);
  // The second associate has not clocked in today, so the shift must go out with an empty
  // clock-in. A time in it would be the first associate's 8:03.
  expect(sent?.body).toMatchObject({ lastPunchType: '02', shifts: [{ clockIn: { punchTime: null } }] });

  await app.press('View time clock');
  // Two places show the time: the running clock and the new punch. The last digit is left open
  // because the page's clock runs on from 13:00 during the test.
  await expect(app.element('TimeClockScreen').getByText(/^1:0\dpm$/)).toHaveCount(2);
  await expect(page.getByText('8:03am')).toHaveCount(0);
  await app.look('second associate at work');
});

test('a punch at the clock on the wall closes an open tool, and the next one opens it again', async ({
  app,
  gateway,
  page,
}) => {
  await page.clock.install({ time: gateway.clock.now() });
  await app.open();
  await app.signIn(ana);
  await expect(app.text('Clocked in')).toBeVisible();
  await app.chooseInMenu('Item information');
  await expect(app.text('Scan Item')).toBeVisible();
  await expect(app.text('Must be clocked in')).toBeHidden();
  // A push reaches only a device that is registered, so a punch made sooner could pass unnoticed.
  await expect.poll(() => gateway.push.isRegistered(ana)).toBe(true);

  gateway.time.punchAtStoreClock(ana, 'mealStart', '2027-03-02 12:30');
  await expect(app.text('Must be clocked in')).toBeVisible();
  await app.look('closed by the push');

  gateway.time.punchAtStoreClock(ana, 'mealEnd');
  await expect(app.text('Must be clocked in')).toBeHidden();
  // Queries share one path and are told apart by their body. A single read of the status means
  // that both later changes came by push and not by asking again.
  const statusReads = gateway
    .requests('/graphql')
    .filter(({ body }) => JSON.stringify(body).includes('storePunch'));
  expect(statusReads).toHaveLength(1);
});

test.describe("on the store's Wi-Fi, on a device in another zone whose clock is wrong", () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test("a punch carries the store's time, also after the device's clock is set back", async ({
    app,
    gateway,
    page,
  }) => {
    gateway.wifi.store = stores.supercenter;
    // The device stands two hours behind, at 17:00 UTC, which in Tokyo is 02:00 on 3 March. A time
    // taken from it would show a wrong hour and even a wrong day.
    await page.clock.install({ time: gateway.clock.now() - 2 * HOUR });
    await app.open();
    // This is far from the store, so the Wi-Fi alone has to vouch for the place.
    await app.standAt({ latitude: 35.68, longitude: 139.69 });
    await app.signIn(ben);
    await app.chooseInMenu('Time clock');
    await expect(app.element('korvaniTimeValue')).toHaveText(/^1:0\dpm$/);

    await page.clock.setSystemTime(gateway.clock.now() - 3 * HOUR);
    // A second request for the time shows that the app has noticed the jump. Without this wait the
    // next check could pass on the value from before it.
    await expect.poll(() => gateway.requests('korvani-time').length).toBeGreaterThan(1);
    await expect(app.element('korvaniTimeValue')).toHaveText(/^1:0\dpm$/);
    await app.press('Clock in');
    await app.press('Confirm');

    await expect.poll(() => gateway.time.storePunchOf(ben)?.lastPunchTime).toMatch(/^2027-03-02 13:0/);
    await app.look('punched from afar');
  });
});
