/*
 * Drives the sheet that asks for confirmation before a clock out, through the rendered tabs and a
 * fake server. Each test starts from two confirmed days and one unconfirmed day; it opens the
 * sheet, changes boxes, continues, and then reads the requests and the screen. The table of dates
 * is the exception: it calls the rule that decides whether to ask directly.
 */
import { act, screen } from '@testing-library/react-native';
import { moment } from '@velmora/dates';
import { fakeServer } from '@velmora/platform/testing';
import { TimeClockTabs } from '../screens/TimeClockTabs';
import { TimeSelectors } from '../state/time';
import { clockingForEachTest, havePunched, press, show } from '../testing/clocking';
import { ALL_SWITCHES, aDay, choose, haveDays, SUMMARY } from '../testing/punchLog';
import { answerLater, configure, run } from '../testing/timeClock';
import { getCurrentDayPunches } from '../todaysPunches/loadPunches';
import { isAttestationModalEnabled } from './isAttestationModalEnabled';

clockingForEachTest();

const CONFIRM = 'punchLog/attestation';
const REMOVE = 'punchLog/removeAttestation';
const OK = { status: 'OK' };
const PUNCH_SHEET = 'Confirm Clock out at';

/**
 * A confirmation carries a list of dates and a removal a single one, so both fields are optional.
 */
const sent = (path: string) =>
  fakeServer.requests(path).map(({ body }) => body as { date?: string; dates?: string[] });
const goOn = () => press(' Continue to clock out');

async function clockOut(switches = ALL_SWITCHES) {
  configure(switches);
  havePunched([1, '08:00']);
  await show(TimeClockTabs);
  await press('Clock out');
}

/**
 * The first press opens the day, as its box is drawn only then. A changed day moves to the other
 * section and is mounted there closed, so one box at most is on the screen and the same day can be
 * named twice.
 */
async function changeBoxOf(...days: string[]) {
  for (const day of days) {
    await press(day);
    await choose('checkbox', 'I confirm these punches');
  }
}

beforeEach(() => {
  haveDays(
    aDay('2027-02-27', { isAttested: true }),
    aDay('2027-02-28', { isAttested: true }),
    aDay('2027-03-01'),
  );
  for (const path of [CONFIRM, REMOVE]) fakeServer.answer(path, OK);
});
afterEach(() => jest.restoreAllMocks());

// A row holds today, the expected punch, the days with a shift and the answer. A shift on Mar 3
// holds the question back on Mar 1, but one on Mar 6 does not hold it back on Mar 3.
test.each([
  ['2027-03-05', 2, ['2027-03-01'], true],
  ['2027-03-03', 2, ['2027-03-01', '2027-03-03', '2027-03-06'], true],
  ['2027-03-01', 2, ['2027-03-01', '2027-03-03'], false],
  ['2027-03-02', 2, ['2027-02-27'], false],
  ['2027-03-02', 2, ['2027-02-26'], true],
  ['2027-03-05', 6, [], false],
])('on %s, expecting punch %d, with shifts on %j: asked is %s', (today, expected, days, isAsked) => {
  const schedule = Object.fromEntries(days.map(day => [day, { weeklyHours: '0', assigned: [] }]));
  expect(isAttestationModalEnabled(schedule, expected, moment(today))).toBe(isAsked);
});

test('with the switch off the punch starts at once', async () => {
  await clockOut({ ...ALL_SWITCHES, isPunchAttestationVisible: false });
  expect(screen.getByText(PUNCH_SHEET)).toBeOnTheScreen();
});

test('each day goes out once in its final state, and the clock out goes on once', async () => {
  await clockOut();
  await changeBoxOf('Sat, Feb 27', 'Sun, Feb 28', 'Mon, Mar 1', 'Sun, Feb 28');
  await goOn();

  // Feb 28 is unticked and then ticked again, so it goes out as a confirmation only, behind Mar 1,
  // which was ticked before it. Midnight in Chicago is 06:00 UTC on these dates.
  expect(sent(CONFIRM)).toEqual([
    { dates: ['2027-03-01T06:00:00.000Z', '2027-02-28T06:00:00.000Z'], timeZone: 'America/Chicago' },
  ]);
  expect(sent(REMOVE)).toMatchObject([{ date: '2027-02-27T06:00:00.000Z' }]);
  expect(screen.getByText(PUNCH_SHEET)).toBeOnTheScreen();
  // A clock out that went on twice would show its sheet again after this.
  await press('Close');
  expect(screen.queryByText(PUNCH_SHEET)).toBeNull();
});

test.each([
  [['Mon, Mar 1'], 'Mon, Mar 1 has been confirmed'],
  [['Sun, Feb 28'], 'Sun, Feb 28 has been moved to not confirmed'],
  [['Sun, Feb 28', 'Mon, Mar 1'], 'Punches confirmed successfully'],
])(
  'a day that fails holds the sheet and is sent again alone, and of %j is told: %s',
  async (taken, toast) => {
    // Removals go out one request for each day, so a single day can fail while the others are
    // taken.
    fakeServer.answer(REMOVE, ({ body }) =>
      JSON.stringify(body).includes('02-27') ? fakeServer.reply(500) : OK,
    );
    await clockOut();
    await changeBoxOf('Sat, Feb 27', ...taken);
    await goOn();
    expect(screen.getByText(/One or more dates did not submit/)).toBeOnTheScreen();
    expect(screen.getByTestId('ToastMessage')).toHaveTextContent(toast);
    expect(screen.queryByText(PUNCH_SHEET)).toBeNull();

    fakeServer.answer(REMOVE, OK);
    await goOn();
    // The first press sends the taken days and Feb 27, the second Feb 27 alone. With two taken
    // days that makes 3 + 1 = 4 requests.
    expect(sent(CONFIRM).length + sent(REMOVE).length).toBe(taken.length + 2);
    expect(screen.getByText(PUNCH_SHEET)).toBeOnTheScreen();
  },
);

test('whoever has left the sheet is told of the days that were not taken', async () => {
  // Holds the answer back, so that the sheet can go while the removal is still under way.
  const answer = answerLater(REMOVE);
  await clockOut();
  await changeBoxOf('Sat, Feb 27', 'Mon, Mar 1');
  await goOn();
  // A clock out that was made elsewhere takes the sheet away.
  havePunched([1, '08:00'], [2, '12:50']);
  await act(() => run(getCurrentDayPunches()));
  await answer(fakeServer.reply(500));
  // Mar 1 was taken and must not be named: the button's label follows directly after Feb 27.
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(
    /^The confirmation of your punches: not saved for Sat, Feb 27Got it/,
  );
});

test('without a zone the sheet fails instead of spinning, and keeps the ticked day', async () => {
  await clockOut();
  await changeBoxOf('Mon, Mar 1');
  const zone = jest.spyOn(TimeSelectors, 'getTimeZone').mockReturnValue(null);
  await goOn();
  expect(screen.getByText(/One or more dates did not submit/)).toBeOnTheScreen();

  act(() => zone.mockRestore());
  await goOn();
  // Nothing was ticked again since the failure, so this date proves that the tick was kept.
  expect(sent(CONFIRM)).toMatchObject([{ dates: ['2027-03-01T06:00:00.000Z'] }]);
});

test('days that cannot be loaded keep nobody on the clock', async () => {
  fakeServer.fail(SUMMARY);
  await clockOut();
  expect(screen.getByText(/Your days could not be loaded/)).toBeOnTheScreen();
  await goOn();
  expect(screen.getByText(PUNCH_SHEET)).toBeOnTheScreen();
});
