/*
 * Finds out how a new schedule differs from the cached one and puts each difference into words.
 * Days that both hold are compared by their shifts and their time off, and new Saturdays are
 * reported as new weeks. A difference travels as a text key with values and becomes a sentence
 * only at the end, through texts that the whole module shares.
 */
import { formatDate, getKorvaniWeek } from '@velmora/wfm-ui/dates';
import { formatString } from '@velmora/wfm-ui/formatString';
import { readScheduleFromCache, writeScheduleToCache } from './dayCache';
import type { ScheduleDay, StoredSchedule } from './records';

/** The key of a text, and the values for its "{0}" and "{1}". */
type Change = readonly [key: string, ...values: (string | number | undefined)[]];
type Strings = Readonly<Record<string, string | undefined>>;

const SATURDAY = 6;

let localizedStrings: Strings = {};

export function setLocalizedStrings(strings: Strings) {
  localizedStrings = strings;
}

/** Without a text of its own, a change is told by its key. */
export const getDiffString = (...[key, ...values]: Change) =>
  formatString(localizedStrings[key] ?? key, ...values);

/**
 * Pairs the items by their place in the sorted lists. When the counts differ, no pairs are
 * compared: two shifts before and three after give one "added", even if another shift has moved as
 * well. With equal counts, a shift from 8 to 12 that is replaced by one from 13 to 17 is told as a
 * change of start and end.
 */
function compareLists<Item>(
  lists: readonly (readonly Item[] | undefined)[],
  orderOf: (item: Item) => string,
  [added, removed]: readonly [Change, Change],
  compare: (before: Item, after: Item) => Change[],
): Change[] {
  const [before = [], after = []] = lists.map(list =>
    [...(list ?? [])].sort((one, other) => orderOf(one).localeCompare(orderOf(other))),
  );
  if (before.length !== after.length) return [before.length < after.length ? added : removed];
  return before.flatMap((item, index) => compare(item, after[index] as Item));
}

function changesOfDay(oldDay: ScheduleDay, newDay: ScheduleDay, day: string): Change[] {
  const shifts = compareLists(
    [oldDay.assigned, newDay.assigned],
    shift => shift.startTime,
    [
      ['new_shift_assigned', day],
      ['shift_was_removed', day],
    ],
    (before, after) => {
      const start = before.startTime !== after.startTime;
      const end = before.endTime !== after.endTime;
      // Both together come first, so that a moved shift yields one change and not two.
      if (start && end) return [['shift_start_and_end_time_has_changed', day]];
      if (start) return [['shift_start_time_has_changed', day]];
      return end ? [['shift_end_time_has_changed', day]] : [];
    },
  );
  const timeOff = compareLists(
    [oldDay.tors, newDay.tors],
    tor => String(tor.id),
    [
      ['new_time_off_found', day],
      ['time_off_removed', day],
    ],
    (before, after) => {
      const changes: Change[] = [];
      if (before.status !== after.status) changes.push(['time_off_status_changed', day, after.status]);
      if (before.span !== after.span) changes.push(['time_off_span_changed', day, after.span]);
      return changes;
    },
  );
  return [...shifts, ...timeOff];
}

/** Puts the schedule in the cached one's place and describes how they differ; null when they do not. */
export async function checkForChanges(qin: string, schedule: StoredSchedule, strings?: Strings) {
  if (strings) setLocalizedStrings(strings);
  const cached = await readScheduleFromCache(qin);
  // The old days must be read before this, or the schedule would be compared with itself. It is
  // stored even when nothing was cached, which gives the next call something to compare with.
  await writeScheduleToCache(qin, schedule);
  if (!cached) return null;

  const describe = (day: string, change: Change) => ({ day, description: getDiffString(...change) });
  const changedDays = Object.entries(cached.items).flatMap(([day, oldDay]) => {
    const newDay = schedule.items[day];
    // A day that the new schedule lacks is passed over and not told as removed shifts.
    const changes = oldDay && newDay ? changesOfDay(oldDay, newDay, formatDate(day, 'MMM Do')) : [];
    return changes.map(change => describe(day, change));
  });
  // A plain date is parsed as midnight UTC, so the weekday must be read in UTC too: west of it,
  // the local day would still be Friday. With one Saturday a week, each new week is told once.
  const newWeeks = Object.keys(schedule.items)
    .filter(day => !cached.items[day] && new Date(day).getUTCDay() === SATURDAY)
    .map(day => describe(day, ['new_schedule_week', getKorvaniWeek(day)]));

  const descriptions = [...changedDays, ...newWeeks];
  return descriptions.length ? descriptions : null;
}
