/*
 * Prints one item with three label types in turn and compares each job that reaches the gateway
 * with what was entered or preset. The jobs pile up in one list, so the order of the prints
 * matters: the latest is read from the end, and the reprint is compared by position.
 */
import { type Item, items, PRINTERS } from '@velmora/gateway';
import { expect, people, stores, test } from './support';
import { scanWithHardware } from './support/scanning';

/**
 * The cast to a one-element tuple tells the compiler that the first item exists.
 */
const [cereal] = items as [Item];

test('the print sheet asks each label type for what it needs', async ({ app, gateway, page }) => {
  const { jobs } = gateway.shelf.print;
  async function choose(labelType: string) {
    await app.element('header-printer-icon').click();
    await app.press(/^Select a type/);
    await page.getByRole('radio', { name: labelType, exact: true }).click();
  }

  gateway.wifi.store = stores.supercenter;
  await app.open();
  await app.signIn(people.manager);
  await app.chooseInMenu('Item information');
  await expect(app.text('Scan items and more')).toBeVisible();
  await scanWithHardware(page, cereal.upc);

  await choose('Use By Label');
  const quantity = page.getByLabel('Quantity');
  await quantity.click();
  await quantity.fill('12');
  // Scans while the quantity field has the focus, once with a leading 3 and a return. The scanned
  // digits must not end up in the field, so the job still has to say 12.
  for (const code of [cereal.upc, `3\r${cereal.upc}`]) await scanWithHardware(page, code);
  await app.look('quantity');
  await app.press('Continue');
  await app.text('Enter MAC address').click();
  await page.getByLabel('Enter MAC address').fill(PRINTERS[0]);
  await app.press('Submit');
  await app.press('Print');
  await expect.poll(() => jobs.at(-1)?.body).toMatchObject({ quantity: 12 });

  await choose('Shelf Label');
  await expect(app.text('Modular locations: 0')).toBeVisible();
  await app.look('prompt');
  await app.press('Edit');
  await app.text('All locations').click();
  await app.look('locations');
  await app.press('Print');
  await expect.poll(() => jobs.at(-1)?.body.modSections).toHaveLength(2);

  await choose('Backroom case label');
  await app.press('Print');
  await expect.poll(() => jobs.at(-1)?.body).toMatchObject({ totalQty: cereal.casePack });
  await choose('Backroom case label');
  await app.text('Reprint Label').click();
  await app.look('modes');
  await app.press('Print');
  await app.look('reprint');
  await app.press('Confirm');
  // Skips the first two labels. The two case label jobs must carry the same tag, since a reprint
  // stands for the same case; the poll goes on until both have arrived.
  await expect.poll(() => jobs.map(({ tagID }) => tagID).slice(2)).toEqual([jobs[2]?.tagID, jobs[2]?.tagID]);
});
