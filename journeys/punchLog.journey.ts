/*
 * Takes an hourly associate through the punch log: adding and editing punches, reviewing a
 * manager's adjustment, moving through the calendar and attesting the week at clock out. Tests
 * begin on Friday, March 12, 2027, after any earlier punches or settings have been put into the
 * gateway. An edit goes through the time picker, then a reason, and is judged by the day's card.
 * The browser's zone differs from the store's throughout, so a date worked out in the device's
 * zone shows up as a wrong card or request.
 */
import { type App, expect, people, test } from './support';
import { expectAccessible } from './support/accessibility';
import { beginFriday } from './support/workday';

// East of the store, and already on the next day: every date must still be the store's.
test.use({ timezoneId: 'Asia/Tokyo' });

/**
 * Takes a day of March 2027 and pads it, so 9 gives `punchLogCard.2027-03-09`.
 */
const card = (app: App, day: number) => app.element(`punchLogCard.2027-03-${String(day).padStart(2, '0')}`);

async function openPunchLog(app: App, names = { link: 'View time clock', tab: 'Punch Log' }) {
  await app.press(names.link);
  await app.page.getByRole('tab', { name: names.tab }).click();
}

/**
 * Takes the time in 24-hour form, as a time field expects it. It returns once the picker is
 * hidden, so that two calls can follow each other.
 */
async function pickTime(app: App, row: string | RegExp, time: string) {
  await app.press(row);
  await app.element('AdjustTimePicker').fill(time);
  await app.element('ConfirmButton').click();
  await expect(app.element('AdjustTimePicker')).toBeHidden();
}

async function giveReason(app: App, reason: string) {
  await app.element('reasonPicker').click();
  await app.page.getByRole('radio', { name: reason }).click();
  await app.look('reason');
  await app.element('submitEditReason').click();
}

test("a forgotten clock out is added, and shows in the week's hours and the history", async ({
  app,
  gateway,
}) => {
  await beginFriday(app, gateway);
  await openPunchLog(app);
  await expect(card(app, 12)).toBeInViewport();
  await expect(app.text('Mar 06 - 12')).toBeVisible();
  // The week stands at 24:32 while Wednesday lacks its clock out. Once that is added the total is
  // 28:32, a rise of 4:00 and not the whole 8:30 between 9:00am and 5:30pm.
  await expect(app.element('weekHours')).toHaveText('24:32');
  await app.look('1 today');

  await app.press(/March 10, 2027/);
  await expect(card(app, 10)).toBeInViewport({ ratio: 0.9 });
  await app.press('Options for Wednesday, March 10');
  await expect(app.text('Wednesday, March 10')).toBeVisible();
  await app.look('2 options');
  await app.press('Edit');
  // Next to a clock in at 9:00am, 08:00 can only mean the next morning, 23 hours later, which is
  // over the limit of 15.
  await pickTime(app, 'Add time: Clock out', '08:00');
  await app.press('Continue');
  await expect(app.text(/more than 15 hours/)).toBeVisible();
  await app.look('3 refused');

  // The row now holds a time, so its label has changed from adding to editing.
  await pickTime(app, 'Edit Clock out', '17:30');
  await app.press('Continue');
  await giveReason(app, 'Missing punch / punch correction');
  await expect(app.text('Punches successfully updated')).toBeVisible();
  await expect(card(app, 10)).toContainText('9:00am - 5:30pm');
  await expect(app.element('weekHours')).toHaveText('28:32');
  await app.look('4 saved');

  await app.press('Options for Wednesday, March 10');
  await app.press('View full punch history');
  await expect(app.text('Adjusted by: Ana Reyes')).toBeVisible();
  await app.look('5 history');
});

test('a clock out that was made up for in the morning goes back to the night before, and so do its hours', async ({
  app,
  gateway,
}) => {
  gateway.clock.set('2027-03-12T08:00:00-06:00');
  // One shift across midnight, from 14:00 to 07:55 the next day. Friday's card shows the part from
  // 12:00am, though its clock in was on Thursday.
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn', '2027-03-11 14:00');
  gateway.time.punchAtStoreClock(people.hourly, 'clockOut', '2027-03-12 07:55');
  await beginFriday(app, gateway);
  await openPunchLog(app);
  await expect(card(app, 12)).toContainText('12:00am - 7:55am');
  await app.press('Options for Thursday, March 11');
  await app.press('Edit');
  await expect(app.text('System generated')).toBeVisible();
  // Only a time is entered, no date. 22:50 has to land on Thursday evening, which takes the hours
  // after midnight off Friday's card.
  await pickTime(app, 'Edit Clock out', '22:50');
  await app.press('Continue');
  await giveReason(app, 'Clock out punch correction');
  await expect(card(app, 11)).toContainText('2:00pm - 10:50pm');
  await expect(card(app, 12)).not.toContainText('7:55am');
});

test('an arrival that was punched as the end of the day before becomes a shift of its own', async ({
  app,
  gateway,
}) => {
  gateway.clock.set('2027-03-11T09:02:00-06:00');
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn', '2027-03-10 09:00');
  // The arrival on Thursday at 09:01 was recorded as a clock out, so it closes the shift begun on
  // Wednesday at 09:00.
  gateway.time.punchAtStoreClock(people.hourly, 'clockOut', '2027-03-11 09:01');
  await beginFriday(app, gateway);
  await openPunchLog(app);
  await app.press('Options for Thursday, March 11');
  await app.press('Edit');
  // Both ends are given to Thursday. The punch at 09:01 becomes its clock in, which leaves
  // Wednesday without an end, shown as '?'.
  await pickTime(app, 'Edit Clock in', '09:01');
  await pickTime(app, 'Edit Clock out', '17:02');
  await app.look('1 changed');
  await app.press('Continue');
  await giveReason(app, 'Missing punch / punch correction');
  await expect(card(app, 11)).toContainText('9:01am - 5:02pm');
  await expect(card(app, 10)).toContainText('9:00am - ?');
  await app.look('2 saved');
});

test("a manager's adjustment is rejected, with a reason from the service's table", async ({
  app,
  gateway,
}) => {
  // With the local list switched off, the app has to ask the service for the reasons. It is set
  // before the app starts, and the single request is counted further down.
  gateway.remoteConfig.change('timeClock', { loadPunchEditReasonsDataFromLocal: false });
  await beginFriday(app, gateway);
  await openPunchLog(app);
  await expect(app.element('punchLogBadge')).toHaveText('1');
  await app.press(/March 9, 2027, adjusted/);
  await app.look('1 adjusted');
  await app.press('Review');
  await expect(app.text(/Your timesheet for Tuesday, March 9 has been adjusted/)).toBeVisible();
  await expect(app.text('Adjusted by: Grace Nowak')).toBeVisible();
  await expect(app.text('Reason: Clock out punch correction')).toBeVisible();
  expect(gateway.requests('punchLog/editReasons')).toHaveLength(1);
  await app.look('2 review');
  await pickTime(app, 'Edit Clock out', '17:30');
  await app.look('3 changed');
  await app.press('Continue');
  await giveReason(app, 'Performed customer service');

  await expect(card(app, 9)).toContainText('9:00am - 5:30pm');
  // The badge counted one adjustment to review, and the associate's own edit settles it.
  await expect(app.element('punchLogBadge')).toBeHidden();
  // Compares the instant and not the text on the card: 17:30 at the store, six hours behind UTC,
  // is 23:30 UTC.
  expect(gateway.time.punchesOf(people.hourly).map(({ time }) => time)).toContain(
    Date.parse('2027-03-09T17:30-06:00'),
  );
});

test("the calendar and the list move together, and an edit of today shows in today's punches", async ({
  app,
  gateway,
  page,
}) => {
  await beginFriday(app, gateway);
  await openPunchLog(app);
  await app.press('Options for Friday, March 12');
  await app.press('Edit');
  await pickTime(app, 'Edit Clock in', '08:45');
  await app.press('Continue');
  await giveReason(app, 'Timeclock not working');
  await expect(card(app, 12)).toContainText('8:45am');
  // The reason sheet must have closed, or the wheel below would turn over it instead of the list.
  await expect(app.element('submitEditReason')).toBeHidden();

  // The wheel acts on what lies under the pointer. A negative distance goes back in time, and the
  // calendar's heading has to follow the list.
  await app.element('AgendaList').hover();
  await page.mouse.wheel(0, -5000);
  await expect(app.text('Feb 27 - Mar 05')).toBeVisible();
  await app.press(/show.*month/i);
  await app.look('1 month');

  // Fails the loading of summaries while the calendar goes back from March to January. After
  // `mend`, a refresh must bring the month that is shown.
  const mend = gateway.faults.fail('punchLog/summary');
  await app.press('Previous month');
  await app.press('Previous month');
  await expect(app.text(/punch activity has failed to load/)).toBeVisible();
  await app.look('2 failed');
  mend();
  await app.press('Refresh');
  await expect(app.text('Friday, January 01')).toBeInViewport();

  const { x, y, width, height } = (await app.element('CalendarProvider').boundingBox()) ?? {
    x: 0,
    y: 0,
    width: 0,
    height: 0,
  };
  // A swipe to the left at half height, from 40 pixels inside the right edge to 60 inside the
  // left: 300 pixels on a calendar 400 wide. It leads from January on to February.
  await page.mouse.move(x + width - 40, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + height / 2, { steps: 6 });
  await page.mouse.up();
  await expect(app.text('February 2027')).toBeVisible();

  // A browser reports the end of the later month's scrolling only when its list has gone.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await app.press('Next month');
  // Lets the page's clock run one millisecond at a time and stops as soon as March 12 is in view,
  // while the end of that scrolling may still be unreported.
  await expect(async () => {
    await page.clock.runFor(1);
    await expect(card(app, 12)).toBeInViewport({ timeout: 100 });
  }).toPass();
  await app.press('Previous month');
  // Gives the late report of March's scrolling a second to arrive; the calendar has to stay on
  // February all the same.
  await page.clock.runFor(1000);
  await page.clock.resume();
  await expect(app.text('February 2027')).toBeVisible();

  await page.getByRole('tab', { name: 'Today' }).click();
  // The label and the time are separate elements with no space between them, so their texts run
  // together.
  await expect(app.element('punchRow.0')).toHaveText('Clock in8:45am');
});

test("Friday's clock out asks for attestation, and is set back with a reason", async ({ app, gateway }) => {
  await beginFriday(app, gateway);
  await app.press('View time clock');
  await app.press('Clock out');
  await app.press('Tue, Mar 9');
  await expect(app.text('Adjusted by: Grace Nowak')).toBeVisible();
  await app.look('1 week');
  // A second press on the same day folds it up again before the next one is opened.
  await app.press('Tue, Mar 9');
  await app.press('Thu, Mar 11');
  await app.element('checkboxItem').click();
  await expect(app.element('confirmedDays')).toContainText('Thu, Mar 11');

  const mend = gateway.faults.fail('punchLog/attestation');
  await app.element('continueToClockOut').click();
  await expect(app.text(/One or more dates did not submit/)).toBeVisible();
  await app.look('2 failed');
  mend();
  // Two quick presses, after the failed try, must still end on the confirmation.
  await app.element('continueToClockOut').dblclick();
  await expect(app.text('Confirm Clock out at')).toBeVisible();
  // The last request is the one sent after the failure. The day is sent as midnight at the store,
  // 06:00 UTC; midnight in the browser's zone would be another instant.
  expect(gateway.requests('punchLog/attestation').at(-1)?.body).toEqual({
    dates: ['2027-03-11T06:00:00.000Z'],
    timeZone: 'America/Chicago',
  });

  await app.press('Adjust time');
  await expect(app.text(/To adjust your time/)).toBeVisible();
  // The row is found by its current time, which may be any minute from 4:00pm to 4:09pm by now.
  await pickTime(app, /^4:0\dpm$/, '15:50');
  await giveReason(app, 'Timeclock not working');
  await expect(app.text('Clock out at 3:50pm')).toBeVisible();
  // Matches only if there was exactly one punch request, already with the reason in it.
  expect(gateway.requests(/v1\/punches$/).map(({ body }) => body)).toMatchObject([
    { punchType: '02', reasonName: 'ETARS_TIMECLOCK_NOT_WORKING' },
  ]);
});

test('the home tab downloads neither the punch log nor the screens of time off', async ({
  app,
  gateway,
  page,
}) => {
  const scripts: Promise<string>[] = [];
  // Listens before the app is opened, so that the first scripts are collected too.
  page.on('response', response => response.url().endsWith('.js') && scripts.push(response.text()));
  // Searches the text of the scripts received so far and returns those marks that occur in it.
  const downloaded = async (...marks: string[]) => {
    const code = (await Promise.all(scripts)).join();
    return marks.filter(mark => code.includes(mark));
  };
  await beginFriday(app, gateway);
  // Waits until the home tab's own mark is found, in either style of quotes. Without this, the
  // empty result below could merely mean that no script had arrived.
  await expect.poll(() => downloaded('"RefreshButton"', "'RefreshButton'")).not.toEqual([]);
  expect(await downloaded('AgendaList', 'submitEditReason', 'continueToClockOut', 'torContinue')).toEqual([]);

  await openPunchLog(app);
  // The same search finds the list once the tab is open, which shows that the mark survives in the
  // built code.
  await expect.poll(() => downloaded('AgendaList')).toEqual(['AgendaList']);
});

test.describe('on a small Spanish device', () => {
  // Replaces the locale and the screen size only; the time zone set for all tests stays in force.
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 640 } });

  test('a shift is added to a day off', async ({ app, gateway, page }) => {
    await beginFriday(app, gateway);
    await app.element('ViewTimeClockLinkButton').click();
    await app.look('1 today');
    await app.element('ClockOut').click();
    await expect(app.element('dateHeadline')).toBeVisible();
    await app.look('2 attestation');
    await app.element('ViewPunchLog').click();
    // The word boundary keeps a 19 from matching as a 9.
    await page.getByRole('button', { name: /\b9 de marzo.*ajustado/i }).click();
    await app.look('3 punch log');
    await app.element('reviewButton').click();
    await expect(page.getByText(/Grace Nowak/)).toBeInViewport();
    await app.look('4 review');
    await app.element('CloseBottomSheetButton').click();

    await card(app, 8).getByTestId('expandButton').click();
    await app.look('5 options');
    await page.getByTestId('RowAction').nth(1).click();
    // The labels end in the name of the punch, so the pattern is tied to the end and leaves open
    // what stands before the colon.
    await pickTime(app, /: Inicio del turno$/, '10:00');
    await pickTime(app, /: Fin del turno$/, '12:00');
    await app.look('6 new shift');
    await app.element('addShiftButton').click();
    await giveReason(app, 'Badge not available');
    await expect(card(app, 8)).toContainText('10:00am - 12:00pm');
  });
});

test.describe('on a laptop', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('the keyboard reaches only the tab that is shown', async ({ app, gateway, page }) => {
    await beginFriday(app, gateway);
    await openPunchLog(app);
    // The punch log must have settled before the check, which would otherwise judge the tab that
    // is being left.
    await expect(card(app, 12)).toBeInViewport();
    await expectAccessible(page);
  });
});
