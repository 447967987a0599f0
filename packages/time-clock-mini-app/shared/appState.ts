/*
 * Tells a component when the app comes to the front or leaves it, by comparing each new state with
 * the one remembered before it.
 */
import { useEffect, useEffectEvent } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/**
 * Both states count as one, so active, inactive, background runs `onBackground` once, at the first
 * step.
 */
const isAway = (state: AppStateStatus) => state === 'inactive' || state === 'background';

/** Runs the action that the change calls for, if any, and remembers the new state. */
export function appStateHelper(
  last: { current: AppStateStatus },
  next: AppStateStatus,
  onForeground?: () => void,
  onBackground?: () => void,
) {
  if (isAway(last.current) && next === 'active') onForeground?.();
  else if (last.current === 'active' && isAway(next)) onBackground?.();
  last.current = next;
}

export function useAppStateChange({
  onForeground,
  onBackground,
}: {
  onForeground?: () => void;
  onBackground?: () => void;
}) {
  // Reads the callbacks of the latest render, so the effect can subscribe once per mount without
  // holding stale ones.
  const onChange = useEffectEvent((last: { current: AppStateStatus }, next: AppStateStatus) =>
    appStateHelper(last, next, onForeground, onBackground),
  );
  useEffect(() => {
    const last = { current: AppState.currentState };
    const subscription = AppState.addEventListener('change', next => onChange(last, next));
    return () => subscription.remove();
  }, []);
}
