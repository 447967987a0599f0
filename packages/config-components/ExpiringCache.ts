import { secureStorage } from '@velmora/platform/secureStorage';
import { storage } from '@velmora/platform/storage';

const DEFAULT_EXPIRY_DURATION = 24 * 60 * 60 * 1000;

interface Entry<Value> {
  readonly data: Value;
  readonly validTill: number | string;
}

// A cache that fails is a cache that misses: the caller fetches again.
const miss = () => null;

function expiringCache(place: typeof secureStorage) {
  async function __safeParseValueIfNotExpired<Value>(key: string, text: string) {
    const { data, validTill } = JSON.parse(text) as Entry<Value>;
    if (Number.parseInt(String(validTill), 10) >= Date.now()) return data;
    await place.removeItem(key);
    return null;
  }

  return {
    get: <Value>(key: string): Promise<Value | null> =>
      place
        .getItem(key)
        .then(text => (text === null ? null : __safeParseValueIfNotExpired<Value>(key, text)))
        .catch(miss),

    async set(key: string, data: unknown, lifetimeMs = DEFAULT_EXPIRY_DURATION) {
      await place.setItem(key, JSON.stringify({ data, validTill: Date.now() + lifetimeMs })).catch(miss);
    },

    async clear(...keys: string[]) {
      await Promise.all(keys.map(key => place.removeItem(key))).catch(miss);
    },
  };
}

/** What the configuration services fetched, kept on the device for a time. Nothing here ever fails. */
export const ExpiringCache = expiringCache(storage);

/** The same for tokens, which nobody who holds the device may read. */
export const SecretExpiringCache = expiringCache(secureStorage);
