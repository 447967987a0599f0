import type { HardwareBack } from './types';

/** A quick second press can come before we have heard of the first. */
const GUARDS = 2;

const listeners: (() => boolean)[] = [];
let fallback: (() => void) | undefined;

// The app keeps entries of its own on top of the history: going back lands on the page again, and we hear of it.
// Each holds its number.
function keepGuards() {
  for (let held = Number(history.state) || 0; held < GUARDS; held++) history.pushState(held + 1, '');
}

function onBack() {
  // A link typed or opened into the address (`platform/incomingLinks`) is announced by the same event.
  if (location.hash) return;
  keepGuards();
  if (!listeners.toReversed().some(listener => listener())) fallback?.();
}

export const hardwareBack: HardwareBack = {
  addListener(listener) {
    listeners.push(listener);
    return () => {
      if (listeners.includes(listener)) listeners.splice(listeners.lastIndexOf(listener), 1);
    };
  },

  setFallback(goBack) {
    fallback = goBack;
    // Browsers skip entries that a page adds before anyone has touched it.
    window.addEventListener('click', keepGuards, true);
    window.addEventListener('popstate', onBack);
  },
};
