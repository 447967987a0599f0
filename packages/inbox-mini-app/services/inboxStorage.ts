/*
 * Keeps named JSON values for the inbox among the device's other entries. Every name but the known
 * ones gets a prefix, by which the inbox's entries are later found, listed and removed. Reading
 * and changing go through one wrapper that answers with an empty object when nothing is stored or
 * the inbox is only viewed. Merging and appending work out the new value inside the entry's
 * update, from what is stored at that moment.
 */
import { parseStored, storage, storedJson } from '@velmora/platform/storage';
import {
  inCurrentStorage,
  LOCAL_STORAGE_MINI_APP_KEY,
  LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY,
  OTHER_ENTRIES,
} from './inboxCache';

const KEY_REQUIRED = 'Key is required!';
const VALUE_REQUIRED = 'Value is required!';

type Values = Readonly<Record<string, unknown>>;

/**
 * Tells lists from records, for which typeof gives "object" alike.
 */
const kindOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value);

/**
 * Any falsy condition throws, and in the async methods below that becomes a rejected promise.
 */
function requireThat(condition: unknown, message: string): asserts condition {
  if (!condition) throw new Error(message);
}

/** In the order given. Of two records, the later one's fields win. */
function combine(first: unknown, second: unknown) {
  // Both values must be of one kind, which merge checks first. Here concat joins two lists flat:
  // [2] and [1] give [2, 1].
  if (Array.isArray(first)) return first.concat(second);
  if (typeof first === 'object') return { ...first, ...(second as object) };
  // Strings are joined and numbers added: 1 and 2 give 3.
  return (first as string) + (second as string);
}

const KNOWN_ENTRIES = [LOCAL_STORAGE_MINI_APP_KEY, LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY];

/**
 * "drafts" is stored as "inboxMiniApp/drafts", while a known name is its own entry.
 */
const entryOf = (key: string) => (KNOWN_ENTRIES.includes(key) ? key : OTHER_ENTRIES + key);

const storedAt = (key: string) => storedJson<unknown>(entryOf(key), undefined);

/**
 * The reverse of entryOf. Only the first occurrence of the prefix is cut off, so a key that
 * contains it again comes back whole.
 */
async function findKeys() {
  const entries = await storage.getAllKeys();
  return entries
    .filter(entry => KNOWN_ENTRIES.includes(entry) || entry.startsWith(OTHER_ENTRIES))
    .map(entry => entry.replace(OTHER_ENTRIES, ''));
}

let impersonated = false;

/** Nothing is read or kept of an inbox that is only being viewed. */
const ifOwn = async (job: () => Promise<unknown>) =>
  impersonated ? {} : ((await inCurrentStorage(job)) ?? {});

const change = (key: string, makeValue: (stored: unknown) => unknown) =>
  ifOwn(() => storedAt(key).update(makeValue));

/** JSON values that the device keeps for the inbox. What other packages keep there is none of its business. */
export const InboxStorage = {
  setImpersonatedMode(flag: boolean) {
    impersonated = flag;
  },

  async get(key?: string) {
    requireThat(key != null, KEY_REQUIRED);
    // An empty key passes the check above and gives undefined, not the empty object of a missing
    // entry.
    return key ? ifOwn(storedAt(key).read) : undefined;
  },

  async set(key?: string, value?: unknown) {
    requireThat(key, KEY_REQUIRED);
    // This also refuses 0, false and the empty string.
    requireThat(value, VALUE_REQUIRED);
    return change(key, () => value);
  },

  /** Combines the value with the stored one of its kind: after it with `isAppended`, else before it. */
  async merge(key?: string, value?: unknown, isAppended = false) {
    requireThat(key, 'Key is required in merge!');
    requireThat(value, VALUE_REQUIRED);
    return change(key, stored => {
      if (!stored) return value;
      // Throwing inside the update rejects the merge and leaves the stored value as it was.
      requireThat(kindOf(stored) === kindOf(value), VALUE_REQUIRED);
      return isAppended ? combine(stored, value) : combine(value, stored);
    });
  },

  /** Adds to a stored list. One of another kind of things stays as it is. */
  async append(key?: string, value?: unknown, isFirst = false) {
    requireThat(key, KEY_REQUIRED);
    requireThat(value, VALUE_REQUIRED);
    return change(key, stored => {
      // Anything stored that is not a list is replaced by a list of the new value alone.
      if (!Array.isArray(stored) || stored.length === 0) return [value];
      // Only the first element is compared; it stands for the whole list.
      if (kindOf(stored[0]) !== kindOf(value)) return stored;
      return isFirst ? [value, ...stored] : [...stored, value];
    });
  },

  async getAll(keys?: readonly string[]): Promise<Values> {
    requireThat(!keys || Array.isArray(keys), 'keys must be an Array');
    const read = async (key: string) => {
      const value = await InboxStorage.get(key);
      // A string that itself holds JSON is given parsed; one that does not, such as "two", is
      // given as it is.
      return [key, typeof value === 'string' ? (parseStored(value) ?? value) : value];
    };
    return Object.fromEntries(await Promise.all((keys ?? (await InboxStorage.keys())).map(read)));
  },

  async remove(key?: string) {
    requireThat(key, 'Key is required in remove!');
    await InboxStorage.removeAll([key]);
  },

  async removeAll(keys?: readonly string[]) {
    requireThat(keys, 'Keys are requored in remove All!');
    requireThat(Array.isArray(keys), 'Keys must be an Array !');
    await storage.multiRemove(keys.map(entryOf));
  },

  keys: async (): Promise<readonly string[]> => (await inCurrentStorage(findKeys)) ?? [],

  clear: async () => InboxStorage.removeAll(await findKeys()),

  // Both lists have the same order, so a key and its value share an index. Records, lists and null
  // become JSON text; other values stay as they are.
  convertKVToArrays: (values: Values) => ({
    keys: Object.keys(values),
    values: Object.values(values).map(value => (typeof value === 'object' ? JSON.stringify(value) : value)),
  }),
};
