/**
 * Texts that outlive the process. Anyone who holds the device can read them: no secrets. A full device refuses writes,
 * and one that has become too long to be read is gone.
 */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  multiRemove(keys: readonly string[]): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}
