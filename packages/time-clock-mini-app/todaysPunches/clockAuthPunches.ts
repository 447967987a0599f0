/*
 * Turns the punch service's answer into the shifts that the app shows, and reads the clock status
 * from the same answer. One step narrows the answer to a single day; another drops punches that
 * should not be shown, converts the rest to records, sorts them by time and groups them into
 * shifts. Estimated and phantom punches have rules of their own for when they count.
 */
import type { Moment } from '@velmora/dates';
import { transformPunchType } from '../services/punchFlow';
import type { ClockAuthAnswer, ClockAuthPunch } from '../services/wireFormats';
import { getMomentObject, readTimesInOrder } from '../shared/dates';
import { emptyPunch, generateDefaultShift } from '../shared/defaultPunches';
import {
  convertStringToPunchType,
  PunchNumber,
  type PunchRecord,
  punchTypeClockStatus,
} from '../shared/punchCodes';
import { addPunch, type Shifts } from '../shared/shifts';
import { PUNCH_API_TIME_FORMAT, SIMPLE_DATE_DASHES } from '../shared/timeFormats';

/** Until then the associate may still make the punch that the service has guessed at. */
const ESTIMATE_SHOWN_AFTER_HOURS = 15;
/**
 * Matches a time at the very start of a day, 00:00:00 or 00:00:01.
 */
const START_OF_DAY = /00:00:0[01]$/;
const CARRIED_OVER_MIDNIGHT: readonly number[] = [PunchNumber.ClockIn, PunchNumber.MealStart];

/** The service lists earlier days as well. */
export function keepPunchesOfDay(answer: ClockAuthAnswer, date: Moment): ClockAuthAnswer {
  const day = date.format(SIMPLE_DATE_DASHES);
  // A phantom punch belongs to the day only if it is a clock-in or a meal start; ordinary punches
  // need just the date.
  const belongs = (punch: ClockAuthPunch) =>
    punch.date.startsWith(day) && (!punch.isPhantomPunch || CARRIED_OVER_MIDNIGHT.includes(punch.punchType));
  return { ...answer, currentPunches: answer.currentPunches.filter(belongs) };
}

export function transformPunchApiDataToShifts(
  { currentPunches }: ClockAuthAnswer,
  requestTime: number,
  zone: string,
): Shifts {
  // Minutes are set to zero on both sides, so whole clock hours are compared. At 20:40:00 an
  // estimate for 05:10:00 counts as 20 - 5 = 15 hours old and is shown; at 19:59:00 it counts as
  // 14 and stays hidden.
  const thisHour = getMomentObject(requestTime, zone).minutes(0);
  const times = readTimesInOrder(
    currentPunches.map(({ date }) => date),
    PUNCH_API_TIME_FORMAT,
    zone,
  );

  function isShown(punch: ClockAuthPunch, time: Moment | null) {
    if (punch.isPhantomPunch && !START_OF_DAY.test(punch.date)) return false;
    if (!punch.isEstimatedPunch) return true;
    // An estimate gives way to a real punch of the same type and the same date text.
    const wasMadeAfterAll = currentPunches.some(
      other => !other.isEstimatedPunch && other.punchType === punch.punchType && other.date === punch.date,
    );
    // Setting the minutes changes a moment in place, so without the clone the record would lose
    // its punch time.
    const hour = time?.clone().minutes(0);
    return !wasMadeAfterAll && thisHour.diff(hour, 'hours') >= ESTIMATE_SHOWN_AFTER_HOURS;
  }

  function toRecords(punch: ClockAuthPunch, punchTime: Moment | null): PunchRecord[] {
    const punchType = convertStringToPunchType(`0${punch.punchType}`);
    // A code that cannot be converted gives no record, so the punch is left out.
    if (!punchType) return [];
    const { extraData, isEdit, isEstimatedPunch, isPhantomPunch, readerName = null } = punch;
    const details = { extraData, isEdit, isEstimatedPunch, isPhantomPunch, readerName };
    return [{ ...emptyPunch(punchType), ...details, punchTime, isLocalPunch: false }];
  }

  // Times are matched by position, so filtering has to happen inside this step, not before it. A
  // punch without a time sorts first, as null counts as 0. Grouping starts from one default shift,
  // so an empty answer still gives a shift.
  return currentPunches
    .flatMap((punch, index) => {
      const time = times[index] ?? null;
      return isShown(punch, time) ? toRecords(punch, time) : [];
    })
    .sort((one, other) => Number(one.punchTime) - Number(other.punchTime))
    .reduce<Shifts>(addPunch, [generateDefaultShift()]);
}

/** Nothing when the answer names no last punch. */
export function getClockStatusFromYmkPunchApiResp({ lastPunchType }: ClockAuthAnswer) {
  const code = transformPunchType(lastPunchType);
  return code && punchTypeClockStatus[code];
}
