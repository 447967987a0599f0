/** Secrets that outlive the process, encrypted at rest. A value that cannot be read back is a failure, not null. */
export interface SecureStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
