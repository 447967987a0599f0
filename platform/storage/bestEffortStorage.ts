import { storage } from './storage';

/** What the device refused. Until the app ends it counts all the same: nobody gets back what they have replaced. */
export const refused = new Map<string, string | null>();

/** Tells whether it will last. */
async function hold(key: string, value: string | null, change: Promise<unknown>) {
  try {
    await change;
    refused.delete(key);
    return true;
  } catch {
    refused.set(key, value);
    return false;
  }
}

/** For what is not worth stopping for: it never fails. Where the storage does, it remembers until the app ends. */
export const bestEffortStorage = {
  async getItem(key: string) {
    const held = refused.get(key);
    return held === undefined ? storage.getItem(key).catch(() => null) : held;
  },
  setItem: (key: string, value: string) => hold(key, value, storage.setItem(key, value)),
  removeItem: (key: string) => hold(key, null, storage.removeItem(key)),
};
