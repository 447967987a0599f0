/*
 * Gives access to one remote value of this package as a number, boolean, string or parsed JSON.
 * The hook waits for the activation flag in the global store and then looks the value up;
 * conversion happens when a form is called.
 */
import { useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getValue } from '@velmora/platform/remoteConfig';
import { useMemo } from 'react';
import { KV_CONFIG_APP_NAME } from '../constants';
import { logger } from '../services/reporting';
import { GlobalSelectors } from '../state/globalSelectors';

function parse(valueString: string): unknown {
  try {
    return JSON.parse(valueString);
  } catch (error) {
    logger.error('Failure on parsing valueString as JSON in useRemoteConfig', {
      errorMessage: errorMessage(error),
    });
    return valueString;
  }
}

/** One of this package's remote values. Each form of it is nothing until the remote values are activated. */
export function useRemoteConfig(key: string) {
  const isActivated = useSelector(GlobalSelectors.getKvConfigActivated);
  // The same object is returned until the flag or the key changes, so it can stand in a dependency
  // list.
  return useMemo(() => {
    const value = isActivated ? getValue(KV_CONFIG_APP_NAME, key) : undefined;
    return {
      asNumber: () => value?.asNumber(),
      asBoolean: () => value?.asBoolean(),
      asString: () => value?.asString(),
      asJson: () => value && parse(value.asString()),
    };
  }, [isActivated, key]);
}
