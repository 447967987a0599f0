/*
 * Answers which shifts an associate has, from a plan set for that person or, without one, from a
 * daily shift made up on demand. Plans and made-up hours are held in maps keyed by qin, which are
 * filled as the program runs. The route and outside callers both read them through shiftsOn, so
 * they see the same shifts, and the route then groups these into weeks.
 */
import type { Moment } from '@velmora/dates';
import type { Person } from '../../company';
import { type Desk, Refusal } from '../../desk';
import { associateNamed, fieldsIn } from './requests';
import { clocksIn, storeTime } from './timeCard';

/** The store's wall clock, such as "2027-03-02 09:00". */
export interface PlannedShift {
  readonly start: string;
  readonly end: string;
}

const DAY = 'YYYY-MM-DD';
const LONGEST_SPAN_DAYS = 62;
const USUAL_HOURS = { F: 8, P: 4 };

/** Schedule weeks begin on Saturday. */
const weekOf = (day: Moment) =>
  day
    .clone()
    .subtract((day.day() + 1) % 7, 'days')
    .format(DAY);

export function addSchedules(desk: Desk) {
  const plans = new Map<string, readonly PlannedShift[]>();
  const usualHours = new Map<string, number>();

  /** Without a plan, a person works daily from the hour in which they were first asked for: the shift is always on. */
  function usualShift(person: Person, day: Moment) {
    const hour = usualHours.get(person.qin) ?? storeTime(person, desk.clock.now()).hour();
    usualHours.set(person.qin, hour);
    const start = day.clone().startOf('day').hour(hour);
    return { start, end: start.clone().add(USUAL_HOURS[person.fullTimePartTime], 'hours') };
  }

  /** The shifts that begin on a day, in order. */
  function shiftsOn(person: Person, day: Moment) {
    const plan = plans.get(person.qin);
    // An empty plan is still a plan and yields no shifts. Only a person without one falls back to
    // the usual shift, and then only if they clock in.
    if (!plan) return clocksIn(person) ? [usualShift(person, day)] : [];
    // A shift belongs to the day on which it starts: 22:00 to 06:00 is listed on the first day
    // only.
    return plan
      .map(({ start, end }) => ({ start: storeTime(person, start), end: storeTime(person, end) }))
      .filter(({ start }) => start.isSame(day, 'day'))
      .sort((one, other) => one.start.diff(other.start));
  }

  function entriesOn(person: Person, day: Moment) {
    return shiftsOn(person, day).map(({ start, end }) => ({
      scheduleId: `${person.qin}-${start.unix()}`,
      shiftStartTime: start.format(),
      shiftEndTime: end.format(),
      events: [
        {
          type: 'JOB',
          startTime: start.format(),
          endTime: end.format(),
          jobCode: person.jobCode,
          jobDescription: person.title,
        },
      ],
    }));
  }

  desk.route('GET', '/api/schedules/v1/assigned', request => {
    if (!request.headers['krv-api-key']) throw new Refusal(401, 'KRV-API-KEY is missing');
    const person = associateNamed(request, request.headers.qin);
    const dateNamed = (name: string) =>
      storeTime(person, fieldsIn(request.query).text(name, /^\d{4}-\d\d-\d\d$/));
    const first = dateNamed('startDate');
    const length = dateNamed('endDate').diff(first, 'days') + 1;
    // Both dates count, so the 1st to the 3rd makes 3 days. The negated test also refuses a length
    // of NaN, which a plain out-of-range comparison would let through.
    if (!(length >= 1 && length <= LONGEST_SPAN_DAYS))
      throw new Refusal(400, 'The dates are no span that can be served');

    const days = Array.from({ length }, (_, index) => first.clone().add(index, 'days'));
    // A week lists only the requested days but carries the date of its Saturday: a span from
    // Wednesday 2027-03-03 opens with the week of 2027-02-27.
    const weeks = [...new Set(days.map(weekOf))].map(scheduleWeekStartDate => ({
      scheduleWeekStartDate,
      schedules: days
        .filter(day => weekOf(day) === scheduleWeekStartDate)
        .flatMap(day => entriesOn(person, day)),
    }));
    return { associates: [{ weeks }] };
  });

  return {
    shiftsOn,
    /** Replaces all the person's shifts; an empty list leaves none. */
    setSchedule: (person: Person, shifts: readonly PlannedShift[]) => void plans.set(person.qin, shifts),
  };
}

export type Schedules = ReturnType<typeof addSchedules>;
