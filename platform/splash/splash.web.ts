import type { Splash } from './types';

// The page itself renders the splash (public/index.html), so it is there before any script.
export const splash: Splash = {
  hold() {},
  hide: () => document.getElementById('splash')?.remove(),
};
