import { bestEffortStorage, parseStored } from '@velmora/platform/storage';

/** JSON values. A device whose storage fails only forgets them when the app ends: reads never fail, and writes give false. */
export const ExceptionStorage = {
  get: async <Value>(key: string) => parseStored<Value>(await bestEffortStorage.getItem(key)) ?? null,
  set: (key: string, value: unknown) => bestEffortStorage.setItem(key, JSON.stringify(value ?? null)),
};
