import type { Moment } from '@velmora/dates';
import { findClockTimesNear, isSameDay } from '../../shared/dates';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { modalMessages } from '../../state/modalMessages';
import {
  dropNextShift,
  findFormerTime,
  isEntered,
  joinShift,
  type Link,
  LONGEST_SHIFT_HOURS,
  NO_OTHER_HALVES,
  type OtherHalves,
} from './wholeShift';

/** That mistake moves a punch much further. So a shift that is longer indeed can have its ends corrected. */
const SMALL_CORRECTION_HOURS = 2;
/** But none is so long: its end, or the next beginning, was forgotten. */
const LONGEST_CORRECTED_HOURS = 24;
/** So much nearer to its former time must a shift's beginning lie to leave the day on whose card it is edited. */
const LEAVING_THE_DAY_COSTS_HOURS = 12;
/** And further away than this, it has "am" for "pm" in it, or "pm" for "am". */
const FARTHEST_FROM_THE_DAY_HOURS = 10;
/** Nobody works for so short a time. Whoever clocks in and out within it had forgotten to clock in, and is leaving. */
const SHORTEST_SHIFT_HOURS = 0.5;

type Punches = readonly PunchRecord[];
type Times = readonly Moment[];

interface Limits {
  readonly isEndless?: boolean;
  readonly now?: Moment;
}

/** One way to read what was entered on a card. */
interface Reading {
  readonly links: readonly Link[];
  readonly mayBegin: (time: Moment) => boolean;
}

const hoursBetween = (one: Moment, other: Moment) => Math.abs(one.diff(other, 'hours', true));

/**
 * The times that the punches of a shift may have, each entered one by its clock time, and the others as they stand.
 * A night shift has punches on two days, and an hour may come twice.
 */
const findChains = (links: readonly Link[], day: Moment, now?: Moment) =>
  links.reduce<readonly Times[]>(
    (chains, { punch }) => {
      const time = punch.punchTime as Moment;
      const meanings = isEntered(punch)
        ? findClockTimesNear(time, day).filter(meaning => !now?.isBefore(meaning))
        : [time];
      return chains.flatMap(times =>
        meanings.filter(meaning => !times.at(-1)?.isSameOrAfter(meaning)).map(meaning => [...times, meaning]),
      );
    },
    [[]],
  );

function arrangeLinks(
  { links, mayBegin }: Reading,
  day: Moment,
  midnights: Times,
  { isEndless, now }: Limits,
) {
  const [beginning, end] = [links[0] as Link, links.at(-1) as Link];
  const hasBegun = beginning.punch.punchType === PunchType.ClockIn;
  const formerBeginning = beginning.formerTime;
  const anchor = links.findIndex(({ punch }) => isEntered(punch) && findFormerTime(punch));

  const leavesDay = ([first]: Times) =>
    !!first && hasBegun && isEntered(beginning.punch) && !isSameDay(first, formerBeginning ?? day);

  /** What is entered on a card is meant for its day, wherever it fits there. */
  const isOnDay = (times: Times) =>
    times.some((time, index) => links[index] && isEntered(links[index].punch) && isSameDay(time, day));

  /** Whether the clock in was made only when the shift was over, and the clock out with it. */
  function wasForgotten(times: Times) {
    const last = times.at(-1);
    if (!formerBeginning || !last || end.punch.punchType !== PunchType.ClockOut) return false;
    const late = formerBeginning.diff(last, 'hours', true);
    const worked = end.formerTime?.diff(formerBeginning, 'hours', true) ?? 0;
    return -late <= SHORTEST_SHIFT_HOURS && late <= SMALL_CORRECTION_HOURS && worked <= SHORTEST_SHIFT_HOURS;
  }

  /** Whether the clock out was made on arrival, because the end of the shift before was forgotten. */
  const wasArrival = ([first]: Times) =>
    !!first &&
    !formerBeginning &&
    !!end.formerTime &&
    hoursBetween(first, end.formerTime) <= SMALL_CORRECTION_HOURS;

  const isSmallCorrection = ({ punch, formerTime }: Link, time?: Moment) =>
    !punch.wasPhantomPunch &&
    !!formerTime &&
    !!time &&
    hoursBetween(time, formerTime) <= SMALL_CORRECTION_HOURS;

  /** Whoever sees a clock time and hardly changes it means the same day. */
  const isOnOtherDay = ({ punch }: Link, time?: Moment) => {
    const shown = isEntered(punch) && findFormerTime(punch);
    return !!shown && !!time && hoursBetween(time, shown) > 24 - SMALL_CORRECTION_HOURS;
  };

  function fits(times: Times) {
    const [first] = times;
    if (!first || !mayBegin(first)) return false;
    if (isEndless) return true;
    const isFar = !!formerBeginning && hoursBetween(first, formerBeginning) > FARTHEST_FROM_THE_DAY_HOURS;
    if (isFar && leavesDay(times) && !wasForgotten(times)) return false;
    if (links.some((link, index) => isOnOtherDay(link, times[index]))) return false;
    const all = [...times, ...midnights].map(Number);
    const hours = (Math.max(...all) - Math.min(...all)) / 3_600_000;
    const isCorrected = isSmallCorrection(beginning, first) && isSmallCorrection(end, times.at(-1));
    return hours <= LONGEST_SHIFT_HOURS || (isCorrected && hours < LONGEST_CORRECTED_HOURS);
  }

  function costOf(times: Times) {
    const moves = times.map((time, index) =>
      hoursBetween(time, links[index]?.formerTime ?? times[index - 1] ?? time),
    );
    // In an hour that comes twice, the nearer one is meant.
    const nearness = moves.reduce((sum, each) => sum + each, 0) / 1000;
    if (wasArrival(times) || wasForgotten(times)) return nearness;
    // Times that follow each other leave only the choice between whole days. One punch whose time was known makes it.
    const isElsewhere = leavesDay(times) || !isOnDay(times);
    return (moves[anchor] ?? 0) + (isElsewhere ? LEAVING_THE_DAY_COSTS_HOURS : 0) + nearness;
  }

  return findChains(links, day, now)
    .filter(fits)
    .map(times => ({ links, times, cost: costOf(times) }));
}

/**
 * A time for the clock in that the system made at midnight corrects the one with which the shift began, if it lies on
 * the same day. On another day it begins a new shift, and the former one keeps its punches and lacks its end.
 */
function readCard(card: Punches, day: Moment, halves: OtherHalves): readonly Reading[] {
  const links = joinShift(card, halves);
  const began = halves.before.find(punch => punch.punchType === PunchType.ClockIn)?.punchTime;
  if (began && card.some(punch => punch.punchType === PunchType.ClockIn && punch.wasPhantomPunch))
    return [
      { links, mayBegin: time => isSameDay(time, began) },
      {
        links: joinShift(card, { ...halves, before: [] }),
        mayBegin: time => !isSameDay(time, began),
      },
    ];
  const isNew =
    !card.some(punch => punch.isPhantomPunch) &&
    links.every(({ punch, formerTime }) => !formerTime && !punch.prevPunchTime);
  return [{ links, mayBegin: time => !isNew || isSameDay(time, day) }];
}

/** Gives the punches that were entered the times that are meant by their clock times, or nothing where none fit. */
function findTimes(card: Punches, day: Moment, halves: OtherHalves, limits: Limits): Punches | undefined {
  // A shift whose other half is not known reaches at least to midnight.
  const midnights = card.flatMap(({ punchTime, punchType, isPhantomPunch }) => {
    const half = punchType === PunchType.ClockOut ? halves.after : halves.before;
    return punchTime && isPhantomPunch && half.length === 0 ? [punchTime] : [];
  });
  const [best] = readCard(card, day, halves)
    .flatMap(reading => arrangeLinks(reading, day, midnights, limits))
    .sort((one, other) => one.cost - other.cost);
  return (
    best &&
    card.map(punch => {
      if (!isEntered(punch)) return punch;
      const index = best.links.findIndex(link => link.punch === punch);
      const prevPunchTime = punch.prevPunchTime ?? best.links[index]?.formerTime;
      return { ...punch, punchTime: best.times[index] ?? null, prevPunchTime };
    })
  );
}

/**
 * One shift of a day's card, from the clock in to the clock out, with the times that are meant by the clock times that
 * were entered: those that keep the whole shift in order, are not to come, and lie nearest to what stood before.
 * Without such times the punches stay as they are, with the text key of the reason.
 */
export function arrangeShift(
  card: Punches,
  day: Moment,
  now: Moment,
  halves = NO_OTHER_HALVES,
): { readonly punches: Punches; readonly objection?: string } {
  if (!card.some(isEntered)) return { punches: card };
  const isEnded = card.some(punch => punch.punchType === PunchType.ClockOut && isEntered(punch));
  const arranged =
    findTimes(card, day, halves, { now }) ??
    (isEnded ? findTimes(card, day, dropNextShift(card, halves), { now }) : undefined);
  if (arranged) return { punches: arranged };
  if (findTimes(card, day, halves, {}))
    return { punches: card, objection: modalMessages.futurePunchError.bodyText1 };
  const isTooLong = !!findTimes(card, day, halves, { isEndless: true });
  return {
    punches: card,
    objection: isTooLong ? 'clocking.punchEdit.error.tooLong' : modalMessages.previousPunchError.bodyText1,
  };
}
