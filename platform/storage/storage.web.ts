import type { KeyValueStorage } from './types';

export const storage: KeyValueStorage = {
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async key => localStorage.removeItem(key),
  async multiRemove(keys) {
    for (const key of keys) localStorage.removeItem(key);
  },
  getAllKeys: async () => Object.keys(localStorage),
};
