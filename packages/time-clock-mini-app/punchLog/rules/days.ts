/*
 * Turns fetched days into moments in a given zone and keeps the day list that lookups, merges and
 * changes work on. Days are matched by calendar day, through `isSameDay` or `dayKey`, not by
 * instant. Lists are replaced by new ones, not changed in place.
 */
import { type Moment, moment } from '@velmora/dates';
import type { ServiceDay } from '../../services/punchLogFormats';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { dayKey, decimalHoursToHoursAndMinutesString, isSameDay } from '../../shared/dates';
import { getWeekDates } from '../../shared/weeks';
import type { PunchLogDay } from '../../state/punchLog';
import { mergePunchSummaryData } from './punchUpdates';

type Days = readonly PunchLogDay[];

/** Fails on a list that holds anything but days. */
export function readDays(days: readonly ServiceDay[], zone: string): Days {
  return days.map(day => {
    // A date with an offset is converted to `zone`; one without is read as local time there.
    const date = moment.tz(day.date, moment.ISO_8601, zone);
    if (!date.isValid()) throw new Error('A day has no date');
    return { ...day, date, shifts: momentizeShiftObject(day.shifts, zone) };
  });
}

export const findDay = (days: Days | null, day: Moment | null) =>
  day ? days?.find(({ date }) => isSameDay(date, day)) : undefined;

/**
 * The clone matters: `subtract` changes a moment in place and would shift the caller's day.
 */
export const dayBefore = (day: Moment) => day.clone().subtract(1, 'day');
export const dayAfter = (day: Moment) => day.clone().add(1, 'day');

/** Every day once and in order, the fetched ones in place of those held. */
export function addDays(held: Days, fetched: Days) {
  const newDays = fetched.filter(({ date }) => !findDay(held, date));
  // `diff` gives milliseconds, negative when `one` is earlier, so the oldest day comes first.
  return [...mergePunchSummaryData(held, fetched), ...newDays].sort((one, other) =>
    one.date.diff(other.date),
  );
}

export const changeDays = (held: Days, days: readonly Moment[], change: Partial<PunchLogDay>) =>
  held.map(entry => (days.some(day => isSameDay(day, entry.date)) ? { ...entry, ...change } : entry));

/** How the punch service is told of a day: by its first instant at the store. */
export const startOfDayIn = (day: Moment, zone: string) => moment.tz(dayKey(day), zone);

export function getWeekHours(days: Days | null, dayOfWeek: string) {
  if (!days?.length) return '0';
  const week = getWeekDates(dayOfWeek);
  const worked = days.filter(({ date }) => week.includes(dayKey(date)));
  // Hours that are missing or not numeric count as 0; otherwise one NaN would spoil the sum.
  return decimalHoursToHoursAndMinutesString(
    worked.reduce((sum, day) => sum + (Number(day.numHoursWorked) || 0), 0),
  );
}
