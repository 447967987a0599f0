import type { Moment } from '@velmora/dates';
import { between, nth, type Person } from '../../company';

export interface Job {
  readonly jobCode: string;
  readonly title: string;
}

export interface ShiftEvent {
  /** A meal lies inside a job. */
  readonly type: 'JOB' | 'MEAL';
  readonly start: Moment;
  readonly end: Moment;
  readonly jobCode?: string;
  readonly jobDescription?: string;
}

/** In the store's zone. It keeps its id when it changes hands. */
export interface Shift {
  readonly id: string;
  readonly start: Moment;
  readonly end: Moment;
  readonly events: readonly ShiftEvent[];
}

export const DAY = 'YYYY-MM-DD';
export const USUAL_HOURS = { F: 8, P: 4 };

const LONGEST_WITHOUT_MEAL = 6;
const SECOND_JOB: Job = { jobCode: '00-0960', title: 'Cart Attendant' };
const START_HOURS = [6, 7, 9, 11, 13, 14];

/** Schedule weeks begin on Saturday. */
export const weekOf = (day: Moment) =>
  day
    .clone()
    .startOf('day')
    .subtract((day.day() + 1) % 7, 'days');

export const daysFrom = (first: Moment, length: number) =>
  Array.from({ length }, (_, index) => first.clone().add(index, 'days'));

export const at = (day: Moment, hour: number) => day.clone().startOf('day').hour(hour);

export const overlaps = (one: Shift, other: Shift) => one.start < other.end && other.start < one.end;

/** An id begins with its shift's start, which tells on which day to look for it. */
export const startInId = (id: string) => Number(id.slice(0, 10)) * 1000;

/** With a second job, that takes the last two hours. */
export function createShift(idEnd: string, start: Moment, hours: number, job: Job, secondJob?: Job): Shift {
  const after = (some: number) => start.clone().add(some, 'hours');
  const jobEvent = ({ jobCode, title }: Job, from: number, to: number): ShiftEvent => ({
    type: 'JOB',
    start: after(from),
    end: after(to),
    jobCode,
    jobDescription: title,
  });
  const jobs = secondJob
    ? [jobEvent(job, 0, hours - 2), jobEvent(secondJob, hours - 2, hours)]
    : [jobEvent(job, 0, hours)];
  const meals: ShiftEvent[] =
    hours > LONGEST_WITHOUT_MEAL ? [{ type: 'MEAL', start: after(4), end: after(4.5) }] : [];
  return { id: `${start.unix()}${idEnd}`, start, end: after(hours), events: [...jobs, ...meals] };
}

/** Every week has two days off; a full-timer's also has a split shift, and a day in two jobs. */
export function usualShifts(person: Person, day: Moment): Shift[] {
  const turn = (day.day() + Number(person.qin)) % 7;
  if (turn < 2) return [];
  const shift = (hour: number, hours: number, secondJob?: Job) =>
    createShift(person.qin, at(day, hour), hours, person, secondJob);
  const isFullTime = person.fullTimePartTime === 'F';
  if (isFullTime && turn === 4) return [shift(7, 4), shift(16, 4)];
  const hour = nth(START_HOURS, between(0, START_HOURS.length - 1, person.qin, day.format(DAY)));
  return [
    shift(hour, USUAL_HOURS[person.fullTimePartTime], isFullTime && turn === 6 ? SECOND_JOB : undefined),
  ];
}

export const eventsOf = ({ events }: Shift) =>
  events.map(({ type, start, end, jobCode = null, jobDescription = null }) => ({
    type,
    startTime: start.format(),
    endTime: end.format(),
    jobCode,
    jobDescription,
  }));

export const toEntry = (shift: Shift) => ({
  scheduleId: shift.id,
  shiftStartTime: shift.start.format(),
  shiftEndTime: shift.end.format(),
  events: eventsOf(shift),
});
