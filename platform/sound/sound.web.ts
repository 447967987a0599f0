import { Asset } from 'expo-asset';
import type { Sound } from './types';

export const sound: Sound = {
  play: asset =>
    new Promise(resolve => {
      const audio = new Audio(Asset.fromModule(asset).uri);
      audio.onended = () => resolve(true);
      audio.onerror = () => resolve(false);
      audio.play().catch(() => resolve(false));
    }),

  // A browser's pattern begins with vibrating, ours with waiting.
  vibrate: pattern => void navigator.vibrate?.([0, ...pattern]),
};
