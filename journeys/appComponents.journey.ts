import { expect, test } from './support';

test.use({ webFolder: process.env.VELMORA_KIT ?? 'dist/kit' });

test('keys, the mouse and the wheel all count as activity in the browser', async ({ app, page }) => {
  await page.clock.install();
  await app.open();
  await page.getByRole('radio', { name: 'App', exact: true }).click();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.getByRole('switch', { name: 'Report 2 idle seconds' }).dispatchEvent('click');

  for (const input of ['keydown', 'pointerdown', 'wheel']) {
    await page.clock.runFor(1500);
    await page.locator('body').dispatchEvent(input);
  }
  await page.clock.runFor(1500);
  await expect(app.element('idle-reports')).toHaveText('Reports: 0');

  await page.clock.runFor(5000);
  await expect(app.element('idle-reports')).toHaveText('Reports: 1');
});
