import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

export { useCanImpersonate } from '@velmora/impersonation-mini-app';

/** Returns the way to cancel. Not every browser can tell when it is idle. */
function whenIdle(step: () => void) {
  if (typeof requestIdleCallback === 'function') {
    const request = requestIdleCallback(step);
    return () => cancelIdleCallback(request);
  }
  const timer = setTimeout(step, 0);
  return () => clearTimeout(timer);
}

/** Whether the screen has the focus, told only once the work of the transition is done: for heavy content. */
export function useIsFocusedWithInteractions(initial = false) {
  const focused = useIsFocused();
  const [settled, setSettled] = useState(initial);
  useEffect(() => whenIdle(() => setSettled(focused)), [focused]);
  return settled;
}
