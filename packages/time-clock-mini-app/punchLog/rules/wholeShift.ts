import type { Moment } from '@velmora/dates';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { flattenShiftPunches } from '../../shared/shifts';
import type { PunchLogDay } from '../../state/punchLog';
import { dayAfter, dayBefore, findDay } from './days';

// A day's card shows a shift that runs over midnight only up to there. The system closes it with a punch of its own,
// and opens the rest on the next card with another. So what such a punch says is neither a beginning nor an end.

/** By then the system makes up a clock out that is missing. So a longer shift has "am" for "pm" in it, or "pm" for "am". */
export const LONGEST_SHIFT_HOURS = 15;

type Days = readonly PunchLogDay[];
type Punches = readonly PunchRecord[];
export type PunchLists = readonly Punches[];

/** What only the cards of other days show of a shift. */
export interface OtherHalves {
  readonly before: Punches;
  readonly after: Punches;
  /** The days whose cards have to show more of it, but are not held, or not as they are now. */
  readonly missing: readonly Moment[];
}

export const NO_OTHER_HALVES: OtherHalves = { before: [], after: [], missing: [] };

/** A punch of the whole shift, and when the associate made it, before any time was entered for it. */
export interface Link {
  readonly punch: PunchRecord;
  readonly formerTime?: Moment | null;
}

export const isEntered = (punch: PunchRecord) => !!punch.isLocalPunch && !!punch.punchTime;
export const isMade = (punch: PunchRecord) => !!punch.punchTime && !punch.isPhantomPunch;
const isOfMidnight = (punch?: PunchRecord) => !!(punch?.isPhantomPunch || punch?.wasPhantomPunch);

/** When the associate made a punch of this card, before any time was entered for it. */
export function findFormerTime(punch: PunchRecord) {
  if (isOfMidnight(punch)) return null;
  return isEntered(punch) ? punch.prevPunchTime : punch.punchTime;
}

type Half = readonly [punches: Punches, missing: readonly Moment[]];

function findBeginning(days: Days, day: Moment): Half {
  const date = dayBefore(day);
  const shift = findDay(days, date)?.shifts?.at(-1);
  if (!shift || isMade(shift.clockOut)) return [[], [date]];
  const [punches, missing] = isOfMidnight(shift.clockIn) ? findBeginning(days, date) : [[], []];
  return [[...punches, ...flattenShiftPunches(shift).filter(isMade)], missing];
}

function findEnd(days: Days, day: Moment): Half {
  const date = dayAfter(day);
  const shift = findDay(days, date)?.shifts?.[0];
  if (!shift || !isOfMidnight(shift.clockIn)) return [[], [date]];
  const [punches, missing] = isOfMidnight(shift.clockOut) ? findEnd(days, date) : [[], []];
  return [[...flattenShiftPunches(shift).filter(isMade), ...punches], missing];
}

/** For each of the shifts on a day's card, given as a list of its punches. */
export const findOtherHalves = (days: Days, day: Moment, shifts: PunchLists) =>
  shifts.map((punches, index): OtherHalves => {
    const clockOut = punches.at(-1);
    const isAdded = !punches.some(punch => isOfMidnight(punch) || findFormerTime(punch));
    const isOpen = index === shifts.length - 1 && !isAdded && !!clockOut && !findFormerTime(clockOut);
    const [before, missingBefore] = isOfMidnight(punches[0]) ? findBeginning(days, day) : [[], []];
    const [after, missingAfter] = isOpen ? findEnd(days, day) : [[], []];
    // Without a punch at midnight, the shift may go on over a meal. It may also have no end at all.
    return { before, after, missing: [...missingBefore, ...(isOfMidnight(clockOut) ? missingAfter : [])] };
  });

/** Halves that together are longer than any shift are two: an end that is entered for the first leaves the next alone. */
export function dropNextShift(card: Punches, halves: OtherHalves): OtherHalves {
  const beginning = halves.before[0]?.punchTime ?? card.map(findFormerTime).find(time => time);
  const isNext = ({ punchTime }: PunchRecord) =>
    !!punchTime && !!beginning && punchTime.diff(beginning, 'hours', true) > LONGEST_SHIFT_HOURS;
  return { ...halves, after: halves.after.filter(punch => !isNext(punch)) };
}

const isMealEnd = (punch?: PunchRecord) => punch?.punchType === PunchType.MealEnd;

/** The punch on another card that is meant by a time entered for one that this card lacks. */
function findMeant(punch: PunchRecord, { before, after }: OtherHalves) {
  if (findFormerTime(punch)) return undefined;
  const isSame = ({ punchType }: PunchRecord) => punchType === punch.punchType;
  if (punch.punchType === PunchType.ClockOut) return after.find(isSame);
  if (isOfMidnight(punch)) return before.findLast(isSame);
  // A meal that runs over midnight ends on the next card.
  return isMealEnd(punch) && isMealEnd(after[0]) ? after[0] : undefined;
}

const minuteOfDay = (link?: Link) =>
  (link?.punch.punchTime?.hours() ?? 0) * 60 + (link?.punch.punchTime?.minutes() ?? 0);

/** From the clock in to the clock out. Of two meals, the one that is added may have been the first. */
function inOrder(links: readonly Link[]) {
  const beginning = links.filter(({ punch }) => punch.punchType === PunchType.ClockIn);
  const end = links.filter(({ punch }) => punch.punchType === PunchType.ClockOut);
  const start = minuteOfDay(beginning[0] ?? end[0]);
  const meals = links.filter(link => !beginning.includes(link) && !end.includes(link));
  const minutesOf = (link: Link, index: number) => {
    const before = meals[index - 1];
    const isSameMeal = isMealEnd(link.punch) && before?.punch.punchType === PunchType.MealStart;
    return (minuteOfDay(isSameMeal ? before : link) - start + 1440) % 1440;
  };
  const sorted = meals
    .map((link, index) => ({ link, minutes: minutesOf(link, index) }))
    .sort((one, other) => one.minutes - other.minutes)
    .map(({ link }) => link);
  return [...beginning, ...(meals.some(({ punch }) => isEntered(punch)) ? sorted : meals), ...end];
}

/** All punches of a shift, of which the card of one day shows only a part. */
export function joinShift(card: Punches, halves: OtherHalves) {
  const entered = new Map(card.filter(isEntered).map(punch => [findMeant(punch, halves), punch]));
  const own = card.filter(punch => isMade(punch) && !(isEntered(punch) && findMeant(punch, halves)));
  return inOrder(
    [...halves.before, ...own, ...halves.after].map(punch => {
      const inItsPlace = entered.get(punch);
      return inItsPlace
        ? { punch: inItsPlace, formerTime: punch.punchTime }
        : { punch, formerTime: findFormerTime(punch) };
    }),
  );
}
