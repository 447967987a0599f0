// One shift across all mini apps, on what `npm start` serves: only the date is set.
import { exceptionItems, findItem, type Item, PRINTERS } from '@velmora/gateway';
import { expect, people, stores } from './support';
import { ask } from './support/assistant';
import { scanWithHardware, test as withCamera } from './support/scanning';
import { Handheld, toneMicrophoneFlags } from './support/walkie';

const { hourly: ana, salaried: dev, manager: grace } = people;
const store = stores.supercenter;
/**
 * The cast takes it for granted that the code is in the catalogue. The name is used for the
 * question, the privacy check and the approval alike.
 */
const granola = findItem('079990920025') as Item;
/**
 * The first item of department 92 in the gateway's order, because the step below opens that
 * department and scans the item it offers first.
 */
const [firstException] = exceptionItems.filter(({ department }) => department.number === 92) as [Item];

const test = withCamera.extend({
  // Adds the microphone flags to the arguments already set by the extended fixture; leaving out
  // the spread would drop those. Launch options hold for the whole browser, so the colleague's
  // page gets them too.
  launchOptions: ({ launchOptions }, use) =>
    use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...toneMicrophoneFlags()] }),
});

// Two apps and a camera share one browser.
test.use({ actionTimeout: 60_000 });

// The steps build on each other and cannot be reordered: the count entered early is what the
// manager approves at the end, and the search for traces of the first person only means something
// after her whole shift.
test('a day in the store, after which a manager takes the same device', async ({
  browser,
  camera,
  gateway,
  page,
  viewport,
}) => {
  // Ten minutes for the whole journey, while a single action may take one.
  test.setTimeout(600_000);
  const crashes: unknown[] = [];
  // Registered before the app opens, so that errors during the start are caught as well. The list
  // is checked as the very last thing.
  page.on('pageerror', error => crashes.push(error));
  gateway.wifi.store = store;
  gateway.clock.set('2027-03-02T09:00:05-06:00');
  // The browser has a clock of its own, which starts from the gateway's so that both agree on the
  // date.
  await page.clock.install({ time: gateway.clock.now() });
  const app = await Handheld.open(page, gateway);
  await app.standAt(store);

  /** With the device's back key. */
  async function goHome() {
    // Each round goes back by one page if the tab is not in sight, then tries to click it. The
    // click gives up after three seconds instead of the usual sixty, so a covered tab leads to
    // another round.
    await expect(async () => {
      const homeTab = page.getByRole('tab', { name: /Home$/ });
      if (!(await homeTab.isVisible())) await page.goBack();
      await homeTab.click({ timeout: 3000 });
    }).toPass();
  }

  await test.step('Ana clocks in', async () => {
    await app.signIn(ana);
    await app.press('Clock in');
    await app.press('Confirm');
    await expect(app.text('Clocked in')).toBeVisible();
    await app.look('1 home');
  });

  await test.step('reads the inbox', async () => {
    await app.element('inbox').click();
    await expect(app.text('Team meeting on Friday')).toBeVisible();
    await app.look('2 inbox');
  });

  await test.step('asks for an item, counts it and prints its label', async () => {
    await app.element('askDunmere').click();
    await ask(app, `Where is ${granola.name}?`);
    // Anchored at the start and followed by a comma, so it finds the answer and not the question,
    // where the name comes later in the sentence.
    await app.text(new RegExp(`^${granola.name}, `)).click();
    await app.text('Need more info?').click();
    await expect(app.element('item-name')).toContainText(granola.name, { ignoreCase: true });

    await app.press('Edit on hand');
    await app.element('counts-stepperInput').fill('400');
    await app.press('Submit');
    // Submitting only puts the count on the waiting list. Stock is checked for the 400 after the
    // approval in the last step.
    await expect.poll(() => gateway.company.counts.waitingFor(granola, store)).toBeDefined();

    await app.element('header-printer-icon').click();
    await expect(app.text('Print Settings')).toBeVisible();
    await scanWithHardware(page, PRINTERS[0]);
    await app.press(/^Select a type/);
    await page.getByRole('radio', { name: 'Shelf Label', exact: true }).click();
    await app.press('Print');
    await expect.poll(() => gateway.shelf.print.jobs.map(job => job.item)).toEqual([granola]);
    await app.look('3 item');
    await goHome();
  });

  await test.step('works an exception', async () => {
    await app.chooseInMenu('Vantra');
    await app.press('See how it works');
    for (const title of ['First, scan the shelf label', 'Always scan the item UPC', 'No item to scan?']) {
      await expect(app.text(title)).toBeVisible();
      await app.press('Next');
    }
    await app.press("Let's get started");
    await app.text('D92 Dry Grocery').click();
    await app.press('Scan shelf label');
    camera.show(firstException.shelfLabel);
    // Step 2 has to show before the camera turns to the item, or the label could be gone before it
    // is read.
    await expect(app.text('Step 2')).toBeVisible();
    camera.show(firstException.upc);
    await expect(app.text('You found it!')).toBeVisible();
    camera.hide();
    await goHome();
  });

  await test.step('talks to a colleague', async () => {
    // A new context has its own storage, so the colleague can be signed in beside the first person
    // without touching her session.
    const otherPage = await (await browser.newContext({ viewport })).newPage();
    await otherPage.clock.install({ time: gateway.clock.now() });
    const devs = await Handheld.open(otherPage, gateway);
    await devs.signIn(dev);
    // The colleague joins first and is connected before the other one looks for somebody to talk
    // to.
    for (const handheld of [devs, app]) {
      await handheld.openTeam();
      await handheld.press('Get started');
      await handheld.page.getByRole('checkbox', { name: 'Front End' }).click();
      await handheld.press('Join');
      await expect(handheld.walkieSwitch).toBeChecked({ timeout: 30_000 });
    }
    await app.press('Talk: Dev Patel');
    // The tone is awaited on the other device from within the hold, as it has to arrive while the
    // button is down.
    await app.hold('talkButton', () => devs.expectTone());
    await app.look('4 talk');
    await app.press('Close');
    await otherPage.context().close();
  });

  await test.step('asks for a day off', async () => {
    await app.element('me').click();
    await app.element('onTimeOffRequests').click();
    await app.element('torRequest').click();
    // Three days after the date set on the clocks; if that date is changed, this one has to stay
    // in the future.
    await app.press(/March 5, 2027/);
    await app.press('Continue');
    for (const name of ['Paid Time Off (PTO)', 'Vacation'])
      await page.getByRole('radio', { name, exact: true }).click();
    await app.press(/^Submit/);
    await expect(app.text(/^Time off requests? submitted!$/)).toBeVisible();
    await app.element('closeTor').click();
    await goHome();
  });

  await test.step('clocks out and leaves', async () => {
    // Both clocks move by the same two minutes, since neither follows the other.
    gateway.clock.advance(120_000);
    await page.clock.fastForward(120_000);
    // The browser's emulated position has gone stale by now.
    await app.standAt(store);
    await app.press('View time clock');
    await app.press('Clock out');
    await app.press('Confirm');
    await expect(app.text(/^Clock out at/)).toBeVisible();
    // Takes the last two punches, so that any earlier ones in the history do not count.
    const today = gateway.time.punchesOf(ana).slice(-2);
    expect(today.map(({ kind }) => kind)).toEqual(['clockIn', 'clockOut']);
    await goHome();
    await app.signOut();
  });

  await test.step('Grace sees nothing of her', async () => {
    await app.signIn(grace);
    // Opens each tab and waits for its own content before the search below. A negative check
    // passes at once on a page that has not loaded.
    await app.element('me').click();
    await expect(app.text('Grace Nowak')).toBeVisible();
    await app.element('inbox').click();
    await expect(app.text('Team meeting on Friday')).toBeVisible();
    await app.element('askDunmere').click();
    await expect(app.element('WelcomeMessage')).toBeVisible();
    // Covered tabs stay in the page, so this reads all of them.
    await expect(page.locator('body')).not.toContainText(
      new RegExp(`Ana\\b|${ana.qin}|${granola.name}|swap|time off on`, 'i'),
    );
    await goHome();
  });

  await test.step('and approves the count', async () => {
    await app.chooseInMenu('Manager approvals');
    await app.element('ma-work-type-card-reviewBtn-0').click();
    await app.text('D92 Dry Grocery').click();
    // Narrowed first by item and then by person, so that the approval cannot land on somebody
    // else's count.
    const card = page.getByTestId('ma-approval-card').filter({ hasText: granola.name });
    await card.filter({ hasText: 'Ana Reyes' }).getByText('Approve', { exact: true }).click();
    await app.press('Review approvals');
    await app.press('Submit');
    await expect(app.text('Approval Submitted!')).toBeVisible();
    expect(gateway.company.stock.of(granola, store).onHand).toBe(400);
  });

  expect(crashes).toEqual([]);
});
