/*
 * Composes the constant starting record of a shift from the shared default punches, with one meal
 * and a null startEndTime.
 */
import {
  CLOCK_IN_PUNCH,
  CLOCK_OUT_PUNCH,
  MEAL_END_OPTIONAL_PUNCH,
  MEAL_START_OPTIONAL_PUNCH,
} from '../../shared/defaultPunches';
import type { ShiftRecord } from '../../shared/punchCodes';

/**
 * Spread after the defaults, so these two values win; only the clock in starts with isLocalPunch
 * false.
 */
const LOCAL = { extraData: '', isLocalPunch: true };

/** What a shift that is added starts from. */
export const newShiftInit: ShiftRecord = {
  startEndTime: null,
  clockIn: {
    ...CLOCK_IN_PUNCH,
    extraData: '',
    isEdit: false,
    isEstimatedPunch: false,
    isPhantomPunch: false,
    isLocalPunch: false,
  },
  meals: [
    {
      mealStart: { ...MEAL_START_OPTIONAL_PUNCH, ...LOCAL },
      mealEnd: { ...MEAL_END_OPTIONAL_PUNCH, ...LOCAL },
    },
  ],
  clockOut: { ...CLOCK_OUT_PUNCH, ...LOCAL },
};
