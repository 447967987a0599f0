/*
 * Takes the schedule screens through reading, swapping, picking up shifts, failures, time zones
 * and the roster. Each test prepares the gateway first, with its clock, schedules, time off and
 * faults, and then calls `begin`, which gives the page the gateway's time and signs the person in.
 * Tests about two people open a second browser context for the other one, and both devices talk to
 * the same gateway. Helpers below move between screens and wait until the target is there, so a
 * test can go on without waits of its own.
 */
import type { Browser, Locator } from '@playwright/test';
import { createGateway, type Gateway, type Person } from '@velmora/gateway';
import { expect, people, test } from './support';
import { App } from './support/App';

const { hourly: ana, colleague: ben, manager, homeOffice, otherStore } = people;
const MINUTE = 60_000;
const ASSIGNED = '/api/schedules/v1/assigned';
/**
 * `pressForNotice` compares whole lines, so this has to match the page's text letter by letter.
 */
const TOO_LATE = 'Sorry, an error has occured picking up this shift. Please try again later.';

/** On Tuesday 2 March 2027, in the week of 27 February. */
async function begin(app: App, gateway: Gateway, person: Person) {
  // The PIN prompt has journeys of its own.
  gateway.remoteConfig.change('core', { inactivityTimeMs: 24 * 60 * MINUTE });
  // The clock has to be in place before the page loads, or the app would start on the machine's
  // own date. `fastForward` further down relies on it too.
  await app.page.clock.install({ time: gateway.clock.now() });
  await app.open();
  await app.signIn(person);
}

/**
 * The store's local time, with its offset. Patterns such as `9:1\d` allow for the minutes a test
 * takes: 9:10 to 9:19 will do.
 */
const TUESDAY = '2027-03-02T09:10:00-06:00';
test.beforeEach(({ gateway }) => gateway.clock.set(TUESDAY));

async function secondDevice(browser: Browser, gateway: Gateway, person: Person) {
  // A context of its own keeps the two people's storage and sign-in apart. The test that asks for
  // the device closes the context.
  const app = new App(await (await browser.newContext()).newPage(), gateway);
  await begin(app, gateway, person);
  return app;
}

/**
 * Screens lie on top of each other, and more than one back button can count as visible. The last
 * in the document is taken. The labels cover English and Spanish.
 */
const goBack = (app: App) =>
  app.page
    .getByLabel(/back|atrás|volver/i)
    .filter({ visible: true })
    .last()
    .click();
/**
 * Starts from the home tab, so the tab bar has to be in reach: call `goBack` first from a screen
 * that covers it.
 */
async function openSchedule(app: App) {
  await app.element('home').click();
  await app.element('ViewScheduleButton').click();
  await expect(app.element('weekHeader')).toBeVisible();
}

/**
 * `date` is month and day, as in "03-02". The year is always 2027.
 */
const dayInAgenda = (app: App, date: string) => app.element(`agendaDay-2027-${date}`);

/**
 * Needs the schedule to be open with its calendar closed. The day must be in the agenda before the
 * calendar is touched; being attached is enough, since it may be far out of view. The day is
 * returned so that a caller can go on to its buttons.
 */
async function goToDay(app: App, date: string) {
  await expect(dayInAgenda(app, date)).toBeAttached();
  await app.element('calendarHandle').click();
  await app.element(`calendarDay-2027-${date}`).click();
  await expect(dayInAgenda(app, date)).toBeInViewport();
  return dayInAgenda(app, date);
}

/** A notice is gone after three seconds, which a busy machine can miss. So the page itself looks out for it. */
async function pressForNotice(app: App, button: string, notice: string) {
  // Not awaited here: the page has to be watching before the button is pressed. Awaiting it first
  // would wait for a notice that nothing has caused yet, until the time runs out.
  const appears = app.page.evaluate(
    text =>
      new Promise<void>((resolve, reject) => {
        // Gives an error that names the notice. If the notice has come by then, the promise is
        // settled and this late `reject` does nothing, so the timer is not cleared.
        setTimeout(() => reject(new Error(`"${text}" does not appear`)), 20_000);
        new MutationObserver((_, observer) => {
          // biome-ignore lint/performance/useDomNodeTextContent: it leaves out what is hidden
          if (!document.body.innerText.split('\n').includes(text)) return;
          observer.disconnect();
          resolve();
        }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
      }),
    notice,
  );
  // Both are awaited together, so a failed press is reported at once and not hidden behind the
  // notice's 20 seconds.
  await Promise.all([appears, app.press(button)]);
}

/**
 * Drags from the middle of the element by `down` pixels; a negative number goes up. The 30 steps
 * give the page a run of moves to follow, as a finger would, where a single jump could be missed
 * as a gesture.
 */
async function drag(app: App, from: Locator, down: number) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await from.boundingBox()) ?? {};
  const { mouse } = app.page;
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2, y + height / 2 + down, { steps: 30 });
  await mouse.up();
}

/** The roster's link is on the team tab of those who have the right; a menu entry does as well. */
function offerRosterInMenu(gateway: Gateway) {
  // The menu's answer is replaced as a whole, so Roster is its only entry. Call this before
  // `begin`, so that it is in place when the app asks for the menu.
  const action = { type: 'NAVIGATE', value: 'scheduleScreen', metaData: { screen: 'scheduleNav.roster' } };
  gateway.faults.lie('/globalnav/v2', {
    globalNavs: [{ menuType: 'SUBMENU', title: 'Roster', enabled: true, action }],
  });
}

test('the caption, the calendar and the agenda stay in step', async ({ app, gateway, page }) => {
  // Filled from the first script on, because the listener is there before the page opens.
  const scripts: Promise<string>[] = [];
  page.on('response', response => response.url().endsWith('.js') && scripts.push(response.text()));
  // The test id is a string, so it can be found in built code. Home must do without it, and
  // opening the schedule must fetch it: the calendar's code is loaded only when needed.
  const hasCalendarCode = async () =>
    (await Promise.all(scripts)).some(code => code.includes('calendarHandle'));
  await begin(app, gateway, ana);
  await expect(app.text('9:00am – 5:00pm')).toBeVisible();
  await app.look('home');
  expect(await hasCalendarCode()).toBe(false);
  await openSchedule(app);
  expect(await hasCalendarCode()).toBe(true);
  const header = app.element('weekHeader');
  const calendarHeight = async () => (await app.element('calendar').boundingBox())?.height;

  await expect(dayInAgenda(app, '03-02')).toBeInViewport({ ratio: 1 });
  await expect(app.text(/^Last updated: today at 9:1\dam$/)).toBeInViewport();
  await expect(header).toContainText('Feb 27 - Mar 05');
  await app.look('agenda');

  // The height when closed is what the calendar must come back to, both after a drag and after a
  // day is chosen.
  const closed = await calendarHeight();
  await drag(app, app.element('calendarHandle'), 200);
  await expect(app.element('calendarDay-2027-03-19')).toBeInViewport({ ratio: 1 });
  await app.look('calendar-open');
  // This drag starts on a day and not on the handle, so closing has to work from inside the
  // calendar as well. The caption then still shows the week from before, since no day was chosen.
  await drag(app, app.element('calendarDay-2027-03-16'), -180);
  await expect.poll(calendarHeight).toBe(closed);
  await expect(header).toContainText('Feb 27 - Mar 05');

  await goToDay(app, '03-19');
  // The caption and the hours are separate elements whose texts run together: "Mar 13 - 19" and
  // "38.00 h".
  await expect(header).toHaveText('Mar 13 - 1938.00 h');
  await expect.poll(calendarHeight).toBe(closed);
  await app.look('last-day');

  // The wheel scrolls what lies under the mouse. The distance is far more than the agenda has, so
  // it stops at its first week, and the calendar has to follow to 13 February.
  await app.element('agenda').hover();
  await page.mouse.wheel(0, -10_000);
  await expect(header).toContainText('Feb 13 - 19');
  await expect(app.element('calendarDay-2027-02-13')).toBeInViewport({ ratio: 1 });
  await app.look('first-day');

  const today = await goToDay(app, '03-02');
  // Opening a shift would stop the agenda wherever it is on its way.
  const topOf = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN;
  // Today must come to rest within 80 pixels of the agenda's top. An element without a box gives
  // NaN, which is not less than 80, so the poll goes on.
  await expect.poll(async () => (await topOf(today)) - (await topOf(app.element('agenda')))).toBeLessThan(80);
  // Zero over 300 ms means that the scrolling has ended. NaN does not pass for zero either.
  const distanceMoved = async () => {
    const before = await topOf(today);
    await page.waitForTimeout(300);
    return (await topOf(today)) - before;
  };
  await expect.poll(distanceMoved).toBe(0);
  await today.getByTestId('CLICKABLE_SHIFT').click();
  await expect(app.text('Meal')).toBeVisible();
  await expect(app.text(/^Modified by Dev Patel:/)).toBeVisible();
  await app.look('shift-details');
  await app.element('availSwapsButton').click();
  await expect(app.text('Shift is not eligible for swap')).toBeVisible();
  await app.look('too-close');

  // Two steps back, from the swaps to the shift and from the shift to the agenda, which must still
  // be where it was left.
  await goBack(app);
  await expect(app.text('Shift is not eligible for swap')).toBeHidden();
  await goBack(app);
  await expect(today).toBeInViewport({ ratio: 1 });
  await expect(header).toContainText('Feb 27 - Mar 05');
});

test('two people swap shifts, and both schedules change', async ({ app, gateway, browser }) => {
  test.slow();
  // Each has one shift, on different days, so after the swap each day tells plainly who works it.
  gateway.time.setSchedule(ana, [{ start: '2027-03-08 09:00', end: '2027-03-08 17:00' }]);
  gateway.time.setSchedule(ben, [{ start: '2027-03-10 12:00', end: '2027-03-10 18:00' }]);
  gateway.company.messages.remove(ana, 5001);
  // The devices start side by side to save time. Only Ben's is returned by its call; Ana's is the
  // `app` of the test.
  const [bens] = await Promise.all([secondDevice(browser, gateway, ben), begin(app, gateway, ana)]);

  // Starts in the agenda and ends at the list of requests. It runs twice: the first request is
  // withdrawn and the second is accepted, so a cancelled request must not stand in the way of a
  // new one.
  async function askBen() {
    await (await goToDay(app, '03-08')).getByLabel('Shift options').click();
    await app.look('action-sheet');
    await app.press('Swap Shift');
    await app.element('calendarDay-2027-03-06').waitFor();
    // Ben's shift is on the 10th and may lie below the edge of the screen, so it only has to exist
    // until that day is chosen.
    await expect(app.text('Ben Oka')).toBeAttached();
    await app.element('calendarDay-2027-03-10').click();
    await expect(app.text('Wednesday, March 10')).toBeInViewport();
    await app.look('available-swaps');
    await app.text('Ben Oka').click();
    await expect(app.text('You will lose 1.50 h by picking up this shift.')).toBeVisible();
    await app.look('swap-request');
    await pressForNotice(app, 'Submit', 'Request submitted successfully!');
    await expect(app.text('Shift swap with Ben')).toBeInViewport();
  }

  await openSchedule(app);
  await askBen();
  await app.look('my-requests');
  await app.press('View Details');
  await app.look('swap-pending');
  await pressForNotice(app, 'Cancel request', 'Request cancelled successfully!');
  await expect(app.text('Shift swap with Ben')).toBeHidden();
  // The list of requests is a tab beside the agenda, and `askBen` needs the agenda.
  await app.page.getByRole('tab', { name: 'My Schedule' }).click();
  await askBen();

  await bens.element('inbox').click();
  await expect(bens.text('This flag lets you know a request is waiting for your response')).toBeVisible();
  await bens.look('inbox-hint');
  await bens.press(/^Got it/i);
  await bens.look('inbox');
  await bens.text('Swap shifts with Ana?').click();
  // The counterpart of what Ana was told: her loss of 1.50 h is his gain.
  await expect(bens.text('You will gain 1.50 h by picking up this shift.')).toBeVisible();
  await bens.look('swap-answer');
  await bens.press('Accept');
  await expect(bens.tabs).toBeVisible();
  await expect(bens.text('Swap shifts with Ana?')).toBeHidden();
  await openSchedule(bens);
  // The shifts have changed hands: Ben has Ana's 9 to 5 on the 8th and is free on the 10th. Ana's
  // device is checked for the reverse below.
  await expect(dayInAgenda(bens, '03-08')).toContainText('9:00am – 5:00pm');
  await expect(dayInAgenda(bens, '03-10')).toContainText('Not scheduled');

  await goBack(app);
  await app.element('inbox').click();
  await app.text('Ben accepted your shift swap').click();
  await expect(app.text(/^Approved: 03\/02\/27/)).toBeVisible();
  await app.look('swap-approved');
  await goBack(app);
  await openSchedule(app);
  await expect(dayInAgenda(app, '03-10')).toContainText('12:00pm – 6:00pm');
  await expect(dayInAgenda(app, '03-08')).toContainText('Not scheduled');
  await bens.page.context().close();
});

test('of two who pick up the same shift, the faster gets it', async ({ app, gateway, browser }) => {
  test.slow();
  // With empty schedules neither has a shift that could clash with the one on offer, and the
  // week's hours come from that shift alone.
  for (const person of [ana, ben]) gateway.time.setSchedule(person, []);
  const [bens] = await Promise.all([secondDevice(browser, gateway, ben), begin(app, gateway, ana)]);

  // Stops at the question, before anything is sent. Both devices get this far before either says
  // Yes, so Ben's page still offers the shift when Ana has taken it.
  async function chooseShift(device: App) {
    await openSchedule(device);
    await (await goToDay(device, '03-07')).getByText('View available shifts (2)').click();
    await device.page.getByRole('radio', { name: /Cashier/ }).click();
    await device.press('Pick up shift');
    await expect(device.text('Are you sure you’d like to pick up the Cashier shift?')).toBeVisible();
  }
  await chooseShift(bens);
  await chooseShift(app);
  await app.look('confirm');

  await pressForNotice(app, 'Yes', 'New shift has been picked up.');
  await expect(dayInAgenda(app, '03-07')).toContainText('5:00pm – 9:00pm');
  await expect(dayInAgenda(app, '03-07')).toBeInViewport();
  // "Mar 06 - 12" and "4.00 h" run together. The four hours are the new shift, 5:00pm to 9:00pm.
  await expect(app.element('weekHeader')).toHaveText('Mar 06 - 124.00 h');
  await app.look('picked-up');

  await pressForNotice(bens, 'Yes', TOO_LATE);
  await bens.look('too-late');
  await bens.page.context().close();
});

test('with the service down the schedule comes from the device, but not for the next person', async ({
  app,
  gateway,
  page,
}) => {
  await begin(app, gateway, ana);
  await openSchedule(app);
  await expect(dayInAgenda(app, '03-02')).toContainText('9:00am – 5:00pm');

  // The fault lasts until `mend` is called, so it covers Ana's restart and Ben's sign-in alike.
  const mend = gateway.faults.fail(ASSIGNED);
  // The gateway and the page have a clock each, and both move to about 9:55. "Last updated" must
  // still say 9:1x, the time of the saved copy and not of the failed attempt.
  gateway.clock.advance(45 * MINUTE);
  await page.clock.fastForward(45 * MINUTE);
  await app.restartAndUnlock();
  await expect(
    app.text(/^Could not load the latest schedule\.\s+Last updated: today at 9:1\dam$/),
  ).toBeVisible();
  await app.look('home-backup');
  await openSchedule(app);
  await expect(app.text('Failed to load schedule')).toBeInViewport();
  await expect(dayInAgenda(app, '03-02')).toContainText('9:00am – 5:00pm');
  await app.look('backup');

  await goBack(app);
  await app.signOut();
  // The same device and the same fault, but nothing has been saved for Ben. He must see the
  // failure and not Ana's shifts, such as her Stocking Associate one.
  await app.signIn(ben);
  await expect(app.text("Could not load today's schedule.")).toBeVisible();
  await app.look('home-failed');
  await openSchedule(app);
  await expect(app.text('Failed to load schedule')).toBeVisible();
  await expect(app.text('Stocking Associate')).toBeHidden();
  await app.look('failed');

  mend();
  // The failure is lifted first. The answer is then held back until `answer` is called, which
  // keeps the loading state still for as long as the checks need.
  const answer = gateway.faults.hold(ASSIGNED);
  await app.press('Refresh');
  await expect(app.button('Refresh')).toBeDisabled();
  await app.look('loading');
  answer();
  await expect(dayInAgenda(app, '03-02')).toContainText('Cashier');
});

test('approved time off takes the place of a shift, and a request stands beside one', async ({
  app,
  gateway,
}) => {
  const { timeOff } = gateway.time;
  // From here on requests wait for an answer. Both days are asked for, 480 minutes each, and only
  // 2 March is approved.
  timeOff.holdAnswers();
  for (const day of ['2027-03-02', '2027-03-03'])
    timeOff.add(ana, { day, tcode: 'tcode:12281', minutes: 480, reason: 1020 });
  timeOff.answer(ana, '2027-03-02');
  await begin(app, gateway, ana);
  await app.text('Paid Time Off (PTO)').scrollIntoViewIfNeeded();
  await app.look('home-time-off');
  await openSchedule(app);

  // The waiting request is listed after the shift in the same day. On the approved day the time
  // off comes straight after "Today", with no shift between, and 480 minutes read as 8.00 h.
  await expect(dayInAgenda(app, '03-03')).toContainText(/Stocking Associate.*Paid Time Off/);
  await expect(dayInAgenda(app, '03-02')).toContainText(/TodayPaid Time Off \(PTO\)8\.00 h/);
  await app.look('time-off');
});

test('an associate reads their availability', async ({ app, gateway }) => {
  await begin(app, gateway, ana);
  await app.element('me').click();
  await app.button('View details').scrollIntoViewIfNeeded();
  await app.look('me');
  await app.press('View details');
  await expect(app.text('Effective as of Korvani Week 37')).toBeVisible();
  await app.look('availability');

  // Another availability, dated 10 April, with weeks that differ: two ranges in one day at first,
  // then other hours once Week 2 is chosen.
  await app.text('04/10/27').click();
  await expect(app.text(/^6:00am – 11:00am\s+4:00pm – 10:00pm$/)).toBeVisible();
  await app.look('future');
  await app.page.getByRole('radio', { name: 'Week 2' }).click();
  await expect(app.text('9:00am – 5:30pm')).toBeVisible();
});

test("a home-office user views an associate's schedule", async ({ app, gateway, page }) => {
  await begin(app, gateway, homeOffice);
  await app.press('Edit Impersonation');
  await page.getByLabel('Associate number').fill(ben.qin);
  await page.getByLabel('Store number').fill('100');
  await app.look('editor');
  await app.press('View schedule');

  await expect(app.text('Cashier')).toBeVisible();
  await app.look('viewing');
  // The choice of whose schedule to view has to outlive a restart: Ben's Cashier shift must still
  // be there.
  await app.restartAndUnlock();
  await openSchedule(app);
  await expect(dayInAgenda(app, '03-02')).toContainText('Cashier');
});

test.describe('on a device two hours ahead of the store', () => {
  test.use({ timezoneId: 'America/Halifax' });

  test("the schedule goes by the store's day and hours", async ({ app, gateway }) => {
    // On the device, two hours ahead, it is already 00:10 on Thursday the 4th. "Today" must still
    // be Wednesday the 3rd, as it is at the store.
    gateway.clock.set('2027-03-03T22:10:00-06:00');
    // A night shift ends on the next date: 3 gives 03-03 22:30 to 03-04 06:30. The zero is written
    // into the dates, so `day` can be 8 at most.
    const nightFrom = (day: number) => ({ start: `2027-03-0${day} 22:30`, end: `2027-03-0${day + 1} 06:30` });
    gateway.time.setSchedule(ana, [nightFrom(3), nightFrom(8)]);
    gateway.time.setSchedule(ben, [nightFrom(7)]);
    await begin(app, gateway, ana);
    await expect(app.text('10:30pm – 6:30am')).toBeVisible();
    await app.look('zone-home');

    await openSchedule(app);
    await expect(dayInAgenda(app, '03-03')).toHaveText(/^WED3Today.*10:30pm – 6:30am/);
    await expect(app.text(/^Last updated: today at 10:1\dpm$/)).toBeInViewport();
    await app.look('zone-agenda');
    await (await goToDay(app, '03-08')).getByLabel('Shift options').click();
    await app.press('Swap Shift');
    // Ben's shift is filed under the 7th, the store's date. By the device's clock it would begin
    // at 00:30 on the 8th.
    await app.element('SHIFT-2027-03-07-0').waitFor();
    await app.text('Ben Oka').click();
    await expect(app.text('Sunday, Mar 7')).toBeVisible();
    await expect(app.text('10:30pm – 2:30am')).toBeVisible();
    await app.look('zone-swap');
  });
});

/**
 * Puts a gateway with 400 staff in place of the usual one, for tests declared with `largeStore`.
 * What follows `use` runs when the test is over, so the gateway is closed even after a failure.
 */
const largeStore = test.extend({
  gateway: async ({ webFolder }, use) => {
    const gateway = await createGateway({ webFolder, staffCount: 400 });
    gateway.clock.set(TUESDAY);
    await use(gateway);
    await gateway.close();
  },
});

largeStore(
  "a roster of 400 renders the rows near the screen, and leads to a colleague's weeks",
  async ({ app, gateway, page }) => {
    offerRosterInMenu(gateway);
    await begin(app, gateway, manager);
    await app.chooseInMenu('Roster');
    const rows = page.getByTestId(/^associateCard_/);
    await expect(rows.getByLabel('Clocked in', { exact: true }).first()).toBeVisible();
    await app.look('roster');

    await app.element('roster').hover();
    // Rows are added as the roster scrolls, so each try turns the wheel further and gives card 400
    // a moment to come into being.
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(app.element('associateCard_400')).toBeAttached({ timeout: 200 });
    }).toPass({ intervals: [50] });
    // The way down passed hundreds of rows, so those left behind must have been taken out of the
    // page again.
    await expect.poll(() => rows.count()).toBeLessThan(100);

    // Set before tomorrow's roster is asked for, and lifted before the retry, so the same button
    // press fails once and the retry succeeds.
    const mend = gateway.faults.fail('/Read-Orchestrator/');
    await app.element('rosterTomorrowButton').click();
    await expect(app.text("Unable to load tomorrow's roster.")).toBeVisible();
    await app.look('roster-failed');
    mend();
    await app.element('rosterRetry').click();
    await app.element('associateCard_0').click();
    await dayInAgenda(app, '03-03').getByTestId('CLICKABLE_SHIFT').first().waitFor();
    await app.look('colleague');
    await dayInAgenda(app, '03-03').getByTestId('CLICKABLE_SHIFT').first().click();
    await expect(app.text('Shift schedule')).toBeVisible();
    // A hidden button is also one that has not been drawn yet, so the line above first waits for
    // the shift's details.
    await expect(app.element('availSwapsButton')).toBeHidden();
  },
);

test.describe('in Spanish on a small screen', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('the schedule, a swap, open shifts, availability and the roster', async ({ app, gateway }) => {
    offerRosterInMenu(gateway);
    await begin(app, gateway, ana);
    await app.element('ViewScheduleButton').scrollIntoViewIfNeeded();
    await app.look('es-home');
    await openSchedule(app);
    // In Spanish the day stands before the month.
    await expect(app.element('weekHeader')).toContainText('27 Feb - 05 Mar');
    await expect(dayInAgenda(app, '03-02')).toBeInViewport();
    await app.look('es-agenda');

    const monday = await goToDay(app, '03-08');
    await monday.getByLabel('Opciones del turno').first().click();
    await app.press('Swap Shift');
    // Any date will do here, as long as there is a first shift to choose.
    await app.element(/^SHIFT-.*-0$/).waitFor();
    await app.look('es-swaps');
    await app.element(/^SHIFT-.*-0$/).click();
    await app.look('es-request');
    await app.press('Enviar');
    await expect(app.text('Solicitudes actuales')).toBeInViewport();
    await app.look('es-requests');

    await app.page.getByRole('tab', { name: 'Mi horario' }).click();
    await app.text(/^Ver turnos disponibles/).click();
    await app.page.getByRole('radio', { name: /Personal Shopper/ }).click();
    await app.look('es-open-shifts');
    await app.press('Tomar turno');
    await app.look('es-confirm');
    // The notice is looked for in Spanish, again as a whole line.
    await pressForNotice(app, 'Sí', 'Tomaste un turno nuevo.');
    await goBack(app);

    await app.element('me').click();
    await app.press('Ver detalles');
    await app.text('04/10/27').scrollIntoViewIfNeeded();
    await app.look('es-availability');
    await goBack(app);

    await app.chooseInMenu('Roster');
    await expect(app.element('associateCard_0')).toBeVisible();
    await app.look('es-roster');
  });

  // The name has to fit a roster row on a screen 320 pixels wide.
  test('a long name', async ({ app, gateway }) => {
    offerRosterInMenu(gateway);
    await begin(app, gateway, otherStore);
    await app.chooseInMenu('Roster');
    await expect(app.element('associateCard_0')).toContainText('Maximiliana');
    await app.look('es-long-name');
  });
});
