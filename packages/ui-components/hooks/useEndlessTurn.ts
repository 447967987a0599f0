import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

/** A `rotate` value that goes round once in `turnMs` for as long as `active`. */
export function useEndlessTurn(turnMs: number, active = true) {
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!active) return;
    const useNativeDriver = Platform.OS !== 'web';
    const loop = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: turnMs, easing: Easing.linear, useNativeDriver }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn, turnMs, active]);

  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
}
