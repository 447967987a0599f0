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

let latest = { date: '', key: '' };

/** Every day of a calendar asks several times at each render, so the date is written out only when it is a new one. */
function getToday() {
  const date = new Date().toDateString();
  if (latest.date !== date) latest = { date, key: dayKey(Date.now()) };
  return latest.key;
}

/** The device's date as "YYYY-MM-DD". The component renders again after midnight. */
export const useToday = () => useSyncExternalStore(everyMinute, getToday);
