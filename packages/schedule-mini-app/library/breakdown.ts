/*
 * Sorts a shift's jobs by start and folds the meals into them one by one. Each cut returns a new
 * list, which the next meal is cut into, so a later meal finds the pieces that earlier ones left.
 */
import { DateUtils } from '@velmora/wfm-ui/dates';
import type { JobSegment, ShiftSegment } from './records';

export type BreakdownEntry = JobSegment & { readonly type?: 'meal' };

const minus = (one: string, other: string) => Date.parse(one) - Date.parse(other);

const stretch = (entry: BreakdownEntry, startTime: string, endTime: string): BreakdownEntry => ({
  ...entry,
  startTime,
  endTime,
  span: DateUtils.buildSpanString(startTime, endTime),
});

/**
 * A job from 9:00 to 17:00 with a meal from 12:00 to 12:30 becomes 9:00 to 12:00, the meal, and
 * 12:30 to 17:00. The entries must be sorted, since the slice takes the earlier ones for the head
 * of the list.
 */
function cutIn(entries: readonly BreakdownEntry[], meal: ShiftSegment): BreakdownEntry[] {
  const before = entries.filter(entry => minus(entry.startTime, meal.startTime) <= 0);
  const after = entries.slice(before.length);

  const next = after[0];
  if (next && minus(next.startTime, meal.endTime) < 0) after[0] = stretch(next, meal.endTime, next.endTime);

  const last = before.at(-1);
  if (last && minus(last.endTime, meal.startTime) > 0) {
    before[before.length - 1] = stretch(last, last.startTime, meal.startTime);
    // Nothing is left of a job that ends during the meal.
    if (minus(last.endTime, meal.endTime) > 0) after.unshift(stretch(last, meal.endTime, last.endTime));
  }
  return [...before, { ...meal, type: 'meal' }, ...after];
}

/** A shift in the order in which it is worked: its jobs, with the meals cut into them. */
export function determineBreakdown(
  jobs: readonly JobSegment[] | undefined,
  meals: readonly ShiftSegment[] = [],
  hideMeals = false,
): BreakdownEntry[] {
  if (!jobs?.length) return [];
  // Sorting works in place, so it gets a copy.
  const sorted = [...jobs].sort((one, other) => minus(one.startTime, other.startTime));
  return hideMeals ? sorted : meals.reduce<BreakdownEntry[]>(cutIn, sorted);
}
