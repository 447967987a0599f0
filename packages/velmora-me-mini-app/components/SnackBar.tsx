/*
 * Animates a message at the bottom of its parent. One animated value drives both the opacity and
 * the vertical offset, so the two stay in step: at 0 the bar is transparent and 100 below its
 * place, at 1 it is opaque and in place.
 */
import { Snackbar } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

const FADE_MS = 300;

interface SnackBarProps {
  readonly text: string;
  /** In milliseconds, from when it is shown until it begins to leave. */
  readonly duration?: number;
}

/** Slides in a moment after it is shown, and out again. */
export function SnackBar({ text, duration = 3000 }: SnackBarProps) {
  // Kept in state so that renders share one value; the initialiser runs once.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const slide = (toValue: number, delay: number) =>
      Animated.timing(opacity, { toValue, delay, duration: FADE_MS, useNativeDriver: Platform.OS !== 'web' });
    // With 3000, the bar waits 300, fades in until 600, then waits 2400 more and begins to leave
    // at 3000. A duration under 600 would make the second delay negative.
    const visit = Animated.sequence([slide(1, FADE_MS), slide(0, duration - 2 * FADE_MS)]);
    visit.start();
    return () => visit.stop();
  }, [opacity, duration]);

  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  return (
    <Animated.View style={[styles.place, { opacity, transform: [{ translateY }] }]}>
      <Snackbar style={styles.bar}>{text}</Snackbar>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 16, width: '95%', alignSelf: 'center', pointerEvents: 'none' },
  bar: { margin: 0 },
});
