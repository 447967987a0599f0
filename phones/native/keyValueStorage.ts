import type { System } from '../offers';

type Failure = { readonly message: string } | null;
type Done = (failure: Failure | readonly Failure[], result?: unknown) => void;

/** SQLite hands over results through a window of this size, and the library limits its database. iOS keeps files. */
const LIMITS = {
  android: { row: 2 * 1024 * 1024, all: 6 * 1024 * 1024 },
  ios: { row: Number.POSITIVE_INFINITY, all: Number.POSITIVE_INFINITY },
};

export function keyValueStorage(system: System) {
  const limits = LIMITS[system];
  const kept = new Map<string, string>();
  const sizeOf = (entries: Iterable<readonly [string, string]>) =>
    [...entries].reduce((size, [key, value]) => size + Buffer.byteLength(key + value), 0);

  return {
    /** One row that is too large fails all that are asked for with it. */
    multiGet(keys: readonly string[], done: Done) {
      const rows = keys.map(key => [key, kept.get(key) ?? null] as const);
      const isTooLarge = rows.some(([key, value]) => sizeOf([[key, value ?? '']]) > limits.row);
      if (isTooLarge) done([{ message: 'Row too big to fit into CursorWindow' }]);
      else done(null, rows);
    },
    multiSet(entries: readonly (readonly [string, string])[], done: Done) {
      const next = new Map([...kept, ...entries]);
      if (sizeOf(next) > limits.all)
        return done([{ message: 'database or disk is full (code 13 SQLITE_FULL)' }]);
      for (const [key, value] of entries) kept.set(key, value);
      done(null);
    },
    multiRemove(keys: readonly string[], done: Done) {
      for (const key of keys) kept.delete(key);
      done(null);
    },
    getAllKeys: (done: Done) => done(null, [...kept.keys()]),
  };
}
