/*
 * Drives the time-off screens as an hourly worker and checks what the app shows against what the
 * gateway holds. Each test first sets the gateway's state, faults or config, then calls
 * beginFriday and startRequest, so whatever is set before them is in force when the screens first
 * load. A call to gateway.faults.fail returns a function that ends the fault, and the retry steps
 * call it before pressing the button again.
 */
import { type App, expect, people, test } from './support';
import { beginFriday } from './support/workday';

test.use({ timezoneId: 'America/New_York' });

const SUBMIT = 'linked/ptoRqst';

async function startRequest(app: App) {
  await app.element('me').click();
  await app.element('onTimeOffRequests').click();
  await app.element('torRequest').click();
}

const choose = (app: App, name: string) => app.page.getByRole('radio', { name, exact: true }).click();

test('of three days off one fails: the review, the balance, the schedule and the inbox tell the same', async ({
  app,
  gateway,
  page,
}) => {
  await beginFriday(app, gateway);
  await startRequest(app);
  await expect(app.element('balance.pto')).toHaveText('56');
  // The days are pressed out of calendar order, so the sorted line below cannot simply echo the
  // order of the presses.
  for (const day of [17, 15, 16]) await app.press(new RegExp(`March ${day}, 2027`));
  await expect(app.text('Dates selected: 03/15, 03/16, 03/17')).toBeVisible();
  await app.look('1 days');
  await app.press('Continue');

  await expect(app.text('Monday, March 15')).toBeVisible();
  await app.look('2 first day');
  await app.element('selectedHour').click();
  // Keeps the whole hours of the current value; the drag distance is reckoned from them, so the
  // test does not fix the length of the shift.
  const hours = Number.parseInt((await app.element('selectedHour').textContent()) ?? '', 10);
  // The drag works with raw viewport coordinates, so the wheel has to be fully on screen before
  // its box is measured.
  await expect(app.element('wheel.hours')).toBeInViewport({ ratio: 1 });
  await app.element('wheel.hours').hover();
  const { x = 0, y = 0 } = (await app.element('wheel.hours').boundingBox()) ?? {};
  await page.mouse.move(x + 30, y + 20);
  await page.mouse.down();
  // One hour is 20 pixels, and dragging down lowers the value: from 8 hours the pointer travels (8
  // - 4) * 20 = 80 pixels.
  await page.mouse.move(x + 30, y + 20 + (hours - 4) * 20, { steps: 5 });
  await page.mouse.up();
  await expect(app.element('selectedHour')).toHaveText(/^4\./);
  await app.element('wheel.minutes').click({ position: { x: 30, y: 165 } });
  await expect(app.element('selectedHour')).toHaveText('4.50 h');
  await app.look('3 wheels');
  await app.press('Done');
  await choose(app, 'Paid Time Off (PTO)');
  await choose(app, 'Vacation');
  await app.element('torAllDays').click();
  await app.look('4 choices');

  // Matches on the body as well as the path, so the 16th fails while requests for the 15th and
  // 17th go through.
  gateway.faults.fail(
    ({ path, body }) => path.endsWith(SUBMIT) && JSON.stringify(body).includes('StartDate":"2027-03-16'),
  );
  await app.press('Submit all');
  await expect(
    app.text('Some days were not submitted due to technical issues. Please try again.'),
  ).toBeVisible();
  await expect(page.getByText(/Submission failed/)).toHaveCount(1);
  await expect(app.text('Time off requests submitted!')).toBeHidden();
  await app.look('5 review');
  const pending = gateway.time.timeOff.requestsOf(people.hourly).filter(({ status }) => status === 'PENDING');
  expect(pending.map(({ day }) => day)).toEqual(['2027-03-15', '2027-03-17']);

  await app.element('closeTor').click();
  await expect(app.text('Wednesday, March 17')).toBeVisible();
  await expect(app.text('Tuesday, March 16')).toBeHidden();
  await app.look('6 my requests');
  await expect(page.getByTestId('agendaDay-2027-03-17')).toContainText('Paid Time Off (PTO)');

  await app.element('torRequest').click();
  // 56 - 2 * 4.5 = 47: the two stored days count against the balance, the failed one does not.
  await expect(app.element('balance.pto')).toHaveText('47');
  // This day already has a pending request from the first round, which is what brings up the
  // override question.
  await app.press(/March 15, 2027/);
  await app.press('Continue');
  await expect(app.text('Request override')).toBeVisible();
  await app.look('7 override');
  await app.press('Reselect dates');

  gateway.time.timeOff.answer(people.hourly, '2027-03-17', 'No Coverage');
  await app.restartAndUnlock();
  await app.element('inbox').click();
  // Waits for the picture to finish loading, so that the look below does not catch a half-loaded
  // row.
  await expect(app.element('touchableOpacity').first().locator('img')).toHaveJSProperty('complete', true);
  await app.look('8 inbox');
  await app.text('Your time off on Mar 17 was rejected').click();
  await expect(app.text('Rejected by Grace Nowak: No Coverage')).toBeVisible();
  // The time is the store's, not that of the browser, which runs an hour ahead in New York. The
  // last digit is left open because the clock may move on during the test.
  await expect(app.text(/03\/12\/27 04:0\dpm \(CST\)/)).toBeVisible();
  await app.look('9 answer');
});

test("the service's own tables name the requests and offer the reasons, also after a failure", async ({
  app,
  gateway,
}) => {
  gateway.remoteConfig.change('tor', { loadJoinDataFromLocal: false });
  const mend = gateway.faults.fail('linked/timeoffReason');
  await beginFriday(app, gateway);
  await startRequest(app);
  await app.press(/March 15, 2027/);
  await app.press('Continue');
  await choose(app, 'Protected Paid Time Off (PPTO)');
  await expect(app.page.getByRole('button', { name: 'Try again' })).toBeVisible();
  mend();
  await app.press('Try again');
  await choose(app, 'Family Care');
  await app.press('Submit');
  await app.element('closeTor').click();

  await expect(app.text('Rejected by Grace Nowak: No Coverage')).toBeVisible();
  await expect(app.text('Family Care')).toBeVisible();
  // The reasons table is left out because its failure forces a second request; these three must be
  // fetched exactly once.
  for (const table of ['tofftyp', 'timeoffStatus', 'validateRsn'])
    expect(gateway.requests(`linked/${table}`)).toHaveLength(1);
});

test.describe('on a small Spanish device', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 640 } });

  test('a night shift is taken off, after balances that failed at first', async ({ app, gateway }) => {
    // The shift crosses midnight, so March 16 owns just its first part, shown further down as
    // 10:00pm - 11:59pm.
    gateway.time.setSchedule(people.hourly, [{ start: '2027-03-16 22:00', end: '2027-03-17 04:00' }]);
    const mend = gateway.faults.fail('linked/balances');
    await beginFriday(app, gateway);
    await startRequest(app);
    await expect(app.text('No se pudieron cargar tus saldos.')).toBeVisible();
    await app.look('1 failed');
    mend();
    await app.press('Intentar de nuevo');
    await expect(app.element('balance.pto')).toHaveText('56');
    await app.press(/\b16 de marzo/i);
    await app.look('2 days');
    await app.element('torContinue').click();
    await expect(app.text('10:00pm - 11:59pm')).toBeVisible();
    await app.look('3 night');
    await choose(app, 'Tiempo libre sin pago');
    await choose(app, 'Obligaciones familiares');
    await app.look('4 reasons');
    await app.press('Enviar');
    await expect(app.text('¡Se enviaron tus solicitudes de tiempo libre!')).toBeVisible();
    await app.look('5 review');
  });
});
