import type { Moment } from '@velmora/dates';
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

const onDate = (time: Moment, day: Moment) =>
  time.clone().set({ year: day.year(), month: day.month(), date: day.date() });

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
  const change = { punchTime, isLocalPunch: true, source: PunchSource.MeAtKorvani };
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

/** A time that was set to "am" for "pm", or the other way round, is always further from the punch before it. */
const LONGEST_STRETCH_HOURS = 12;

/**
 * The date that a picked time belongs on. That is the day's own, unless the shift runs on into the night: 12:30am
 * may become 12:45am of the same night, or 11:50pm before it, and a clock out comes after the clock in, whether it
 * was missing or is moved from 10pm to 12:30am.
 */
export function dateForPunch(
  held: Moment | null | undefined,
  previous: Moment | null | undefined,
  picked: Moment,
  day: Moment,
) {
  if (held) {
    const distanceOn = (date: Moment) => Math.abs(onDate(picked, date).diff(held));
    const date = distanceOn(held) < distanceOn(day) ? held : day;
    if (!previous || onDate(picked, date).isAfter(previous)) return date;
  }
  if (!previous) return day;
  const next = onDate(picked, previous);
  if (!next.isAfter(previous)) next.add(1, 'day');
  return next.diff(previous, 'hours') < LONGEST_STRETCH_HOURS ? next : day;
}

export const findPunchEditReasonByName = <Reason extends { readonly toffrsn_name: string }>(
  reasons: readonly Reason[],
  name: string,
) => reasons.find(reason => reason.toffrsn_name === name);
