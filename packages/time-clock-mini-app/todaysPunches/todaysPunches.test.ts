import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { transformSendPunchToLocalPunch } from '../clocking/rules/localPunch';
import { isScheduledCheck } from '../clocking/rules/scheduleCheck';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { addPunch, flattenShiftPunches } from '../shared/shifts';
import { ClockAppSelectors } from '../state/clockApp';
import { GlobalSelectors } from '../state/globalSelectors';
import { modalMessages } from '../state/modalMessages';
import { PunchSelectors } from '../state/punch';
import { ana, at, configure, read, run, signIn, timeClockForEachTest } from '../testing/timeClock';
import { getCurrentDayPunches } from './loadPunches';

timeClockForEachTest();

const ZONE = 'America/Chicago';

const punch = (punchType: number, time: string, more = {}) => ({
  punchType,
  date: `2027-03-02 ${time}`,
  ...more,
});
const phantom = { isPhantomPunch: true };
const estimated = { isEstimatedPunch: true };

/** Each shift as "in, meal start, meal end, …, out". */
const day = (shifts = read(PunchSelectors.getShifts)) =>
  shifts?.map(shift =>
    flattenShiftPunches(shift)
      .map(({ punchTime }) => punchTime?.format('H:mm') ?? '-')
      .join(' '),
  );

async function loadDay(answer: object, path: string | RegExp = 'timeClock/authenticate') {
  fakeServer.answer(path, answer);
  await signIn();
  await run(getKorvaniTimeThenStartTimer());
  await run(getCurrentDayPunches());
}

test.each([
  ['no punches', [], ['- - - -']],
  [
    'a split shift, listed out of order',
    [
      punch(1, '17:00:00'),
      punch(1, '08:00:00'),
      punch(5, '12:00:00'),
      punch(6, '12:30:00'),
      punch(2, '16:00:00'),
    ],
    ['8:00 12:00 12:30 16:00', '17:00 - - -'],
  ],
  [
    'two meal starts',
    [punch(1, '08:00:00'), punch(5, '10:00:00'), punch(5, '12:00:00')],
    ['8:00 10:00 - 12:00 - -'],
  ],
  ['a meal end first', [punch(6, '09:00:00'), punch(5, '12:00:00')], ['- - 9:00 12:00 - -']],
  ['two clock outs', [punch(2, '06:00:00'), punch(2, '07:00:00')], ['- - - 6:00', '- - - 7:00']],
  [
    'a clock in after a lone clock out',
    [punch(2, '06:00:00'), punch(1, '07:00:00')],
    ['- - - 6:00', '7:00 - - -'],
  ],
  [
    "yesterday's and unknown punches",
    [{ punchType: 1, date: '2027-03-01 08:00:00' }, punch(0, '07:00:00'), punch(3, '08:00:00')],
    ['- - - -'],
  ],
  [
    'a shift carried over midnight',
    [punch(1, '00:00:01', phantom), punch(6, '00:00:00', phantom), punch(5, '00:05:00', phantom)],
    ['0:00 - - -'],
  ],
  [
    'estimates 15 and 14 hours old',
    [punch(1, '08:59:00', estimated), punch(2, '09:00:00', estimated)],
    ['8:59 - - -'],
  ],
])('a day of %s', async (_, currentPunches, shifts) => {
  jest.setSystemTime(at('23:10'));

  await loadDay({ currentPunches, lastPunchType: 2, expectedPunch: 1 });

  expect(day()).toEqual(shifts);
});

test('on the night when an hour comes twice, the order of the punches tells which is meant', async () => {
  jest.setSystemTime(Date.parse('2027-11-07T01:40-06:00'));
  const nightPunch = (punchType: number, time: string) => ({ punchType, date: `2027-11-07 ${time}` });

  await loadDay({
    currentPunches: [
      nightPunch(1, '00:30:00'),
      nightPunch(5, '01:50:00'),
      nightPunch(6, '01:20:00'),
      nightPunch(5, '01:30:00'),
    ],
    lastPunchType: 5,
    lastPunchTime: '2027-11-07 01:30:00',
    expectedPunch: 6,
  });

  expect(day()).toEqual(['0:30 1:50 1:20 1:30 - -']);
  expect(read(PunchSelectors.getLastPunchTime)?.toISOString()).toBe('2027-11-07T07:30:00.000Z');
  const sent = { punchDateTime: '20271107013500', extraData: '' };
  expect(transformSendPunchToLocalPunch(sent, '06', Date.now(), ZONE).punchTime?.toISOString()).toBe(
    '2027-11-07T07:35:00.000Z',
  );
});

test.each([
  [
    'at work',
    { lastPunchType: 1, expectedPunch: 5, currentPunches: [punch(1, '08:00:00')] },
    ['1', '01', 'reg', 2],
  ],
  [
    'on a meal',
    { lastPunchType: 5, expectedPunch: 6, currentPunches: [punch(5, '12:00:00')] },
    ['2', '05', 'reg', 6],
  ],
  ['new', { lastPunchType: 0, expectedPunch: 1, currentPunches: [] }, ['2', '02', 'cin', 1]],
  [
    'only estimated',
    { lastPunchType: 1, expectedPunch: 2, currentPunches: [punch(1, '08:00:00', estimated)] },
    ['1', '01', 'osp', 2],
  ],
  [
    'without a last punch',
    { expectedPunch: 2, currentPunches: [punch(1, '08:00:00')] },
    ['1', null, 'reg', 2],
  ],
])('status, last punch, buttons and next punch of someone %s', async (_, answer, expected) => {
  await loadDay(answer);

  const { getLastPunchType, getPunchFlow, getExpectedPunch } = PunchSelectors;
  expect([
    read(GlobalSelectors.getClockStatus),
    read(getLastPunchType),
    read(getPunchFlow),
    read(getExpectedPunch),
  ]).toEqual(expected);
});

test("the read asks by the store's clock, tells of missing punches and logs nothing personal", async () => {
  await loadDay({
    currentPunches: [],
    hasMissingPunchesGreaterThanTwoDays: true,
    qin: ana.qin,
    lastName: 'Reyes',
  });

  const [request] = fakeServer.requests('authenticate');
  expect(request).toMatchObject({ timeout: 15_000, headers: { qinstr: ana.qin } });
  expect(Object.fromEntries(new URL(request?.url ?? '').searchParams)).toEqual({
    currentTimeStamp: '2027-03-02 13:00:00',
    previousPunchIntervalInDays: '2',
    atBalance: 'false',
    includeBasicEmpData: 'true',
  });
  expect(read(ClockAppSelectors.getModalMessage)).toBe(modalMessages.missingPunches);
  const logged = JSON.stringify(fakeDevice.logs);
  expect(logged).toContain('getPunchesForDate_api_Success');
  expect(logged).not.toMatch(/210000101|Reyes/);
});

test('with its switch on, the punch service tells the day', async () => {
  configure({ isPunchMsReadEnabled: true });
  const slot = (punchType: string, punchTime: string | null = null) => ({ punchType, punchTime });
  const shifts = [
    {
      clockIn: slot('01', '2027-03-02T14:00:00Z'),
      meals: [{ mealStart: slot('05'), mealEnd: slot('06') }],
      clockOut: slot('02'),
    },
  ];

  await loadDay(
    { shifts, clockStatus: 1, lastPunchType: '01', expectedPunch: 5, punchButtonState: 'reg' },
    /punches\?time=.*&timeZone=America-Chicago$/,
  );

  expect(day()).toEqual(['8:00 - - -']);
  expect([read(GlobalSelectors.getClockStatus), read(PunchSelectors.getExpectedPunch)]).toEqual(['1', 5]);
});

test.each([
  [false, fakeServer.reply(500), 'Error transforming punch API response'],
  [false, '<h1>Accept our terms</h1>', 'Error transforming punch API response'],
  [false, '', 'Did not get response JSON from YMK API'],
  [true, fakeServer.reply('timeout'), 'Unknown exeption with the Punch MS Read API'],
  [true, { shifts: [] }, 'Error transforming punch API response'],
])(
  'a failed read (punch service: %s, answer %j) keeps the day and the status',
  async (isPunchMsReadEnabled, answer, error) => {
    await loadDay({ lastPunchType: 1, currentPunches: [punch(1, '08:00:00')] });
    configure({ isPunchMsReadEnabled });
    fakeServer.answer(/authenticate|punches/, () => answer);

    await run(getCurrentDayPunches());

    expect(read(PunchSelectors.getPunchApiErrorMsg)).toBe(error);
    expect([day(), read(GlobalSelectors.getClockStatus)]).toEqual([['8:00 - - -'], '1']);
  },
);

test('a sent punch that a read has already brought is not added again', async () => {
  await loadDay({ lastPunchType: 1, currentPunches: [punch(1, '13:00:00')] });
  const sent = transformSendPunchToLocalPunch(
    { punchDateTime: '20270302130000', extraData: '' },
    '01',
    Date.now(),
    ZONE,
  );

  expect(day(addPunch(read(PunchSelectors.getShifts) ?? [], sent))).toEqual(['13:00 - - -']);
});

test.each([
  ['08:44:59', false],
  ['08:45:00', true],
  ['16:59:59', true],
  ['17:00:00', false],
])('at %s, scheduled for a shift from 9 to 5: %s', async (time, isScheduled) => {
  const schedules = [
    { shiftStartTime: '2027-03-02T09:00:00-06:00', shiftEndTime: '2027-03-02T17:00:00-06:00' },
  ];
  fakeServer.answer('/assigned', { associates: [{ weeks: [{ schedules }] }] });
  await signIn();

  expect(isScheduledCheck(read(GlobalSelectors.getSchedule), at(time), ZONE)).toBe(isScheduled);
});
