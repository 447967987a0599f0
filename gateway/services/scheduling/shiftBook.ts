import type { Moment } from '@velmora/dates';
import { accountsToTry, type Person } from '../../company';
import type { Clock } from '../../desk';
import { clocksIn, storeTime } from '../time/timeCard';
import {
  at,
  createShift,
  DAY,
  daysFrom,
  overlaps,
  type Shift,
  startInId,
  USUAL_HOURS,
  usualShifts,
} from './shifts';

/** The store's wall clock, such as "2027-03-02 09:00". */
export interface PlannedShift {
  readonly start: string;
  readonly end: string;
}

const LEAST_REST_HOURS = 8;

const keyOf = (person: Person, day: Moment) => `${person.qin} ${day.format(DAY)}`;

/** Everyone's shifts: the one truth behind the schedule, the roster and the clock rules. */
export function createShiftBook(clock: Clock) {
  /** The days that differ from the usual ones, and when they were last changed. */
  const edits = new Map<string, { readonly shifts: readonly Shift[]; readonly time: number }>();
  const plannedPeople = new Set<Person>();
  const shiftsOnTrial = new Map<string, Shift>();

  /** An account that people try works today from the hour in which it is first asked for: its shift is always on. */
  function shiftOnTrial(person: Person, day: Moment) {
    const now = storeTime(person, clock.now());
    if (accountsToTry.includes(person) && day.isSame(now, 'day') && !shiftsOnTrial.has(keyOf(person, day))) {
      const shift = createShift(
        person.qin,
        at(now, now.hour()),
        USUAL_HOURS[person.fullTimePartTime],
        person,
      );
      shiftsOnTrial.set(keyOf(person, day), shift);
    }
    return shiftsOnTrial.get(keyOf(person, day));
  }

  function uneditedShifts(person: Person, day: Moment) {
    if (plannedPeople.has(person) || !clocksIn(person)) return [];
    const onTrial = shiftOnTrial(person, day);
    if (onTrial) return [onTrial];
    const before = shiftOnTrial(person, day.clone().subtract(1, 'day'));
    return usualShifts(person, day).filter(
      ({ start }) => !before || start.diff(before.end, 'hours') >= LEAST_REST_HOURS,
    );
  }

  /** The shifts that begin on a day, in order. The day is the date that the moment shows, in whichever zone. */
  function shiftsOn(person: Person, date: Moment): readonly Shift[] {
    const day = storeTime(person, date.format(DAY));
    return edits.get(keyOf(person, day))?.shifts ?? uneditedShifts(person, day);
  }

  function edit(person: Person, day: Moment, change: (shifts: readonly Shift[]) => readonly Shift[]) {
    const shifts = change(shiftsOn(person, day)).toSorted((one, other) => one.start.diff(other.start));
    edits.set(keyOf(person, day), { shifts, time: clock.now() });
  }

  const assign = (person: Person, shift: Shift) => edit(person, shift.start, shifts => [...shifts, shift]);
  const daysOff = new Set<string>();

  return {
    shiftsOn,
    assign,

    takeAway: (person: Person, { id, start }: Shift) =>
      edit(person, start, shifts => shifts.filter(shift => shift.id !== id)),

    findShift(person: Person, id: string) {
      const day = storeTime(person, startInId(id));
      return day.isValid() ? shiftsOn(person, day).find(shift => shift.id === id) : undefined;
    },

    /** Whether the person could work the shift, in place of one of their own if that is given. */
    isFreeFor: (person: Person, shift: Shift, givenUp?: Shift) =>
      clocksIn(person) &&
      !daysOff.has(keyOf(person, shift.start)) &&
      !daysFrom(shift.start.clone().subtract(1, 'day'), 3)
        .flatMap(day => shiftsOn(person, day))
        .some(own => own.id !== givenUp?.id && overlaps(own, shift)),

    editTimeOf: (person: Person, day: Moment) => edits.get(keyOf(person, day))?.time,

    /** For approved time off on a date, "YYYY-MM-DD": its shifts go, and no others are offered. */
    giveTimeOff(person: Person, date: string) {
      const day = storeTime(person, date);
      daysOff.add(keyOf(person, day));
      edit(person, day, () => []);
    },

    /** Replaces all the person's shifts; an empty list leaves none. */
    setSchedule(person: Person, shifts: readonly PlannedShift[]) {
      plannedPeople.add(person);
      for (const key of edits.keys()) if (key.startsWith(`${person.qin} `)) edits.delete(key);
      for (const planned of shifts) {
        const start = storeTime(person, planned.start);
        assign(
          person,
          createShift(person.qin, start, storeTime(person, planned.end).diff(start, 'hours', true), person),
        );
      }
    },
  };
}

export type ShiftBook = ReturnType<typeof createShiftBook>;
