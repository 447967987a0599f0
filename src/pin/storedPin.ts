import { DefaultLogger, errorMessage, logger } from '@velmora/logger';
import { secureStorage } from '@velmora/platform/secureStorage';
import { logPinEvent } from './logPinEvent';

/** The PIN under a passcode key; null when there is none, false when it cannot be read. */
export async function getCurrentPinCode(key: string) {
  try {
    return await secureStorage.getItem(key);
  } catch (error) {
    DefaultLogger.error('Error fetching current pin code', { message: errorMessage(error) });
    return false;
  }
}

/** Says whether the PIN was stored. */
export async function storePin(key: string, pin: string) {
  try {
    await secureStorage.setItem(key, pin);
    return true;
  } catch (error) {
    const message = errorMessage(error);
    logPinEvent('pin_creation_failed_tech_issues', { message });
    logger.error('error while storing pin', { message });
    return false;
  }
}

export async function clearPin(key: string) {
  try {
    await secureStorage.removeItem(key);
  } catch (error) {
    logger.error('error while clearing pin', { message: errorMessage(error) });
  }
}
