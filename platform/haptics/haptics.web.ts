import type { Haptics } from './types';

const MILLISECONDS = { light: 10, medium: 25, heavy: 40 };

export const haptics: Haptics = {
  impact(strength) {
    // A page that nobody has touched may not vibrate, and is reprimanded in the console for trying.
    if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(MILLISECONDS[strength]);
  },
};
