import { storage } from './storage';

/** For what is not worth stopping for. Where the storage fails it only forgets: reads give null, and writes are lost. */
export const bestEffortStorage = {
  getItem: (key: string) => storage.getItem(key).catch(() => null),
  setItem: (key: string, value: string) => storage.setItem(key, value).catch(() => {}),
  removeItem: (key: string) => storage.removeItem(key).catch(() => {}),
};
