/*
 * Sets the defaults of the remote values and reads single values. Failures are logged and not
 * thrown, so callers go on without a catch of their own.
 */
import { errorMessage } from '@velmora/logger';
import { getValue, setDefaults } from '@velmora/platform/remoteConfig';
import { KV_CONFIG_APP_NAME } from '../constants';
import { logger } from './reporting';

export const DEFAULT_CONFIG = { salesCardEnabled: false };

export async function initKvConfig() {
  try {
    await setDefaults(KV_CONFIG_APP_NAME, DEFAULT_CONFIG);
  } catch (error) {
    logger.error('Failure setting remote config defaults in initKvConfig', {
      errorMessage: errorMessage(error),
    });
  }
}

/** What the value's JSON holds. A text that is no JSON is the value itself. */
export function getRemoteConfigValue(key: string): unknown {
  const fields = { key, app: KV_CONFIG_APP_NAME };
  let text: string;
  try {
    text = getValue(KV_CONFIG_APP_NAME, key).asString();
  } catch {
    logger.error('Failure reading remote config value', fields);
    return undefined;
  }
  try {
    // The text "false" gives the boolean, while "abc" throws here and comes back as it is. Callers
    // must check the type.
    return JSON.parse(text);
  } catch {
    logger.error('Failure parsing remote config value', fields);
    return text;
  }
}
