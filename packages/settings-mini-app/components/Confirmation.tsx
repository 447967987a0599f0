/*
 * Slides a short message up from below its resting place, keeps it on screen for a fixed time and
 * then renders nothing. One effect starts both the slide and the hide timer on mount, and its
 * cleanup stops both. The state only goes from shown to hidden, so a later message needs a fresh
 * mount, which a changed `key` brings about.
 */
import { Snackbar } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Counted from mount, so the slide is part of it: with 200 ms of sliding the message rests in
 * place for about 2800 ms.
 */
const SHOWN_MS = 3000;
/**
 * A positive translateY moves a view down, so the message starts 120 points below its resting
 * place and rises to 0.
 */
const SLIDE_DISTANCE = 120;

/** A snackbar that slides in and leaves by itself. Give it a new `key` to show it again. */
export function Confirmation({ children, testID }: { readonly children: string; readonly testID: string }) {
  // Lifts the message above the part of the screen that the system keeps at the bottom edge, such
  // as a home indicator.
  const { bottom } = useSafeAreaInsets();
  const [shown, setShown] = useState(true);
  // The initialiser function runs on the first render only, so one Animated.Value lives as long as
  // the component. A new value on each render would put the message back at its start and rerun
  // the effect.
  const [translateY] = useState(() => new Animated.Value(SLIDE_DISTANCE));

  useEffect(() => {
    // The native driver runs the slide off the JavaScript thread. The web has none, so there the
    // animation is driven from JavaScript.
    const slide = Animated.timing(translateY, {
      toValue: 0,
      duration: 200,
      useNativeDriver: Platform.OS !== 'web',
    });
    const timer = setTimeout(() => setShown(false), SHOWN_MS);
    slide.start();
    // Leaving the screen within the three seconds, or a change of `key`, ends the slide and
    // cancels the timer, so setShown is not called for a message that is gone.
    return () => {
      slide.stop();
      clearTimeout(timer);
    };
  }, [translateY]);

  // The check comes after the hooks, because React needs the same hooks to run in the same order
  // on each render.
  if (!shown) return null;
  return (
    <Animated.View style={[styles.overlay, { bottom, transform: [{ translateY }] }]}>
      <Snackbar testID={testID}>{children}</Snackbar>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: 0, right: 0 },
});
