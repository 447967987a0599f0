/*
 * Checks the date helpers at their edges: retail weeks around 1 February, weeks that begin on
 * Saturday, comparisons near midnight, the two word orders, and times with a store's offset or in
 * UTC. Some tests change the clock, the default zone or the language, which outlive a single test,
 * so all three are put back after each one.
 */
import { moment } from '@velmora/dates';
import { changeLanguage } from '@velmora/texts';
import { DateUtils, dayKey, formatDate, getKorvaniWeek } from '.';

const ends = (days: readonly Parameters<typeof dayKey>[0][]) => [
  dayKey(days[0]),
  dayKey(days.at(-1)),
  days.length,
];
/**
 * Stands in for a translate function: `wfmUi.agenda.today_at` gives `today_at`, and other keys
 * come back whole. A `calendarLocale` key that comes back whole counts as missing, so the month
 * names in the captions are the English ones.
 */
const lastWord = (key: string) => (key.startsWith('wfmUi.') ? (key.split('.').at(-1) ?? '') : key);

afterEach(() => {
  jest.useRealTimers();
  moment.tz.setDefault();
  return changeLanguage('en-US');
});

// 1 February 2025 is itself a Saturday and opens week 1. The Saturday before it is 364 days after
// 27 January 2024, where the previous count began, so it is week 53.
test.each([
  ['2023-01-27', 52],
  ['2023-01-28', 1],
  ['2025-01-25', 53],
  ['2025-02-01', 1],
  ['2024-01-01', 49],
  ['2020-03-18', 7],
])('%s lies in retail week %i', (date, week) => {
  expect(getKorvaniWeek(date)).toBe(week);
});

test('weeks begin on Saturday, and a schedule has five of them', () => {
  jest.useFakeTimers({ now: new Date(2020, 2, 18, 23, 30) });
  const { startDate, endDate } = DateUtils.calculateDateRange();

  expect(ends(DateUtils.fromTo(startDate, endDate))).toEqual(['2020-02-29', '2020-04-03', 35]);
  expect(ends(DateUtils.getWeekArray('2020-03-14'))).toEqual(['2020-03-14', '2020-03-20', 7]);
  expect(ends(DateUtils.page('2020-03-18', 6))).toEqual(['2020-02-29', '2020-04-03', 35]);
  expect(ends(DateUtils.page('2020-03-18'))).toEqual(['2020-03-01', '2020-04-04', 35]);
});

// The last two checks allow any gap under 24 hours. So 23:59 on 13 March still passes as not
// before the 14th, while midnight of the 13th, exactly 24 hours earlier, does not.
test.each([
  ['2020-03-13T23:59', [false, true, true]],
  ['2020-03-14', [true, true, true]],
  ['2020-03-20', [true, false, true]],
  ['2020-03-20T00:01', [false, false, true]],
  ['2020-03-13', [false, true, false]],
])('%s: in the week from 14 March, not after that day, not before it: %j', (date, expected) => {
  const saturday = '2020-03-14';
  expect([
    DateUtils.isDayBetween(date, { startDate: saturday, endDate: '2020-03-20' }),
    DateUtils.isLTE(date, saturday),
    DateUtils.isGTE(date, saturday),
  ]).toEqual(expected);
});

test.each([
  ['en-US', '2020-03-18', 'Mar 14 - 20', '03/18/20 12:00AM'],
  ['en-US', '2020-03-02', 'Feb 29 - Mar 06', '03/02/20 12:00AM'],
  ['es-MX', '2020-03-02', '29 Feb - 06 Mar', '02/03/20 12:00AM'],
])('in %s the week of %s is "%s"', async (language, date, caption, time) => {
  await changeLanguage(language);

  expect([DateUtils.getWeekDescription(date, lastWord), formatDate(date, '[FFF]')]).toEqual([caption, time]);
});

// At least one of the two is not the zone in which the tests run.
test.each(['-06:00', '+09:00'])("a shift at %s has the store's day and hours on any device", offset => {
  const [start, end] = [`2027-03-03T22:30:00${offset}`, `2027-03-04T06:30:00${offset}`];

  expect([dayKey(start), formatDate(start, '[FF]')]).toEqual(['2027-03-03', 'Wednesday, March 3']);
  expect(DateUtils.buildSpanString(start, end)).toBe('10:30pm – 6:30am');
  expect(DateUtils.calculateDuration(start, end)).toBe(8);
});

// Chicago is six hours behind UTC in early March, so 04:30 on the 4th is 10:30pm on the 3rd there.
test.each(['Z', '+0000', '+00:00'])("a time in UTC, written with %s, has the device's day and hours", utc => {
  moment.tz.setDefault('America/Chicago');

  expect(formatDate(`2027-03-04T04:30:00${utc}`, '[FFF]')).toBe('03/03/27 10:30PM');
});

test('an update of the evening becomes "yesterday" at midnight', () => {
  const updated = new Date(2020, 2, 12, 21, 41).toString();
  const readOn = (day: number) => {
    jest.useFakeTimers({ now: new Date(2020, 2, day, 0, 1) });
    return DateUtils.formatFriendlyLastUpdateTime(updated, lastWord);
  };

  expect([12, 13, 14].map(readOn)).toEqual(['today_at 9:41pm', 'yesterday_at 9:41pm', '03/12 at 9:41pm']);
});
