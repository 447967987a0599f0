import { useSyncExternalStore } from 'react';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS = [
  ['yr', 365 * DAY],
  ['mo', 30 * DAY],
  ['wk', 7 * DAY],
  ['d', DAY],
  ['h', HOUR],
  ['m', MINUTE],
] as const;

/** A date text, or milliseconds since the epoch. */
export type Timestamp = string | number;

/** Compact, and English in every language: "now", "5m", "2h", "3d". Empty for what is no time. */
function formatAge(since: Timestamp | undefined) {
  const age = Date.now() - new Date(Number(since) || (since ?? '')).getTime();
  if (Number.isNaN(age)) return '';
  const unit = UNITS.find(([, length]) => age >= length);
  return unit ? `${Math.floor(age / unit[1])}${unit[0]}` : 'now';
}

const listeners = new Set<() => void>();
let ticker: ReturnType<typeof setInterval> | undefined;

// One timer serves all the tiles of an inbox.
function everyMinute(listener: () => void) {
  if (listeners.size === 0) {
    ticker = setInterval(() => {
      for (const notify of listeners) notify();
    }, MINUTE);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) clearInterval(ticker);
  };
}

export const useAge = (since: Timestamp | undefined) =>
  useSyncExternalStore(everyMinute, () => formatAge(since));
