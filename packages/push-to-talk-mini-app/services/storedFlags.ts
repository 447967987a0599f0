import { describeError } from '@velmora/logger';
import { storage } from '@velmora/platform/storage';
import { logger } from '../shared/reporting';

// Plain strings for the whole device, not for a user. None is worth stopping for when the storage fails.

export async function readFlag(key: string) {
  try {
    return await storage.getItem(key);
  } catch (error) {
    logger.warn('A flag could not be read', { key, ...describeError(error) });
    return null;
  }
}

export async function storeFlag(key: string, value: string) {
  try {
    await storage.setItem(key, value);
  } catch (error) {
    logger.warn('A flag could not be stored', { key, ...describeError(error) });
  }
}
