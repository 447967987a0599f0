import { secureStorage } from '../secureStorage';
import { parseStored } from '../storage';

const STORAGE_KEY = 'signOnUsedSignIns';

/**
 * A provider's own session outlives our sign-out, and whoever holds the device can take "prompt" out of the
 * address. So each giving of a password admits once. False when this one has; times are the provider's, in seconds.
 */
export async function claimSignIn(subject: string, authTime: number, oldestThatCounts: number) {
  const stored = await secureStorage.getItem(STORAGE_KEY).catch(() => null);
  const used = Object.entries(parseStored<Record<string, number>>(stored) ?? {});
  if (used.some(([who, time]) => who === subject && time >= authTime)) return false;
  const recent = Object.fromEntries(used.filter(([, time]) => time >= oldestThatCounts));
  await secureStorage.setItem(STORAGE_KEY, JSON.stringify({ ...recent, [subject]: authTime }));
  return true;
}
