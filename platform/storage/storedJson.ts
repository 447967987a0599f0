import { takeTurns } from '../turns';
import { storage } from './storage';

/** What a stored text holds. One that is missing or corrupt holds nothing. */
export function parseStored<Value>(text: string | null): Value | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

const kindOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value);

const turnsByKey = new Map<string, ReturnType<typeof takeTurns>>();

/**
 * One JSON value on the device. A corrupt one, or one of another kind than `fallback`, counts as absent; a storage
 * that fails rejects. Calls for one key run in the order in which they were made, so no update overwrites another.
 */
export function storedJson<Value>(key: string, fallback: Value) {
  const inTurn = turnsByKey.get(key) ?? takeTurns();
  turnsByKey.set(key, inTurn);

  async function read() {
    const value = parseStored<Value>(await storage.getItem(key));
    const fits = value !== undefined && (fallback == null || kindOf(value) === kindOf(fallback));
    return fits ? value : fallback;
  }
  const write = (value: Value) => storage.setItem(key, JSON.stringify(value ?? null));

  return {
    read: () => inTurn(read),
    write: (value: Value) => inTurn(() => write(value)),
    remove: () => inTurn(() => storage.removeItem(key)),
    /** Resolves to the new value. */
    update: (change: (value: Value) => Value) =>
      inTurn(async () => {
        const value = change(await read());
        await write(value);
        return value;
      }),
  };
}
