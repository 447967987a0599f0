/*
 * Supplies `globalThis.crypto` from expo-crypto, leaving one already present untouched.
 */
import { getRandomValues, randomUUID } from 'expo-crypto';

export function installRandomValues() {
  globalThis.crypto ??= { getRandomValues, randomUUID } as unknown as Crypto;
}
