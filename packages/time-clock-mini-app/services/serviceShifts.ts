/*
 * Turns the shifts of a service answer into the app's own records: each ISO text becomes a moment
 * in the given zone, and each punch gains the text key of its label.
 */
import { moment } from '@velmora/dates';
import { type PunchRecord, punchTypes } from '../shared/punchCodes';
import type { Shifts } from '../shared/shifts';
import type { ServicePunch, ServiceShift } from './wireFormats';

export function readIsoTime(text: string | null | undefined, zone: string) {
  // A text with its own offset is converted to the zone, while one without is read as that zone's
  // wall clock.
  const time = text ? moment.tz(text, moment.ISO_8601, zone) : null;
  return time?.isValid() ? time : null;
}

/** The punch service's shifts with their times in the store's zone. Null when they are not shifts. */
export function momentizeShiftObject(
  shifts: readonly ServiceShift[] | undefined,
  zone: string,
): Shifts | null {
  // The order matters: a reader name from the punch replaces the null before it, and the parsed
  // times replace the texts.
  const toRecord = (punch: ServicePunch): PunchRecord => ({
    readerName: null,
    ...punch,
    punchTime: readIsoTime(punch.punchTime, zone),
    prevPunchTime: readIsoTime(punch.prevPunchTime, zone),
    punchTypeStr: punchTypes[punch.punchType] ?? null,
  });
  const toShift = (shift: ServiceShift) => ({
    ...shift,
    clockIn: toRecord(shift.clockIn),
    meals: shift.meals.map(meal => ({
      mealStart: toRecord(meal.mealStart),
      mealEnd: toRecord(meal.mealEnd),
    })),
    clockOut: toRecord(shift.clockOut),
  });
  // A shift without its meals or one of its punches throws in the mapping, so a single malformed
  // shift makes the whole list null.
  try {
    return shifts?.map(toShift) ?? null;
  } catch {
    return null;
  }
}
