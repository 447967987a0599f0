/*
 * Brings barcodes into the chat by camera and by hardware scanner, and checks that either way
 * yields the item's card. The hardware scanner has to work without a camera too, and must not
 * disturb text that is half typed in the chat or in a feedback form.
 */
import { expect } from './support';
import { ask, newest, openAssistant } from './support/assistant';
import { scanWithHardware, test } from './support/scanning';

const CEREAL = '079990920018';

test('a barcode before the camera brings its item, and a chip its modular', async ({ app, camera }) => {
  await openAssistant(app);
  await app.element('ScanInputButton').click();
  await expect(app.text('Scan items and more')).toBeVisible();
  await app.look('scanner');

  camera.show(CEREAL);

  await expect(app.text(`Scanned ${CEREAL}`)).toBeVisible();
  await expect(newest(app, 'ChatCard.ItemCard')).toContainText('Toasted Oat Cereal');
  await expect(app.element('KVScannerView')).toBeHidden();
  await app.press('View modular');
  await expect(app.text('921 - Cereal and Pasta')).toBeVisible();
});

test('without a camera the scanner says why, and a hardware scanner still works', async ({ app, page }) => {
  await openAssistant(app);
  await scanWithHardware(page, CEREAL);
  await expect(newest(app, 'ChatCard.ItemCard')).toContainText('Toasted Oat Cereal');
  // A list checks the number as well: the scan must have made exactly one message.
  await expect(page.getByTestId('UserTextMessage')).toHaveText([`Scanned ${CEREAL}`]);

  await app.press('Scan');
  await expect(app.element('KVScannerView')).toContainText(/camera/i);
  await app.look('no camera');
  await app.press('Close');
  await expect(app.button('Search')).toBeVisible();
});

test('a scan leaves what somebody is typing as it was', async ({ app, page }) => {
  await openAssistant(app);
  // Spaces the keys 90 ms apart, unlike a burst that arrives all at once.
  const byHand = { delay: 90 };
  await page.keyboard.type('How many ', byHand);
  await scanWithHardware(page, CEREAL);
  await expect(newest(app, 'ChatCard.ItemCard')).toContainText('Toasted Oat Cereal');
  await page.keyboard.type('eggs?', byHand);
  // Both halves must join up with the space between them kept and no digit of the barcode added.
  await expect(app.element('ChatTextInput')).toHaveValue('How many eggs?');

  await ask(app, 'Where are batteries?');
  await app.press('Not helpful');
  const comment = page.getByLabel('How can we improve?');
  await comment.click();
  await page.keyboard.type('Not in ', byHand);
  await scanWithHardware(page, CEREAL);
  await page.keyboard.type('aisle 4', byHand);
  await expect(comment).toHaveValue('Not in aisle 4');
});
