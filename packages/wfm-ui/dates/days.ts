import { type Moment, type MomentInput, moment } from '@velmora/dates';

export const DAY_KEY = 'YYYY-MM-DD';

const SATURDAY = 6;
const DAY_MS = 24 * 60 * 60 * 1000;

/** A copy in the device's zone. "YYYY-MM-DD" is its midnight. */
export const parseDate = (date: MomentInput) => moment(moment(date).valueOf());

/** The same time as the zone's clocks show it; as the device's does, while the zone is not known. */
export const inZone = (time: MomentInput, zone?: string) =>
  zone && moment.tz.zone(zone) ? parseDate(time).tz(zone) : parseDate(time);

const IN_UTC = /(Z|[+-]00:?00)$/;

/**
 * For showing a time. The services write the store's wall clock with its offset, and that is what people go by,
 * whatever the zone of their device. A text in UTC tells no wall clock, so the device's counts.
 */
export const wallClock = (time: MomentInput) =>
  typeof time === 'string' && !IN_UTC.test(time) ? moment.parseZone(time) : parseDate(time);

export const dayKey = (date: MomentInput) => wallClock(date).format(DAY_KEY);

export const startOfDay = (date: MomentInput) => parseDate(date).startOf('day');

export const addDaysToDate = (date: MomentInput, days: number) => parseDate(date).add(days, 'days');

/** The day on or before the date on which its week begins. The company's weeks begin on Saturday. */
export function startOfWeek(date: MomentInput, firstWeekday = SATURDAY) {
  const day = startOfDay(date);
  return day.subtract((day.day() - firstWeekday + 7) % 7, 'days');
}

export function fromTo(start: MomentInput, end: MomentInput) {
  const last = parseDate(end);
  const days: Moment[] = [];
  for (let day = parseDate(start); day.isSameOrBefore(last); day = addDaysToDate(day, 1).startOf('day')) {
    days.push(day);
  }
  return days;
}

export function getWeekArray(date: MomentInput) {
  const saturday = startOfWeek(date);
  return fromTo(saturday, addDaysToDate(saturday, 6));
}

export const month = (date: MomentInput) =>
  fromTo(parseDate(date).startOf('month'), parseDate(date).endOf('month'));

/** The date's month, filled up to whole weeks. */
export function page(date: MomentInput, firstWeekday = 0) {
  const lastWeek = startOfWeek(parseDate(date).endOf('month'), firstWeekday);
  return fromTo(startOfWeek(parseDate(date).startOf('month'), firstWeekday), addDaysToDate(lastWeek, 6));
}

/** The five weeks of a schedule: this one, two before it and two after. */
export function calculateDateRange() {
  const saturday = startOfWeek(moment());
  return { startDate: addDaysToDate(saturday, -14), endDate: addDaysToDate(saturday, 20) };
}

export const convertStringDatesToDays = (dates: unknown): Moment[] =>
  Array.isArray(dates) ? dates.map(date => parseDate(date)) : [];

const same = (unit: 'month' | 'day') => (one: unknown, other: unknown) =>
  moment.isMoment(one) && moment.isMoment(other) && one.isSame(other, unit);

export const sameMonth = same('month');
export const sameDate = same('day');

export const isDayBetween = (date: MomentInput, span: { startDate: MomentInput; endDate: MomentInput }) =>
  parseDate(date).isBetween(span.startDate, span.endDate, undefined, '[]');

/** Less than 24 hours after the other. */
export const isLTE = (one: MomentInput, other: MomentInput) => parseDate(one).diff(other) < DAY_MS;

/** Less than 24 hours before the other. */
export const isGTE = (one: MomentInput, other: MomentInput) => parseDate(one).diff(other) > -DAY_MS;
