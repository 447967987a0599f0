/*
 * Works through a department's items with a simulated camera and compares the reports that reach
 * the gateway with what was done on screen. A shelf label leads to step 2, where the item is
 * scanned, typed in or given up, and each outcome ends as a work status. The items come from the
 * gateway's own list, and the tests rely on the app offering them in that order. Further tests
 * cover printing inside the store, failures on a small device and the page of printable codes.
 */
import { exceptionItems, type Gateway, type Item, PRINTERS, SHELF_PAGE } from '@velmora/gateway';
import { type App, expect, people, stores } from './support';
import { type Camera, scanWithHardware, test } from './support/scanning';

const inDepartment = (number: number) =>
  exceptionItems.filter(({ department }) => department.number === number);
/**
 * The order matters: the first test meets them as first, second and third, and "1 of 3" holds only
 * while the department has exactly these.
 */
const [cereal, granola, spaghetti] = inDepartment(92) as [Item, Item, Item];

/**
 * Brings a worker who has clocked in to the department list. The punch, the configuration and the
 * stored flag all come before `open`, so that the app finds them when it starts.
 */
async function openVantra(app: App, gateway: Gateway, { isFirstTime = false } = {}) {
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  // A full day in milliseconds (24 × 3,600,000), so that the inactivity limit does not end a long
  // journey.
  gateway.remoteConfig.change('core', { inactivityTimeMs: 86_400_000 });
  // An init script runs before the page's own code on each load, so the introduction stays skipped
  // after a restart as well.
  if (!isFirstTime) await app.page.addInitScript(() => localStorage.setItem('vantra_onBoarding_ack', 'true'));
  await app.open();
  await app.signIn(people.hourly);
  await app.chooseInMenu('Vantra');
}

/**
 * Takes the item now on screen to step 2; the label of another item would get the wrong-label
 * message instead. Hiding the code first keeps a leftover from being read when the scanner opens,
 * and hiding it afterwards keeps the label out of step 2.
 */
async function scanLabelOf(item: Item, app: App, camera: Camera) {
  camera.hide();
  await app.press('Scan shelf label');
  camera.show(item.shelfLabel);
  await expect(app.text('Step 2')).toBeVisible();
  camera.hide();
}

const statuses = (gateway: Gateway) =>
  gateway.shelf.exceptions.results.map(({ record }) => record.exceptionWorkStatus);

test('a newcomer works a department to its end', async ({ app, gateway, camera, page }) => {
  test.slow();
  await openVantra(app, gateway, { isFirstTime: true });
  await expect(app.text('Welcome to Vantra')).toBeVisible();
  await app.look('01-welcome');
  await app.press('See how it works');
  for (const title of ['First, scan the shelf label', 'Always scan the item UPC', 'No item to scan?']) {
    await expect(app.text(title)).toBeVisible();
    // The first letters F, A and N differ, so each card gets a picture name of its own.
    await app.look(`02-card-${title[0]}`);
    await app.press('Next');
  }
  await app.look('03-last-card');
  await app.text('Watch training video').click();
  // The text only has to exist inside the frame; it need not be in view.
  await expect(page.frameLocator('iframe').getByText('Pick a department')).toBeAttached();
  await app.look('04-training');
  await app.element('chevron-back').click();
  await app.press("Let's get started");

  await app.press('Add D92 Dry Grocery to My Departments');
  await expect(app.text('My Departments')).toBeVisible();
  await app.look('05-departments');
  await app.text('D92 Dry Grocery').click();
  await expect(app.text('1 of 3')).toBeVisible();
  await app.look('06-carousel');

  await test.step('the first item is found by camera, after a wrong label', async () => {
    await app.press('Scan shelf label');
    await app.look('07-step-1');
    // The second item's label while the first is due. The scanner stays open after the refusal, so
    // the right label is accepted below without another press.
    camera.show(granola.shelfLabel);
    await expect(app.text('Looks like you scanned the wrong shelf label')).toBeVisible();
    await app.look('08-wrong-shelf');
    camera.show(cereal.shelfLabel);
    await expect(app.text('Step 2')).toBeVisible();
    camera.show(cereal.upc);
    await expect(app.text('You found it!')).toBeVisible();
    await app.look('09-found');
  });

  await test.step('another item stands in the place of the second, which is reported out', async () => {
    await app.press('Next issue');
    await scanLabelOf(granola, app, camera);
    // The third item's code at the second item's place. That alone reports nothing: closing the
    // message leads to a second try, and the item counts as out only after "Can't find item".
    camera.show(spaghetti.upc);
    await expect(app.text('Wrong item scanned. This item is in the wrong location.')).toBeVisible();
    camera.hide();
    await app.look('10-wrong-item');
    await app.element('close').click();
    await expect(app.text('Check topstock and other locations')).toBeVisible();
    await app.look('11-second-try');
    await app.press('No item in this location');
    await app.look('12-no-item');
    await app.element('zoom-in').click();
    await app.look('13-zoom');
    await app.element('zoom-close').click();
    await app.press("Can't find item");
    await expect(app.text('Out of stock signal sent to ZRA.')).toBeVisible();
    await app.look('14-out');
  });

  await test.step('the third is found in top stock, and its code typed', async () => {
    await app.press('Next issue');
    await scanLabelOf(spaghetti, app, camera);
    // Saying that the shelf is empty and then giving the item's code is what makes the report read
    // in stock, but in a secondary location.
    await app.press('No item in this location');
    await app.press('Scan the item');
    await app.press('Enter item UPC or PLU');
    await app.element('upc-input').fill(spaghetti.upc);
    await app.look('15-typing');
    await app.press('submit');
    await expect(app.text('Department Complete!')).toBeVisible();
    await app.look('16-complete');
  });

  await app.press('Return to department list');
  await expect(app.text('3 Completed')).toBeVisible();
  await app.look('17-saved');
  // In the order worked: the first found on its shelf, the second out, the third found elsewhere.
  // The length has to match too, so a doubled report would fail here.
  expect(statuses(gateway)).toMatchObject([
    { itemStatus: 'in_stock', isOnShelf: true, isInSecondaryLocation: false },
    { itemStatus: 'out', isPlug: true },
    { itemStatus: 'in_stock', isOnShelf: false, isInSecondaryLocation: true },
  ]);
  // The out report also has to bring the store's stock of that item down to zero.
  expect(gateway.company.stock.of(granola, stores.supercenter).onHand).toBe(0);
  await expect.poll(() => gateway.shelf.appUsage).toMatchObject([{ metric_name: 'VANTRA_APP_USAGE' }]);
});

test('every third rushed report is held up by a warning', async ({ app, gateway, camera }) => {
  test.slow();
  gateway.remoteConfig.change('vantra', { warningTimer: 4 });
  await openVantra(app, gateway);
  await app.text('D95 Snacks And Drinks').click();

  // Indexes run from 0 to 5, so the warnings are due at 2 and 5, the third and the sixth report.
  for (const [index, item] of inDepartment(95).slice(0, 6).entries()) {
    await scanLabelOf(item, app, camera);
    await app.press('No item in this location');
    await app.press("Can't find item");
    // The first warning asks its question directly. The second shows "See details", which has to
    // be pressed before "Got it" can be.
    if (index === 2 || index === 5) {
      await expect(
        app.text(index === 2 ? 'Are you sure the item is out of stock?' : 'See details'),
      ).toBeVisible();
      await app.look(`warning-${index}`);
      // The report is held back while the warning shows: at index 2 the gateway has two results,
      // at index 5 it has five. The count of six after the loop proves that confirming lets them
      // through.
      expect(statuses(gateway)).toHaveLength(index);
      if (index === 5) await app.press('See details');
      await app.look(`confirm-${index}`);
      await app.press('Got it');
    }
    await app.press('Next issue');
  }
  expect(statuses(gateway)).toHaveLength(6);
});

test('inside the store, a label is refused by an unknown printer and printed by a scanned one', async ({
  app,
  gateway,
  camera,
  page,
}) => {
  // Set before the app opens. The last check of this test expects the reports and print requests
  // to go by the internal way.
  gateway.wifi.store = stores.supercenter;
  await openVantra(app, gateway);
  await app.text('D92 Dry Grocery').click();
  await app.text('Print shelf label').click();
  await app.look('sheet');
  await app.text('Enter MAC address').click();
  await page.getByLabel('Enter MAC address').fill('0011223344');
  await app.look('typing');
  // The typed text served the picture. The field is emptied so that the hardware scan alone
  // supplies the address, one that is not a known printer's.
  await page.getByLabel('Enter MAC address').fill('');
  await scanWithHardware(page, '001122334455');
  await app.press('Submit');
  await app.press('Print');
  await expect(app.text('Submit Print Failed')).toBeVisible();
  await app.look('refused');
  expect(gateway.shelf.print.jobs).toEqual([]);

  await app.press('Scan Printer');
  await app.look('printer-scanner');
  camera.show(PRINTERS[0]);
  await expect(app.text(`Mac Address: ${PRINTERS[0]}`)).toBeVisible();
  await app.press('Print');
  await expect(app.text('Submit Print Success')).toBeVisible();
  await app.look('printed');
  // One job in all, so the refused attempt left nothing behind. It is for the first item, because
  // that one was on screen when the sheet was opened.
  expect(gateway.shelf.print.jobs).toMatchObject([{ template: 'NEW1LLAP', item: cereal }]);

  await scanLabelOf(cereal, app, camera);
  camera.show(cereal.upc);
  await expect(app.text('You found it!')).toBeVisible();
  // No step asks about the label: having printed one before the item was found is what marks it as
  // missing.
  expect(statuses(gateway)).toMatchObject([{ isLabelMissing: true }]);
  expect(gateway.requests(/exceptionwork|\/print\//).filter(({ internal }) => !internal)).toEqual([]);
});

test.describe('on a small Spanish device without a camera', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('each failure says what happened, and has a way on', async ({ app, gateway }) => {
    // In place before the app opens, because the list is fetched on entering. The returned
    // function ends the fault.
    const mendList = gateway.faults.lie('/storesummary');
    await openVantra(app, gateway);
    await expect(app.text('Oops! something went wrong')).toBeVisible();
    await app.look('list-failed');
    mendList();
    // Held after mending, so that the loading state lasts long enough for its picture and the
    // released answer is a good one.
    const release = gateway.faults.hold('/storesummary');
    await app.press('Try again');
    await app.look('loading');
    release();

    const mendItems = gateway.faults.fail('/enricheditems');
    await app.text('D13 Household Cleaning').click();
    await expect(app.element('network-error')).toBeVisible();
    await app.look('toast');
    mendItems();
    // Closing the message does not repeat the request; the department has to be tapped again.
    await app.press('Okay');
    await app.text('D13 Household Cleaning').click();
    await app.look('carousel');
    await app.press('Scan shelf label');
    // Of the texts checked in this test, this one alone is in Spanish.
    await expect(app.text('La cámara no tiene permiso')).toBeVisible();
    await app.look('camera-refused');
    // Printing has to stay within reach when the camera is refused.
    await app.press('Print shelf label');
    await app.look('sheet');

    // Switched while the app is running, so the restart and the new visit are what bring the
    // change to the screen.
    gateway.shelf.exceptions.isCutOff = true;
    await app.restartAndUnlock();
    await app.chooseInMenu('Vantra');
    await expect(app.text('Vantra is turned off for the day')).toBeVisible();
    await app.look('cut-off');
  });
});

test('the shelf page shows one code alone when it is tapped', async ({ app, gateway, page }) => {
  await page.goto(gateway.url + SHELF_PAGE);
  await app.look('shelf');
  await page.getByRole('button', { name: cereal.shelfLabel }).click();
  // `:popover-open` matches only a popover that is showing, so the code is looked for there and
  // not in the list behind it.
  await expect(page.locator(':popover-open')).toContainText(cereal.shelfLabel);
  await app.look('code');
});
