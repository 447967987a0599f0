/*
 * Sends scanned codes to the app at awkward moments: after the screen was dark, at the PIN prompt,
 * after a sheet has closed, and when no scan is expected. Two ways of scanning matter here: scan
 * first waits for a field with the focus, while pullTrigger types at once. The setup asks only for
 * the gateway, so the time, the store and the punch are in place before the phone starts.
 */
import { type Item, items, PRINTERS } from '@velmora/gateway';
import { expect, people, stores, test } from './support';

const [cereal, granola] = items as [Item, Item];
const HOUR_MS = 3_600_000;

test.beforeEach(({ gateway }) => {
  gateway.clock.set('2027-03-02T09:00:05-06:00');
  gateway.wifi.store = stores.supercenter;
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
});

test('whoever puts the handheld away while scanning outs can go on scanning afterwards', async ({
  phone,
}) => {
  await phone.signIn(people.hourly);
  await phone.chooseInMenu('Shelf availability');
  await phone.sees('5 Total outs');
  await phone.scan(cereal.shelfLabel);
  await phone.sees('1 Outs scanned');

  // Both pauses pass in real time, and the gateway's clock is not moved.
  await phone.rests(4000);
  await phone.putAway(1000);
  await phone.scan(granola.shelfLabel);
  await phone.sees('2 Outs scanned');
});

test('a scan just as the PIN is asked for presses nothing, and the next ones count', async ({
  gateway,
  phone,
}) => {
  // The 4000 ms that the clock moves below are more than these 3000, so the return leads to the
  // PIN prompt without a real wait.
  gateway.remoteConfig.change('core', { backgroundIdleTimeMs: 3000 });
  await phone.signIn(people.hourly);
  await phone.chooseInMenu('Shelf availability');
  await phone.sees('5 Total outs');
  await phone.scan(cereal.shelfLabel);
  await phone.sees('1 Outs scanned');

  phone.leave();
  gateway.clock.advance(4000);
  phone.comeBack();
  await phone.sees('Enter your PIN');
  // Not scan, which would hold the code back until some field had the focus.
  await phone.pullTrigger(granola.shelfLabel);
  await phone.enterPin();
  await phone.sees('1 Outs scanned');
  // The texts are read once, without waiting, so a dialog that comes late needs this second to
  // show up.
  await phone.rests(1000);
  expect(phone.texts).not.toContain('Are you done scanning?');
  await phone.scan(granola.shelfLabel);
  await phone.sees('2 Outs scanned');
});

test('the printer can be scanned although another sheet was open before', async ({ phone }) => {
  await phone.signIn(people.hourly);
  await phone.chooseInMenu('Item information');
  await phone.scan('079990920018');
  await phone.press('Edit on hand');
  await phone.sees('counts-plusBtn');
  await phone.rests(1000);
  await phone.press('Close');
  await phone.rests(1000);

  await phone.press('MainHeader PrintButton');
  await phone.sees('Scan the printer ID located on the printer');
  await phone.scan(String(PRINTERS[0]));
  await phone.sees(new RegExp(String(PRINTERS[0])));
});

test('a scan that nothing waits for presses nothing', async ({ gateway, phone }) => {
  // Makes sure that the sign-in screen is up before the trigger is pulled.
  await phone.sees('retryButton');
  await phone.pullTrigger(cereal.upc);
  await phone.rests(500);
  await phone.signIn(people.hourly);

  await phone.pullTrigger(cereal.upc);
  await phone.rests(1000);
  await phone.sees('Home');
  expect(phone.texts).not.toContain('Sign out');

  phone.leave();
  gateway.clock.advance(5 * HOUR_MS);
  phone.comeBack();
  await phone.sees('Enter your PIN');
  await phone.pullTrigger(cereal.upc);
  // The prompt is there already, so without this pause the next check would pass before the scan
  // could have had any effect.
  await phone.rests(2000);
  await phone.sees('Enter your PIN');
});
