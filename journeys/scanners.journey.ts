/*
 * Checks that codes are read from the camera and from a hardware scanner, and that a scanner's
 * keystrokes change no field, focus or button. The tests of the kit page start on its Scan screen,
 * which the hook opens for each of them. The last test uses the app itself with a person signed
 * in, where a stray Enter could press something.
 */
import { expect, people } from './support';
import { scanWithHardware, test } from './support/scanning';

test.describe('the kit page', () => {
  test.use({ webFolder: process.env.VELMORA_KIT ?? 'dist/kit' });
  test.beforeEach(async ({ app }) => {
    await app.open();
    await app.text('Scan').click();
  });

  test('the camera reads each kind of code, with no help from outside', async ({ app, camera, gateway }) => {
    const foreign: string[] = [];
    // `push` runs only for addresses that do not start with the gateway's. The page is already
    // open by now, so this covers what the camera and the decoding ask for.
    app.page.on('request', request => request.url().startsWith(gateway.url) || foreign.push(request.url()));
    await app.press('Open camera');

    // Each row has the code, the format to draw it in and the name the page gives that format. All
    // five codes differ, so an earlier result cannot pass for a later one.
    for (const [value, format, type] of [
      ['036000291452', 'UPC', 'UPC A'],
      ['04252614', 'UPCE', 'UPC E'],
      ['4006381333931', 'EAN13', 'EAN 13'],
      ['AC3FA41B2C3D', 'CODE128', 'Code 128'],
      ['A12-3', 'QR', 'QR Code'],
    ] as const) {
      camera.show(value, format);
      await expect(app.text(`${type}: ${value}`)).toBeVisible();
    }
    await app.look('camera');
    expect(foreign).toEqual([]);
  });

  test('a refused camera is explained, and works once it is allowed', async ({ app, context }) => {
    await app.press('Open camera');
    await expect(app.text('Camera access is off')).toBeVisible();
    await app.look('refused');

    // The permission changes while the page stays open, so Try again has to ask for the camera
    // anew without a reload.
    await context.grantPermissions(['camera']);
    await app.press('Try again');
    await expect(app.page.locator('video')).toHaveJSProperty('paused', false);
  });

  test('a hardware scan is heard, and leaves what was being typed, also right after a key', async ({
    app,
    page,
  }) => {
    const note = page.getByLabel('Note');
    await note.pressSequentially('two cases', { delay: 60 });
    // One ArrowLeft for each of the five letters of "cases" takes the caret from 9 to 4. It has to
    // be there still after the scan.
    for (const _ of 'cases') await note.press('ArrowLeft', { delay: 60 });
    await scanWithHardware(page, '036000291452');

    await expect(app.text('UPC A: 036000291452')).toBeVisible();
    await expect(note).toHaveValue('two cases');
    await expect(note).toHaveJSProperty('selectionStart', 4);
  });

  test('a scan right after a key that was held, whose code begins with a Tab, leaves text and focus', async ({
    app,
    page,
  }) => {
    const note = page.getByLabel('Note');
    await note.focus();
    // A second `down` without an `up` counts as a key repeat, so three of them type "!!!".
    for (const _ of 'abc') await page.keyboard.down('!');
    await page.keyboard.up('!');
    await page.waitForTimeout(100);
    await scanWithHardware(page, '\t036000291452');

    await expect(app.text('UPC A: 036000291452')).toBeVisible();
    await expect(note).toHaveValue('!!!');
    await expect(note).toBeFocused();
  });

  test('quick digits in a time field are typed, not scanned', async ({ page }) => {
    await page.evaluate(() => {
      const field = Object.assign(document.createElement('input'), { type: 'time', value: '18:45' });
      document.body.append(field);
      field.focus();
    });
    // 07:15 with "p" is 19:15 in the field's 24-hour value. Digits taken for a scan would leave
    // 18:45.
    await page.keyboard.type('0715p');

    await expect(page.locator('input[type=time]')).toHaveValue('19:15');
  });
});

test('a scanned code presses no button, whatever keys it holds', async ({ app, page }) => {
  await app.open();
  await app.signIn(people.hourly);
  const clockIn = app.button('Clock in');
  await clockIn.focus();

  for (const code of ['036000291452', '\t\r', '\t\t\t\r\t\r\t\t\r']) {
    await scanWithHardware(page, code);
    // A count of zero is met at once, so the dialog first gets half a second to appear.
    await page.waitForTimeout(500);
    await expect(page.getByRole('dialog').filter({ visible: true })).toHaveCount(0);
  }

  // The same button does answer a real Enter, so the missing dialogs above mean something.
  await clockIn.focus();
  await page.keyboard.press('Enter');
  await expect(app.button('Confirm')).toBeVisible();
});
