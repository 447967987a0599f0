import { NavigationContext } from '@react-navigation/native';
import { createSignal } from '@velmora/platform/emitter';
import { createContext, useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

// A window of a screen that is not in view, or that the system refused, reports nothing. It must not hold up others.
const LONGEST_MOVE_MS = 1000;
// The system shows a refused window only when it is asked for anew.
const ASK_AGAIN_MS = 100;
// The system's fade, for a window whose owner is gone: nobody is left to hear that it has left.
const FADE_MS = 500;

/** Room for one window: over the screen, or over another window. */
function createPlace() {
  const freed = createSignal();
  let holder: object | undefined;
  return {
    isTakenBy: (window?: object) => !!window && holder === window,
    onFreed: freed.listen,
    take(window: object) {
      holder = window;
    },
    free(window: object) {
      if (holder !== window) return;
      holder = undefined;
      freed.send();
    },
    /** Acts now or as soon as the place is free, and returns the way to stop waiting. */
    whenFree(act: () => void) {
      const tryNow = () => {
        if (!holder) act();
      };
      tryNow();
      return freed.listen(tryNow);
    },
  };
}

/** Where a window opens. The place over a window is open only while that window is up and is to stay. */
export const WindowPlace = createContext({ place: createPlace(), isOpen: true });

/** False once another screen has come to the front. A window above all screens has none of its own. */
function useIsInFront(isAsked: boolean) {
  const screen = useContext(NavigationContext);
  // Elsewhere, each window would only render once more whenever its screen is left.
  const navigation = isAsked ? screen : undefined;
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  const getIsInFront = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(subscribe, getIsInFront, getIsInFront);
}

/**
 * iOS silently refuses a window where another is up, ignores what it is told while one is on its way, and does not
 * remove one from under another. There, the windows of a place wait for each other, and a window inside another comes
 * after it and goes before it. A screen's windows leave and come back with it, as Android sees to by itself: once their
 * owner is taken away it is too late to let them go one after the other.
 */
export function useWindowTurn(wanted: boolean, isLeaving: boolean) {
  const takesTurns = Platform.OS === 'ios';
  const { place, isOpen } = useContext(WindowPlace);
  const [placeAbove] = useState(createPlace);
  const [phase, setPhase] = useState<'away' | 'coming' | 'refused' | 'up' | 'leaving'>('away');
  const [wasRefused, setWasRefused] = useState(false);
  const isShown = phase === 'coming' || phase === 'up';
  const isInFront = useIsInFront(takesTurns);
  const mayShow = takesTurns && wanted && isOpen && (isInFront || isLeaving);

  useEffect(() => {
    if (phase === 'away') {
      if (!mayShow) return;
      return place.whenFree(() => {
        if (!wasRefused) place.take(placeAbove);
        setPhase('coming');
      });
    }
    if (phase === 'refused') {
      const next = setTimeout(() => setPhase('away'), ASK_AGAIN_MS);
      return () => clearTimeout(next);
    }
    if (phase === 'up') return mayShow ? undefined : placeAbove.whenFree(() => setPhase('leaving'));

    const deadline = setTimeout(() => {
      place.free(placeAbove);
      setWasRefused(phase === 'coming');
      setPhase(phase === 'coming' ? 'refused' : 'away');
    }, LONGEST_MOVE_MS);
    return () => clearTimeout(deadline);
  }, [phase, wasRefused, mayShow, place, placeAbove]);

  useEffect(() => {
    if (takesTurns) return () => void setTimeout(() => place.free(placeAbove), FADE_MS);
  }, [takesTurns, place, placeAbove]);

  return {
    isShown: takesTurns ? isShown : wanted,
    /** The system still holds the window, although it may be on its way out. */
    isUp: phase !== 'away',
    hasCome: phase === 'up' || phase === 'leaving',
    above: { place: placeAbove, isOpen: phase === 'up' && mayShow },
    onShow() {
      if (!isShown) return;
      place.take(placeAbove);
      setWasRefused(false);
      setPhase('up');
    },
    onDismiss() {
      // The end of one that was refused may be told when it has been asked for again.
      if (phase === 'coming') return;
      place.free(placeAbove);
      setPhase(current => (current === 'leaving' ? 'away' : current));
    },
  };
}
