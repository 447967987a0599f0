/*
 * Exercises the item information screen: finding an item by hardware scanner, camera or typed
 * number, reading its sections, and changing counts, shelf capacities, labels and out-of-stock
 * signals. Most checks pair what the screen says with what the gateway has received, which shows
 * that a retry or a late answer did not send something twice. The tests in the first group set a
 * store network before the app opens and use the hardware scanner; the ones outside it leave the
 * network unset and mostly hold codes up to the camera. Three tests enter from another feature and
 * check that back returns there.
 */
import type { Locator } from '@playwright/test';
import { aisleLabelOf, exceptionItems, findItem, type Gateway, type Item, PRINTERS } from '@velmora/gateway';
import { type App, expect, people, stores } from './support';
import { ask, newest, openAssistant } from './support/assistant';
import { scanWithHardware, test } from './support/scanning';

const store = stores.supercenter;
/**
 * The cast checks nothing at run time, so the codes below must exist in the gateway's item list.
 */
const item = (upc: string) => findItem(upc) as Item;

const cereal = item('079990920018');
const granola = item('079990920025');
const spaghetti = item('079990920032');
const recalledSauce = item('079990920049');
const soldOutPeanutButter = item('079990920056');
const deletedSoup = item('079990920087');
const busyMilk = item('079990900010');
const birdSeed = item('079990080118');
const newDye = item('079990190121');
const longNamedKit = item('079990070126');

/**
 * Hourly people are clocked in at the store before the app opens; others, such as the manager, go
 * straight in. The menu entry is matched in both languages because the Spanish group uses this
 * function too.
 */
async function openItemInfo(app: App, gateway: Gateway, person = people.hourly) {
  if (person.payType === 'H') gateway.time.punchAtStoreClock(person, 'clockIn');
  await app.open();
  await app.signIn(person);
  await app.chooseInMenu(/^(Item information|Información de artículos)$/);
  await expect(app.text('Scan items and more')).toBeVisible();
}

/**
 * Waiting for the name makes the next step act on the new item and not on the one shown before. It
 * suits items that load normally; tests that hold back an answer call `scanWithHardware` directly.
 */
async function scan(app: App, { upc, name }: Item) {
  await scanWithHardware(app.page, upc);
  await expect(app.element('item-name')).toHaveText(name);
}

async function openSection(app: App, title: string) {
  await app.press(title);
  // Centring the heading leaves room below it, so that the opened content gets into the picture.
  await app.button(title).evaluate(heading => heading.scrollIntoView({ block: 'center' }));
}

/**
 * Returns once Print is pressed, not when the job has arrived, so callers have to wait for the job
 * or for its notice.
 */
async function printPrepLabel(app: App) {
  await app.element('header-printer-icon').click();
  await expect(app.text('Print Settings')).toBeVisible();
  // The sheet has to be open before this scan, which names the printer and not an item.
  await scanWithHardware(app.page, PRINTERS[0]);
  await app.press(/^Select a type/);
  await app.page.getByRole('radio', { name: 'Inventory Prep Label' }).click();
  await app.look('print');
  await app.press('Print');
}

/**
 * Gives back the position the browser really took, which it limits to the scrollable range: 1e6
 * simply means the end. `top` is handed over as an argument because the inner function runs in the
 * page and cannot see variables out here.
 */
const scrollTo = (app: App, top: number) =>
  app
    .element('item-scroll-view')
    .evaluate((view, top) => Object.assign(view, { scrollTop: top }).scrollTop, top);

test.describe('on the store network', () => {
  // Runs before each test opens the app, so the app finds itself on the store's network from its
  // first request.
  test.beforeEach(({ gateway }) => {
    gateway.wifi.store = store;
  });

  test('a manager scans an item and looks at every section', async ({ app, gateway }) => {
    // Triples the time limit for this long walk through the sections.
    test.slow();
    await openItemInfo(app, gateway, people.manager);
    await app.look('01 landing');
    await scan(app, cereal);
    // The price has two decimals on screen, so 4.5 would have to read '$4.50/ea'.
    await expect(app.element('item-price')).toHaveText(`$${cereal.price.toFixed(2)}/ea`);
    await expect(app.text('On feature')).toBeVisible();
    await app.look('02 item');

    await app.press('Check nearby stores');
    // Several lines in the dialog may fit the pattern, and `first` keeps that from failing the
    // check.
    await expect(
      app.page
        .getByRole('dialog')
        .getByText(/Riverbend|205/)
        .first(),
    ).toBeVisible();
    await app.look('03 nearby');
    await app.press('Close');

    await openSection(app, 'Replenishment');
    await expect(app.text('In transit')).toBeVisible();
    await app.look('04 orders');
    await app.press('Status');
    await expect(app.text('Order is planned for your store.')).toBeVisible();
    await app.look('05 legend');
    await app.press('Close');

    // History is loaded on demand: showing the item and opening Replenishment must not have asked
    // for it.
    expect(gateway.requests('/history/')).toEqual([]);
    await openSection(app, 'Sales');
    await expect(app.text(/^Daily Average \d+$/)).toBeVisible();
    await app.look('06 sales');
    await app.element('weekly-tab-selector').click();
    await app.press('View details');
    await expect(app.text('Daily Sales')).toBeVisible();
    await app.look('07 sales details');
    await app.press('Close');

    await openSection(app, 'Profit and Margin');
    await expect(app.text(`$${cereal.price}`)).toBeVisible();
    await openSection(app, 'Item History');
    await expect(app.text(/^Yesterday /)).toBeVisible();
    await app.look('08 margin and history');
    // The history grows as its end is reached, so one jump to the bottom is not enough. Setting a
    // position the view already has fires no scroll event; moving up 5 pixels first makes sure the
    // jump down is noticed. Each try waits 200 ms for the closing text, and the next follows 50 ms
    // later.
    await expect(async () => {
      await app.element('item-scroll-view').evaluate(view => view.scrollBy(0, -5));
      await scrollTo(app, 1e6);
      await expect(app.text('No more history data')).toBeVisible({ timeout: 200 });
    }).toPass({ intervals: [50] });
    // The last rows may have lengthened the view since the jump, so it goes to the end once more.
    await scrollTo(app, 1e6);
    await expect(app.page.getByRole('img', { name: /QR/ })).toBeVisible();
    await app.look('09 end');

    await printPrepLabel(app);
    // The job arrives some time after the press, hence the polling. The list must hold this one
    // label and no second.
    await expect.poll(() => gateway.shelf.print.jobs.map(job => job.item)).toEqual([cereal]);
  });

  test('shelf capacities are edited, and the refused one is sent again', async ({ app, gateway }) => {
    await openItemInfo(app, gateway);
    await scan(app, cereal);
    // The manager in the test above can open this section; an hourly associate must not be offered
    // it.
    await expect(app.button('Profit and Margin')).toBeHidden();
    await app.press('View all locations');
    await expect(app.element('in-store-map').locator('iframe')).toBeVisible();
    await app.look('01 locations');

    await app.press('Edit shelf cap');
    // A locator is looked up again at each use, so it still finds the field after the refusal has
    // redrawn the sheet.
    const second = app.page.getByLabel('quantityLabelCurrentCount').last();
    // The first location gets a change that is accepted and the second one that is refused, so
    // that a single submit has both outcomes.
    await app.press('QuantityIncrementBtn-0');
    await second.fill('999');
    await app.look('02 edit');
    await app.press('Submit');
    await expect(app.text(/^Unable to change the shelf cap qty/)).toBeVisible();
    await app.look('03 refused');
    await second.fill('17');
    await app.press('Resubmit');

    await expect(app.text(/^Shelf cap qty updated for location/)).toBeVisible();
    await expect(app.text('17 ea')).toBeVisible();
    // One change for the first location and one for the second, with 17. Sending the accepted
    // change again with the resubmit would make three.
    expect(gateway.itemInfo.shelves.changesOf(cereal, store)).toHaveLength(2);
    await app.text('No Backroom locations to display.').scrollIntoViewIfNeeded();
    await app.look('04 saved');

    await scan(app, spaghetti);
    await expect(app.text('Alerts (1)')).toBeVisible();
    await app.look('05 next item');
  });

  test('a small count changes the stock, and a large one waits for a manager', async ({ app, gateway }) => {
    const { stock, counts } = gateway.company;
    // Read as a plain number before the count, so it keeps the old value to compare with later.
    const { onHand } = stock.of(spaghetti, store);
    await openItemInfo(app, gateway);
    await scan(app, spaghetti);
    await app.press('Edit on hand');
    await app.press('One less');
    await app.look('01 count');
    await app.press('Submit');
    await expect(app.text('Counts submitted successfully, currently processing.')).toBeVisible();
    await app.look('02 submitted');
    // Scanning the item again brings up its quantity after the count.
    await scan(app, spaghetti);
    await expect(app.element('On Hand-quantity')).toHaveText(String(onHand - 1));

    // The stepper's button has the focus: the scanner's Enter must press nothing.
    await app.press('Edit on hand');
    await app.press('One more');
    await scan(app, granola);
    await expect(app.text('Edit On Hand')).toBeHidden();
    // Still the one request from the first count. A second would mean that the scanner's Enter had
    // pressed a button in the sheet.
    expect(gateway.requests('/adjustment-count')).toHaveLength(1);

    await app.press('Edit on hand');
    await app.element('counts-stepperInput').fill('400');
    await app.press('Submit');
    // Until the count arrives there is no waiting entry and the value is undefined, so the poll
    // goes on.
    await expect.poll(() => counts.waitingFor(granola, store)?.newOnHand).toBe(400);
    await expect(app.text('Edit On Hand')).toBeHidden();
    await app.press('Edit on hand');
    await expect(app.text('Count is pending manager approval')).toBeVisible();
    await app.look('03 waiting');
  });

  test('what was typed into a sheet outlasts the idle lock', async ({ app, gateway, page }) => {
    // The page's clock is replaced before the app opens, so that timers the app starts are under
    // the test's control. It begins at the gateway's time to keep the two in step.
    await page.clock.install({ time: gateway.clock.now() });
    await openItemInfo(app, gateway);
    await scan(app, cereal);

    // Fills the field, lets just over five minutes pass without input, and unlocks again. The
    // check that the field is hidden shows that the lock really covered it; without it, an
    // unchanged value would prove little.
    async function expectToStay(field: Locator, text: string) {
      await field.fill(text);
      await page.clock.fastForward('05:01');
      await expect(app.text('Enter your PIN')).toBeVisible();
      await expect(field).toBeHidden();
      await app.enterPin();
      await expect(field).toHaveValue(text);
    }

    await app.press('Edit on hand');
    await expectToStay(app.element('counts-stepperInput'), '31');
    await app.look('01 count');
    await app.press('Close');
    await app.element('header-search-icon').click();
    // The digits are typed but not sent, so it is the unfinished entry that must survive.
    await expectToStay(app.element('searchBarTextInput'), '0799');
    await app.element('disable-search-button').click();
    await app.press('View all locations');
    await app.press('Edit shelf cap');
    await expectToStay(page.getByLabel('quantityLabelCurrentCount').last(), '17');
    await app.look('02 capacity');
  });

  test('a count that is refused late finds its associate, wherever they are', async ({
    app,
    gateway,
    page,
  }) => {
    const failure = /On Hand submission failed/;
    await page.clock.install({ time: gateway.clock.now() });
    await openItemInfo(app, gateway);

    /** Gives the way to let the answer go. */
    async function countAndGoBack(item: Item) {
      await scan(app, item);
      await app.press('Edit on hand');
      await app.press('One more');
      // Another associate's count gets in first, which is why the gateway will refuse this one. It
      // is added after the sheet has opened: a count already waiting would have made the sheet say
      // so and taken no entry.
      gateway.company.counts.add({ item, store, countedBy: people.colleague, newOnHand: 400 });
      // Has to be in place before the press, or the answer could come at once.
      const answer = gateway.faults.hold('/adjustment-count');
      await app.press('Submit');
      // The path carries the code as a number, without its leading zero: '079990920032' is looked
      // for as '79990920032/adjustment-count'. Waiting for the request makes sure it has left
      // before the page does.
      await expect.poll(() => gateway.requests(`${Number(item.upc)}/adjustment-count`)).toHaveLength(1);
      await page.goBack();
      await expect(app.text('Scan items and more')).toBeVisible();
      return answer;
    }

    const answerFirst = await countAndGoBack(spaghetti);
    // The refusal comes while the scan screen is showing, so the notice has to name the item
    // itself.
    answerFirst();
    await expect(
      app.text(`${spaghetti.name}: On Hand submission failed. Previous on hand submission is in-progress.`),
    ).toBeVisible();
    await app.look('01 scan screen');
    await app.press('Got it');

    // The functions returned by these two calls are dropped, so both answers stay held back to the
    // end.
    await countAndGoBack(granola);
    await countAndGoBack(cereal);
    await page.goBack();
    await expect(app.tabs).toBeVisible();
    // Neither is answered in time, and the PIN prompt holds back the notice.
    await page.clock.fastForward('05:01');
    await expect(app.text('Enter your PIN')).toBeVisible();
    await app.enterPin();
    // Both names are looked for in the same notice, so the second failure must not replace the
    // first.
    for (const { name } of [granola, cereal]) await expect(app.element('unsentNotice')).toContainText(name);
    await app.look('02 home');
    await app.press('Got it');
    await expect(app.text(failure)).toBeHidden();
  });

  test('a print and a count that end together do not cover each other’s notice', async ({ app, gateway }) => {
    await openItemInfo(app, gateway);
    await scan(app, granola);
    // Both answers are held so that the test decides when each one comes.
    const finishPrint = gateway.faults.hold('/inventoryPrepLabel');
    const finishCount = gateway.faults.hold('/adjustment-count');
    await printPrepLabel(app);
    await app.press('Edit on hand');
    await app.press('One more');
    await app.press('Submit');
    // The count must have reached the gateway before the answers are let go, so that both are
    // under way together.
    await expect.poll(() => gateway.requests('/adjustment-count')).toHaveLength(1);

    finishPrint();
    await expect(app.text('Submit Print Success')).toBeVisible();
    finishCount();
    await expect(app.text(/^Counts submitted successfully/)).toBeVisible();
    const [print, count] = await Promise.all(
      ['Submit Print Success', /^Counts submitted successfully/].map(text => app.text(text).boundingBox()),
    );
    // The lower edge of the print notice must lie above the upper edge of the count notice. With a
    // top of 20 and a height of 48 it ends at 68, so the other has to start below that. A count
    // notice without a box counts as 0 and fails the check.
    expect((print?.y ?? 0) + (print?.height ?? 0)).toBeLessThan(count?.y ?? 0);
    await app.look('both');
  });

  test('an out is reported by its aisle label, and a failed signal says so', async ({ app, gateway }) => {
    // Prefers the item's second place and falls back to the first if there is just one.
    const display = cereal.places[1] ?? cereal.places[0];
    await openItemInfo(app, gateway);
    await scan(app, cereal);
    await app.press('Item out of stock');
    await expect(app.text('Scan the aisle location label')).toBeVisible();
    await app.look('01 prompt');
    await scanWithHardware(app.page, aisleLabelOf(display));
    await expect(app.text('This item should be available')).toBeVisible();
    await app.look('02 available');
    // The location sent is built from the aisle on the scanned label: aisle 12 would give 'F12-1'.
    await expect
      .poll(() => gateway.itemInfo.outs)
      .toMatchObject([{ item: cereal, location: `F${display.aisle}-1` }]);

    await scan(app, soldOutPeanutButter);
    await expect(app.text('Supply Out')).toBeVisible();
    // For an item with no stock the signal goes out without a label scan, so the fault is set
    // before this press.
    const mend = gateway.faults.fail('/outs/');
    await app.press('Item out of stock');
    await expect(app.text('Out of stock signal not sent')).toBeVisible();
    await app.look('03 failed');
    mend();
    await app.press('Try again');
    await expect(app.text('Out of stock signal sent to ZRA.')).toBeVisible();
    await app.look('04 sent');
    // Each item appears once and in order, so the failed attempt left no signal behind.
    expect(gateway.itemInfo.outs.map(out => out.item)).toEqual([cereal, soldOutPeanutButter]);
  });

  test('what one scan still waits for is given up at the next, and leaves it the line', async ({
    app,
    gateway,
  }) => {
    await openItemInfo(app, gateway);
    // A browser has six connections to one host, and each scan begins with three lookups.
    const scannedBefore = [deletedSoup, cereal, recalledSauce];
    // Holds back requests that carry one of these codes. Three scans with three lookups each make
    // nine, more than the six connections, so the next item can load only if the app abandons the
    // old ones.
    const releases = scannedBefore.map(({ upc }) => gateway.faults.hold(upc));
    for (const { upc } of scannedBefore) {
      await scanWithHardware(app.page, upc);
      // Waits until the scan has begun its lookups; otherwise the next scan might come before
      // there is anything to give up.
      await expect.poll(() => gateway.requests(upc).length).toBeGreaterThan(0);
    }
    await expect(app.element('item-name')).toBeHidden();
    await app.look('01 loading');
    await scan(app, granola);
    await expect(app.element('On Hand-quantity')).toHaveText(
      String(gateway.company.stock.of(granola, store).onHand),
    );
    // The old answers are let go while the new item is showing, and they must not raise an alert
    // about items that were left behind.
    for (const release of releases) release();
    await expect(app.element('korvani-alert')).toBeHidden();

    // One of the abandoned items is scanned again, to show that giving up a lookup does not spoil
    // a later one.
    await scan(app, recalledSauce);
    await expect(app.text(/^Item recall/)).toBeVisible();
    await app.look('02 recall');
  });

  test('a history of 3,000 events renders only the rows near the screen', async ({ app, gateway }) => {
    await openItemInfo(app, gateway);
    await scan(app, busyMilk);
    await openSection(app, 'Item History');
    const rows = app.page.getByTestId('item-history-item');
    await expect(rows.first()).toBeVisible();
    // Of the 3,000 events fewer than 60 may exist as elements, which keeps a long history light.
    expect(await rows.count()).toBeLessThan(60);

    await scrollTo(app, 100_000);
    // Looks at what is really drawn at one point in the middle of the screen. Counting rows would
    // not notice a blank area after a long jump, where the rows are there but in the wrong place.
    const showsRowInMiddle = () =>
      app.page.evaluate(() =>
        Boolean(document.elementFromPoint(200, 420)?.closest('[data-testid=item-history-item]')),
      );
    await expect.poll(showsRowInMiddle).toBe(true);
    // Rows left behind by the jump must have been removed, so the limit holds here as well.
    expect(await rows.count()).toBeLessThan(60);
    await app.look('deep in the history');
  });
});

test('outside the store network the camera scans the item and the aisle label', async ({
  app,
  gateway,
  camera,
}) => {
  await openItemInfo(app, gateway);
  await app.look('01 camera');
  camera.show(cereal.upc);
  // Reading a code from the camera picture takes longer than a hardware scan, hence the generous
  // limit.
  await expect(app.element('item-name')).toHaveText(cereal.name, { timeout: 30_000 });
  camera.hide();
  await app.look('02 item');

  await app.press('Item out of stock');
  await app.look('03 prompt');
  await app.press('Open Scanner');
  await expect(app.text('Scan Location')).toBeVisible();
  await app.look('04 scan location');
  camera.show(aisleLabelOf(cereal.places[0]));
  await expect.poll(() => gateway.itemInfo.outs.length, { timeout: 30_000 }).toBe(1);
  await app.press('Got it');

  camera.show(granola.upc);
  await app.element('itemInfoLandingPageScanChip').click();
  await expect(app.element('item-name')).toHaveText(granola.name, { timeout: 30_000 });
  // Collects the requests that break the rule and expects none: off the store network, item
  // requests must not take the internal route and must carry the `isbyod` header.
  expect(
    gateway
      .requests('/v1/itemInfo/')
      .filter(({ internal, headers }) => internal || headers.isbyod !== 'true'),
  ).toEqual([]);
});

test('the assistant opens an item, and back returns to its chat', async ({ app, gateway }) => {
  gateway.remoteConfig.change('askDunmere', { itemInfoCardLinkEnabled: true });
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  await openAssistant(app);
  await ask(app, 'Where are batteries?');
  await newest(app, 'ChatCard.ItemCard')
    .getByText(/AA Batteries/)
    .click();
  await expect(app.element('item-name')).toHaveText('Voltline AA Batteries');
  // A second item is opened on top of the first. One press of back must then leave item
  // information altogether and not step through the items.
  await scan(app, granola);

  await app.element('header-back-icon').click();
  await expect(app.element('item-name')).toBeHidden();
  await expect(app.text('Where are batteries?')).toBeVisible();
});

test('approvals opens an item, and back returns to its list', async ({ app, gateway }) => {
  // A count as large as this waits for a manager, which is what puts a card into the approvals
  // list.
  gateway.company.counts.add({ item: granola, store, countedBy: people.hourly, newOnHand: 400 });
  // Item information stays open underneath.
  await openItemInfo(app, gateway, people.manager);
  await app.element('header-menu-icon').click();
  await app.text('Manager approvals').click();
  await app.element('ma-work-type-card-reviewBtn-0').click();
  await app.text('D92 Dry Grocery').click();
  const card = app.page.getByTestId('ma-approval-card').filter({ hasText: granola.name });

  await card.getByText('View item info').click();
  await expect(app.element('item-name')).toHaveText(granola.name);
  // As with the assistant, another item is scanned before going back, and the list must still be
  // the place returned to.
  await scan(app, spaghetti);
  await app.element('header-back-icon').click();

  await expect(app.element('item-name')).toBeHidden();
  await expect(card).toBeVisible();
});

test('exceptions opens a misplaced item, and back returns to its scan', async ({ app, gateway, camera }) => {
  // Takes the first and third exception of department 92 and skips the second. The cast assumes
  // that there are at least three.
  const [missing, , misplaced] = exceptionItems.filter(({ department }) => department.number === 92) as [
    Item,
    Item,
    Item,
  ];
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  // An init script runs before the page's own scripts, so the app finds the onboarding already
  // acknowledged when it starts.
  await app.page.addInitScript(() => localStorage.setItem('vantra_onBoarding_ack', 'true'));
  await app.open();
  await app.signIn(people.hourly);
  await app.chooseInMenu('Vantra');
  await app.text('D92 Dry Grocery').click();
  await app.press('Scan shelf label');
  camera.show(missing.shelfLabel);
  await expect(app.text('Step 2')).toBeVisible({ timeout: 30_000 });
  // A different item is shown where the missing one is wanted, which brings up the link to its
  // information.
  camera.show(misplaced.upc);
  await expect(app.element('see-item-info')).toBeVisible({ timeout: 30_000 });
  camera.hide();

  await app.element('see-item-info').click();
  await expect(app.element('item-name')).toHaveText(misplaced.name);
  await app.look('from exceptions');
  // This scan is item information's alone: it must not count as having found the missing item.
  await scan(app, missing);
  await app.element('header-back-icon').click();

  await expect(app.element('item-name')).toBeHidden();
  await expect(app.text('Check topstock and other locations')).toBeVisible();
  // No result may have been recorded, although the missing item itself was scanned while item
  // information was open.
  expect(gateway.shelf.exceptions.results).toEqual([]);
});

test('outside the store network the camera scans the printer', async ({ app, gateway, camera }) => {
  await openItemInfo(app, gateway);
  await scan(app, cereal);
  await app.element('header-printer-icon').click();
  // Here the type is chosen before the printer is known, the other way round from
  // `printPrepLabel`.
  await app.press(/^Select a type/);
  await app.page.getByRole('radio', { name: 'Inventory Prep Label' }).click();
  await app.press('Scan Printer');
  await expect(app.text('Scan Mac Address')).toBeVisible();
  await app.look('01 printer camera');
  camera.show(PRINTERS[0]);
  // The code may stand within a longer line, so it is matched as a pattern.
  await expect(app.text(new RegExp(PRINTERS[0]))).toBeVisible({ timeout: 30_000 });
  await app.look('02 printer scanned');

  await app.press('Print');
  await expect.poll(() => gateway.shelf.print.jobs.map(job => job.item)).toEqual([cereal]);
});

test.describe('on a small Spanish phone', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  // Enter sends the search. The field is opened afresh each time, so this works from the landing
  // page as well as from an item.
  async function type(app: App, digits: string) {
    await app.element('header-search-icon').click();
    await app.element('searchBarTextInput').fill(digits);
    await app.element('searchBarTextInput').press('Enter');
  }

  test('typed searches: failures are told apart, and a count by weight is in Spanish', async ({
    app,
    gateway,
  }) => {
    test.slow();
    await openItemInfo(app, gateway);
    await app.look('01 no camera');
    await type(app, '12345');
    await expect(app.text(/not able to find the item/)).toBeVisible();
    await app.look('02 not found');
    // Sixteen digits fail as a barcode, while the five above are accepted as a number that belongs
    // to no item. The two messages must differ.
    await type(app, '1234567890123456');
    await expect(app.text(/barcode that is not supported/)).toBeVisible();
    await app.look('03 bad barcode');

    // A dropped connection and an error answer are different failures to the app: the first must
    // speak of a lost connection, the second of a technical issue.
    let mend = gateway.faults.drop('/itemInfoLight/');
    await type(app, longNamedKit.upc);
    await expect(app.text(/lost connection/)).toBeVisible();
    await app.look('04 offline');
    mend();
    // The first fault is ended before this one is set, so that the retry meets the error answer
    // alone.
    mend = gateway.faults.fail('/itemInfoLight/');
    await app.press('Try again');
    await expect(app.text(/technical issue/)).toBeVisible();
    await app.look('05 technical');
    mend();
    await app.press('Try again');
    await expect(app.element('item-name')).toHaveText(longNamedKit.name);
    await app.look('06 long name');
    await openSection(app, 'Replenishment');
    await app.look('07 orders');
    await openSection(app, 'Sales');
    await app.look('08 sales');

    await type(app, newDye.upc);
    await expect(app.element('no-image')).toBeVisible();
    await app.look('09 new item');
    // Opens the sections of an item that has no past yet, to show their empty states.
    for (const title of ['Replenishment', 'Sales', 'Item History']) await openSection(app, title);
    await expect(app.text(/^There is no history data/)).toBeVisible();
    await app.look('10 empty');

    await type(app, birdSeed.upc);
    await app.press('View all locations');
    await app.look('11 locations');
    await app.press('Edit on hand');
    await app.element('counts-floatingInputTxt').fill('7.256');
    // Status 409 stands for a conflict, and the app must report it as a count already in progress
    // and not as a general failure.
    const mendCounts = gateway.faults.fail('/adjustment-count', 409);
    await app.press('Enviar');
    await expect(app.text(/se encuentra en progreso/)).toBeVisible();
    await app.look('12 count');
    mendCounts();
    await app.press('Enviar');
    await expect(app.text(/se ha enviado exitosamente/)).toBeVisible();
    // 7.256 was typed and 7.25 is stored: the third decimal is cut off, since rounding would have
    // given 7.26. The weight is still in the sheet for the second submit, as it is typed just
    // once.
    expect(gateway.company.stock.of(birdSeed, store).onHand).toBe(7.25);
  });
});
