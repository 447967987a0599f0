import type { HardwareBack } from './types';

const GUARD = 'velmora';

const listeners: (() => boolean)[] = [];
let fallback: (() => void) | undefined;

// The app keeps one entry of its own on top of the history: going back lands on the page again, and we hear of it.
function keepGuard() {
  if (history.state !== GUARD) history.pushState(GUARD, '');
}

function onBack() {
  // A link typed or opened into the address (`platform/incomingLinks`) is announced by the same event.
  if (location.hash) return;
  keepGuard();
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
    window.addEventListener('click', keepGuard, true);
    window.addEventListener('popstate', onBack);
  },
};
