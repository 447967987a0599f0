import type { MomentInput } from '@velmora/dates';
import { startOfWeek } from './days';

const firstWeekOf = (year: number) => startOfWeek(new Date(year, 1, 1));

/** The retail week, 1 to 53. Week 1 is the one that holds 1 February. */
export function getKorvaniWeek(date: MomentInput) {
  const saturday = startOfWeek(date);
  const thisYears = firstWeekOf(saturday.year());
  const first = saturday.isBefore(thisYears) ? firstWeekOf(saturday.year() - 1) : thisYears;
  return Math.round(saturday.diff(first, 'days', true) / 7) + 1;
}
