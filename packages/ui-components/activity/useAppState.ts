import { ageOf } from '@velmora/platform/storage';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { isAway } from '../hooks/useAppStateChange';

/** State that a handler can read before the next render: after a sleep, both changes may come at once. */
function useNewest<Value>(initial: Value | (() => Value)) {
  const [value, setValue] = useState(initial);
  const newest = useRef(value);
  const set = (next: Value) => {
    newest.current = next;
    setValue(next);
  };
  return [value, set, newest] as const;
}

/** Tells when the app leaves the foreground, when it is back, and whether it stayed away too long. */
export function useAppState(
  backgroundIdleTime: number,
  onIdle: () => void,
  onLeave: () => void,
  setForegroundDate: (date: Date) => void,
  enabled: boolean,
) {
  const [appState, setAppState, newestState] = useNewest(AppState.currentState);
  const [backgroundDate, setBackgroundDate, newestDate] = useNewest(() => new Date());

  function handleAppStateChange(next: AppStateStatus) {
    const wasAway = isAway(newestState.current);
    setAppState(next);
    if (!wasAway && isAway(next)) {
      setBackgroundDate(new Date());
      onLeave();
    } else if (wasAway && next === 'active') {
      if (ageOf(newestDate.current.getTime()) > backgroundIdleTime) onIdle();
      setForegroundDate(new Date());
    }
  }

  const changed = useEffectEvent(handleAppStateChange);
  const resume = useEffectEvent(() => {
    setAppState(AppState.currentState);
    setBackgroundDate(new Date());
  });

  useEffect(() => {
    if (!enabled) return;
    resume();
    const subscription = AppState.addEventListener('change', state => changed(state));
    return () => subscription.remove();
  }, [enabled]);

  return { appState, setAppState, backgroundDate, setBackgroundDate, handleAppStateChange };
}
