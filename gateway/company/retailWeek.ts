/*
 * Finds the Saturday that begins a day's week and the week's number in the retail year, working on
 * clones so that the given day stays as it was.
 */
import type { Moment } from '@velmora/dates';

/** Weeks begin on Saturday. */
export const startOfWeek = (day: Moment) =>
  day
    .clone()
    .subtract((day.day() + 1) % 7, 'days')
    .startOf('day');

/** Week 1 holds the first of February. */
export function retailWeek(day: Moment) {
  const saturday = startOfWeek(day);
  // Months count from 0, so 1 is February.
  const firstOf = (year: number) => startOfWeek(day.clone().set({ year, month: 1, date: 1 }));
  // A week before this year's week 1 belongs to the year before: 2026-01-30 falls in the week of
  // 24 January, ahead of 31 January, and gets week 52.
  const first = firstOf(saturday.year() - Number(saturday.isBefore(firstOf(saturday.year()))));
  // Rounding absorbs the hour that a clock change adds or takes.
  return Math.round(saturday.diff(first, 'days', true) / 7) + 1;
}
