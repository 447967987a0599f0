import type { Moment } from '@velmora/dates';
import { findClockTimesNear, isSameDay, onDate } from '../../shared/dates';
import { emptyPunch } from '../../shared/defaultPunches';
import {
  optionalPunchTypes,
  type PunchRecord,
  PunchSource,
  PunchType,
  punchTypes,
} from '../../shared/punchCodes';
import { modalMessages } from '../../state/modalMessages';

const MISSING_OTHER_HALF = {
  [PunchType.MealStart]: modalMessages.missingMealEnd.headerText,
  [PunchType.MealEnd]: modalMessages.missingMealStart.headerText,
};

/**
 * The punches of a shift, of which the last is the clock out, with a picked time applied.
 * Throws an error whose message is a text key when the same half of a meal would come twice.
 */
export function punchAddEditPickerHandler(
  punches: readonly PunchRecord[],
  index: number,
  punchType: PunchType | null | undefined,
  mode: 'add' | 'edit',
  picked: Moment,
  day: Moment,
): PunchRecord[] {
  const punchTime = onDate(picked, day);
  const change = {
    punchTime,
    isLocalPunch: true,
    source: PunchSource.MeAtKorvani,
    isEstimatedPunch: false,
    isPhantomPunch: false,
  };
  const isMeal = punchType === PunchType.MealStart || punchType === PunchType.MealEnd;
  const needsNewRow = mode === 'edit' ? punches.length > 1 : !!punches[2]?.punchTime;

  if (isMeal && needsNewRow) {
    if (punches.length > 2 && punches.at(-2)?.punchType === punchType)
      throw new Error(MISSING_OTHER_HALF[punchType]);
    const label = (mode === 'edit' ? punchTypes : optionalPunchTypes)[punchType];
    return [
      ...punches.slice(0, -1),
      { ...emptyPunch(punchType, label), ...change, isEdit: false },
      ...punches.slice(-1),
    ];
  }

  return punches.map((punch, position) => {
    if (position !== index) return punch;
    const isFirstEdit = mode === 'edit' && !punch.isLocalPunch;
    return { ...punch, ...(isFirstEdit && { prevPunchTime: punch.punchTime }), ...change };
  });
}

// A time that was set to "am" for "pm" is half a day off. It must not pass as one of another day, and be paid.
const LONGEST_STRETCH_HOURS = 13;
const LONGEST_EXTENSION_HOURS = 6;

// A punch at midnight, by which the system carries a shift over, says nothing of when that began or ended.
const isOwn = (punch: PunchRecord) => !!punch.punchTime && !punch.isPhantomPunch;

/**
 * The time that is meant by a clock time picked for one of a shift's punches. That is mostly one of the day that is
 * edited, but a night shift has punches on two: the nearest to the punch's former time, or else to the punch beside
 * it, that keeps them in order. When there is none, the service says what is wrong with the time on the punch's day.
 */
export function findPunchTime(
  punches: readonly PunchRecord[],
  index: number,
  isNew: boolean,
  clockTime: Moment,
  day: Moment,
): Moment {
  const punch = isNew ? undefined : punches[index];
  const former = punch?.isLocalPunch ? punch.prevPunchTime : punch?.punchTime;
  const previous = punches.slice(0, index).findLast(isOwn)?.punchTime;
  // Asked only where nothing else tells, and when it stands: a whole shift may be about to move, its clock in first.
  const next =
    former || previous
      ? undefined
      : punches.slice(index + 1).find(each => isOwn(each) && !each.isLocalPunch)?.punchTime;

  function fits(time: Moment) {
    if ((previous && !time.isAfter(previous)) || (next && !time.isBefore(next))) return false;
    if (isSameDay(time, day) || (former && isSameDay(time, former))) return true;
    const neighbour = previous ?? next;
    if (neighbour) return Math.abs(time.diff(neighbour, 'hours')) < LONGEST_STRETCH_HOURS;
    if (!former) return false;
    const [start, end] = index === 0 ? [time, former] : [former, time];
    return end.diff(start, 'hours') < LONGEST_EXTENSION_HOURS;
  }
  return (
    findClockTimesNear(clockTime, former ?? previous ?? next ?? day).find(fits) ??
    onDate(clockTime, former ?? day)
  );
}

export const findPunchEditReasonByName = <Reason extends { readonly toffrsn_name: string }>(
  reasons: readonly Reason[],
  name: string,
) => reasons.find(reason => reason.toffrsn_name === name);
