import { getWeekDates, getWeekDescription, getWeekStartAndEnd } from './weeks';

afterEach(() => jest.useRealTimers());

test.each([
  [0, '2024-03-16', '2024-03-22'],
  [-1, '2024-03-09', '2024-03-15'],
  [3, '2024-04-06', '2024-04-12'],
])('on a Friday, the week %d weeks from now runs from %s to %s', (weeks, start, end) => {
  jest.useFakeTimers({ now: new Date(2024, 2, 22, 23, 59) });
  const { startDate, endDate } = getWeekStartAndEnd(weeks);
  expect([startDate, endDate].map(day => day.format('YYYY-MM-DDTHH:mm'))).toEqual([
    `${start}T00:00`,
    `${end}T00:00`,
  ]);
});

test.each([
  ['2024-03-16', 'en-US', 'Mar 16 - 22'],
  ['2024-03-17', 'en-US', 'Mar 16 - 22'],
  ['2024-03-22T23:59', 'en-US', 'Mar 16 - 22'],
  ['2024-04-02', 'en-US', 'Mar 30 - Apr 05'],
  ['2024-04-02', 'es-MX', '30 mar. - 05 abr.'],
  [undefined, 'en-US', ' '],
])('the week of %s reads in %s as "%s"', (date, language, description) => {
  expect(getWeekDescription(date, language)).toBe(description);
});

test('a week has its seven days from Saturday on, also when the clocks change in it', () => {
  expect(getWeekDates('2024-11-05').map(date => date.slice(-2))).toEqual([
    '02',
    '03',
    '04',
    '05',
    '06',
    '07',
    '08',
  ]);
});
