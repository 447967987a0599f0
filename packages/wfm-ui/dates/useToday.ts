import { useSyncExternalStore } from 'react';
import { dayKey } from './days';

const MINUTE = 60_000;

const listeners = new Set<() => void>();
let ticker: ReturnType<typeof setInterval> | undefined;

// Not one timer until midnight: a sleeping phone does not count it down.
function everyMinute(listener: () => void) {
  ticker ??= setInterval(() => {
    for (const notify of listeners) notify();
  }, MINUTE);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(ticker);
    ticker = undefined;
  };
}

const getToday = () => dayKey(Date.now());

/** The device's date as "YYYY-MM-DD". The component renders again after midnight. */
export const useToday = () => useSyncExternalStore(everyMinute, getToday);
