/*
 * Extends the associate directory with shifts, absences and a daily store roster. Absence is never
 * stored but derived from a draw for person and date, the book of shifts and the store's staff.
 * The directory fields, the roster and the caller all use that one function, so they agree on who
 * is away. Reading the roster also has an effect: it brings those who are due to work before their
 * records are made.
 */
import type { Moment } from '@velmora/dates';
import {
  accountsToTry,
  type Company,
  chance,
  findStore,
  IMPERSONATOR_GROUP,
  type Person,
  retailWeek,
} from '../../company';
import { type Arguments, BadQuery, type Clock, Refusal } from '../../desk';
import type { AssociateRead } from '../associateRead';
import { homeStoreOf, storeTime } from '../time/timeCard';
import { dateIn } from './routes';
import type { ShiftBook } from './shiftBook';
import { at, DAY, daysFrom, eventsOf, type Shift, weekOf } from './shifts';

const MOST_DAYS = 62;
const SHARE_ABSENT = 0.06;

function retailWeekOf(day: Moment) {
  const saturday = weekOf(day);
  return {
    korvaniWeek: retailWeek(day),
    scheduleWeekStartDate: saturday.format(DAY),
    scheduleWeekEndDate: saturday.clone().add(6, 'days').format(DAY),
  };
}

/**
 * The week is a function and so is worked out only when called, while the other fields are filled
 * in at once.
 */
const toStoreShift = (person: Person, shift: Shift) => ({
  korvaniWeek: () => retailWeekOf(shift.start),
  scheduleId: shift.id,
  storeId: homeStoreOf(person).number,
  startTime: shift.start.format(),
  endTime: shift.end.format(),
  events: eventsOf(shift),
});

export interface RosterNeeds {
  readonly company: Company;
  readonly associateRead: AssociateRead;
  /** Brings someone whom nobody plays to work. */
  clockInIfDue(person: Person): void;
}

/** Adds the shifts to the directory's records, and the store's daily roster to its queries. Returns who is absent. */
export function addRoster(
  clock: Clock,
  book: ShiftBook,
  { company, associateRead, clockInIfDue }: RosterNeeds,
) {
  /** Each day a few of those whom nobody plays call in sick, and always at least one. */
  function isAbsent(person: Person, day: Moment) {
    const date = day.format(DAY);
    // Must give the same number each time for a person and a date, since colleagues' draws are
    // compared with it and an absence has to last all day.
    const luck = ({ qin }: Person) => chance('absent', qin, date);
    const isDue = (one: Person) => !accountsToTry.includes(one) && book.shiftsOn(one, day).length > 0;
    // True if no colleague who is due has a lower draw. The draws are compared first, which spares
    // most look-ups in the book, and the strict "less than" keeps people from losing to
    // themselves.
    const isUnluckiest = () =>
      !company.staffOf(homeStoreOf(person)).some(other => luck(other) < luck(person) && isDue(other));
    // Nobody is absent on a day still to come. A draw of 0.04 is always enough for someone who is
    // due; one of 0.30 is enough only if everybody with a lower draw has no shift that day or is
    // an account to try.
    return (
      day.isSameOrBefore(clock.now()) && isDue(person) && (luck(person) < SHARE_ABSENT || isUnluckiest())
    );
  }

  associateRead.addAssociateFields(person => ({
    storeSchedule(args: Arguments) {
      const { days, stores } = args;
      if (typeof days !== 'number' || days < 1 || days > MOST_DAYS)
        throw new BadQuery('"days" is out of range');
      // Takes one store or a list of them. If the person's home store is not among them, the
      // answer is empty and not an error.
      if (![stores].flat().some(number => findStore(String(number)) === homeStoreOf(person))) return [];
      return daysFrom(dateIn(args, 'startDate', person), days).flatMap(day =>
        book.shiftsOn(person, day).map(shift => toStoreShift(person, shift)),
      );
    },

    absentData(args: Arguments) {
      const day = dateIn(args, 'date', person);
      // Null stands for "not absent", also for somebody who has no shift that day.
      if (!isAbsent(person, day)) return null;
      return {
        callInTimestamp: at(day, 0).format(),
        absenceTypeCode: 1,
        absenceRsnCode: 1,
        callInMethodCode: 2,
      };
    },
  }));

  associateRead.addRootFields(request => ({
    getDailyRoster({ storeId }: Arguments) {
      const { person: asker } = request;
      const store = findStore(String(storeId));
      // Members of the impersonator group may read any store's roster, others only that of their
      // home store.
      if (store !== homeStoreOf(asker) && !asker.groups.includes(IMPERSONATOR_GROUP))
        throw new Refusal(403, 'That is another store');
      return company.staffOf(store).map(person => {
        // Comes before the record is made, so that the record can show the person at work. Absent
        // people are left out, or they would be clocked in on their sick day.
        if (!isAbsent(person, storeTime(person, clock.now()))) clockInIfDue(person);
        return associateRead.recordOf(person, request);
      });
    },
  }));

  return isAbsent;
}
