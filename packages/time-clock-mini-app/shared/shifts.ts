/*
 * Puts punches into a day's list of shifts and reads the clock status back from it. `addPunch`
 * drops a punch that is already held, opens a new shift where the type calls for it, and passes
 * the list to the addition for that type. The additions copy the last shift with the change,
 * leaving the given list as it was.
 */
import { generateDefaultShift, generateDefaultShiftMeal } from './defaultPunches';
import {
  ClockStatus,
  type MealRecord,
  PunchNumber,
  type PunchRecord,
  PunchType,
  type ShiftRecord,
} from './punchCodes';

// A day's shifts are held in the store, so each addition gives a new list. The last shift is the current one.

export type Shifts = readonly ShiftRecord[];

const flattenShiftMeals = (meals: readonly MealRecord[] = []) =>
  meals.flatMap(({ mealStart, mealEnd }) => [mealStart, mealEnd]);

/**
 * Includes the placeholders, so callers must check `punchTime` before they count a punch as made.
 */
export const flattenShiftPunches = ({ clockIn, meals, clockOut }: ShiftRecord) => [
  clockIn,
  ...flattenShiftMeals(meals),
  clockOut,
];

/**
 * On an empty day this is a fresh empty shift, which joins the list only when a change writes it.
 */
const currentShift = (shifts: Shifts) => shifts.at(-1) ?? generateDefaultShift();
const currentMeal = (shifts: Shifts) => currentShift(shifts).meals.at(-1) ?? generateDefaultShiftMeal();

const startShift = (shifts: Shifts): Shifts => [...shifts, generateDefaultShift()];

const changeCurrentShift = (shifts: Shifts, change: Partial<ShiftRecord>): Shifts => [
  ...shifts.slice(0, -1),
  { ...currentShift(shifts), ...change },
];

/**
 * Either appends a meal or replaces the last one; in both cases the half not named in `change` is
 * kept or stays a placeholder.
 */
function putInMeal(shifts: Shifts, isNewMeal: boolean, change: Partial<MealRecord>) {
  const { meals } = currentShift(shifts);
  return changeCurrentShift(shifts, {
    meals: isNewMeal
      ? [...meals, { ...generateDefaultShiftMeal(), ...change }]
      : [...meals.slice(0, -1), { ...currentMeal(shifts), ...change }],
  });
}

function getIsPreviousPunchSameType(shifts: Shifts, punchNumber: number) {
  const { clockIn, clockOut } = currentShift(shifts);
  if (punchNumber === PunchNumber.ClockIn) return !!clockIn.punchTime;
  return punchNumber === PunchNumber.ClockOut && !!clockOut.punchTime;
}

const addClockInPunch = (shifts: Shifts, clockIn: PunchRecord) =>
  changeCurrentShift(getIsPreviousPunchSameType(shifts, PunchNumber.ClockIn) ? startShift(shifts) : shifts, {
    clockIn,
  });

/**
 * Overwrites the clock out in place, so `opensShift` must already have moved a second one to a new
 * shift.
 */
const addClockOutPunch = (shifts: Shifts, clockOut: PunchRecord) => changeCurrentShift(shifts, { clockOut });

/**
 * A lone meal end also closes the meal: with an end at 12:30 and no start, a start at 15:00 begins
 * a second meal instead of pairing with the earlier end.
 */
function addMealStartPunch(shifts: Shifts, mealStart: PunchRecord) {
  const meal = currentMeal(shifts);
  return putInMeal(shifts, !!(meal.mealStart.punchTime || meal.mealEnd.punchTime), { mealStart });
}

/**
 * Fills the current meal even if its start is missing; a second end goes into a new meal without a
 * start.
 */
const addMealEndPunch = (shifts: Shifts, mealEnd: PunchRecord) =>
  putInMeal(shifts, !!currentMeal(shifts).mealEnd.punchTime, { mealEnd });

const additions = {
  [PunchType.ClockIn]: addClockInPunch,
  [PunchType.ClockOut]: addClockOutPunch,
  [PunchType.MealStart]: addMealStartPunch,
  [PunchType.MealEnd]: addMealEndPunch,
};

/** A clock in after any punch, and a second clock out, belong to a new shift. */
function opensShift(shifts: Shifts, { punchType }: PunchRecord) {
  // Looks at every punch of the shift, so a clock in after a lone clock out or meal also starts a
  // new one.
  if (punchType === PunchType.ClockIn)
    return flattenShiftPunches(currentShift(shifts)).some(punch => punch.punchTime);
  return punchType === PunchType.ClockOut && getIsPreviousPunchSameType(shifts, PunchNumber.ClockOut);
}

/**
 * Compares instants, so the zones may differ. Two placeholders are not the same punch, as neither
 * has a time.
 */
export const isSamePunch = (one: PunchRecord, other: PunchRecord) =>
  one.punchType === other.punchType && !!one.punchTime?.isSame(other.punchTime);

/** The day with one more punch, where it belongs by its type. */
export function addPunch(shifts: Shifts, punch: PunchRecord) {
  // The push about a punch can overtake the answer to sending it, and have the day read again meanwhile.
  if (shifts.flatMap(flattenShiftPunches).some(held => isSamePunch(held, punch))) return shifts;
  return additions[punch.punchType](opensShift(shifts, punch) ? startShift(shifts) : shifts, punch);
}

/**
 * An estimated punch has a time but does not count as made, so it cannot change the clock status.
 */
const wasMade = (punch: PunchRecord) => !!punch.punchTime && !punch.isEstimatedPunch;

/**
 * Only the last shift and its last meal decide. In at 09:00 gives On, a meal start at 12:00 Off,
 * its end at 12:30 On again, and a clock out Off. An empty day is Off.
 */
export function getClockStatusFromShifts(shifts: Shifts): ClockStatus {
  const { clockIn, clockOut } = currentShift(shifts);
  const { mealStart, mealEnd } = currentMeal(shifts);
  const isOnMeal = wasMade(mealStart) && !wasMade(mealEnd);
  return wasMade(clockIn) && !wasMade(clockOut) && !isOnMeal ? ClockStatus.On : ClockStatus.Off;
}
