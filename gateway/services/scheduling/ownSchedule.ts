/*
 * Answers what an associate asks about their own schedule: assigned shifts by week, availability,
 * and who last changed a day. Shifts and edit times come from the shared book, while availability
 * and the time of publication are calculated from the week. Weeks run from Saturday to Friday
 * throughout, and the dates are reckoned in the person's store time.
 */
import type { Moment } from '@velmora/dates';
import { type Person, people } from '../../company';
import type { Clock } from '../../desk';
import { clocksIn, storeTime } from '../time/timeCard';
import { dateIn, type Route, serviceName, spanIn } from './routes';
import type { ShiftBook } from './shiftBook';
import { at, DAY, daysFrom, toEntry, weekOf } from './shifts';

/**
 * The order matters, as days are picked by position: slice(2) is Monday to Friday, and slice(0, 5)
 * is Saturday to Wednesday.
 */
const WEEKDAYS = ['Saturday', 'Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

const windowsOf = (weekNumber: number, days: readonly string[], from: string, to: string) =>
  days.map(dayOfWeek => ({
    weekNumber,
    dayOfWeek,
    startTimeOffset: `${from}:00`,
    endTimeOffset: `${to}:00`,
  }));

/** One that holds for the five weeks of the schedule, and two that have been agreed for later. */
function availabilityOf(thisWeek: Moment) {
  // Clones first, because adding changes a moment in place and would shift every later date.
  const inWeeks = (weeks: number, days = 0) => thisWeek.clone().add({ weeks, days }).format(DAY);
  const weekdays = WEEKDAYS.slice(2);
  // The periods meet without gap or overlap: inWeeks(6, -1) is the Friday before the Saturday on
  // which the next begins. The last has no end. In the second, weeks 1 and 2 differ, and week 1
  // has two windows on each weekday.
  return [
    {
      effectiveFrom: inWeeks(-20),
      endsAfter: inWeeks(6, -1),
      generalAvailability: windowsOf(1, WEEKDAYS, '06:00', '22:00'),
    },
    {
      effectiveFrom: inWeeks(6),
      endsAfter: inWeeks(18, -1),
      generalAvailability: [
        ...windowsOf(1, weekdays, '16:00', '22:00'),
        ...windowsOf(1, weekdays, '06:00', '11:00'),
        ...windowsOf(2, WEEKDAYS.slice(0, 5), '09:00', '17:30'),
      ],
    },
    { effectiveFrom: inWeeks(18), generalAvailability: windowsOf(1, weekdays, '07:00', '19:00') },
  ];
}

/** What an associate reads of their own schedule. */
export function addOwnSchedule(route: Route, clock: Clock, book: ShiftBook) {
  const weekOfShifts = (person: Person, saturday: Moment) => ({
    scheduleWeekStartDate: saturday.format(DAY),
    schedules: daysFrom(saturday, 7).flatMap(day => book.shiftsOn(person, day).map(toEntry)),
  });

  // Whole weeks, however few of their days were asked for: the app adds up the week's hours from them.
  for (const path of ['/schedules/v1/assigned', '/schedules/v1/store/:store/qin/:qin/assigned']) {
    route('GET', path, (person, request) => {
      const { first, last } = spanIn(request, person);
      // Counts days from the Saturday on or before the start and keeps every seventh. From a
      // Wednesday to the Monday after, that is ten days, of which numbers 0 and 7 remain: two
      // whole weeks.
      const saturdays = daysFrom(weekOf(first), last.diff(weekOf(first), 'days') + 1).filter(
        (_, day) => day % 7 === 0,
      );
      return {
        associates: [
          { employeeName: serviceName(person), weeks: saturdays.map(day => weekOfShifts(person, day)) },
        ],
      };
    });
  }

  // People who do not clock in get an empty list and not a refusal.
  route('GET', '/associates/v1/availability', person =>
    clocksIn(person) ? availabilityOf(weekOf(storeTime(person, clock.now()))) : [],
  );

  route('GET', '/associates/v1/date/:date/lastModification', (person, { params }) => {
    const day = dateIn(params, 'date', person);
    // Seventeen days before a Saturday is a Wednesday, here at 15:00. For weeks further ahead that
    // moment is still to come, so the present caps it.
    const published = Math.min(at(weekOf(day).subtract(17, 'days'), 15).valueOf(), clock.now());
    const edited = book.editTimeOf(person, day);
    const change = (by: Person, time: number) => ({
      modifiedBy: serviceName(by),
      modifiedOn: storeTime(person, time).format(),
    });
    // The publication comes first and is always there; the manager's edit follows only if the book
    // knows of one.
    return [change(people.salaried, published), ...(edited ? [change(people.manager, edited)] : [])];
  });
}
