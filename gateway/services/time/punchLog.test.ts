/*
 * Checks how the punch log shows days and how edits change the card behind it. Punches are made at
 * the store clock or come from the ledger's default weeks, edits go in over HTTP, and the result
 * is read as hours per day or from the card itself. The clock stands at 13:00 on Friday 12 March
 * 2027, and the expected hours depend on that date. The last group covers requests for time off
 * and their effect on the balance.
 */
import { people } from '../../company';
import { SERVICES } from '../../desk';
import { gatewayForEachTest } from '../../testing';
import { type PunchKind, storeTime } from './timeCard';

const { gateway, call } = gatewayForEachTest();
const { hourly, colleague } = people;

const ROOT = `${SERVICES}/punch/microservice/v1`;
const LINKED = `${SERVICES}/ymk/rest/v1/linked`;
const headers = { 'x-qin': hourly.qin, qin: hourly.qin };

// A Friday: Wednesday lacks its clock out, and Tuesday has been adjusted.
beforeEach(() => gateway().clock.set('2027-03-12T13:00:00-06:00'));

/**
 * Months count from 0 here, so month 2 is March. The summary has one entry for each day, which
 * puts the 10th at index 9.
 */
async function dayOf(day: number) {
  const { body } = await call(`${ROOT}/punchLog/summary?month=2&year=2027&timeZone=America-Chicago`, {
    headers,
  });
  return body.summary[day - 1];
}

/**
 * In these tests 01 is a clock in and 02 a clock out. With a former time the change moves the
 * punch that stood there; without one it adds a punch.
 */
type Change = readonly [punchType: string, time: string, formerTime?: string];

/**
 * A time without a date falls on the edited day: "17:30" on 03-10 becomes
 * 2027-03-10T17:30:00-06:00. "03-12T06:00" brings its own date, and "23:59:59", eight characters
 * long, already has its seconds. The fixed offset suits Chicago until daylight saving begins on 14
 * March, after the days edited here.
 */
function edit(date: string, changes: readonly Change[], reasonName = 'ETARS_BADGE_NOT_AVAILABLE') {
  const at = (time: string) =>
    `2027-${time.includes('T') ? time : `${date}T${time}`}${time.length === 8 ? '' : ':00'}-06:00`;
  const punches = changes.map(([punchType, time, former]) => ({
    actionType: former ? 'edit' : 'create',
    currentPunchTime: former && at(former),
    newPunchTime: at(time),
    punchType,
    siteNumber: 100,
  }));
  return call(`${ROOT}/punches`, {
    method: 'PUT',
    headers,
    body: { date: at('00:00'), punches, reasonName, timeZone: 'America/Chicago' },
  });
}

// Wednesday has a clock in at 9:00 and a meal from 13:00 to 13:30, so 4 hours count while the end
// is open. A clock out at 17:30 adds the 4 hours after the meal. Thursday keeps its own 9:00 to
// 14:00.
test('a forgotten clock out does not run on into the next day, and counts once it is added', async () => {
  expect([await dayOf(10), await dayOf(11)]).toMatchObject([
    { numHoursWorked: 4 },
    { numHoursWorked: 5, shifts: [{}] },
  ]);
  await edit('03-10', [['02', '17:30']]);
  expect(await dayOf(10)).toMatchObject({ numHoursWorked: 8 });
});

// The 11th holds the default shift from 9:00 to 14:00, which the rows on that day collide with.
// The first row is half an hour ahead of the gateway's clock.
test.each<[string, string, Change[], string]>([
  ['in the future', '03-12', [['01', '13:30']], 'futurePunchError'],
  ['before its clock in', '03-10', [['02', '08:00']], 'previousPunchError'],
  ['that would end the shift before its own', '03-11', [['02', '02:00', '14:00']], 'previousPunchError'],
  [
    'inside another shift',
    '03-11',
    [
      ['01', '10:00'],
      ['02', '11:00'],
    ],
    'previousPunchError',
  ],
  ['that is half a meal', '03-11', [['05', '11:00']], 'missingMealEnd'],
  [
    'on a day that is paid',
    '02-20',
    [
      ['01', '20:00'],
      ['02', '21:00'],
    ],
    'OldPunches',
  ],
])('a punch %s is refused', async (_, date, changes, reason) => {
  const { status, body } = await edit(date, changes);
  expect([status, body.clockError.bodyText1]).toEqual([400, expect.stringContaining(reason)]);
});

// The person's last punch was yesterday's clock out; the added clock in becomes the last one and
// turns the status to 1.
test('an edit of today changes the clock status', async () => {
  await edit('03-12', [['01', '09:00']]);
  expect(gateway().time.storePunchOf(hourly)).toMatchObject({ clockStatus: '1' });
});

// The hours are split at midnight, 2 before and 3 after. The first punch settles the default shift
// on the day before it, the 10th, so no daytime hours are left on the 11th.
test('a night shift has its hours on both days', async () => {
  gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-11 22:00');
  gateway().time.punchAtStoreClock(hourly, 'clockOut', '2027-03-12 03:00');
  expect([await dayOf(11), await dayOf(12)]).toMatchObject([{ numHoursWorked: 2 }, { numHoursWorked: 3 }]);
});

// The 7th and 8th are days off in the default weeks, so the new shift is all that counts on them.
test('a night shift can be added to the day on which it begins', async () => {
  await edit('03-07', [
    ['01', '22:00'],
    ['02', '03-08T03:00'],
  ]);
  expect([await dayOf(7), await dayOf(8)]).toMatchObject([{ numHoursWorked: 2 }, { numHoursWorked: 3 }]);
});

// The former time 23:59:59 names the clock out that the log shows at the end of the 11th. From
// 9:00 to 22:50 makes 13.83 hours; moved to 6:00 the next morning, the shift has 15 hours before
// midnight and 6 after, and the real clock out at 7:00 no longer counts.
test.each<[string, Change, number[], string]>([
  ['was forgotten', ['02', '17:00', '23:59:59'], [8, 0], ''],
  ['came in the morning', ['02', '22:50', '23:59:59'], [13.83, 0], '03-12 07:00'],
  ['came in the morning, and is moved', ['02', '03-12T06:00', '23:59:59'], [15, 6], '03-12 07:00'],
])(
  'a clock out that the system generated because the real one %s can be corrected',
  async (_, change, hours, clockOut) => {
    gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-11 09:00');
    if (clockOut) gateway().time.punchAtStoreClock(hourly, 'clockOut', `2027-${clockOut}`);
    expect((await dayOf(11)).shifts[0].clockOut).toMatchObject({ source: 'System Generated' });

    expect(await edit('03-11', [change])).toMatchObject({ status: 200 });
    // Rounded to hundredths, since 13 hours and 50 minutes have no short decimal.
    const worked = [await dayOf(11), await dayOf(12)].map(day => Math.round(day.numHoursWorked * 100) / 100);
    expect(worked).toEqual(hours);
  },
);

/**
 * The time is a day of March 2027 and a store time, such as "11 09:00".
 */
type Made = readonly [kind: PunchKind, time: string];

// Each row gives the edited day, the punches made at the clock, the changes sent, and how the card
// must end. The former times 00:00 and 23:59:59 name generated punches at the edges of a day,
// which are not among those made at the clock. The rows settle whether a corrected time moves the
// real punch of that shift or adds another beside it.
test.each<[string, string, Made[], Change[], Made[]]>([
  [
    'clock in that gets a time on its own day begins a new shift',
    '03-12',
    [
      ['clockIn', '11 09:00'],
      ['clockOut', '12 09:01'],
    ],
    [
      ['01', '09:01', '00:00'],
      ['02', '12:02', '09:01'],
    ],
    [
      ['clockIn', '11 09:00'],
      ['clockIn', '12 09:01'],
      ['clockOut', '12 12:02'],
    ],
  ],
  [
    'clock in that gets a time between begins a new shift there',
    '03-12',
    [
      ['clockIn', '10 22:00'],
      ['clockOut', '12 06:30'],
    ],
    [['01', '03-11T22:00', '00:00']],
    [
      ['clockIn', '10 22:00'],
      ['clockIn', '11 22:00'],
      ['clockOut', '12 06:30'],
    ],
  ],
  [
    "clock in that gets a time on the shift's first day is that one's",
    '03-12',
    [
      ['clockIn', '11 22:20'],
      ['clockOut', '12 06:30'],
    ],
    [['01', '03-11T22:00', '00:00']],
    [
      ['clockIn', '11 22:00'],
      ['clockOut', '12 06:30'],
    ],
  ],
  [
    "clock in that is hardly later than the shift's own is still that one's",
    '03-12',
    [
      ['clockIn', '11 23:47'],
      ['clockOut', '12 06:30'],
    ],
    [['01', '00:07', '00:00']],
    [
      ['clockOut', '10 14:00'],
      ['clockIn', '12 00:07'],
      ['clockOut', '12 06:30'],
    ],
  ],
  [
    'clock in that comes long after the first one begins a new shift, on the same day, too',
    '03-12',
    [
      ['clockIn', '11 07:54'],
      ['clockOut', '12 04:42'],
    ],
    [['01', '03-11T21:56', '00:00']],
    [
      ['clockIn', '11 07:54'],
      ['clockIn', '11 21:56'],
      ['clockOut', '12 04:42'],
    ],
  ],
  [
    'clock out leaves the next one to the next shift',
    '03-10',
    [
      ['clockIn', '10 09:00'],
      ['clockOut', '11 14:00'],
    ],
    [['02', '17:00', '23:59:59']],
    [
      ['clockIn', '10 09:00'],
      ['clockOut', '10 17:00'],
      ['clockOut', '11 14:00'],
    ],
  ],
  [
    'clock out after midnight leaves the next one to the next night',
    '03-09',
    [
      ['clockIn', '09 21:05'],
      ['mealStart', '10 00:53'],
      ['mealEnd', '10 01:50'],
      ['clockOut', '11 07:06'],
    ],
    [['02', '03-10T05:28', '23:59:59']],
    [
      ['clockIn', '09 21:05'],
      ['mealStart', '10 00:53'],
      ['mealEnd', '10 01:50'],
      ['clockOut', '10 05:28'],
      ['clockOut', '11 07:06'],
    ],
  ],
  [
    'clock out leaves the meal to the next shift, which nobody has ended yet',
    '03-11',
    [
      ['clockIn', '11 09:00'],
      ['mealStart', '12 12:00'],
    ],
    [['02', '17:00', '23:59:59']],
    [
      ['clockIn', '11 09:00'],
      ['clockOut', '11 17:00'],
      ['mealStart', '12 12:00'],
    ],
  ],
  [
    'clock out takes the place of one that was made on arrival',
    '03-10',
    [
      ['clockIn', '10 09:00'],
      ['clockOut', '11 09:02'],
      ['clockIn', '11 15:00'],
    ],
    [['02', '17:00', '23:59:59']],
    [
      ['clockIn', '10 09:00'],
      ['clockOut', '10 17:00'],
      ['clockIn', '11 15:00'],
    ],
  ],
  [
    'clock out stands for the one behind a meal',
    '03-11',
    [
      ['clockIn', '11 22:00'],
      ['mealStart', '12 02:00'],
      ['mealEnd', '12 02:30'],
      ['clockOut', '12 06:30'],
    ],
    [['02', '03-12T06:10', '23:59:59']],
    [
      ['clockIn', '11 22:00'],
      ['mealStart', '12 02:00'],
      ['mealEnd', '12 02:30'],
      ['clockOut', '12 06:10'],
    ],
  ],
])('a generated %s', async (_, date, made, changes, expected) => {
  // The punches must be listed in order of time: the ledger refuses one that is earlier than the
  // last, and the store clock then throws.
  for (const [kind, time] of made) gateway().time.punchAtStoreClock(hourly, kind, `2027-03-${time}`);
  expect(await edit(date, changes)).toMatchObject({ status: 200 });
  // Compares just the end of the card, as long as the expected list. A real punch wrongly left in
  // place would shift this window and fail the row; that is why one row begins with the clock out
  // of the 10th.
  const card = gateway().time.punchesOf(hourly).slice(-expected.length);
  expect(card.map(({ kind, time }) => [kind, storeTime(hourly, time).format('DD HH:mm')])).toEqual(expected);
});

test('a shift without its beginning is shown, and has its hours once that is entered', async () => {
  for (const [kind, time] of [
    ['clockIn', '10 09:00'],
    ['mealStart', '11 12:00'],
    ['mealEnd', '11 12:30'],
    ['clockOut', '11 17:00'],
  ] as const)
    gateway().time.punchAtStoreClock(hourly, kind, `2027-03-${time}`);
  // Ending the first shift at 17:00 on the 10th leaves the meal and the clock out of the 11th
  // without a clock in.
  await edit('03-10', [['02', '17:00', '23:59:59']]);
  // Just the time after the meal counts, 12:30 to 17:00. The missing clock in is shown with a null
  // time, and 23:00 UTC is 17:00 at the store.
  expect(await dayOf(11)).toMatchObject({
    numHoursWorked: 4.5,
    shifts: [{ clockIn: { punchTime: null }, clockOut: { punchTime: '2027-03-11T23:00:00.000Z' } }],
  });
  // Entering 9:00 adds the 3 hours before the meal, 7.5 in all.
  await edit('03-11', [['01', '09:00']]);
  expect([await dayOf(10), await dayOf(11)]).toMatchObject([{ numHoursWorked: 8 }, { numHoursWorked: 7.5 }]);
});

test('a clock in can be moved over midnight, either way', async () => {
  gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-11 23:52');
  gateway().time.punchAtStoreClock(hourly, 'clockOut', '2027-03-12 06:00');
  // Once its clock in is at midnight, the shift belongs wholly to the 12th, so the edited day
  // comes back empty.
  expect(await edit('03-11', [['01', '03-12T00:00', '23:52']])).toMatchObject({ body: { shifts: [] } });
  // Here 00:00 is the real clock in that the previous edit put there. Moved to 23:30, it leaves
  // half an hour on the 11th.
  await edit('03-12', [['01', '03-11T23:30', '00:00']]);
  expect([await dayOf(11), await dayOf(12)]).toMatchObject([{ numHoursWorked: 0.5 }, { numHoursWorked: 6 }]);
});

describe('time off', () => {
  // Asks for a single day, so start and end are the same midnight. The quantity is in minutes, and
  // the employee reference is the qin behind the prefix 7.
  const ask = (day: string, timeoffMinQty: number, qin: string = hourly.qin) => {
    const midnight = `${day}T00:00:00`;
    const node = {
      emp: `emp:7${qin}`,
      tcode: 'tcode:12281',
      timeoffMinQty,
      timeoffReason: 'timeoffReason:1020',
      timeoffStartDate: midnight,
      timeoffEndDate: midnight,
    };
    return call(`${LINKED}/ptoRqst`, { body: { '@graph': [node] } });
  };
  const pto = async () =>
    (await call(`${LINKED}/balances?date=2027-03-12`, { headers })).body['@graph'][0]['2027-03-12'][0]
      .balance;

  test('a second request for a day replaces the first, and a rejection gives the hours back', async () => {
    gateway().time.timeOff.holdAnswers();
    const before = await pto();
    await ask('2027-03-16', 480);
    await ask('2027-03-16', 240);
    // The balance is in hours: the 240 minutes of the second request take 4. Were both requests
    // counted, it would have fallen by 12.
    expect(await pto()).toBe(before - 4);

    gateway().time.timeOff.answer(hourly, '2027-03-16', 'No Coverage');
    expect(await pto()).toBe(before);
    // The reason for the rejection also reaches the person, as the alert text of their latest
    // message.
    expect(gateway().company.messages.of(hourly).at(-1)?.metaData.alertText).toBe('No Coverage');
  });

  test("nobody asks in a colleague's name", async () => {
    expect((await ask('2027-03-16', 480, colleague.qin)).status).toBe(403);
  });
});
