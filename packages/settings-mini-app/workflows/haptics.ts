/*
 * Restores the stored haptics choice into the store at the start and changes it on request. A
 * failed read is only logged and leaves the state alone. A change is written to storage first and
 * reaches the state only once that has succeeded, so the two do not drift apart.
 */
import { type FunctionAction, getStore } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { logEvent, logger, onOrOff } from '../services/reporting';
import { readHaptics, storeHaptics } from '../services/storedPreferences';
import { timeClockHapticsChanged, timeClockHapticsError } from '../state/timeclock';

export async function checkHaptics() {
  try {
    const on = await readHaptics();
    // An undefined reading keeps the value that the state already has.
    if (on !== undefined) getStore().dispatch(timeClockHapticsChanged(on));
  } catch {
    logEvent('haptic_init_failed');
  }
}

/** Says whether the change was made: a choice that cannot be stored is not taken. */
export const changeHaptics =
  (on: boolean): FunctionAction<Promise<boolean>> =>
  async dispatch => {
    logEvent(`timeclock_haptics_turned_${onOrOff(on)}`);
    try {
      await storeHaptics(on);
    } catch (error) {
      dispatch(timeClockHapticsError(errorMessage(error)));
      return false;
    }
    logger.debug('haptics changed', { hapticsState: on });
    dispatch(timeClockHapticsChanged(on));
    return true;
  };
