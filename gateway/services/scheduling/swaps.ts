/*
 * Lets associates find partners for a shift, ask them to swap, answer such a request and list the
 * swaps they asked for. A swap starts as "r" in the shared list and is settled once, as "y", "n"
 * or "c"; it is never removed. The shift book decides who holds which shift and who is free, so it
 * is asked again at acceptance, when the answer may have changed. Each new request and each
 * settlement also goes to the inboxes through the swap messages.
 */
import type { Company, Person } from '../../company';
import { type Clock, Refusal, Reply } from '../../desk';
import { fieldsIn } from '../time/requests';
import { type Route, serviceName } from './routes';
import type { ShiftBook } from './shiftBook';
import { DAY, daysFrom, type Shift, toEntry, weekOf } from './shifts';
import { createSwapMessages, recordOf, type Side, type Swap } from './swapMessages';

const DEADLINE_MINUTES = 24 * 60;
const FIRST_ID = 5001;

/**
 * Who may give each answer, and the status it leads to.
 */
const RESPONSES = {
  AwaitingManager: { by: 'swappee', status: 'y' },
  RecipientDenied: { by: 'swappee', status: 'n' },
  SenderCanceled: { by: 'swapper', status: 'c' },
} as const;

export function addSwaps(route: Route, clock: Clock, book: ShiftBook, company: Company) {
  const swaps: Swap[] = [];
  const messages = createSwapMessages(company);

  // The difference is cut to whole minutes and must exceed 1440: at 13:20, a shift at 13:20
  // tomorrow is too near, and one at 13:21 is not.
  const isInWindow = ({ start }: Shift) => start.diff(clock.now(), 'minutes') > DEADLINE_MINUTES;
  // A side was built earlier, and its shift may have changed hands since, so the book is asked
  // again.
  const holds = ({ person, shift }: Side) => !!book.findShift(person, shift.id) && isInWindow(shift);

  // Each person's own shift is left out of the overlap check, since they give it away: 09:00 to
  // 17:00 can go for 12:00 to 18:00 on the same day.
  const canSwap = (one: Side, other: Side) =>
    holds(one) &&
    holds(other) &&
    book.isFreeFor(one.person, other.shift, one.shift) &&
    book.isFreeFor(other.person, one.shift, other.shift);

  /** The colleagues' shifts of the same week that would suit both. */
  const partnersFor = (own: Side): Side[] =>
    daysFrom(weekOf(own.shift.start), 7)
      .flatMap(day =>
        company
          .staffOf(own.person.store)
          .flatMap(person =>
            person === own.person ? [] : book.shiftsOn(person, day).map(shift => ({ person, shift })),
          ),
      )
      .filter(({ shift }) => !shift.start.isSame(own.shift.start) || !shift.end.isSame(own.shift.end))
      .filter(other => canSwap(own, other));

  function ownSide(person: Person, id: unknown): Side {
    const shift = book.findShift(person, String(id));
    if (!shift) throw new Refusal(404, 'The associate has no such shift');
    return { person, shift };
  }

  function request(swapper: Side, swappee: Side, quiet = false) {
    // Numbers follow the length of the list, so they stay unique only while no swap is removed:
    // the third gets 5003.
    const swap: Swap = { id: FIRST_ID + swaps.length, swapper, swappee, status: 'r', time: clock.now() };
    swaps.push(swap);
    messages.request(swap, quiet);
  }

  function settle(swap: Swap, status: Swap['status']) {
    // The swap is changed in place, as the list holds the same object, and before the message,
    // whose kind depends on the new status.
    Object.assign(swap, { status, time: clock.now() });
    messages.outcome(swap);
  }

  const waiting = () => swaps.filter(({ status }) => status === 'r');

  /** Here a manager would decide. This one agrees at once. */
  function approve(swap: Swap) {
    const { swapper, swappee } = swap;
    if (!canSwap(swapper, swappee)) throw new Refusal(409, 'The shifts can no longer be swapped');
    book.takeAway(swapper.person, swapper.shift);
    book.takeAway(swappee.person, swappee.shift);
    book.assign(swapper.person, swappee.shift);
    book.assign(swappee.person, swapper.shift);
    // Settled before the loop below, so that waiting() no longer includes this swap and it is not
    // cancelled with the rest.
    settle(swap, 'y');
    const isGone = ({ shift }: Side) => shift.id === swapper.shift.id || shift.id === swappee.shift.id;
    // Other requests that involve either shift can no longer be met. waiting() returns a new
    // array, so settling during the loop skips none.
    for (const other of waiting()) if (isGone(other.swapper) || isGone(other.swappee)) settle(other, 'c');
  }

  route('GET', '/schedules/v1/shiftSwap/:id/available', (person, { params }) => {
    const own = ownSide(person, params.id);
    if (!isInWindow(own.shift))
      return Reply.json(400, { developerMessage: 'OriginalShiftIsNotInAvailableSwapWindow' });
    return {
      associates: partnersFor(own).map(({ person: colleague, shift }) => ({
        employeeName: serviceName(colleague),
        weeks: [{ scheduleWeekStartDate: weekOf(shift.start).format(DAY), schedules: [toEntry(shift)] }],
      })),
    };
  });

  route('POST', '/schedules/v1/shiftSwap/initiate', (person, { body }) => {
    const own = ownSide(person, fieldsIn(body).text('swapperScheduledShiftId'));
    const wanted = fieldsIn(body).list('requestedScheduledShiftIds');
    const partners = partnersFor(own).filter(({ shift }) => wanted.includes(shift.id));
    // All the wanted shifts must be possible, or none is asked for. An empty list is refused, and
    // so is one that names a shift twice, because it is longer than its matches.
    if (partners.length === 0 || partners.length < wanted.length)
      throw new Refusal(409, 'Those shifts cannot be swapped');
    for (const partner of partners) {
      // Whoever lost the answer on a bad line sends the same request again.
      const isAsked = waiting().some(
        swap => swap.swapper.shift.id === own.shift.id && swap.swappee.shift.id === partner.shift.id,
      );
      // Only waiting requests count as asked, so a pair may be requested again after a denial, as
      // a new swap.
      if (!isAsked) request(own, partner);
    }
    return { requestStatus: 'r' };
  });

  route('POST', '/schedules/v1/shifts/:id/swapResponse', (person, { params, body }) => {
    const fields = fieldsIn(body);
    const answer = fields.text('requestStatus', new RegExp(`^(${Object.keys(RESPONSES).join('|')})$`));
    const { by, status } = RESPONSES[answer as keyof typeof RESPONSES];
    const swap = swaps.find(({ id }) => String(id) === params.id);
    // An unknown number and an answer from the wrong side both end here: a swapper who sends
    // "AwaitingManager" gets 404.
    if (swap?.[by].person !== person) throw new Refusal(404, 'The associate has no such swap to answer');
    if (fields.text('swappeeScheduledShiftId') !== swap.swappee.shift.id)
      throw new Refusal(400, 'That is not the shift of the swap');

    // Repeating the answer that settled the swap changes nothing and returns the record again.
    if (swap.status !== status) {
      if (swap.status !== 'r') throw new Refusal(409, 'The swap has been settled');
      if (status === 'y') approve(swap);
      else settle(swap, status);
    }
    return recordOf(swap, by);
  });

  route('GET', '/schedules/v1/swapperStatus', person => ({
    shiftSwap: swaps
      .filter(({ swapper }) => swapper.person === person)
      .map(swap => recordOf(swap, 'swapper')),
  }));

  return { partnersFor, request };
}
