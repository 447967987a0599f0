import type { Person } from '../../company';
import { codeOf, MINUTE, type Punch, type PunchKind, readerOf, storeTime } from './timeCard';

const iso = (time: number | undefined) => (time === undefined ? null : new Date(time).toISOString());

const slot = (kind: PunchKind, punch?: Punch) => ({
  punchType: codeOf(kind),
  punchTypeStr: `clocking.punchType.${kind}`,
  punchTime: iso(punch?.time),
  prevPunchTime: iso(punch?.adjustment?.formerTime),
  readerName: punch ? readerOf(punch) : null,
  source: punch?.source,
  isPhantomPunch: punch?.source === 'System Generated',
  isEdit: !!punch?.adjustment,
  isEditable: true,
});

function groupByShift(punches: readonly Punch[]) {
  const groups: Punch[][] = [];
  for (const punch of punches) {
    const before = groups.at(-1)?.at(-1);
    // A shift may lack its clock in.
    if (!before || before.kind === 'clockOut' || punch.kind === 'clockIn') groups.push([]);
    groups.at(-1)?.push(punch);
  }
  return groups;
}

/** One shift's punches, which the ledger keeps in a possible order, with a slot for each that is missing. */
export function toShift(person: Person, punches: readonly Punch[]) {
  const nth = (kind: PunchKind, index = 0) => punches.filter(punch => punch.kind === kind)[index];
  const clockTime = (punch?: Punch) => (punch ? storeTime(person, punch.time).format('h:mma') : '?');
  const meals = Math.max(punches.filter(punch => punch.kind === 'mealStart').length, 1);
  return {
    startEndTime: `${clockTime(nth('clockIn'))} - ${clockTime(nth('clockOut'))}`,
    clockIn: slot('clockIn', nth('clockIn')),
    meals: Array.from({ length: meals }, (_, index) => ({
      mealStart: slot('mealStart', nth('mealStart', index)),
      mealEnd: slot('mealEnd', nth('mealEnd', index)),
    })),
    clockOut: slot('clockOut', nth('clockOut')),
  };
}

export const toShifts = (person: Person, punches: readonly Punch[]) =>
  groupByShift(punches).map(shift => toShift(person, shift));

/** Work counts from a punch that starts it to one that ends it, so a missing punch costs the hours before it. */
export function hoursOf(punches: readonly Punch[]) {
  const minutes = punches.reduce((sum, punch, index) => {
    const before = punches[index - 1];
    const endsWork = punch.kind === 'mealStart' || punch.kind === 'clockOut';
    return sum + (endsWork && before && before.kind !== 'clockOut' ? (punch.time - before.time) / MINUTE : 0);
  }, 0);
  return Math.round(minutes) / 60;
}
