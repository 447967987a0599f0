import { getWeekDates, getWeekDescription } from './weeks';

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
