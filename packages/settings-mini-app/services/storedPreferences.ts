import type { LanguageRecord, SSOUser } from '@velmora/global-store';
import { storage } from '@velmora/platform/storage';
import { ASYNC_STORAGE_KEYS } from '../constants';

// Not `storedJson`: a corrupt entry must fail, so that the workflows report it.
async function readJson(key: string): Promise<unknown> {
  return JSON.parse((await storage.getItem(key)) ?? 'null');
}

export async function readLanguage(): Promise<LanguageRecord | undefined> {
  const { language, languageCode } = ((await readJson(ASYNC_STORAGE_KEYS.LOCALE)) ??
    {}) as Partial<LanguageRecord>;
  return language && languageCode ? { language, languageCode } : undefined;
}

export const storeLanguage = (record: LanguageRecord) =>
  storage.setItem(ASYNC_STORAGE_KEYS.LOCALE, JSON.stringify(record));

export async function readHaptics() {
  const stored = await readJson(ASYNC_STORAGE_KEYS.HAPTICS_STATE);
  return typeof stored === 'boolean' ? stored : undefined;
}

export const storeHaptics = (on: boolean) =>
  storage.setItem(ASYNC_STORAGE_KEYS.HAPTICS_STATE, JSON.stringify(on));

const generateUserDataSaverKey = (user: SSOUser | null) => `${user?.userId}_data_saver`;

/** What a full device could not keep. It is read at every change of network, and would undo the choice. */
const unsaved = new Map<string, boolean>();

export async function readDataSaver(user: SSOUser | null) {
  const key = generateUserDataSaverKey(user);
  return unsaved.get(key) ?? !!(await storage.getItem(key));
}

export async function storeDataSaver(user: SSOUser | null, on: boolean) {
  const key = generateUserDataSaverKey(user);
  unsaved.set(key, on);
  await (on ? storage.setItem(key, 'true') : storage.removeItem(key));
  unsaved.delete(key);
}
