/*
 * Keeps each person's time off in memory and carries a request from pending to its answer. Adding
 * one cancels its rivals for the day, weighs the balance and, unless answers are held, sets a
 * timer for the decision. An approval may take the shift out of the schedule, and either answer is
 * posted to the inbox. Requests are changed in place, so lists handed out earlier show the new
 * state too.
 */
import { type Company, type Person, people } from '../../company';
import type { Clock } from '../../desk';
import type { ShiftBook } from '../scheduling';
import { fullName } from './pastWeeks';
import { storeTime } from './timeCard';

/**
 * Days in this form sort as text in the order of the calendar, which the comparisons with < rely
 * on.
 */
export const DAY = 'YYYY-MM-DD';

/** By time code. Unpaid time off draws on no balance. */
export const KINDS = {
  'tcode:12281': { name: 'Paid Time Off', balance: { code: '10128', hours: 64 } },
  'tcode:12280': { name: 'Protected Paid Time Off', balance: { code: '10170', hours: 24 } },
  'tcode:10456': { name: 'Unpaid Time Off', balance: undefined },
} as const;

export const REASONS = {
  1006: 'School Activities',
  1007: 'Legal Proceedings',
  1008: 'Family Obligations',
  1009: 'Donor Activities',
  1011: 'Other',
  1016: 'Medical/Other Appointment',
  1017: 'Personal',
  1018: 'Sick',
  1019: 'Family Care',
  1020: 'Vacation',
  1021: 'Holiday',
} as const;

export const STATUSES = { 2001: 'PENDING', 2002: 'APPROVED', 2003: 'REJECTED', 2004: 'CANCELLED' } as const;
export const OBJECTIONS = { 3000: 'No Available Hours', 3001: 'No Coverage' } as const;

type Objection = (typeof OBJECTIONS)[keyof typeof OBJECTIONS];

export interface Wish {
  readonly day: string;
  readonly tcode: keyof typeof KINDS;
  readonly minutes: number;
  readonly reason: keyof typeof REASONS;
}

/**
 * Status, objection and update time stay writable because a decision or a cancellation alters the
 * stored object itself.
 */
export interface TimeOff extends Wish {
  status: (typeof STATUSES)[keyof typeof STATUSES];
  objection?: Objection;
  readonly created: number;
  updated: number;
}

const HOUR = 3_600_000;

/** Everyone's time off. The book also plays the manager, who answers in the inbox. */
export function createTimeOffBook(clock: Clock, company: Company, shifts: ShiftBook) {
  const books = new Map<string, TimeOff[]>();
  // The delay before an answer; undefined means that no timer is set.
  let answersAfterMs: number | undefined = 30_000;

  /** What each person has asked for before. None of it lies in the five weeks that the schedule shows. */
  function earlierRequests(person: Person): TimeOff[] {
    // Each was answered 20 hours after it was asked: one asked 3 days ago was updated 52 hours
    // ago. Fields in `more` win over the defaults.
    const earlier = (days: number, askedDaysAgo: number, more: Partial<TimeOff>): TimeOff => ({
      day: storeTime(person, clock.now()).add(days, 'days').format(DAY),
      tcode: 'tcode:12281',
      minutes: 480,
      reason: 1020,
      status: 'APPROVED',
      created: clock.now() - askedDaysAgo * 24 * HOUR,
      updated: clock.now() - (askedDaysAgo * 24 - 20) * HOUR,
      ...more,
    });
    return [
      earlier(-47, 46, { tcode: 'tcode:12280', reason: 1018 }),
      earlier(24, 3, {}),
      earlier(25, 2, { reason: 1017, status: 'REJECTED', objection: 'No Coverage' }),
    ];
  }

  // The first call for a person creates the book and stores it. Without the store each call would
  // date the earlier requests anew and lose what was added.
  function requestsOf(person: Person) {
    const book = books.get(person.qin) ?? earlierRequests(person);
    books.set(person.qin, book);
    return book;
  }

  // A pending request already holds its hours, so two requests cannot both count on the same ones.
  const counts = ({ status }: TimeOff) => status === 'PENDING' || status === 'APPROVED';

  /** Less than nothing while a request asks for more than there is. */
  const hoursLeft = (person: Person, tcode: Wish['tcode']) =>
    requestsOf(person)
      .filter(request => request.tcode === tcode && counts(request))
      .reduce(
        (hours, { minutes }) => hours - minutes / 60,
        KINDS[tcode].balance?.hours ?? Number.POSITIVE_INFINITY,
      );

  // The payload is a list of one entry, written as JSON text. An approval has no objection, so its
  // message carries no text.
  function announce(person: Person, request: TimeOff, quiet = false) {
    const written = (time: number | string) => storeTime(person, time).format('YYYY-MM-DD HH:mm:ss.SSS');
    const entry = {
      status: request.status,
      submittedDate: written(request.created),
      actioned: written(request.updated),
      startDate: written(request.day),
      type: KINDS[request.tcode].name,
      reason: REASONS[request.reason],
      duration: (request.minutes / 60).toFixed(2),
      rejectedReason: request.objection,
      actionedBy: fullName(people.manager),
    };
    company.messages.post(person, {
      component: 'torWidget',
      title: `Your time off on ${storeTime(person, request.day).format('MMM D')} was ${request.status.toLowerCase()}`,
      text: request.objection,
      customPayload: { data: JSON.stringify([entry]) },
      time: request.updated,
      quiet,
    });
  }

  function decide(person: Person, request: TimeOff, objection?: Objection) {
    // A timer may fire after the request was cancelled or answered by hand; this keeps it from
    // being decided twice.
    if (request.status !== 'PENDING') return;
    Object.assign(request, { status: objection ? 'REJECTED' : 'APPROVED', objection, updated: clock.now() });
    // A shift from 9:00 to 18:00 is 540 minutes, so a request of 480 gives up the shift and one of
    // 240 does not. On a day without shifts the sum is 0 and every approval passes the test.
    const scheduled = shifts
      .shiftsOn(person, storeTime(person, request.day))
      .reduce((sum, { start, end }) => sum + end.diff(start, 'minutes'), 0);
    // A few hours off leave the shift in place. The meal, up to an hour, is not asked for.
    if (!objection && request.minutes >= scheduled - 60) shifts.giveTimeOff(person, request.day);
    announce(person, request);
  }

  // These are built only to be announced, apart from the book that `requestsOf` creates later. The
  // oldest is left out.
  for (const request of earlierRequests(people.hourly).slice(1)) announce(people.hourly, request, true);

  return {
    requestsOf,
    hoursLeft,

    /** Takes the place of any other request for the day. */
    add(person: Person, wish: Wish) {
      const now = clock.now();
      // This must run before the new request is pushed, or it would cancel itself, and before the
      // balance is read, so that the hours of the replaced request are free again.
      for (const other of requestsOf(person)) {
        if (other.day === wish.day && counts(other))
          Object.assign(other, { status: 'CANCELLED', updated: now });
      }
      const request: TimeOff = { ...wish, status: 'PENDING', created: now, updated: now };
      requestsOf(person).push(request);

      // The new request is already counted, so exactly 0 still fits. Protected time starts with 16
      // hours left: two full days of 480 minutes reach 0, a third gives -8 and the objection.
      const objection = hoursLeft(person, wish.tcode) < 0 ? 'No Available Hours' : undefined;
      const isPastAndProtected =
        wish.tcode === 'tcode:12280' && wish.day < storeTime(person, now).format(DAY);
      // Protected time for a past day is approved within this call, even while answers are held.
      // For the rest, the objection is settled now and not looked at again when the timer fires,
      // and `unref` lets the process end without waiting for it.
      if (isPastAndProtected) decide(person, request);
      else if (answersAfterMs !== undefined)
        setTimeout(() => decide(person, request, objection), answersAfterMs).unref();
    },

    /** From now on the manager answers only when `answer` says so. */
    holdAnswers() {
      // Timers that are already running still fire.
      answersAfterMs = undefined;
    },

    /** Approves the pending request for a day, "YYYY-MM-DD", or with an objection rejects it. */
    answer(person: Person, day: string, objection?: Objection) {
      // A cancelled request for the same day is passed over, since only a pending one can be
      // decided. If none is pending, nothing happens.
      for (const request of requestsOf(person)) if (request.day === day) decide(person, request, objection);
    },
  };
}

export type TimeOffBook = ReturnType<typeof createTimeOffBook>;
