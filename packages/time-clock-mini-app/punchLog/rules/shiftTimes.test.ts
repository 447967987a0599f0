/*
 * Checks which dates arrangeShift gives to bare clock times entered on a day's card, and which
 * text key it returns when no dates fit. The tables write punches as short strings; punch turns
 * them into records, and told turns the results back into text. Some cases use the card alone,
 * others add the punches that neighbouring cards show of the same shift. The rest cover the order
 * of meals, refusals and the hour that comes twice.
 */
import { type Moment, moment } from '@velmora/dates';
import { emptyPunch } from '../../shared/defaultPunches';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { arrangeShift } from './shiftTimes';

const { ClockIn, MealStart, MealEnd, ClockOut } = PunchType;
/**
 * The zone is fixed because clocks go back there on 7 November 2027, which the test of the
 * repeated hour needs. A day alone, as in at('05'), means its midnight.
 */
const at = (time: string) => moment.tz(`2027-11-${time}`, 'America/Chicago');
const told = (time: Moment | null) => time?.format('DD HH:mm') ?? '';

/**
 * One punch: "05 08:00" as it was made, "05 23:59*" as the system carried it over midnight. Behind ">" stands the clock
 * time that was entered for it, and before that the time it had, if any.
 */
function punch(punchType: PunchType, text: string): PunchRecord {
  // An empty text gives a punch without a time. In ">08:00" the part before is empty too, so the
  // punch counts as added, with no previous time.
  const [before = '', entered] = text.split('>');
  const isPhantomPunch = before.endsWith('*');
  const punchTime = before ? at(before.replace('*', '')) : null;
  if (entered === undefined)
    return { ...emptyPunch(punchType), punchTime, isPhantomPunch, isLocalPunch: false };
  // The entered time is put on the 1st, a day that no arranged result expects, so a passing case
  // shows that the date was worked out anew.
  return {
    ...emptyPunch(punchType),
    punchTime: at(`01 ${entered}`),
    prevPunchTime: punchTime,
    wasPhantomPunch: isPhantomPunch,
    isLocalPunch: true,
  };
}

/**
 * The reasons are tried in turn: a time to come if ignoring the present gives a fit, too long if
 * ignoring the length limits does, and otherwise out of order.
 */
const TOO_LONG = 'clocking.punchEdit.error.tooLong';
const TO_COME = 'modalMessages.futurePunchError.bodyText1';
const OUT_OF_ORDER = 'modalMessages.previousPunchError.bodyText1';

// Each row gives the card's day, its clock in and clock out, and the expected times. The usual
// limit is 15 hours, but 06:00 to 22:45 is 16.75 and still passes, because both ends moved by no
// more than two hours. A midnight punch without its other half counts towards the length: 22:50 on
// the 6th would lie almost 23 hours after 00:00, so the 5th is meant.
test.each([
  // Whole shifts.
  ['moved within its day', '05', ['05 20:45>08:30', '05 21:00>17:00'], ['05 08:30', '05 17:00']],
  ['moved from the night to the day', '05', ['05 22:00>09:00', '06 06:00>17:00'], ['05 09:00', '05 17:00']],
  ['moved by an hour, over midnight', '05', ['05 22:00>21:00', '06 00:30>23:30'], ['05 21:00', '05 23:30']],
  ['added, from just after midnight', '05', ['>00:05', '>08:00'], ['05 00:05', '05 08:00']],
  ['added, over midnight', '05', ['>23:52', '>08:00'], ['05 23:52', '06 08:00']],
  [
    'longer than most, corrected at both ends',
    '05',
    ['05 06:30>06:00', '05 22:30>22:45'],
    ['05 06:00', '05 22:45'],
  ],
  // Its clock in.
  ['that began after midnight', '05', ['05 23:52>00:00', '06 06:00'], ['06 00:00', '06 06:00']],
  ['that began before midnight', '06', ['06 00:10>23:55', '06 06:00'], ['05 23:55', '06 06:00']],
  ['that began the evening before', '06', ['06 00:10>17:30', '06 00:30'], ['05 17:30', '06 00:30']],
  ['that has only begun, with "pm" for "am"', '05', ['05 08:00>20:15', ''], ['05 20:15', '']],
  ['of a night, without its clock in', '06', ['>22:00', '06 06:00'], ['05 22:00', '06 06:00']],
  ['of a day, without its clock in', '06', ['>09:00', '06 17:00'], ['06 09:00', '06 17:00']],
  ['that nobody ended, begun earlier', '05', ['05 07:00>06:30', '05 23:59*'], ['05 06:30', '05 23:59']],
  // Its clock out.
  ['of a night of twelve hours', '05', ['05 18:00', '>06:10'], ['05 18:00', '06 06:10']],
  ['that the system ended', '05', ['05 09:00', '05 23:59*>11:00'], ['05 09:00', '05 11:00']],
  ['that the system cut at midnight', '05', ['05 22:00', '05 23:59*>06:00'], ['05 22:00', '06 06:00']],
  [
    'carried over midnight, but ended before',
    '06',
    ['06 00:00*', '06 07:00>22:50'],
    ['06 00:00', '05 22:50'],
  ],
  [
    'carried over midnight, ended in the afternoon',
    '06',
    ['06 00:00*', '06 15:30>15:45'],
    ['06 00:00', '06 15:45'],
  ],
  ['carried over midnight, and not ended', '06', ['06 00:00*', '06 22:10>00:30'], ['06 00:00', '06 00:30']],
])('a shift %s', (_, day, [clockIn = '', clockOut = ''], expected) => {
  // The 9th lies after all expected times, so none of them is refused as still to come.
  const { punches, objection } = arrangeShift(
    [punch(ClockIn, clockIn), punch(ClockOut, clockOut)],
    at(day),
    at('09'),
  );
  // The objection is compared as well, because a refusal also returns punches.
  expect([...punches.map(each => told(each.punchTime)), objection]).toEqual([...expected, undefined]);
});

// Order carries a meal over midnight: with the clock in moved to 22:00 on the 5th, a meal at 02:00
// can only follow on the 6th.
test.each([
  ['a night, moved', ['05 22:00', '06 00:30>00:10', '06 01:00>00:20', ''], ['06 00:10', '06 00:20']],
  ['the evening before, told after midnight', ['06 00:00*', '>23:30', '', ''], ['05 23:30', '']],
  [
    'a day that was a night',
    ['05 08:00>22:00', '05 12:00>02:00', '05 12:30>02:30', '05 16:00>06:00'],
    ['06 02:00', '06 02:30'],
  ],
  [
    'a night that was a day',
    ['05 22:00>08:00', '06 02:00>12:00', '06 02:30>12:30', '06 06:00>16:00'],
    ['05 12:00', '05 12:30'],
  ],
])('a meal of %s', (_, [clockIn = '', start = '', end = '', clockOut = ''], expected) => {
  const shift = [
    punch(ClockIn, clockIn),
    punch(MealStart, start),
    punch(MealEnd, end),
    punch(ClockOut, clockOut),
  ];
  // The first two characters of the clock in name the card's day, whatever time is entered behind
  // them.
  const { punches, objection } = arrangeShift(shift, at(clockIn.slice(0, 2)), at('09'));
  expect([told(punches[1]?.punchTime ?? null), told(punches[2]?.punchTime ?? null), objection]).toEqual([
    ...expected,
    undefined,
  ]);
});

// Of these, the card shows only what lies on its day. Before and after it stands what the cards of other days show.
test.each([
  [
    'whose end was forgotten, and the next beginning',
    ['05 09:00', '06 00:00*>09:01', '06 09:01>17:02', ''],
    ['06 09:01', '06 17:02'],
  ],
  [
    'whose end was forgotten, and the next one begins at the same time',
    ['05 09:00', '06 00:00*>09:00', '>17:00', ''],
    ['06 09:00', '06 17:00'],
  ],
  [
    'whose end was forgotten, and the next one is long',
    ['05 09:00', '06 00:00*>09:05', '06 09:04>22:30', ''],
    ['06 09:05', '06 22:30'],
  ],
  [
    'whose end was forgotten, and the next beginning in the evening',
    ['04 22:00', '06 00:00*>22:00', '06 06:00', ''],
    ['05 22:00', '06 06:00'],
  ],
  ['that began earlier', ['05 22:20', '06 00:00*>22:00', '06 06:30>07:00', ''], ['05 22:00', '06 07:00']],
  [
    'that was ended only the next day',
    ['05 04:00', '06 00:00*', '06 09:00>12:30', ''],
    ['06 00:00', '05 12:30'],
  ],
  ['that ended later', ['', '06 22:00', '06 23:59*>06:10', '07 06:00'], ['06 22:00', '07 06:10']],
  ['that was begun on leaving', ['', '06 06:31>22:07', '06 06:43>05:38', ''], ['05 22:07', '06 05:38']],
  [
    'of ten hours that was begun on leaving',
    ['', '06 07:02>20:45', '06 07:05', ''],
    ['05 20:45', '06 07:05'],
  ],
  ['with "am" for "pm" in its clock in', ['', '06 22:20>10:00', '06 23:59*', '07 06:30'], TOO_LONG],
  ['with "pm" for "am" in its clock out', ['05 15:30', '06 00:00*', '06 00:40>12:15', ''], TOO_LONG],
  ['that seems to last a day', ['05 09:00', '06 00:00*', '06 09:01>09:02', ''], TOO_LONG],
  [
    'that seems to last a day, begun later than told',
    ['05 09:00', '06 00:00*>09:05', '06 08:55', ''],
    TOO_LONG,
  ],
  ['that seems to last a day, begun later', ['', '06 09:00>09:30', '06 23:59*', '07 09:10'], TOO_LONG],
])('a whole shift %s', (_, [begun = '', clockIn = '', clockOut = '', ended = ''], expected) => {
  // In the first row, 09:01 could correct the beginning on the 5th or begin a new shift on the
  // 6th. The clock out had stood at 09:01 on the 6th, within two hours of that new beginning, so
  // it counts as made on arrival. That reading costs almost nothing and wins.
  const { punches, objection } = arrangeShift(
    [punch(ClockIn, clockIn), punch(ClockOut, clockOut)],
    at('06'),
    at('09'),
    {
      before: begun ? [punch(ClockIn, begun)] : [],
      after: ended ? [punch(ClockOut, ended)] : [],
      missing: [],
    },
  );
  // A refused row expects the text key alone, an arranged one its two times.
  expect(objection ?? punches.map(each => told(each.punchTime))).toEqual(expected);
});

test("a forgotten end can be entered although the next day's meal and clock out are on the same clock in", () => {
  const after = [punch(MealStart, '06 12:00'), punch(MealEnd, '06 12:30'), punch(ClockOut, '06 17:00')];
  const card = [punch(ClockIn, '05 09:00'), punch(ClockOut, '05 23:59*>17:00')];
  // Joined to the next day's punches, the shift would last 32 hours. The second attempt drops
  // those more than 15 hours after 09:00, here all three, and 17:00 then fits on the 5th.
  const { punches } = arrangeShift(card, at('05'), at('09'), { before: [], after, missing: [] });
  expect(punches.map(each => told(each.punchTime))).toEqual(['05 09:00', '05 17:00']);
});

test.each([
  ['a day', ['05 08:00', '05 16:00', '05 16:30', '>12:00', '>12:30', '05 19:00'], ['05 12:00', '05 12:30']],
  ['a night', ['05 19:00', '06 02:00', '06 02:30', '>23:45', '>00:15', '06 05:00'], ['05 23:45', '06 00:15']],
])('the first meal of %s can be added after the second', (_, times, expected) => {
  // The added meal stands behind the other one, so its place must come from minutes since the
  // clock in. In the night, 23:45 is 285 minutes after 19:00 and 02:00 is 420. A meal end sorts by
  // its own start, which keeps the pair together.
  const types = [ClockIn, MealStart, MealEnd, MealStart, MealEnd, ClockOut];
  const { punches } = arrangeShift(
    types.map((type, index) => punch(type, times[index] ?? '')),
    at('05'),
    at('09'),
  );
  // Sorting affects only the search; the result keeps the card's order, so the added meal is still
  // at positions 3 and 4.
  expect(punches.slice(3, 5).map(each => told(each.punchTime))).toEqual(expected);
});

test.each([
  ['"am" for "pm" in a clock out', ['05 14:00', '05 18:00', '05 21:45', '05 22:30>10:15'], TOO_LONG],
  ['"pm" for "am" in a clock in', ['05 08:00>20:15', '', '', '05 13:00'], TOO_LONG],
  ['a time to come', ['08 08:00', '', '', '>17:00'], TO_COME],
  ['"pm" for "am" in the clock in of a shift that goes on', ['08 08:00>20:15', '', '', ''], TO_COME],
  ['a meal that ends before it begins', ['05 09:00', '05 12:00', '05 12:30>11:30', '05 17:00'], OUT_OF_ORDER],
])(
  'refuses %s, and keeps what was entered',
  (_, [clockIn = '', start = '', end = '', clockOut = ''], expected) => {
    const shift = [
      punch(ClockIn, clockIn),
      punch(MealStart, start),
      punch(MealEnd, end),
      punch(ClockOut, clockOut),
    ];
    // Noon on the 8th makes 17:00 and 20:15 of that day times to come. For the clock in, 20:15 the
    // evening before is no way out: it lies 11.75 hours from 08:00, beyond the ten allowed for
    // leaving the day.
    expect(arrangeShift(shift, at(clockIn.slice(0, 2)), at('08 12:00'))).toEqual({
      punches: shift,
      objection: expected,
    });
  },
);

test('in an hour that comes twice, the time after the punch before it is meant', () => {
  const first = at('07 01:40');
  const minutesWorked = (punchTime: Moment) => {
    // The clock in is set as a moment, since the text "01:40" cannot say which of the two is
    // meant.
    const shift = [{ ...punch(ClockIn, ''), punchTime }, punch(ClockOut, '>01:50')];
    return arrangeShift(shift, at('07'), at('09')).punches[1]?.punchTime?.diff(punchTime, 'minutes');
  };
  // After the first 01:40 both 01:50s are possible, 10 and 70 minutes later, and the nearer one
  // wins. After the second, the earlier 01:50 is already past, so order alone decides.
  expect([first, first.clone().add(1, 'hour')].map(minutesWorked)).toEqual([10, 10]);
});
