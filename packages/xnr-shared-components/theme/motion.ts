import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isWeb } from './values';

/** The browser has no second thread to hand an animation to. */
const NATIVE_DRIVER = !isWeb;

export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

/** Starts fast, so that the first frame already shows the change. */
export const easeTo = (value: Animated.Value, toValue: number, duration: number, native = NATIVE_DRIVER) =>
  Animated.timing(value, { toValue, duration, easing: Easing.out(Easing.cubic), useNativeDriver: native });

/** Runs from 0 to `toValue` over and over while `running`. */
export function useLoop(toValue: number, duration: number, running = true) {
  const value = useAnimatedValue(0);
  useEffect(() => {
    if (!running) return;
    const loop = Animated.loop(
      Animated.timing(value, {
        toValue,
        duration,
        easing: Easing.linear,
        useNativeDriver: NATIVE_DRIVER,
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [value, toValue, duration, running]);
  return value;
}
