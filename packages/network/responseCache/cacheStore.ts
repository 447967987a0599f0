import { secureStorage } from '@velmora/platform/secureStorage';
import { parseStored, storage } from '@velmora/platform/storage';
import { takeTurns } from '@velmora/platform/turns';

/** JSON records on the device, each under `name`, "_" and its key. Those of `secretKeys` lie in secure storage. */
export function cacheStore(name: string, secretKeys: readonly string[] = []) {
  const inTurn = takeTurns();
  const fullKey = (key: string) => `${name}_${key}`;
  const secrets = secretKeys.map(fullKey);
  const placeOf = (full: string) => (secrets.includes(full) ? secureStorage : storage);
  const read = async <Value>(full: string) => parseStored<Value>(await placeOf(full).getItem(full));
  const plainKeys = async () => (await storage.getAllKeys()).filter(key => key.includes(name));
  let clears = 0;

  async function getAllCacheKeys() {
    const held = await Promise.all(secrets.map(secureStorage.getItem));
    return [...(await plainKeys()), ...secrets.filter((_, index) => held[index])];
  }

  return {
    getAllCacheKeys,
    getItem: <Value>(key: string) => inTurn(() => read<Value>(fullKey(key))),
    setItem: (key: string, value: unknown) =>
      inTurn(() => placeOf(fullKey(key)).setItem(fullKey(key), JSON.stringify(value))),
    removeItem: (key: string) => inTurn(() => placeOf(fullKey(key)).removeItem(fullKey(key))),
    length: async () => (await getAllCacheKeys()).length,

    /** Visits every readable record with its key, as `getItem` takes it. */
    async iterate<Value>(visit: (value: Value, key: string) => void) {
      for (const full of await getAllCacheKeys()) {
        const value = await read<Value>(full);
        if (value !== undefined) visit(value, full.slice(name.length + 1));
      }
    },

    clear() {
      clears++;
      return inTurn(async () => {
        await storage.multiRemove(await plainKeys());
        await Promise.all(secrets.map(secureStorage.removeItem));
      });
    },

    /** Gives a function that tells whether the store has been cleared since. */
    watchClears() {
      const before = clears;
      return () => clears !== before;
    },
  };
}

export type CacheStore = ReturnType<typeof cacheStore>;
