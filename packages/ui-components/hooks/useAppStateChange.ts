/*
 * Tells a component when the app leaves or returns to the front, by comparing each state with the
 * one before.
 */
import { useEffect, useEffectEvent } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

export const isAway = (state: AppStateStatus) => state === 'inactive' || state === 'background';

interface AppStateHandlers {
  readonly onForeground?: (from: AppStateStatus) => void;
  readonly onBackground?: () => void;
}

export function useAppStateChange({ onForeground, onBackground }: AppStateHandlers) {
  // Going active, inactive, background calls onBackground once, since the second step starts from
  // an away state. As an effect event it sees the latest handlers without a new subscription.
  const onChange = useEffectEvent((last: AppStateStatus, next: AppStateStatus) => {
    if (isAway(last) && next === 'active') onForeground?.(last);
    else if (last === 'active' && isAway(next)) onBackground?.();
  });

  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', next => {
      onChange(last, next);
      last = next;
    });
    return () => subscription.remove();
  }, []);
}
