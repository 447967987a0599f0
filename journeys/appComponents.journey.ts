/*
 * Tries out shared components in a real browser: pull to refresh, first on the time clock and then
 * on a kit page, and the detection of idle time. The time clock test counts requests at the
 * gateway, while the kit tests read counters that the page shows. Those install a fake clock
 * before the app opens and then move it by hand.
 */
import { expect, people, test } from './support';
import { stroke } from './support/touch';

test.use({ hasTouch: true });

test('pulling the time clock down reads the punches again', async ({ app, gateway }) => {
  await app.open();
  await app.signIn(people.hourly);
  await app.chooseInMenu('Time clock');
  await expect(app.button('Clock in')).toBeEnabled();
  // Waits until the screen has slid in.
  await app.element('RefreshControl').hover();
  const reads = () => gateway.requests('/timeClock/authenticate').length;
  // Opening the screen may already have read the punches, so only an increase counts.
  const before = reads();

  await stroke(app.element('RefreshControl'), { down: 200 });
  await expect.poll(reads).toBeGreaterThan(before);
});

test.describe('on the kit page', () => {
  test.use({ webFolder: process.env.VELMORA_KIT ?? 'dist/kit' });

  test('only a long pull from the top refreshes a layout, and not while it is refreshing', async ({
    app,
    page,
  }) => {
    await page.clock.install();
    await app.open();
    await page.getByRole('radio', { name: 'App', exact: true }).click();
    const layout = app.element('layout-scroll-view');
    const spinner = app.element(/^screen-Layout/).getByRole('progressbar');
    const pull = async (move: Parameters<typeof stroke>[1]) => {
      await layout.evaluate(view => view.scrollIntoView({ block: 'center' }));
      await stroke(layout, move);
    };
    // From here time moves only through runFor, so the spinner cannot finish between two pulls.
    await page.clock.pauseAt(Date.now() + 60_000);

    // None of these three may refresh: 60 is too short, 110 down with 150 to the left is mostly
    // sideways, and the last starts 40 below the top and only scrolls back.
    await pull({ down: 60 });
    await pull({ down: 110, right: -150 });
    await layout.evaluate(view => view.scrollBy(0, 40));
    await pull({ down: 200 });
    await expect(layout).toHaveJSProperty('scrollTop', 0);
    await expect(layout).toContainText('Refreshes: 0');
    await expect(spinner).toBeHidden();

    await pull({ down: 200 });
    await expect(spinner).toBeVisible();
    await pull({ down: 200 });
    await page.clock.runFor(2000);
    await expect(spinner).toBeHidden();
    await expect(layout).toContainText('Refreshes: 1');
  });

  test('keys, the mouse and the wheel all count as activity in the browser', async ({ app, page }) => {
    await page.clock.install();
    await app.open();
    await page.getByRole('radio', { name: 'App', exact: true }).click();
    await page.clock.pauseAt(Date.now() + 60_000);
    await page.getByRole('switch', { name: 'Report 2 idle seconds' }).dispatchEvent('click');

    // Inputs come 1.5 seconds apart, below the limit of 2. If one kind were not counted, the gap
    // would grow to 3 seconds and a report would appear.
    for (const input of ['keydown', 'pointerdown', 'wheel']) {
      await page.clock.runFor(1500);
      await page.locator('body').dispatchEvent(input);
    }
    await page.clock.runFor(1500);
    await expect(app.element('idle-reports')).toHaveText('Reports: 0');

    // Now 6.5 seconds have passed since the wheel, and one idle spell still gives a single report.
    await page.clock.runFor(5000);
    await expect(app.element('idle-reports')).toHaveText('Reports: 1');
  });
});
