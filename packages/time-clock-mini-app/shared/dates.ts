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

/** The store's time that shows the same wall clock as a picked device date. */
export const convertDateIgnoreTzToMomentTz = (date: Date, zone: string) =>
  moment.tz(moment(date).format(DATE_FORMAT_NO_TZ), zone);

export function decimalHoursToHoursAndMinutesString(hours: number) {
  const minutes = Math.round(hours * 60);
  return [Math.floor(minutes / 60), minutes % 60].map(part => String(part).padStart(2, '0')).join(':');
}
