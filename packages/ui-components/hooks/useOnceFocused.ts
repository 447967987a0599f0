import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * Navigates after a reply or a timer, but only from the screen that is in front. Someone who has left is not pulled
 * back, and under the PIN lock it waits until they return.
 */
export function useOnceFocused(isDue: boolean, leave: () => void, delayMs = 0) {
  const isFocused = useIsFocused();
  const onDue = useEffectEvent(leave);

  useEffect(() => {
    if (!isDue || !isFocused) return;
    const timer = setTimeout(onDue, delayMs);
    return () => clearTimeout(timer);
  }, [isDue, isFocused, delayMs]);
}
