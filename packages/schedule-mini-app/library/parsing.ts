/*
 * Turns the services' schedule entries into the shifts that the app keeps and shows. `parseShift`
 * checks the times, lets `parseEvents` split the events into meals and job segments, and takes the
 * meals off the paid hours. `calculateWeeklyHoursAndParseShifts` does this for a whole week and
 * groups the result by date.
 */
import { textOf } from '@velmora/platform/http';
import { DateUtils } from '@velmora/wfm-ui/dates';
import type { JobSegment, ScheduleShift, ShiftSegment } from './records';
import type { ScheduleEntry, ShiftEvent } from './wireFormats';

const { buildSpanString, calculateDuration } = DateUtils;

/** "Cashier" of "0201: Cashier". */
export const getJobName = (text: string | null = '') => text?.split(': ')[1] ?? text ?? '';

/** ", +1" for a shift in two jobs; nothing for one. */
export function furtherJobs(events: readonly Pick<ShiftEvent, 'jobCode'>[] | null | undefined) {
  // Events without a job code are left out, and a return to an earlier job does not count again:
  // the codes 0470, 0201, 0470 give ", +1".
  const count = new Set(events?.map(event => event.jobCode).filter(Boolean)).size;
  return count > 1 ? `, +${count - 1}` : '';
}

// A missing time would be read as now.
const haveTimes = (...times: readonly string[]) => !times.some(time => Number.isNaN(Date.parse(time)));

/**
 * A duration that is missing or not a number counts as zero, so it cannot spoil the sum.
 */
export const sumOfHours = (segments: readonly ShiftSegment[]) =>
  segments.reduce((hours, { duration }) => hours + (duration || 0), 0);

/** A shift's events as meals and job segments. `separator` stands between the two times of a span. */
export function parseEvents(events: readonly ShiftEvent[] | null | undefined, separator?: string) {
  // Compared in upper case, as types may arrive as "Meal" or "MEAL". Events of other types appear
  // in neither list.
  const ofType = (type: string) => (events ?? []).filter(event => event.type?.toUpperCase() === type);
  const segment = ({ startTime, endTime }: ShiftEvent): ShiftSegment => ({
    span: buildSpanString(startTime, endTime, separator),
    startTime,
    endTime,
    duration: calculateDuration(startTime, endTime),
  });
  const job = (event: ShiftEvent): JobSegment => ({
    ...segment(event),
    jobCode: event.jobCode,
    jobDescription: textOf(event.jobDescription),
  });
  // Meals that lack a time go before their duration is worked out, and so take nothing off the
  // paid hours.
  const meals = ofType('MEAL').filter(meal => haveTimes(meal.startTime, meal.endTime));
  return { meals: meals.map(segment), transitions: ofType('JOB').map(job) };
}

export const paidHours = (start: string, end: string, meals: readonly ShiftSegment[] = []) =>
  calculateDuration(start, end) - sumOfHours(meals);

/**
 * A single entry without its times makes the parsing of its whole list throw.
 */
export function checkTimes(start: string, end: string) {
  if (!haveTimes(start, end)) throw new Error('A shift lacks its times');
}

/**
 * The date is the first ten characters of the start, with no change of zone, so a shift past
 * midnight belongs to the day it begins. The job is that of the first job event in the order
 * received.
 */
export function parseShift({
  scheduleId,
  shiftStartTime,
  shiftEndTime,
  events,
}: ScheduleEntry): ScheduleShift {
  checkTimes(shiftStartTime, shiftEndTime);
  const { meals, transitions } = parseEvents(events);
  return {
    itemType: 'SHIFT',
    scheduleId,
    date: shiftStartTime.slice(0, 10),
    job: transitions[0]?.jobDescription ?? null,
    startTime: shiftStartTime,
    endTime: shiftEndTime,
    span: buildSpanString(shiftStartTime, shiftEndTime),
    meals,
    transitions,
    duration: paidHours(shiftStartTime, shiftEndTime, meals).toFixed(2),
  };
}

export const parseShiftsFromService = (entries: readonly ScheduleEntry[]) => entries.map(parseShift);

export function groupBy<Item>(items: readonly Item[], keyOf: (item: Item) => string) {
  const groups: Record<string, Item[]> = {};
  for (const item of items) {
    const key = keyOf(item);
    groups[key] = [...(groups[key] ?? []), item];
  }
  return groups;
}

/** The week's hours are not rounded; its shifts come by date. */
export function calculateWeeklyHoursAndParseShifts(entries: readonly ScheduleEntry[]) {
  const shifts = parseShiftsFromService(entries);
  // Worked out again from the times, because a shift's `duration` is already text rounded to two
  // decimals.
  const hours = shifts.reduce(
    (sum, shift) => sum + paidHours(shift.startTime, shift.endTime, shift.meals),
    0,
  );
  return { hoursForWeek: String(hours), shifts: groupBy(shifts, shift => shift.date) };
}
