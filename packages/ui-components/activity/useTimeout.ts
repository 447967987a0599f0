import { useEffect, useEffectEvent, useRef } from 'react';

// 25 days. A timer that is given more runs out at once.
const LONGEST_TIMER_MS = 2 ** 31 - 1;

interface TimeoutOptions {
  /** When the wait began; another date begins it again. */
  readonly date: Date;
  readonly enabled: boolean;
}

interface Armed {
  readonly callback: () => void;
  readonly timer: ReturnType<typeof setTimeout>;
}

/** Calls the function that it was given when the wait began. */
export function useTimeout(callback: () => void, delay: number, { date, enabled }: TimeoutOptions) {
  const armed = useRef<Armed>(undefined);
  const clear = () => clearTimeout(armed.current?.timer);
  const arm = useEffectEvent((wait: number) => {
    armed.current = { callback, timer: setTimeout(callback, Math.min(wait, LONGEST_TIMER_MS)) };
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new date is what arms the timer again
  useEffect(() => {
    if (!enabled) return;
    arm(delay);
    return () => clearTimeout(armed.current?.timer);
  }, [date, delay, enabled]);

  return { callback, armed, clear };
}
