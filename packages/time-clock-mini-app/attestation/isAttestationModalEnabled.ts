import type { Moment } from '@velmora/dates';
import type { ScheduleItems } from '@velmora/schedule-mini-app/data';
import { dayKey } from '../shared/dates';
import { PunchNumber } from '../shared/punchCodes';
import { getWeekDates } from '../shared/weeks';

/** Whether a clock out now is the week's last: on a Friday, on the last scheduled day, or with no schedule to go by. */
export function isAttestationModalEnabled(
  schedule: ScheduleItems | null | undefined,
  expectedPunch: number | null,
  now: Moment,
) {
  if (expectedPunch !== PunchNumber.ClockOut) return false;
  const today = dayKey(now);
  const week = getWeekDates(today);
  const lastScheduled = week.findLast(day => schedule?.[day]?.assigned) ?? today;
  return today === lastScheduled || today === week.at(-1);
}
