/*
 * Copies text on phones, turning any rejected copy into false.
 */
import { setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  setString: text => setStringAsync(text).catch(() => false),
};
