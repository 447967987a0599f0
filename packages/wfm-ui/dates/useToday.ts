import { createContext, useContext, useSyncExternalStore } from 'react';
import { DAY_KEY, inZone } from './days';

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

export const todayIn = (zone?: string) => inZone(Date.now(), zone).format(DAY_KEY);

let latest: { readonly minute: number; readonly zone?: string; readonly key: string } | undefined;

/** Every day of a calendar asks several times at each render, so the date is written out once a minute. */
function getToday(zone?: string) {
  const minute = Math.floor(Date.now() / MINUTE);
  if (latest?.minute !== minute || latest.zone !== zone) latest = { minute, zone, key: todayIn(zone) };
  return latest.key;
}

const Zone = createContext<string | undefined>(undefined);

/** Below it, days begin at midnight in this zone. Without one they do so on the device. */
export const DayZone = Zone.Provider;
export const useDayZone = () => useContext(Zone);

/** Today as "YYYY-MM-DD". The component renders again after midnight. */
export function useToday() {
  const zone = useDayZone();
  return useSyncExternalStore(everyMinute, () => getToday(zone));
}
