/*
 * Offers unfilled shifts at a person's home store and lets them take one. Open shifts are not
 * stored: they are worked out from a weekly pattern whenever asked for, less those that are taken
 * or have begun. Listing and taking share that calculation, so both agree on what is open.
 */
import type { Moment } from '@velmora/dates';
import type { Person } from '../../company';
import { type Clock, Refusal } from '../../desk';
import { homeStoreOf, storeTime } from '../time/timeCard';
import { type Route, spanIn } from './routes';
import type { ShiftBook } from './shiftBook';
import { at, createShift, daysFrom, startInId, toEntry } from './shifts';

const [SUNDAY, TUESDAY, FRIDAY] = [0, 2, 5];

/** Every store is short of people on the same days of the week. */
const NEEDS = [
  {
    weekdays: [SUNDAY, TUESDAY, FRIDAY],
    hour: 8,
    hours: 8,
    job: { jobCode: '00-0930', title: 'Personal Shopper' },
  },
  { weekdays: [SUNDAY, FRIDAY], hour: 17, hours: 4, job: { jobCode: '00-0201', title: 'Cashier' } },
];

export function addOpenShifts(route: Route, clock: Clock, book: ShiftBook) {
  // The only record that a shift is gone; without it the pattern would offer the shift again.
  const taken = new Set<string>();

  // A Sunday gives two shifts, from 8 for eight hours and from 17 for four, whereas a Tuesday
  // gives only the first.
  const openOn = (person: Person, day: Moment) =>
    NEEDS.filter(({ weekdays }) => weekdays.includes(day.day()))
      .map(({ hour, hours, job }) => createShift(homeStoreOf(person).number, at(day, hour), hours, job))
      .filter(shift => !taken.has(shift.id) && shift.start.isAfter(clock.now()));

  route('GET', '/schedules/v1/available', (person, request) => {
    const { first, length } = spanIn(request, person);
    const open = daysFrom(first, length).flatMap(day => openOn(person, day));
    return { availableSchedules: open.filter(shift => book.isFreeFor(person, shift)).map(toEntry) };
  });

  route('POST', '/schedules/v1/shift/:id', (person, { params: { id = '' } }) => {
    // The id holds the start, which leads back to the day. This works only as long as the same day
    // and need produce the same id each time.
    const shift = openOn(person, storeTime(person, startInId(id))).find(open => open.id === id);
    if (!shift) throw new Refusal(409, 'That shift is not open');
    if (!book.isFreeFor(person, shift)) throw new Refusal(409, 'The associate cannot work at that time');
    // Nothing awaits between the checks and this line, so two requests cannot both take the shift.
    taken.add(id);
    book.assign(person, shift);
    return toEntry(shift);
  });
}
