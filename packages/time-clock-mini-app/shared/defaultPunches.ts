/*
 * Builds the placeholders that stand where a punch is still to be made, recognisable by their null
 * `punchTime`. The generators assemble them into an empty meal and an empty shift, which real
 * punches later replace.
 */
import {
  type MealRecord,
  optionalPunchTypes,
  type PunchRecord,
  PunchType,
  punchTypes,
  type ShiftRecord,
} from './punchCodes';

/** A punch that has not been made yet. */
export const emptyPunch = (punchType: PunchType, label: string = punchTypes[punchType]): PunchRecord => ({
  punchType,
  punchTime: null,
  readerName: null,
  punchTypeStr: label,
});

export const CLOCK_IN_PUNCH = emptyPunch(PunchType.ClockIn);
export const CLOCK_OUT_PUNCH = emptyPunch(PunchType.ClockOut);
export const MEAL_START_PUNCH = emptyPunch(PunchType.MealStart);
export const MEAL_END_PUNCH = emptyPunch(PunchType.MealEnd);
/**
 * Has the same punch type as the required meal start; only the label key differs.
 */
export const MEAL_START_OPTIONAL_PUNCH = emptyPunch(
  PunchType.MealStart,
  optionalPunchTypes[PunchType.MealStart],
);
export const MEAL_END_OPTIONAL_PUNCH = emptyPunch(PunchType.MealEnd, optionalPunchTypes[PunchType.MealEnd]);

/** In the order of a day. */
export const DEFAULT_PUNCHES = [CLOCK_IN_PUNCH, MEAL_START_PUNCH, MEAL_END_PUNCH, CLOCK_OUT_PUNCH];

/**
 * Spreads the constants, so that each meal has punch objects of its own.
 */
export const generateDefaultShiftMeal = (): MealRecord => ({
  mealStart: { ...MEAL_START_PUNCH },
  mealEnd: { ...MEAL_END_PUNCH },
});

/**
 * Starts with one empty meal, which keeps the rule that `meals` is never empty.
 */
export const generateDefaultShift = (): ShiftRecord => ({
  clockIn: { ...CLOCK_IN_PUNCH },
  meals: [generateDefaultShiftMeal()],
  clockOut: { ...CLOCK_OUT_PUNCH },
});
