import { useEffect, useEffectEvent } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { isAway } from '../hooks/useAppStateChange';

/** Tells when the app leaves the foreground, when it is back, and whether it stayed away too long. */
export function useAppState(
  backgroundIdleTime: number,
  onIdle: () => void,
  onLeave: () => void,
  setForegroundDate: (date: Date) => void,
  enabled: boolean,
) {
  const left = useEffectEvent(onLeave);
  const returned = useEffectEvent((timeAway: number) => {
    if (timeAway > backgroundIdleTime) onIdle();
    setForegroundDate(new Date());
  });

  useEffect(() => {
    if (!enabled) return;
    let backgroundDate = isAway(AppState.currentState) ? Date.now() : undefined;

    const handleAppStateChange = (appState: AppStateStatus) => {
      if (backgroundDate === undefined && isAway(appState)) {
        backgroundDate = Date.now();
        left();
      } else if (backgroundDate !== undefined && appState === 'active') {
        const timeAway = Date.now() - backgroundDate;
        backgroundDate = undefined;
        returned(timeAway);
      }
    };

    const subscription = AppState.addEventListener('change', handleAppStateChange);
    return () => subscription.remove();
  }, [enabled]);
}
