import { moment } from '@velmora/dates';
import { getSiteConfigData, getStore } from '@velmora/global-store';
import { uuid } from '@velmora/platform/random';
import { todayIn } from '@velmora/wfm-ui/dates';
import { PresenceTypes, type ShiftLine } from '../model/people';
import { shown } from './dates';
import { NOT_AVAILABLE } from './numbers';
import { joined, phrase } from './words';

/** How schedule answers write dates. */
export const expectedFormat = 'MM/DD/YYYY';
const CLOCK_TIME = 'h:mmA';
const ISO_DAY = 'YYYY-MM-DD';

export interface ShiftRow {
  readonly desc: string;
  readonly time: string;
  readonly isMeal?: boolean;
}

export const parseDate = (date?: string) => moment(date, expectedFormat);

/** Nothing for a date that is missing. */
export function writeDate(date: string | undefined, pattern: string) {
  const day = parseDate(date);
  return day.isValid() ? shown(day).format(pattern) : undefined;
}

export const toIsoDay = (date?: string) => parseDate(date).format(ISO_DAY);

/** By the date at the user's store: the device may be in another zone. */
const daysFromToday = (date?: string) =>
  parseDate(date).diff(todayIn(getSiteConfigData(getStore().getState())?.timeZone?.timeZoneId), 'days');

export const isToday = (date?: string) => daysFromToday(date) === 0;

export function getDateStr(date?: string) {
  if (isToday(date)) return 'Today';
  return writeDate(date, daysFromToday(date) === 1 ? '[Tomorrow:] M/D/YY' : 'dddd: M/D/YY');
}

export const formatDate = (date?: string) => writeDate(date, 'ddd Do') ?? '';

export function getDateRangeString(start?: string, end?: string) {
  const isOneMonth = parseDate(start).isSame(parseDate(end), 'month');
  return phrase`${writeDate(start, 'MMM D')} - ${writeDate(end, isOneMonth ? 'D' : 'MMM D')}`;
}

export const isOffDuty = (shifts?: readonly ShiftLine[]) => !shifts?.length;
export const isAbsent = (presence?: string) => presence === PresenceTypes.Absent;

/** An end alone would pass for a start, so it is left out. */
export const timeSpan = (start?: string, end?: string) => (start ? joined(' - ', start, end) : '');

export const getShiftRows = (shifts: readonly ShiftLine[]) =>
  shifts.flatMap(({ role, startTime, endTime, mealStartTime, mealEndTime }): ShiftRow[] => {
    const work = { desc: role || NOT_AVAILABLE, time: timeSpan(startTime, endTime) };
    if (!mealStartTime || !mealEndTime) return [work];
    const meal = { desc: 'Meal', isMeal: true, time: timeSpan(mealStartTime, mealEndTime) };
    return startTime ? [work, meal] : [meal];
  });

export const getOtherDayMultiShiftText = (shifts: readonly ShiftLine[] = []) =>
  shifts
    .map(({ startTime, endTime }) => timeSpan(startTime, endTime))
    .join('\n')
    .replace(/^\n+/, '');

interface TimeDifference {
  readonly start: string;
  readonly end: string;
  readonly inputFormat: string;
  readonly unit: 'hours' | 'minutes';
}

/** From one clock time to the next time the clock shows the other: a night shift ends the day after. */
export function getTimeDifference({ start, end, inputFormat, unit }: TimeDifference) {
  const [from, to] = [moment.utc(start, inputFormat), moment.utc(end, inputFormat)];
  return to.add(to.isBefore(from) ? 1 : 0, 'day').diff(from, unit, true);
}

/** Midnight reads "24:00". */
export const to24HourTime = (time: string, inputFormat: string) =>
  moment.utc(time, inputFormat).format('kk:mm');

export function formatShiftTimeForScheduleCard(day: string, start: string, end: string) {
  const duration = getTimeDifference({ start, end, inputFormat: CLOCK_TIME, unit: 'hours' });
  const begins = moment.utc(`${day} ${start}`, `${ISO_DAY} ${CLOCK_TIME}`);
  const ends = begins.clone().add(Math.round(duration * 60), 'minutes');
  // A shift that ends at midnight ends at "24:00" of its own day. Other times past it belong to the next.
  const endsAtMidnight = to24HourTime(end, CLOCK_TIME) === '24:00';
  return {
    startTime: begins.format(`${ISO_DAY}THH:mm`),
    endTime: endsAtMidnight ? `${day}T24:00` : ends.format(`${ISO_DAY}THH:mm`),
    span: joined(' – ', start, end),
    duration,
  };
}

/** The lines of a day as the one shift that the calendar kit shows: the first, with the others as its job changes. */
export function transformDayShiftsForScheduleCard(date: string, shifts: readonly ShiftLine[]) {
  const day = toIsoDay(date);
  const times = (start?: string, end?: string) => formatShiftTimeForScheduleCard(day, start ?? '', end ?? '');
  // A line without a start carries only a meal.
  const [first, ...others] = shifts.filter(({ startTime }) => startTime);
  if (!first) return [];
  return [
    {
      date: day,
      itemType: 'SHIFT' as const,
      scheduleId: uuid(),
      job: first.role || NOT_AVAILABLE,
      ...times(first.startTime, first.endTime),
      meals: shifts
        .filter(line => line.mealStartTime && line.mealEndTime)
        .map(line => times(line.mealStartTime, line.mealEndTime)),
      transitions: others.map(({ startTime, endTime, jobCode, role }) => ({
        ...times(startTime, endTime),
        jobCode,
        jobDescription: role,
      })),
    },
  ];
}
