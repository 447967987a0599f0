import type { Sound } from './types';

export const sound: Sound = {
  play: asset =>
    new Promise(resolve => {
      // In the browser a packaged file's handle is its address.
      const audio = new Audio(`${asset}`);
      audio.onended = () => resolve(true);
      audio.onerror = () => resolve(false);
      audio.play().catch(() => resolve(false));
    }),

  // A browser's pattern begins with vibrating, ours with waiting.
  vibrate: pattern => void navigator.vibrate?.([0, ...pattern]),
};
