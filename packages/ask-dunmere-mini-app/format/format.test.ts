/*
 * Checks the figure, price, location and shift helpers by worked examples, mostly in tables of
 * input and expected result. The helpers run for real, with nothing mocked. Dates and clock times
 * are written so that the results do not depend on the zone of the machine.
 */
import { utcToWeekdayTimePeriod } from './dates';
import {
  abbreviateCurrency,
  addCommas,
  formatCurrency,
  formatNum,
  formatPct,
  negativeNumberEuphemism,
  roundThousandsPlace,
} from './numbers';
import {
  getFirstUniqueLocation,
  getLocationBreakdown,
  getProductPrice,
  getUniqueAisleLocations,
} from './products';
import { getDateRangeString, getShiftRows, transformDayShiftsForScheduleCard } from './shifts';

// The helpers are called while the table is built, so one that throws stops the file from loading
// and does not just fail its own row. The weekday case starts from local time (month 2 is March)
// and goes through UTC and back, so it holds in any zone. 999,999 becomes 999.999 after one
// division, which is still above the limit, and so ends as "$1.00m".
test.each([
  [formatCurrency(1234.5), '$1,235'],
  [formatCurrency('-20'), '-$20'],
  [formatCurrency(null), undefined],
  [formatPct(undefined), undefined],
  [formatPct(-2.04), '-2.0%'],
  [formatNum('12.5'), '13'],
  [negativeNumberEuphemism('-$5'), '($5)'],
  [negativeNumberEuphemism('$5'), '$5'],
  [utcToWeekdayTimePeriod(''), null],
  [utcToWeekdayTimePeriod(new Date(2022, 2, 7, 15, 5).toISOString()), 'Mon 3:05 PM'],
  [addCommas(1234567), '1,234,567'],
  [addCommas(0), '0'],
  [roundThousandsPlace(1000), '1.0k'],
  [abbreviateCurrency(-1234.5), '-$1.23k'],
  [abbreviateCurrency(999_999), '$1.00m'],
  [abbreviateCurrency(undefined), '$0.00'],
  [getDateRangeString('03/05/2022', '03/11/2022'), 'Mar 5 - 11'],
  [getDateRangeString('12/05/2021', '12/11/2022'), 'Dec 5 - Dec 11'],
])('figure %#', (written, expected) => expect(written).toBe(expected));

/**
 * The offer price of 6 differs from both ends of the ranges below, so a result of "$6.00" proves
 * that the range was passed over.
 */
const variant = (lowest: number, highest: number) => ({
  productType: 'VARIANT',
  prices: { variant_min: { amount: lowest }, variant_max: { amount: highest } },
  primaryOfferPrice: { amount: 6 },
});

// An amount of 0 is a price, while a missing amount leads to one of the two sentences.
test.each([
  [variant(5, 9.5), '$5.00 - $9.50'],
  [variant(5, 5), '$6.00'],
  [{ primaryOfferPrice: { amount: 0 } }, '$0.00'],
  [{ domainBuyCode: 'STORE_ONLY' as const }, 'Check shelf for price'],
  [{}, 'No price available'],
])('the price of %j', (item, price) => expect(getProductPrice(item)).toBe(price));

test('only texts with a zone and an aisle become pins, and positions sort as text', () => {
  // "B7" has no hyphen, "12-3" no letter and "C-4" no aisle number. "D3-" passes, as its section
  // may be empty.
  expect(getLocationBreakdown(['A12-5', 'B7', '12-3', 'C-4', 'D3-'], 'D3-')).toMatchObject([
    { zone: 'A', aisle: '12', section: '5', selected: false },
    { zone: 'D', aisle: '3', section: '', selected: true },
  ]);
  expect(getUniqueAisleLocations(['A12-5', 'B7', 'A12-7', 'D3-'])).toEqual(['A12', 'D3']);
  // As text "14" sorts before "2", so position 14 comes first.
  expect(getFirstUniqueLocation([{ aisleLocation: 'A12-5', modulars: ['7-3-2', '7-3-14'] }])).toBe(
    'A12-5-14',
  );
});

// The rows cover a plain day, a night that ends on the next date, an end at midnight that keeps
// its own date as "24:00", and a start just after midnight.
test.each([
  ['9:00AM', '5:30PM', '2022-03-12T09:00', '2022-03-12T17:30', 8.5],
  ['10:00PM', '6:00AM', '2022-03-12T22:00', '2022-03-13T06:00', 8],
  ['4:00PM', '12:00AM', '2022-03-12T16:00', '2022-03-12T24:00', 8],
  ['12:30AM', '4:30AM', '2022-03-12T00:30', '2022-03-12T04:30', 4],
])('a shift from %s to %s', (from, to, startTime, endTime, duration) => {
  const shifts = transformDayShiftsForScheduleCard('03/12/2022', [{ startTime: from, endTime: to }]);
  expect(shifts).toMatchObject([{ startTime, endTime, duration }]);
});

test('a line without a start is only a meal', () => {
  const lines = [
    { startTime: '9:00AM', endTime: '5:00PM' },
    { mealStartTime: '1:00PM', mealEndTime: '2:00PM' },
  ];

  // The first line has no role, hence "N/A". The second has no start, so it gives no row of work.
  expect(getShiftRows(lines).map(({ desc }) => desc)).toEqual(['N/A', 'Meal']);
  // The meal joins the shift although it came on a line of its own, and that line does not count
  // as a job change.
  expect(transformDayShiftsForScheduleCard('03/12/2022', lines)).toMatchObject([
    { meals: [{ duration: 1 }], transitions: [] },
  ]);
});
