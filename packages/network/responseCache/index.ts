export { type CacheStore, cacheStore } from './cacheStore';
export { type CacheOptions, isFromCache, responseCache } from './responseCache';
