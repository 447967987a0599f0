/*
 * Drives the shelf-scanning tool in a browser against a test gateway: by camera, by hardware
 * scanner, and on a small Spanish device while the service is down. The tests reach the tool
 * through openTool, then scan while the gateway delays, holds or fails the session calls. They
 * check the totals on the screen, and the first two also compare the sessions that the gateway
 * recorded. A fault has to be set before the step it is meant to disturb.
 */
import { type Gateway, type Item, items } from '@velmora/gateway';
import { type App, expect, people, stores } from './support';
import { scanWithHardware, test } from './support/scanning';

/**
 * Taken by position, so the order of the catalogue matters: the second item must be the one whose
 * label reads 2002 when it is removed below.
 */
const [cereal, granola, spaghetti, sauce] = items as [Item, Item, Item, Item];

/**
 * The punch comes before the sign-in because store tools stay closed to someone clocked out. The
 * inactivity limit is raised to 86,400,000 ms, which is 24 hours, so that the idle lock does not
 * cut into a long scan. The menu pattern accepts both languages, which lets the Spanish test share
 * this helper.
 */
async function openTool(app: App, gateway: Gateway, person = people.hourly) {
  gateway.time.punchAtStoreClock(person, 'clockIn');
  gateway.remoteConfig.change('core', { inactivityTimeMs: 86_400_000 });
  await app.open();
  await app.signIn(person);
  await app.chooseInMenu(/^(Shelf availability|Disponibilidad en estantes)$/);
}

/**
 * Reduces each session to the two compared fields and spreads outs into a plain array, so that
 * toEqual can match it against a literal.
 */
const sessionsOf = (gateway: Gateway) =>
  [...gateway.shelf.availability.sessions.values()].map(({ outs, isCompleted }) => ({
    outs: [...outs],
    isCompleted,
  }));

test('outside the store the camera scans outs, and none is lost to a slow session start', async ({
  app,
  gateway,
  camera,
}) => {
  await openTool(app, gateway);
  await expect(app.text('5 Total outs')).toBeVisible();
  await app.look('1-week');
  // The session start is answered 7 seconds late, so scanning begins before the session is
  // confirmed.
  gateway.faults.slow('/startSession', 7000);
  await app.press('Continue scanning');
  await app.look('2-camera');

  for (const [index, item] of [cereal, granola, spaghetti, sauce].entries()) {
    camera.show(item.shelfLabel);
    // Waiting for the count, 1 to 4, before showing the next label makes sure that each scan has
    // registered on its own.
    await expect(app.text(`${index + 1} Outs scanned`)).toBeVisible();
  }
  camera.hide();
  await app.look('3-tiles');
  await app.text('+1').click();
  await app.look('4-cards');
  await app.press(`Remove ${granola.name.toUpperCase()}`);
  await expect(app.text('Label 2002 removed sucessfully')).toBeVisible();
  await app.look('5-removed');
  await app.press('Done scanning');

  // 5 outs at the start, plus 4 scanned, minus the 1 removed, make 8.
  await expect(app.text('8 Total outs')).toBeVisible();
  expect(sessionsOf(gateway)).toEqual([{ outs: [cereal, spaghetti, sauce], isCompleted: true }]);
});

test("inside the store the handheld's scanner leads straight into a session", async ({
  app,
  gateway,
  page,
}) => {
  gateway.wifi.store = stores.supercenter;
  await openTool(app, gateway);
  await expect(app.text('5 Total outs')).toBeVisible();
  // The returned function lets the held answer go. Both valid scans are made before it is called,
  // so they have to be kept until the session exists.
  const startSession = gateway.faults.hold('/startSession');

  await scanWithHardware(page, cereal.shelfLabel);
  await expect(app.text('1 Outs scanned')).toBeVisible();
  await scanWithHardware(page, granola.shelfLabel);
  await expect(app.text('2 Outs scanned')).toBeVisible();
  startSession();

  // A product code instead of a shelf label is refused with a message of its own. The number
  // scanned after it gets a different refusal, that of an item not found.
  await scanWithHardware(page, spaghetti.upc);
  await expect(app.text("Oops, that doesn't look like a shelf label! Try again.")).toBeVisible();
  await app.look('6-invalid');
  await app.press('Scan shelf label');
  await scanWithHardware(page, '409999999990');
  await expect(app.text(/unable to locate the item/)).toBeVisible();
  await app.look('7-list');

  await app.press('Close');
  await app.look('8-modal');
  await app.element('modal-done').click();
  // 5 plus the 2 valid scans. The two refused ones must not count.
  await expect(app.text('7 Total outs')).toBeVisible();
  expect(sessionsOf(gateway)).toEqual([{ outs: [cereal, granola], isCompleted: true }]);
  // Collects the calls that were not marked internal. Inside the store there may be none.
  expect(gateway.requests('/shelfAvailability/').filter(({ internal }) => !internal)).toEqual([]);
});

test.describe('on a small Spanish device', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('scans outlast a service that is down', async ({ app, gateway, camera }) => {
    // The failure lasts until mend is called, so both the loading of the list and the first
    // attempt to save run into it.
    const mend = gateway.faults.fail('/sa/api/');
    await openTool(app, gateway);
    await expect(app.text(/No se pudieron cargar/)).toBeVisible();
    await app.look('failed');
    await app.press('Empieza a escanear');
    camera.show(cereal.shelfLabel);
    await app.press('Terminé de escanear');
    camera.hide();
    await expect(app.text(/aún no se guardaron/)).toBeVisible();
    await app.look('not-saved');
    await app.press('Cerrar');
    await expect(app.text('Salir sin guardar')).toBeVisible();
    await app.look('way-out');
    await app.press('No, continúa');

    mend();
    // The same button again, without a new scan. The total of 6 is the usual 5 plus the one out
    // that was scanned while the service was down.
    await app.press('Terminé de escanear');
    await expect(app.text('6 outs Totales')).toBeVisible();
    await app.look('week');
  });
});
