import type { Moment } from '@velmora/dates';
import { retailWeek, startOfWeek } from '../../company';

export const ISO_DAY = 'YYYY-MM-DD';
export const US_DAY = 'MM/DD/YYYY';
export const CLOCK_TIME = 'h:mmA';

export const later = (day: Moment, days: number) => day.clone().add(days, 'days');

export const daysFrom = (first: Moment, length: number) =>
  Array.from({ length }, (_, index) => later(first, index));

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** The day that a question names, if it names one. */
export function dayIn(text: string, now: Moment) {
  if (/\b(tomorrow|manana)\b/.test(text)) return later(now, 1);
  if (/\b(yesterday|ayer)\b/.test(text)) return later(now, -1);
  if (/\b(today|tonight|hoy)\b/.test(text)) return now;
  const weekday = WEEKDAYS.findIndex(name => text.includes(name));
  return weekday < 0 ? undefined : later(now, (weekday + 7 - now.day()) % 7);
}

/** The seven days of the week that a question names: this one, unless it says otherwise. */
export function weekIn(text: string, now: Moment) {
  const weeksAhead = Number(text.includes('next week')) - Number(text.includes('last week'));
  const first = later(startOfWeek(now), 7 * weeksAhead);
  return { first, last: later(first, 6), days: daysFrom(first, 7), number: retailWeek(first) };
}
