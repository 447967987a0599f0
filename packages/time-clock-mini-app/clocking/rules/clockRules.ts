/*
 * Decides whether a punch may be made and, when it may not, which single message explains it. The
 * attempt's times are cut to whole minutes in the given zone, then the rules run in a fixed order:
 * the sequence of times, a minor's schedule, the break since the last punch. The first rule that
 * objects ends the search. Nothing here reads or changes state, so the caller supplies the server
 * time, the last punch and the schedule.
 */
import type { Moment } from '@velmora/dates';
import type { ShiftDays } from '@velmora/schedule-mini-app/data';
import { getMomentObject, readTime, type TimeValue } from '../../shared/dates';
import { PunchType } from '../../shared/punchCodes';
import { SHIFT_TIME_FORMAT, SIMPLE_DATE_DASHES } from '../../shared/timeFormats';
import type { ModalMessageRecord } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';

/** The shortest meal, and the shortest rest between two shifts. */
const LEAST_BREAK_MINUTES = 30;
const MINOR_EARLY_MINUTES = 5;

interface PunchAttempt {
  readonly punchType: PunchType;
  readonly lastPunchTime: TimeValue;
  readonly punchTime: Moment;
  readonly serverTime: number;
  readonly timeZone: string;
  readonly schedule: ShiftDays | null | undefined;
  readonly isMinor: boolean;
}

/**
 * A day missing from the schedule gives undefined, while a day without shifts gives its empty
 * list. The minor's rules answer these two with different messages.
 */
export const getSchedule = (schedule: ShiftDays | null | undefined, date: string) =>
  schedule?.[date]?.assigned;

/** The start of the day's first shift that is not over yet. */
function getScheduleShiftStartTime(
  time: Moment,
  schedule: ShiftDays | null | undefined,
  date: string,
  zone: string,
) {
  const read = (text: string) => readTime(text, SHIFT_TIME_FORMAT, zone);
  // By their times, not their texts: an hour may come without its leading zero.
  const shifts = [...(getSchedule(schedule, date) ?? [])].sort(
    (a, b) => Number(read(a.startTime)) - Number(read(b.startTime)),
  );
  return shifts.find(shift => read(shift.endTime)?.isAfter(time))?.startTime ?? null;
}

function handleMinorFiveMinute(
  punchTime: Moment,
  schedule: ShiftDays | null | undefined,
  date: string,
  zone: string,
) {
  const start = readTime(getScheduleShiftStartTime(punchTime, schedule, date, zone), SHIFT_TIME_FORMAT, zone);
  // At 07:55 a start at 08:00 is 5 minutes off and passes; at 07:54 it is 6 and fails. Once the
  // shift has begun the difference is no longer positive, so a late clock in passes.
  return !!start && start.diff(punchTime, 'minutes') <= MINOR_EARLY_MINUTES;
}

function findObjection(attempt: PunchAttempt): ModalMessageRecord | undefined {
  const { punchType, lastPunchTime, schedule, timeZone } = attempt;
  const minuteOf = (time: TimeValue) => getMomentObject(time, timeZone).startOf('minute');
  const punch = minuteOf(attempt.punchTime);
  const now = minuteOf(attempt.serverTime);
  // Infinity lets a first punch pass the checks on the gap: it is neither 0 nor negative, and the
  // minutes left to wait come out below zero.
  const sinceLastPunch = lastPunchTime
    ? punch.diff(minuteOf(lastPunchTime), 'minutes')
    : Number.POSITIVE_INFINITY;

  if (punch.isAfter(now)) return modalMessages.futurePunchError;
  if (sinceLastPunch === 0) return modalMessages.sameMinuteError;
  if (sinceLastPunch < 0) return modalMessages.previousPunchError;

  if (punchType === PunchType.ClockIn && attempt.isMinor) {
    const today = now.format(SIMPLE_DATE_DASHES);
    if (!getSchedule(schedule, today)) return modalMessages.minorNoSchedule;
    if (!handleMinorFiveMinute(punch, schedule, today, timeZone)) return modalMessages.minorFiveMinutes;
  }

  // A clock in at 09:29 after a punch at 09:00 leaves 30 - 29 = 1 minute to wait, and the message
  // carries that number.
  const minutes = LEAST_BREAK_MINUTES - sinceLastPunch;
  if (minutes > 0 && punchType === PunchType.ClockIn) return { ...modalMessages.clockOutLockOut, minutes };
  if (minutes > 0 && punchType === PunchType.MealEnd) return { ...modalMessages.mealConstraint, minutes };
}

/** Whether a punch may go, and if not, the first reason. All times count in whole minutes. */
export function handleClockRules(attempt: PunchAttempt) {
  const objection = findObjection(attempt);
  return { auth: !objection, modalMessage: objection ?? modalMessages.defaultModalMessage };
}
