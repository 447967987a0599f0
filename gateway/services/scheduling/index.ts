/*
 * Puts the scheduling service together: each part gets the same book of shifts, so a shift taken
 * or swapped in one shows in the others. Once the parts are in place, it prepares a swap request
 * and a message for one hourly person. The caller gets back the means to change flags and to ask
 * who is absent.
 */
import { accountsToTry, people } from '../../company';
import { type Desk, Refusal } from '../../desk';
import { storeTime } from '../time/timeCard';
import { addFlags } from './flags';
import { addOpenShifts } from './openShifts';
import { addOwnSchedule } from './ownSchedule';
import { addRoster, type RosterNeeds } from './roster';
import { mayViewOthers, routesOf } from './routes';
import type { ShiftBook } from './shiftBook';
import { daysFrom } from './shifts';
import { addSwaps } from './swaps';

export { createShiftBook, type ShiftBook } from './shiftBook';
export type { Shift } from './shifts';

const HOUR = 3_600_000;

/** Schedules, open shifts, swaps, availability, the roster and the feature flags, all from one book of shifts. */
export function addScheduling(desk: Desk, book: ShiftBook, needs: RosterNeeds) {
  const { clock } = desk;
  const route = routesOf(desk);

  addOwnSchedule(route, clock, book);
  addOpenShifts(route, clock, book);
  const isAbsent = addRoster(clock, book, needs);
  const swaps = addSwaps(route, clock, book, needs.company);
  const setFlags = addFlags(desk);

  desk.route('GET', '/auth/impersonate', ({ person }) => {
    if (!mayViewOthers(person)) throw new Refusal(403, "Not allowed to view others' schedules");
    return { allowed: true };
  });

  // So that the first account to try finds something of the schedule's in its inbox.
  const person = people.hourly;
  // Looks at the seven days that begin ten days from now and takes the first shift found, if there
  // is one.
  const [shift] = daysFrom(storeTime(person, clock.now()).add(10, 'days'), 7).flatMap(day =>
    book.shiftsOn(person, day),
  );
  // Skips partners who are themselves accounts to try, so the request comes from somebody whom
  // nobody plays. Without a shift or such a partner, no swap is requested.
  const partner =
    shift && swaps.partnersFor({ person, shift }).find(side => !accountsToTry.includes(side.person));
  if (shift && partner) swaps.request(partner, { person, shift }, true);
  // 26 hours is longer than any calendar day, even the one on which the clocks go back, so the
  // message dates from before today.
  needs.company.messages.post(person, {
    component: 'schedMod',
    title: 'Schedule update',
    text: 'A new week has been added to your schedule.',
    time: clock.now() - 26 * HOUR,
    quiet: true,
  });

  return { setFlags, isAbsent };
}
