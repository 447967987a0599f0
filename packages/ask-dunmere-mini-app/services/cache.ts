/*
 * Sets up the device's cache of service answers and builds the keys under which they are kept.
 */
import { cacheStore, responseCache } from '@velmora/network/responseCache';
import { CACHE_MAX_AGE } from '../state/appConfig';

const CACHE_NAME = 'ask_dunmere_axios_cache';

export const getNearyStoresCacheKey = (longitude: number, latitude: number) =>
  `nearby_stores_${longitude}_${latitude}`;
export const getStoreMapCacheKey = (storeNbr: string) => `store_map_${storeNbr}`;
export const getSttCacheKey = () => 'stt_credentials';
export const getWelcomeCacheKey = (userId: string | undefined, language: string) =>
  `welcome_${userId}_${language}`;

/**
 * The speech credentials' key is named apart because that answer belongs in secure storage, not
 * among the plain entries.
 */
export const DeviceStorageStore = cacheStore(CACHE_NAME, [getSttCacheKey()]);

/** An old map or greeting is better than none. */
export const VelmoraApiCache = responseCache({
  store: DeviceStorageStore,
  freshness: CACHE_MAX_AGE,
  readOnError: () => true,
});
