/*
 * Opens the built kit's page before each test and works its controls by role and accessible name,
 * with pointer, keyboard and drag. Layers are opened one at a time and awaited until hidden,
 * because the next step looks for a dialog by role alone. The accessibility check runs again
 * whenever the page has changed language, text size or top layer. The last two tests look at
 * frames: one compares colours inside the page, the other traces a long scroll on a slowed
 * processor.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './support';
import { expectAccessible } from './support/accessibility';

// The default folder is used only when the variable is unset, so another build can be tested
// without touching the code.
test.use({ webFolder: process.env.VELMORA_KIT ?? 'dist/kit' });
test.beforeEach(({ app }) => app.open());

/**
 * Role names match as case-insensitive substrings by default, so `exact` keeps a button with a
 * longer name out.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/**
 * Drags from a point 10 pixels inside the top left corner of the handle. A positive `down` moves
 * towards the bottom of the screen and a negative one towards the top: -60 in 12 steps is 5 pixels
 * up per step.
 */
async function drag(handle: Locator, down: number) {
  await handle.hover();
  // Measured after the hover, because hovering may scroll the handle into view and the box is
  // relative to the viewport.
  const { x = 0, y = 0 } = (await handle.boundingBox()) ?? {};
  const { mouse } = handle.page();
  await mouse.move(x + 10, y + 10);
  await mouse.down();
  // The steps give the page a run of move events to follow, where a single jump would give it one.
  await mouse.move(x + 10, y + 10 + down, { steps: 12 });
  await mouse.up();
}

for (const part of ['Design system', 'App']) {
  test(`"${part}" has no accessibility violation, in English or in large Spanish`, async ({ page }) => {
    // Contrast is only judged for what is in view.
    await page.setViewportSize({ width: 390, height: 16_000 });
    await page.getByRole('radio', { name: part, exact: true }).click();
    await expectAccessible(page);

    await page.getByRole('switch', { name: 'Español' }).click();
    await page.getByRole('switch', { name: 'Large text' }).click();
    // The click returns before the page need have changed, so the check waits for the switch to be
    // on.
    await expect(page.getByRole('switch', { name: 'Español' })).toBeChecked();
    await expectAccessible(page);
  });
}

test('every layer is accessible and closes with "back"', async ({ page }) => {
  for (const layer of [
    'BottomSheet',
    'BottomModal',
    'CenterModal',
    'DateTimePickerModal',
    'PopupMenu',
    'Reason, Choose one',
  ]) {
    // A locator that matches several elements refuses to click, so the first of possibly several
    // buttons is named.
    await button(page, layer).first().click();
    await expect(page.getByRole('dialog')).toBeVisible();
    await expectAccessible(page);
    await page.keyboard.press('Escape');
    // The next layer must not open while this one is leaving, or the search for a dialog could
    // find two.
    await expect(page.getByRole('dialog')).toBeHidden();
  }
});

test('a picker over a sheet is accessible, and gives way to the sheet', async ({ page }) => {
  await button(page, 'BottomSheet').click();
  await page.getByRole('button', { name: /^Counted on/ }).click();
  await expect(page.getByLabel('Date', { exact: true })).toBeVisible();
  await expectAccessible(page);

  // One Escape may close only the topmost layer: the picker goes, and the sheet under it has to
  // remain.
  await page.keyboard.press('Escape');
  await expect(page.getByLabel('Date', { exact: true })).toBeHidden();
  await expect(page.getByRole('dialog', { name: 'Update the count' })).toBeVisible();
});

for (const layer of ['BottomModal', 'CenterModal']) {
  test(`a ${layer} that is leaving takes no second press`, async ({ app, page }) => {
    await button(page, layer).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Save' }).press('Enter');
    // The browser takes the focus away with its next frame.
    await page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))));
    // Goes to whatever has the focus now. Had the leaving layer still taken it, the count below
    // would be 2.
    await page.keyboard.press('Enter');

    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(app.element('savedCount')).toHaveText('1');
  });
}

test('the space bar chooses, flips and opens', async ({ app, page }) => {
  // Pressing a key focuses the element and sends no pointer events, so a control that answers only
  // to clicks by pointer fails here.
  const press = (role: 'radio' | 'checkbox' | 'switch' | 'menuitem', name: string) =>
    page.getByRole(role, { name, exact: true }).first().press('Space');

  await press('radio', 'Week 49');
  await expect(page.getByRole('radio', { name: 'Week 49' }).first()).toBeChecked();
  const remind = 'Remind me before my shift';
  await press('checkbox', remind);
  // The checkbox starts checked and the switch of the same name starts off, so one press has the
  // opposite outcome on each.
  await expect(page.getByRole('checkbox', { name: remind }).first()).not.toBeChecked();
  await press('switch', remind);
  await expect(page.getByRole('switch', { name: remind }).first()).toBeChecked();

  await app.element('reason').press('Space');
  await press('radio', 'Clock was down');
  await expect(app.element('reason')).toHaveText('Clock was down');
  await expect(page.getByRole('dialog')).toBeHidden();

  await button(page, 'PopupMenu').press('Space');
  await press('menuitem', 'Adjust the time');
  await expect(page.getByLabel('Time', { exact: true })).toBeVisible();
});

test('sheets follow a drag', async ({ page }) => {
  await drag(page.getByText('Nearby stores', { exact: true }), -60);
  await expect(button(page, 'Collapse')).toBeVisible();

  await button(page, 'BottomSheet').click();
  const sheet = page.getByRole('dialog');
  await drag(sheet.getByRole('heading'), 120);
  await expect(sheet).toBeHidden();
});

test('a day can only be picked within its range, and a time from a menu', async ({ app, page }) => {
  await app.element('day').click();
  // The first date lies outside the permitted range and must block the button; the second lies
  // within it and must free it again.
  await page.getByLabel('Date', { exact: true }).fill('2024-04-01');
  await expect(button(page, 'Done')).toBeDisabled();
  await page.getByLabel('Date', { exact: true }).fill('2024-03-10');
  await button(page, 'Done').click();
  await expect(app.element('day')).toHaveText('03 / 10 / 2024');

  // The date picker has to be gone before the menu opens, since both pickers have a button named
  // Done.
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'PopupMenu').click();
  await page.getByRole('menuitem', { name: 'Adjust the time' }).click();
  await page.getByLabel('Time', { exact: true }).fill('15:45');
  await button(page, 'Done').click();
  await expect(app.element('pickedTime')).toHaveText('15:45');
});

test('a carousel opens on its first item and tells where it has come to rest', async ({ page }) => {
  await button(page, 'Next card').click();
  await expect(page.getByRole('img', { name: '3 of 4' })).toBeVisible();
  // A ratio of 1 asks for the whole card in view, so a carousel that stops between two cards
  // fails.
  await expect(page.getByText('Card 3')).toBeInViewport({ ratio: 1 });
});

// Everything is measured inside the page, because a round trip to the test for each step could
// take several frames and hide a late change.
test('a press shows in the first frame after it', async ({ app }) => {
  const [resting, pressed] = await app.element('PrimaryButton-resting').evaluate(async touchArea => {
    const fill = () => getComputedStyle(touchArea.lastElementChild ?? touchArea).backgroundColor;
    const before = fill();
    touchArea.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, buttons: 1 }));
    // The colour is read right after the first frame's callback, so the pressed look must have
    // been applied by then.
    await new Promise(requestAnimationFrame);
    return [before, fill()];
  });
  expect(pressed).not.toBe(resting);
});

interface TraceEvent {
  readonly name: string;
  readonly args: { readonly hasPartialUpdate?: boolean };
}

// Frame counts depend on what else the machine does, so they are reported and not judged.
test('500 rows scroll to their end on a processor slowed four times', async ({ browser, page }) => {
  // Triples the time limit, as the gesture alone takes long: 36,000 pixels at 1,500 a second is 24
  // seconds.
  test.slow();
  await page.getByRole('radio', { name: '500 rows' }).click();
  await expect(page.getByText('Shift 50', { exact: true })).toBeAttached();
  // The DevTools protocol gives access to processor throttling and to a synthetic scroll gesture;
  // it exists in Chromium browsers only.
  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] });
  // A negative distance scrolls down the list, and the call is awaited until the gesture has
  // ended.
  await device.send('Input.synthesizeScrollGesture', {
    x: 150,
    y: 500,
    yDistance: -36_000,
    speed: 1500,
    gestureSourceType: 'mouse',
  });
  await device.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const named = (event: string) => traceEvents.filter(({ name }) => name === event);
  // In a partial frame the list has moved, but what the script had to add waits for the next one.
  const late = named('DroppedFrame');
  // The lost frames are a part of the late ones: of 10 dropped frames with 7 partial, 3 count as
  // lost and the script was late for 10.
  const lost = late.filter(({ args }) => !args.hasPartialUpdate);
  console.log(
    `500 rows: of ${named('BeginFrame').length} frames ${lost.length} lost, script late for ${late.length}`,
  );

  // This is the judged result: the last row must have been rendered and be in view when the scroll
  // ends.
  await expect(page.getByText('Shift 500')).toBeInViewport();
});
