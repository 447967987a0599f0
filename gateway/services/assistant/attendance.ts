/*
 * Works out shifts, hours and presence for the assistant's answers from the schedule, punches and
 * absences that an `Asking` gives access to. Nothing is stored here: results are computed anew
 * from the person, the days and `now`. Hours are fractional numbers, and a shift's meal is taken
 * off its scheduled time.
 */
import type { Moment } from '@velmora/dates';
import { between, type Person } from '../../company';
import type { Shift } from '../scheduling/shifts';
import { type Asking, sum } from './asking';
import { CLOCK_TIME, ISO_DAY } from './calendar';

const FULL_WEEK_HOURS = 40;

const mealOf = ({ events }: Shift) => events.find(({ type }) => type === 'MEAL');
const hoursOf = (span?: Pick<Shift, 'start' | 'end'>) => span?.end.diff(span.start, 'hours', true) ?? 0;

export const linesOf = (person: Person, day: Moment, { shiftsOn }: Asking) =>
  shiftsOn(person, day).map(shift => ({
    role: person.title,
    jobCode: person.jobCode,
    startTime: shift.start.format(CLOCK_TIME),
    endTime: shift.end.format(CLOCK_TIME),
    mealStartTime: mealOf(shift)?.start.format(CLOCK_TIME),
    mealEndTime: mealOf(shift)?.end.format(CLOCK_TIME),
  }));

/**
 * A shift from 9:00 to 17:30 with a half-hour meal counts 8 hours; without a meal it counts 8.5.
 */
export const scheduledHours = (person: Person, days: readonly Moment[], { shiftsOn }: Asking) =>
  sum(days.flatMap(day => shiftsOn(person, day)).map(shift => hoursOf(shift) - hoursOf(mealOf(shift))));

/** Hours worked over the schedule, and those of them past a full week. */
export function extraHours(person: Person, days: readonly Moment[], asking: Asking) {
  // Days off and days still to come add no extra time, but the overtime below counts the scheduled
  // hours of all `days`: 38 scheduled and 3 over make 1.
  const past = days.filter(day => day.isSameOrBefore(asking.now) && asking.shiftsOn(person, day).length > 0);
  // These are quarter hours: a draw of 3 adds 0.75, and a negative one adds nothing.
  const over = sum(past.map(day => Math.max(between(-2, 4, 'late', person.qin, day.format(ISO_DAY)), 0) / 4));
  return {
    workedOverScheduleHours: over,
    overtimeHours: Math.max(scheduledHours(person, days, asking) + over - FULL_WEEK_HOURS, 0),
  };
}

/** The same people whom the store's roster shows as absent. */
export const callInsToday = ({ staff, now, isAbsent }: Asking) =>
  staff.filter(person => isAbsent(person, now));

export const isClockedIn = (person: Person, { time }: Asking) =>
  time.storePunchOf(person)?.clockStatus !== '2';

/** Gives the presence of anybody in the store, right now. */
export function presenceIn(asking: Asking) {
  // Worked out once for all the people that the returned function is asked about.
  const absent = callInsToday(asking);
  return (person: Person) => {
    // Absence goes before punches, and an open meal before the clock status.
    if (absent.includes(person)) return 'Absent';
    if (asking.time.punchesOf(person).at(-1)?.kind === 'mealStart') return 'At Lunch';
    return isClockedIn(person, asking) ? 'Clocked In' : 'Clocked Out';
  };
}
