import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './types';

export const storage: KeyValueStorage = {
  ...AsyncStorage,
  async getItem(key) {
    try {
      return await AsyncStorage.getItem(key);
    } catch (error) {
      // Android stores a record of more than 2 MB, and then can never read it. Its older versions word it the second way.
      if (!/Row too big|Couldn't read row/.test(String(error))) throw error;
      await AsyncStorage.removeItem(key).catch(() => {});
      return null;
    }
  },
};
