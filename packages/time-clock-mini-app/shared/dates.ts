import { type Moment, moment } from '@velmora/dates';
import { DATE_FORMAT_NO_TZ, SIMPLE_DATE_DASHES, TIME_FORMAT_AM_PM } from './timeFormats';

export type TimeValue = Moment | Date | number | string | null | undefined;
type Zone = string | null | undefined;

const NOT_AVAILABLE = 'N/A';

/** A copy of the value in the zone, or in the device's. Without a value it is the device's now, whatever the zone. */
export function getMomentObject(value?: TimeValue, zone?: Zone): Moment {
  if (!value) return moment();
  return zone ? moment.tz(value, zone) : moment(moment(value).valueOf());
}

/** The calendar date of a time, in the zone that it carries. */
export const dayKey = (time: Moment) => time.format(SIMPLE_DATE_DASHES);

export const isSameDay = (one: Moment, other: Moment) => dayKey(one) === dayKey(other);

/** Whether a clock shows the same at both times, each in the zone that it carries. */
export const showsSameTime = (one: Moment, other: Moment) => one.format('HH:mm') === other.format('HH:mm');

/** A wall-clock text of the zone, or of the device without one. Null when it is missing or no date. */
export function readTime(text: string | null | undefined, pattern: string, zone?: Zone): Moment | null {
  if (!text) return null;
  const time = zone ? moment.tz(text, pattern, zone) : moment(text, pattern);
  return time.isValid() ? time : null;
}

export function getFormattedDate(value: TimeValue, zone: Zone, pattern: string, fallback = NOT_AVAILABLE) {
  const time = value ? getMomentObject(value, zone) : undefined;
  return time?.isValid() ? time.format(pattern) : fallback;
}

/** Without a zone there is no telling what the store's clock shows. */
export const getMomentTimeString = (value: TimeValue, zone: Zone) =>
  zone ? getFormattedDate(value, zone, TIME_FORMAT_AM_PM) : NOT_AVAILABLE;

/** A device date that shows the same wall clock as the store's time, for the device's time pickers. */
export function convertMomentIgnoreTzToDateTz(time: Moment, withDeviceOffset = false): Date {
  const wallClock = time.format(DATE_FORMAT_NO_TZ);
  // The offset of that day, not of now: around a change of daylight saving the two are an hour apart.
  return new Date(withDeviceOffset ? moment(wallClock).format() : wallClock);
}

/** When summer time ends an hour comes twice, and each of its clock times has two meanings. */
const meaningsOf = (time: Moment) =>
  [-1, 0, 1]
    .map(hours => time.clone().add(hours, 'hours'))
    .filter(other => other.format(DATE_FORMAT_NO_TZ) === time.format(DATE_FORMAT_NO_TZ));

/** The time as it is meant in a text of the wall clock that was written at `now`. */
export const findPastMeaning = (time: Moment, now: Moment) =>
  meaningsOf(time).findLast(other => !other.isAfter(now)) ?? time;

/** Wall-clock texts of times that follow each other: in an hour that comes twice, their order tells which is meant. */
export function readTimesInOrder(texts: readonly string[], pattern: string, zone: Zone) {
  let previous: Moment | undefined;
  return texts.map(text => {
    const time = readTime(text, pattern, zone);
    previous = (time && meaningsOf(time).find(other => !previous?.isAfter(other))) ?? time ?? previous;
    return time && previous;
  });
}

const byDistanceTo = (near: Moment) => (one: Moment, other: Moment) =>
  Math.abs(one.diff(near)) - Math.abs(other.diff(near));

/** The store's time that shows the same wall clock as a picked device date. Of two, the one nearer to now. */
export function convertDateIgnoreTzToMomentTz(date: Date, zone: string): Moment {
  const time = moment.tz(moment(date).format(DATE_FORMAT_NO_TZ), zone);
  return meaningsOf(time).sort(byDistanceTo(moment()))[0] ?? time;
}

/** The clock time of one value on the date of another. */
export const onDate = (clockTime: Moment, day: Moment) =>
  clockTime.clone().set({ year: day.year(), month: day.month(), date: day.date() });

/** When the clock shows the same as at `clockTime`, on the date of another time and on the two beside it: the nearest first. */
export const findClockTimesNear = (clockTime: Moment, near: Moment) =>
  [-1, 0, 1]
    .flatMap(days => meaningsOf(onDate(clockTime, near.clone().add(days, 'days'))))
    .sort(byDistanceTo(near));

/**
 * The time that is meant by a clock time entered for a punch that is being made. Shortly after midnight, 11:55pm was
 * yesterday. One further back than half a day was set to "pm" for "am".
 */
export const findLastTime = (clockTime: Moment, now: Moment) =>
  findClockTimesNear(clockTime, now).find(time => !time.isAfter(now) && now.diff(time, 'hours') < 12) ??
  onDate(clockTime, now);

export function decimalHoursToHoursAndMinutesString(hours: number) {
  const minutes = Math.round(hours * 60);
  return [Math.floor(minutes / 60), minutes % 60].map(part => String(part).padStart(2, '0')).join(':');
}
