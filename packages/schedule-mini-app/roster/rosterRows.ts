/*
 * Turns the daily roster of one store into sorted rows for display. fetchRoster asks for a single
 * day, rejects an answer that is no list, and hands the entries to toRosterRows, which splits each
 * associate into one row per shift, or one row without a shift. The name and the job line are
 * worked out while a row is built, because sortSchedules then compares the names as they are
 * shown. A failure is logged and thrown on, so the caller has to deal with it.
 */
import { UserUtils } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { DateUtils, dayKey } from '@velmora/wfm-ui/dates';
import { furtherJobs } from '../library/parsing';
import { getDailyRoster } from '../library/rosterQueries';
import type { RosterEntry, StoreShift } from '../library/wireFormats';
import { capitalised, getJobName } from '../swaps/names';
import { TelemetryClient } from '../workflows/telemetry';

/** An associate with one shift at most: someone who has two is listed twice. */
export type RosterRow = RosterEntry & { readonly nameToDisplay: string; readonly jobLine: string };

type Shifts = readonly StoreShift[] | null | undefined;

/**
 * Counted from today as 0: the 13 dates run from today + 2 to today + 14.
 */
const LAST_DAY = 14;

/** The days after tomorrow that can be chosen. */
export const getWeekDates = (today = dayKey(Date.now())) =>
  Array.from({ length: LAST_DAY - 1 }, (_, index) => ({
    date: dayKey(DateUtils.addDaysToDate(today, index + 2)),
  }));

/**
 * One span per line. A shift without a start is left out, and without shifts the result is an
 * empty text.
 */
export const buildTimeRanges = (shifts: Shifts) =>
  (shifts ?? [])
    .filter(shift => shift.startTime)
    .map(shift => DateUtils.buildSpanString(shift.startTime, shift.endTime))
    .join('\n');

export const getScheduledJobTitle = getJobName;

export const getJobCount = (shifts: Shifts) => furtherJobs(shifts?.flatMap(shift => shift.events ?? []));

/** The job of the shift; without a shift, the one that the associate was hired for. */
function jobLineOf({ storeSchedule, jobCategoryCodeDesc }: RosterEntry) {
  if (!storeSchedule?.length) return capitalised(jobCategoryCodeDesc ?? '');
  // toRosterRows puts at most one shift into a row, so the first is the one that the row stands
  // for.
  const job = storeSchedule[0]?.events?.find(event => event.type?.toLowerCase() === 'job');
  return (getScheduledJobTitle(job?.jobDescription) ?? '') + getJobCount(storeSchedule);
}

/**
 * Gives -1, 0 or 1. Dates that cannot be parsed are NaN, for which both comparisons are false, so
 * they count as equal.
 */
const compare = <Value>(one: Value, other: Value) => Number(one > other) - Number(one < other);

export const compareString = (one: string, other: string) => compare(one.toLowerCase(), other.toLowerCase());
export const sortTimes = (one: string, other: string) => compare(Date.parse(one), Date.parse(other));

/** Those who work by start and then name; after them the others by name. */
export function sortSchedules(one: RosterRow, other: RosterRow) {
  const [start, otherStart] = [one, other].map(row => row.storeSchedule?.[0]?.startTime);
  // If one start is missing, the row that has one comes first: compare(false, true) is -1. If both
  // are missing the result is 0, and the name decides.
  const byStart = start && otherStart ? sortTimes(start, otherStart) : compare(!start, !otherStart);
  return byStart || compareString(one.nameToDisplay, other.nameToDisplay);
}

/** An answer with errors has gaps where they are, on every level. */
export const toRosterRows = (entries: readonly RosterEntry[]) =>
  entriesOf(entries)
    .flatMap((entry): RosterRow[] => {
      const nameToDisplay = UserUtils.getNameFromUser(entry);
      // Called without a shift it leaves storeSchedule empty, which sends jobLineOf to the job
      // category.
      const rowOf = (...storeSchedule: readonly StoreShift[]) => {
        const row = { ...entry, storeSchedule };
        // The job line is taken from the row, not from the entry, so a second shift shows its own
        // job.
        return { ...row, nameToDisplay, jobLine: jobLineOf(row) };
      };
      const shifts = entriesOf(entry.storeSchedule);
      return shifts.length
        ? shifts.map(shift => rowOf({ ...shift, events: entriesOf(shift.events) }))
        : [rowOf()];
    })
    .sort(sortSchedules);

export async function fetchRoster(site: string, countryCode: string, startDate: string) {
  const report = { site, countryCode, startDate };
  try {
    const entries = await getDailyRoster({ storeId: site, countryCode, startDate, days: 1 });
    // Thrown inside the try, so that such an answer is logged as an error too.
    if (!Array.isArray(entries)) throw new Error('The answer holds no roster');
    const rows = toRosterRows(entries);
    TelemetryClient.logEvent('gotStoreRoster', report);
    return rows;
  } catch (error) {
    TelemetryClient.logEvent('errorGettingRoster', report);
    throw error;
  }
}
