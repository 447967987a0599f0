import type { Moment } from '@velmora/dates';
import { onDate, showsSameTime } from '../../shared/dates';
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
    return {
      ...punch,
      ...(isFirstEdit && { prevPunchTime: punch.punchTime, wasPhantomPunch: punch.isPhantomPunch }),
      ...change,
    };
  });
}

/** The punches of a shift with a clock time entered for one of them. The index -1 is the clock out. */
export function enterTime(
  punches: readonly PunchRecord[],
  index: number,
  punchType: PunchType | null | undefined,
  mode: 'add' | 'edit',
  clockTime: Moment,
) {
  const showsIt = ({ punchTime }: PunchRecord) => !!punchTime && showsSameTime(punchTime, clockTime);
  const held = punchType
    ? punches.find(punch => punch.punchType === punchType && showsIt(punch))
    : punches.at(index);
  // The same time again changes nothing, unless it makes a real punch of one that the system generated.
  if (held && showsIt(held) && !held.isEstimatedPunch && !held.isPhantomPunch) return punches;
  const position = index < 0 ? punches.length + index : index;
  return punchAddEditPickerHandler(punches, position, punchType, mode, clockTime, clockTime);
}

export const findPunchEditReasonByName = <Reason extends { readonly toffrsn_name: string }>(
  reasons: readonly Reason[],
  name: string,
) => reasons.find(reason => reason.toffrsn_name === name);
