/*
 * Checks the number, trend and time formats, mostly at their edges: halves, signs, missing values
 * and unit limits.
 */
import {
  formatNumber,
  getDayOfTheWeek,
  getTrendInfo,
  toInteger,
  toLocalTimeFromNow,
  truncateCurrencyValue,
} from './formats';

afterEach(() => jest.useRealTimers());

// 999 stays below the smallest unit and has no postfix; 1250 is 1.25 thousand, and its half goes
// up to 1.3.
test.each([
  [0, '$0.0'],
  [999, '$999.0'],
  [1250, '$1.3k'],
  [56_789_000, '$56.8m'],
  [-2_500_000, '-$2.5m'],
])('%d dollars read %s', (value, expected) => {
  const { currency, postfix } = truncateCurrencyValue(value);

  expect(currency + (postfix ?? '')).toBe(expected);
});

test.each([
  [1234.5, '1235'],
  ['-0.4', '0'],
])('%s as a whole number is %s', (value, expected) => {
  expect(toInteger(value)).toBe(expected);
});

// 1.005 times 100 is slightly under 100.5 in binary, and must still round to 101.
test.each([
  [1234.5, 0, '1,235'],
  [12_345.678, 2, '12,345.68'],
  [1.005, 2, '1.01'],
])('%d with %i decimals reads %s', (value, decimals, expected) => {
  expect(formatNumber(value, decimals)).toBe(expected);
});

// The direction follows the unrounded change, so -0.04 is down although it reads 0.0%.
test.each([
  [3.46, 'up', '3.5%'],
  [-0.04, 'down', '0.0%'],
  [0, 'none', '0.0%'],
  [null, 'none', 'N/A'],
])('a change of %s points %s', (change, direction, trendingPercentage) => {
  expect(getTrendInfo(change)).toEqual({ direction, trendingPercentage });
});

test('an update time without a zone is in UTC', () => {
  // Local noon keeps three hours ago on the same day.
  jest.useFakeTimers({ now: new Date(2027, 2, 2, 12) });
  // Cutting after 19 characters drops the milliseconds and the "Z".
  const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString().slice(0, 19);

  expect([0, 0.2, 1, 3].map(hours => toLocalTimeFromNow(hoursAgo(hours)))).toEqual([
    '1m ago',
    '12m ago',
    'an hour ago',
    '3h ago',
  ]);
  expect(getDayOfTheWeek(hoursAgo(24), true)).toBe('Yesterday');
  expect(getDayOfTheWeek(hoursAgo(24), false)).toBe('Monday');
});
