import { useEffect, useEffectEvent, useRef } from 'react';

interface TimeoutOptions {
  /** When the wait began; another date begins it again. */
  readonly date: Date;
  readonly enabled: boolean;
}

export function useTimeout(callback: () => void, delay: number, { date, enabled }: TimeoutOptions) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const arm = useEffectEvent((wait: number) => setTimeout(callback, wait));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new date is what arms the timer again
  useEffect(() => {
    if (!enabled) return;
    timer.current = arm(delay);
    return () => clearTimeout(timer.current);
  }, [date, delay, enabled]);

  return { clear: () => clearTimeout(timer.current) };
}
