/*
 * Follows manager approvals from the list of types through departments and cards to the submitted
 * review, and compares the screens with what the gateway has stored. The first test creates the
 * approval itself as an associate, then signs in as the manager. The others start from approvals
 * that the gateway already holds, and use its faults to hold, fail or falsify answers at a chosen
 * moment.
 */
import { type Gateway, type Item, items, type Person } from '@velmora/gateway';
import { type App, expect, people, stores, test } from './support';
import { scanWithHardware } from './support/scanning';

const { manager, hourly } = people;
const store = stores.supercenter;

/**
 * The menu entry is matched in both languages because the last group of tests runs in Spanish.
 */
async function openApprovals(app: App, person: Person = manager) {
  await app.signIn(person);
  await app.chooseInMenu(/^(Manager approvals|Aprobaciones)$/);
}

const review = (app: App, card: number) => app.element(`ma-work-type-card-reviewBtn-${card}`).click();
/**
 * Looks at the requests the gateway has received, so a batch counts even if its answer was a
 * failure.
 */
const sentBatches = (gateway: Gateway) =>
  gateway.requests(request => request.method === 'PUT' && request.path.endsWith('/complete'));

test("a manager approves an associate's large count, which changes the stock", async ({
  app,
  gateway,
  page,
}) => {
  const [cereal] = items as [Item];
  async function lookUpCereal() {
    await app.chooseInMenu('Item information');
    await expect(app.text('Scan items and more')).toBeVisible();
    await scanWithHardware(page, cereal.upc);
  }

  gateway.wifi.store = store;
  gateway.time.punchAtStoreClock(hourly, 'clockIn');
  await app.open();
  await app.signIn(hourly);
  await lookUpCereal();
  await app.press('Edit on hand');
  await app.element('counts-stepperInput').fill('400');
  await app.press('Submit');
  // The app is restarted next, so the count must have reached the gateway before that.
  await expect.poll(() => gateway.company.counts.waitingFor(cereal, store)).toBeDefined();
  await app.restartAndUnlock();
  await app.signOut();

  await openApprovals(app);
  await expect(app.element('ma-total-approvals-value-0')).toHaveText('6');
  await app.look('1-types');
  await review(app, 0);
  await app.look('2-departments');
  await app.text('D92 Dry Grocery').click();

  const card = page.getByTestId('ma-approval-card').filter({ hasText: cereal.name });
  await expect(card).toContainText('Ana Reyes');
  await card.getByText('Approve', { exact: true }).click();
  await app.look('3-cards');

  // The approval is chosen but not yet sent. Leaving for the item screen and coming back must not
  // lose it, or there would be nothing to review below.
  await test.step('a look at the item keeps the choice', async () => {
    await card.getByText('View item info').click();
    await expect(app.element('item-name')).toContainText(cereal.name, { ignoreCase: true });
    await page.goBack();
  });
  await app.press('Review approvals');
  await app.look('4-review');
  // Holds the answer back until the returned function is called; otherwise the processing screen
  // could be gone before it is checked.
  const answer = gateway.faults.hold('/complete');
  await app.press('Submit');
  await expect(app.text('Processing...')).toBeVisible();
  await app.look('5-processing');
  answer();
  await expect(app.text('Approval Submitted!')).toBeVisible();
  await app.look('6-submitted');

  await app.restartAndUnlock();
  await lookUpCereal();
  await expect(app.element('On Hand-quantity')).toHaveText('400');
});

test('a submit whose second batch fails says so, and what is left still waits', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await openApprovals(app);
  await review(app, 1);
  await app.text('D92 Dry Grocery').click();
  await app.press('Choose for all');
  await app.look('7-menu');
  await app.text('Approve All').click();
  await app.press('Review approvals');

  // The batch being answered is already in the count: the first passes because 1 > 1 is false, and
  // the second fails because 2 > 1.
  gateway.faults.fail(request => request.path.endsWith('/complete') && sentBatches(gateway).length > 1);
  await app.press('Submit');
  await expect(app.text(/^Not all were saved/)).toBeVisible();
  await app.look('8-failed');

  await expect(page.getByTestId('ma-approval-card')).toHaveCount(4);
  expect(await page.getByText('Approval Submitted!').count()).toBe(0);
  expect(sentBatches(gateway)).toHaveLength(2);
  // The three decisions of the first batch stay saved although the submit as a whole is reported
  // as incomplete.
  expect(gateway.shelf.approvals.decisions.size).toBe(3);
});

test.describe('on a small Spanish device', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('a failed load is tried again, and price changes are denied', async ({ app, gateway }) => {
    // The load gets a false answer rather than an error, and mend restores the true one before the
    // retry.
    const mend = gateway.faults.lie('/summaryForTypes');
    await app.open();
    await openApprovals(app);
    await expect(app.text('¡Ups! Algo salió mal')).toBeVisible();
    await app.look('failed');
    mend();
    await app.press('Actualizar');
    await app.look('types');
    await review(app, 2);
    await app.look('departments');
    await app.text('D7 Toys').click();
    await app.press('Elegir para todo');
    await app.text('Rechazar Todo').click();
    await app.look('cards');
    await app.press('Revisar aprobaciones');
    await app.look('review');

    // Only the toys are decided here, so an empty summary is faked to reach the screen for having
    // nothing left.
    gateway.faults.lie('/summaryForTypes', []);
    await app.press('Enviar');
    await expect(app.text('¡Estás al día!')).toBeVisible();
    await app.look('empty');
    expect([...gateway.shelf.approvals.decisions.values()]).toMatchObject([
      { action: 'DENY' },
      { action: 'DENY' },
    ]);
  });
});
