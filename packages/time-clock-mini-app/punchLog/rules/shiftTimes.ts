import type { Moment } from '@velmora/dates';
import { findClockTimesNear, isSameDay } from '../../shared/dates';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { modalMessages } from '../../state/modalMessages';

/** By then the system makes up a clock out that is missing. So a longer shift has "am" for "pm" in it, or "pm" for "am". */
const LONGEST_SHIFT_HOURS = 15;
/** That mistake moves a punch much further. So a shift that is longer indeed can have its ends corrected. */
const SMALL_CORRECTION_HOURS = 2;
/** So much nearer to its former time must a shift's beginning lie to leave the day on whose card it is edited. */
const LEAVING_THE_DAY_COSTS_HOURS = 12;
/** And further away than this, it has "am" for "pm" in it, or "pm" for "am". */
const FARTHEST_FROM_THE_DAY_HOURS = 10;

type Punches = readonly PunchRecord[];

interface Limits {
  readonly isEndless?: boolean;
  readonly now?: Moment;
}

const isEntered = (punch: PunchRecord) => !!punch.isLocalPunch && !!punch.punchTime;
// A punch at midnight, by which the system carries a shift over, tells that it goes on there: neither when it began
// nor when it ended.
const isMade = (punch: PunchRecord) => !!punch.punchTime && !punch.isPhantomPunch;

/** When the associate made the punch, before any time was entered for it. */
function findFormerTime(punch: PunchRecord) {
  if (!isEntered(punch)) return punch.punchTime;
  return punch.wasPhantomPunch ? null : punch.prevPunchTime;
}

const hoursBetween = (one: Moment, other: Moment) => Math.abs(one.diff(other, 'hours', true));

/**
 * Gives the punches that were entered the times that are meant by their clock times, or nothing where none fit. The
 * other punches stand. A night shift has punches on two days, and an hour may come twice.
 */
function findTimes(punches: Punches, day: Moment, { isEndless, now }: Limits): Punches | undefined {
  const made = punches.filter(isMade);
  const formerTimes = made.map(findFormerTime);
  const carried = punches.flatMap(({ punchTime, isPhantomPunch }) =>
    punchTime && isPhantomPunch ? [punchTime] : [],
  );
  const isNewShift = carried.length === 0 && made.every(punch => isEntered(punch) && !punch.prevPunchTime);
  // Times that follow each other leave only the choice between whole days. One punch whose time was known makes it.
  const known = Math.max(formerTimes.findIndex(Boolean), 0);
  const knownTime = formerTimes[known] ?? made[0]?.prevPunchTime ?? carried[0];

  const leavesDay = ([beginning]: readonly Moment[]) =>
    !!beginning &&
    made[0]?.punchType === PunchType.ClockIn &&
    isEntered(made[0]) &&
    !isSameDay(beginning, day);

  const hasMovedBy = (hours: number, times: readonly Moment[], index: number) => {
    const [time, former] = [times[index], formerTimes[index]];
    return !time || !former || hoursBetween(time, former) > hours;
  };

  function fits(times: readonly Moment[]) {
    if (isNewShift && leavesDay(times)) return false;
    if (isEndless) return true;
    if (formerTimes[0] && leavesDay(times) && hasMovedBy(FARTHEST_FROM_THE_DAY_HOURS, times, 0)) return false;
    if (![0, made.length - 1].some(end => hasMovedBy(SMALL_CORRECTION_HOURS, times, end))) return true;
    const all = [...times, ...carried].map(Number);
    return Math.max(...all) - Math.min(...all) <= LONGEST_SHIFT_HOURS * 3_600_000;
  }

  function costOf(times: readonly Moment[]) {
    const [first] = times;
    const hours = times.map((time, index) =>
      hoursBetween(time, formerTimes[index] ?? times[index - 1] ?? time),
    );
    return (
      hoursBetween(times[known] ?? day, knownTime ?? first ?? day) +
      (leavesDay(times) ? LEAVING_THE_DAY_COSTS_HOURS : 0) +
      // In an hour that comes twice, the nearer one is meant.
      hours.reduce((sum, each) => sum + each, 0) / 1000
    );
  }

  const chains = made.reduce<readonly (readonly Moment[])[]>(
    (begun, punch) => {
      const time = punch.punchTime as Moment;
      const meanings = isEntered(punch)
        ? findClockTimesNear(time, day).filter(meaning => !now?.isBefore(meaning))
        : [time];
      return begun.flatMap(times =>
        meanings.filter(meaning => !times.at(-1)?.isSameOrAfter(meaning)).map(meaning => [...times, meaning]),
      );
    },
    [[]],
  );
  const [best] = chains.filter(fits).sort((one, other) => costOf(one) - costOf(other));
  return (
    best &&
    punches.map(punch =>
      isEntered(punch) ? { ...punch, punchTime: best[made.indexOf(punch)] ?? null } : punch,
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
  if (findTimes(punches, day, {})) return { punches, objection: modalMessages.futurePunchError.bodyText1 };
  const isTooLong = !!findTimes(punches, day, { isEndless: true });
  return {
    punches,
    objection: isTooLong ? 'clocking.punchEdit.error.tooLong' : modalMessages.previousPunchError.bodyText1,
  };
}
