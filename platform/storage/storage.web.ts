/*
 * Puts the browser's `localStorage` behind the promises of `KeyValueStorage`; being async, its
 * methods turn a throw into a rejection.
 */
import { LONGEST_RECORD } from './entriesThatFit';
import type { KeyValueStorage } from './types';

/** Such as caches once were, before they had a limit. */
function removeTooLong() {
  // `Object.entries` gives a copy, so removing while looping skips no key.
  for (const [key, value] of Object.entries(localStorage)) {
    if (value.length > LONGEST_RECORD) localStorage.removeItem(key);
  }
}

export const storage: KeyValueStorage = {
  getItem: async key => localStorage.getItem(key),
  async setItem(key, value) {
    try {
      localStorage.setItem(key, value);
    } catch {
      removeTooLong();
      // Tried only once more: if there is still no room, the caller gets the rejection.
      localStorage.setItem(key, value);
    }
  },
  removeItem: async key => localStorage.removeItem(key),
  async multiRemove(keys) {
    for (const key of keys) localStorage.removeItem(key);
  },
  getAllKeys: async () => Object.keys(localStorage),
};
