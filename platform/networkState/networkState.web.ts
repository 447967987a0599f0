/*
 * Tells the network state of a browser from `navigator.onLine` and, where there is one, the
 * browser's connection object. One-off reads and listeners both go through `current()`, so they
 * describe a state in the same way.
 */
import type { NetworkState, NetworkStateSource } from './types';

type Connection = EventTarget & { readonly type?: string; readonly effectiveType?: string };

const connection = (navigator as { connection?: Connection }).connection;

// Desktop browsers do not say what kind of connection they have: whatever is not cellular counts as Wi-Fi.
function current(): NetworkState {
  if (!navigator.onLine)
    return { type: 'none', isConnected: false, isInternetReachable: false, details: null };
  const online = { isConnected: true, isInternetReachable: null };
  return connection?.type === 'cellular'
    ? { ...online, type: 'cellular', details: { cellularGeneration: connection.effectiveType } }
    : { ...online, type: 'wifi', details: { strength: null } };
}

export const networkState: NetworkStateSource = {
  fetch: async () => current(),
  addEventListener(listener) {
    const listening = new AbortController();
    const { signal } = listening;
    let reportedType: string | undefined;
    const report = () => {
      const state = current();
      // Several events may tell of one change, so a state is passed on only when its type differs
      // from the last one reported.
      if (signal.aborted || state.type === reportedType) return;
      reportedType = state.type;
      listener(state);
    };
    window.addEventListener('online', report, { signal });
    window.addEventListener('offline', report, { signal });
    connection?.addEventListener('change', report, { signal });
    // Waits for a microtask, so that the caller already holds the stop function when the first
    // report comes; stopping at once suppresses it.
    queueMicrotask(report);
    return () => listening.abort();
  },
};
