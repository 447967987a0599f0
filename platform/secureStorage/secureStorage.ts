import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './types';

// The keychain takes only letters, digits, ".", "-" and "_"; a candidate's keys hold an e-mail address.
const keychainKey = (key: string) =>
  key.replace(/[^\w.]/g, character => `-${character.charCodeAt(0).toString(16)}-`);

// A push may wake the app while the phone is locked, and needs the session then.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStorage: SecureStorage = {
  getItem: key => SecureStore.getItemAsync(keychainKey(key), options),
  setItem: (key, value) => SecureStore.setItemAsync(keychainKey(key), value, options),
  removeItem: key => SecureStore.deleteItemAsync(keychainKey(key), options),
};
