import { useEffect, useEffectEvent, useRef } from 'react';

// 25 days. A timer that is given more runs out at once.
const LONGEST_TIMER_MS = 2 ** 31 - 1;

interface TimeoutOptions {
  /** When the wait began; another date begins it again. */
  readonly date: Date;
  readonly enabled: boolean;
}

export function useTimeout(callback: () => void, delay: number, { date, enabled }: TimeoutOptions) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const arm = useEffectEvent((wait: number) => setTimeout(callback, Math.min(wait, LONGEST_TIMER_MS)));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new date is what arms the timer again
  useEffect(() => {
    if (!enabled) return;
    timer.current = arm(delay);
    return () => clearTimeout(timer.current);
  }, [date, delay, enabled]);

  return { clear: () => clearTimeout(timer.current) };
}
