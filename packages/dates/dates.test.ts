/*
 * Checks store clock times across zones, and that changing one moment's language leaves the
 * original alone.
 */
import { inLanguage, moment } from '.';

// The Chicago instant is when clocks jump from 02:00 to 03:00; the 2055 row needs rules reaching
// decades ahead.
test.each([
  ['America/Chicago', '2027-03-14T08:00:00Z', '03:00 -05:00'],
  ['America/Phoenix', '2027-07-01T12:00:00Z', '05:00 -07:00'],
  ['US/Hawaii', '2027-07-01T12:00:00Z', '02:00 -10:00'],
  ['America/New_York', '2055-07-01T12:00:00Z', '08:00 -04:00'],
])('a store in %s reads %s as %s', (zone, instant, shown) => {
  expect(moment.tz(instant, zone).format('HH:mm Z')).toBe(shown);
});

test('showing a day in Spanish leaves every other time English', () => {
  const day = moment('2027-01-04');
  expect(inLanguage(day, 'es-MX').format('dddd')).toBe('lunes');
  expect(day.format('dddd')).toBe('Monday');
});
