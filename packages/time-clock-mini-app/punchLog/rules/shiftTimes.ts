import type { Moment } from '@velmora/dates';
import { findClockTimesNear, isSameDay } from '../../shared/dates';
import type { PunchRecord } from '../../shared/punchCodes';
import { modalMessages } from '../../state/modalMessages';

/** By then the system makes up a clock out that is missing. So a longer shift has "am" for "pm" in it, or "pm" for "am". */
export const LONGEST_SHIFT_HOURS = 15;
/** So much nearer to its former time must a shift's beginning lie to leave the day on whose card it is edited. */
const LEAVING_THE_DAY_COSTS_HOURS = 12;

type Punches = readonly PunchRecord[];

interface Limits {
  readonly isEndless?: boolean;
  readonly now?: Moment;
}

const isEntered = (punch: PunchRecord) => !!punch.isLocalPunch && !!punch.punchTime;
// A punch at midnight, by which the system carries a shift over, tells that it goes on there: neither when it began
// nor when it ended.
const isMade = (punch: PunchRecord) => !!punch.punchTime && !punch.isPhantomPunch;

const hoursBetween = (one: Moment, other: Moment) => Math.abs(one.diff(other, 'hours', true));

/**
 * Gives the punches that were entered the times that are meant by their clock times, or nothing where none fit. The
 * other punches stand. A night shift has punches on two days, and an hour may come twice.
 */
function findTimes(punches: Punches, day: Moment, { isEndless, now }: Limits): Punches | undefined {
  const made = punches.filter(isMade);
  const carried = punches.flatMap(({ punchTime, isPhantomPunch }) =>
    punchTime && isPhantomPunch ? [punchTime] : [],
  );
  const isNewShift = carried.length === 0 && made.every(punch => isEntered(punch) && !punch.prevPunchTime);
  let best: { readonly cost: number; readonly times: readonly Moment[] } | undefined;

  function candidatesFor(punch: PunchRecord, isFirst: boolean) {
    const clockTime = punch.punchTime as Moment;
    if (!isEntered(punch)) return [clockTime];
    return findClockTimesNear(clockTime, day).filter(
      time => !now?.isBefore(time) && (isSameDay(time, day) || !(isFirst && isNewShift)),
    );
  }

  function costOf(time: Moment, punch: PunchRecord, previous: Moment | undefined) {
    if (!isEntered(punch)) return 0;
    const leavesDay = !previous && !isSameDay(time, day);
    const near = punch.prevPunchTime ?? previous ?? made.find(each => !isEntered(each))?.punchTime ?? time;
    return hoursBetween(time, near) + (leavesDay ? LEAVING_THE_DAY_COSTS_HOURS : 0);
  }

  function isTooLong(times: readonly Moment[]) {
    // Whoever corrects a meal need not mend the ends as well.
    if (isEndless || ![made[0], made.at(-1)].some(punch => punch && isEntered(punch))) return false;
    const all = [...times, ...carried].map(Number);
    return Math.max(...all) - Math.min(...all) > LONGEST_SHIFT_HOURS * 3_600_000;
  }

  function search(times: readonly Moment[], cost: number) {
    if (best && cost >= best.cost) return;
    const punch = made[times.length];
    if (!punch) {
      if (!isTooLong(times)) best = { cost, times };
      return;
    }
    const previous = times.at(-1);
    for (const time of candidatesFor(punch, !previous))
      if (!previous || time.isAfter(previous)) search([...times, time], cost + costOf(time, punch, previous));
  }

  search([], 0);
  const found = best?.times;
  return (
    found &&
    punches.map(punch =>
      isEntered(punch) ? { ...punch, punchTime: found[made.indexOf(punch)] ?? null } : punch,
    )
  );
}

/**
 * One shift, as a chain from the clock in to the clock out, with the times that are meant by the clock times that were
 * entered on a day's card: those that keep it in order, are not to come, and lie nearest to what stood before. Without
 * such times the punches stay as they are, with the text key of the reason.
 */
export function arrangeShift(
  punches: Punches,
  day: Moment,
  now: Moment,
): { readonly punches: Punches; readonly objection?: string } {
  if (!punches.some(isEntered)) return { punches };
  const arranged = findTimes(punches, day, { now });
  if (arranged) return { punches: arranged };
  if (findTimes(punches, day, { now, isEndless: true }))
    return { punches, objection: 'clocking.punchEdit.error.tooLong' };
  const isToCome = !!findTimes(punches, day, {});
  return {
    punches,
    objection: modalMessages[isToCome ? 'futurePunchError' : 'previousPunchError'].bodyText1,
  };
}
