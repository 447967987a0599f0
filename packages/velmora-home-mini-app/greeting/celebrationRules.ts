/*
 * Decides from plain dates whether a day is a birthday or a celebrated work anniversary.
 */
import { type Moment, moment } from '@velmora/dates';

export const BIRTHDAY_FORMAT = 'MM-DD';
export const ANNIVERSARY_FORMAT = 'YYYY-MM-DD';

export interface AnniversaryDuration {
  readonly amount: number;
  readonly unit: 'week' | 'month' | 'year';
}

/**
 * Parsing is strict, so a text such as "NOT_FOUND" gives an invalid moment instead of a guessed
 * date.
 */
const dayOf = (text: string) => moment(text, ANNIVERSARY_FORMAT, true);

/** Three years in four, 29 February is celebrated on 1 March. */
const movesToMarch = (date: string, today: string) => date.includes('02-29') && !dayOf(today).isLeapYear();

/** Both are "YYYY-MM-DD". */
export function getIsBirthday(dateOfBirth: string | undefined, today: string) {
  if (!dateOfBirth) return false;
  // "1990-06-05" is cut to "06-05". A text without dashes leaves nothing, which equals no day.
  const birthday = movesToMarch(dateOfBirth, today) ? '03-01' : dateOfBirth.split('-').slice(1).join('-');
  return birthday === dayOf(today).format(BIRTHDAY_FORMAT);
}

/**
 * Counts from the largest unit down, each from where the last one stopped, so the order matters.
 * From 2021-01-31 to 2021-02-28 is one month and no days. The clone is needed because add changes
 * a moment in place.
 */
function getMomentDifference(from: Moment, to: Moment) {
  const reached = from.clone();
  const count = (unit: 'years' | 'months' | 'days') => {
    const amount = to.diff(reached, unit);
    reached.add(amount, unit);
    return amount;
  };
  return { years: count('years'), months: count('months'), days: count('days') };
}

/** Years and the first half year are celebrated for a week; the first week, month and quarter for their day. */
export function getAnniversaryDuration(
  hireDate: string | undefined,
  today: string,
): AnniversaryDuration | undefined {
  if (!hireDate) return undefined;
  const hired = dayOf(hireDate).add(movesToMarch(hireDate, today) ? 1 : 0, 'day');
  // Also ends here for the hiring day itself, a future date and an invalid one.
  if (!hired.isBefore(dayOf(today))) return undefined;

  const { years, months, days } = getMomentDifference(hired, dayOf(today));
  if (years > 0) return months === 0 && days < 7 ? { amount: years, unit: 'year' } : undefined;
  if (months === 6 ? days < 7 : (months === 1 || months === 3) && days === 0)
    return { amount: months, unit: 'month' };
  return months === 0 && days === 7 ? { amount: 1, unit: 'week' } : undefined;
}
