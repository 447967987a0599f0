import { getSharedConfig } from '@velmora/env';
import { type CacheStore, responseCache } from '@velmora/network/responseCache';
import { isHttpError } from '@velmora/platform/http';
import { Environment } from '../enums';
import { DeviceStorageStore } from './metricsStorage';

const environment: string | undefined = getSharedConfig()?.env;

export const isLocal = environment === Environment.local;
/** For every request: the mock server's figures are never taken from the device. */
export const ignoreCache = isLocal;
export const isCacheDebugEnabled = isLocal || environment === Environment.dev;

export function readOnError(error: unknown) {
  const status = (isHttpError(error) && error.response?.status) || 0;
  return status >= 400 && status < 600;
}

const withDebugLines = (store: CacheStore): CacheStore => ({
  ...store,
  async getItem<Value>(key: string) {
    const entry = await store.getItem<Value>(key);
    console.debug(`The metrics cache has ${entry ? 'an' : 'no'} answer of`, key);
    return entry;
  },
  setItem(key, value) {
    console.debug('The metrics cache keeps the answer of', key);
    return store.setItem(key, value);
  },
});

// Each of their lines would bring a stack trace into the output of every test that opens the home tab.
const isUnderTest = process.env.NODE_ENV === 'test';

export const cache = responseCache({
  store: isCacheDebugEnabled && !isUnderTest ? withDebugLines(DeviceStorageStore) : DeviceStorageStore,
  freshness: 'headers',
  readOnError,
  limit: 100,
});
