/*
 * Pins the date rules at their edges, with fixed days so that the clock plays no part.
 */
import { getAnniversaryDuration, getIsBirthday } from './celebrationRules';
import { getKorvaniWeek } from './retailWeek';

// The celebrated week includes its seventh day, 2021-03-21, and ends before 2021-03-22. Someone
// hired on 29 February 2016 counts from 1 March in 2021, so March 7 is still within the week.
test.each([
  ['2020-03-15', '2021-03-15', '1 year'],
  ['2020-03-15', '2021-03-21', '1 year'],
  ['2020-03-15', '2021-03-22', undefined],
  ['2021-01-15', '2021-01-15', undefined],
  ['2021-01-15', '2021-01-22', '1 week'],
  ['2021-01-15', '2021-02-16', undefined],
  ['2021-01-15', '2021-04-15', '3 month'],
  ['2021-01-15', '2021-07-21', '6 month'],
  ['2021-01-31', '2021-02-28', '1 month'],
  ['2016-02-29', '2021-02-28', undefined],
  ['2016-02-29', '2021-03-07', '5 year'],
  ['2016-02-29', '2024-02-29', '8 year'],
  ['2021-01-22', '2021-01-15', undefined],
  ['NOT_FOUND', '2021-01-15', undefined],
])('hired on %s, %s is the anniversary of %s', (hired, today, expected) => {
  const duration = getAnniversaryDuration(hired, today);

  // Without a duration the expression stays undefined and is not turned into text.
  expect(duration && `${duration.amount} ${duration.unit}`).toBe(expected);
});

test.each([
  ['1990-06-05', '2023-06-05', true],
  ['1992-02-29', '2023-02-28', false],
  ['1992-02-29', '2023-03-01', true],
  ['1992-02-29', '2024-02-29', true],
  ['1992-02-29', '2024-03-01', false],
  ['NOT_FOUND', '2023-06-05', false],
])('born on %s, is %s a birthday? %s', (born, today, expected) => {
  expect(getIsBirthday(born, today)).toBe(expected);
});

// 1 February 2020 was a Saturday, so the new year began that very day and the one before it ran to
// 53 weeks.
test.each([
  ['2021-01-29', 52],
  ['2021-01-30', 1],
  ['2021-03-16', 7],
  ['2021-03-20', 8],
  ['2020-01-31', 53],
  ['2020-02-01', 1],
])('%s is in retail week %i', (day, week) => {
  expect(getKorvaniWeek(day)).toBe(week);
});
