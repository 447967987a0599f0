import type { Person } from '../../company';
import type { Clock } from '../../desk';
import { pastWeeks } from './pastWeeks';
import {
  clockStatusAfter,
  clocksIn,
  homeStoreOf,
  MINUTE,
  NEXT_PUNCHES,
  PUNCH_NUMBERS,
  type Punch,
  type PunchKind,
  storeTime,
  WALL_CLOCK,
} from './timeCard';

export type Objection = 'doesNotClock' | 'future' | 'sameMinute' | 'beforePrevious' | 'outOfSequence';

const TWO_DAYS = 2 * 24 * 60 * MINUTE;

/** Everyone's punches: the one truth behind all the time services. */
export function createLedger(clock: Clock, onPunch: (person: Person, punch: Punch) => void) {
  const cards = new Map<string, readonly Punch[]>();
  /** Those whose card has been rewritten, and so holds their past weeks too. */
  const rewritten = new Set<string>();

  /** Until their first punch here, people worked yesterday, whichever day that is by the company's clock. */
  function yesterdaysShift(person: Person, today: number): [Punch, Punch] {
    const at = (kind: PunchKind, hour: number): Punch => ({
      kind,
      time: storeTime(person, today).subtract(1, 'day').startOf('day').hour(hour).valueOf(),
      store: homeStoreOf(person).number,
      source: 'Physical Clocks',
    });
    return [at('clockIn', 9), at('clockOut', 14)];
  }

  const cardOf = (person: Person, today = clock.now()) =>
    cards.get(person.qin) ?? yesterdaysShift(person, today);

  /** With the weeks before. They are made up only when asked for: a roster of hundreds needs none of them. */
  function wholeCardOf(person: Person) {
    const card = cardOf(person);
    return rewritten.has(person.qin) ? card : [...pastWeeks(person, (card[0] as Punch).time), ...card];
  }

  const lastPunchOf = (person: Person, today?: number) => cardOf(person, today).at(-1) as Punch;

  function objectionTo(person: Person, { kind, time }: Punch): Objection | undefined {
    const last = lastPunchOf(person, time);
    if (!clocksIn(person)) return 'doesNotClock';
    if (time > clock.now()) return 'future';
    if (time === last.time) return 'sameMinute';
    if (time < last.time) return 'beforePrevious';
    return NEXT_PUNCHES[last.kind].includes(kind) ? undefined : 'outOfSequence';
  }

  /** Where the person stands, as the services that know punches by number tell it. */
  function standingOf(person: Person) {
    const last = lastPunchOf(person);
    return {
      clockStatus: clockStatusAfter(last),
      lastPunchType: PUNCH_NUMBERS[last.kind],
      lastPunchTime: storeTime(person, last.time).format(WALL_CLOCK),
    };
  }

  return {
    cardOf,
    wholeCardOf,
    lastPunchOf,
    objectionTo,
    standingOf,

    outlookOf(person: Person) {
      const last = lastPunchOf(person);
      return {
        expectedPunch: PUNCH_NUMBERS[NEXT_PUNCHES[last.kind][0]],
        hasMissingPunchesGreaterThanTwoDays: last.kind !== 'clockOut' && clock.now() - last.time > TWO_DAYS,
      };
    },

    /** Replaces all of a person's punches by a corrected list. */
    rewrite(person: Person, card: readonly Punch[]) {
      const former = lastPunchOf(person);
      cards.set(person.qin, card);
      rewritten.add(person.qin);
      if (lastPunchOf(person).kind !== former.kind) onPunch(person, lastPunchOf(person));
    },

    /** Enters the punch, or says why not. */
    record(person: Person, punch: Punch) {
      const objection = objectionTo(person, punch);
      if (objection) return objection;
      cards.set(person.qin, [...cardOf(person, punch.time), punch]);
      onPunch(person, punch);
      return undefined;
    },
  };
}

export type Ledger = ReturnType<typeof createLedger>;
