export { type CacheStore, cacheStore } from './cacheStore';
export { type CacheOptions, responseCache } from './responseCache';
