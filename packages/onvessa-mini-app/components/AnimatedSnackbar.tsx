/*
 * Drives opacity and position from one animated value that goes from 0 to 1 and back. The end of
 * the rise calls onShow and starts the sinking, whose end calls onHide. Stopping either move ends
 * it unfinished, so a snackbar that is removed early calls nothing more.
 */
import { Snackbar, useAnimatedValue } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface AnimatedSnackbarProps {
  readonly text: string;
  /** How long it stays, in milliseconds. */
  readonly duration?: number;
  readonly onShow?: () => void;
  readonly onHide?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

const MOVE_MS = 300;
const DISTANCE = 100;

/** Comes up from below, stays, and goes by itself. */
export function AnimatedSnackbar({ text, duration = 5000, onShow, onHide, style }: AnimatedSnackbarProps) {
  const progress = useAnimatedValue(0);
  // Calls the latest callbacks without being a dependency of the effect, so a parent that passes
  // new functions at each render does not restart the animation.
  const tell = useEffectEvent((isShown: boolean) => (isShown ? onShow?.() : onHide?.()));

  useEffect(() => {
    const move = (toValue: number, delay: number) =>
      Animated.timing(progress, {
        toValue,
        delay,
        duration: MOVE_MS,
        useNativeDriver: Platform.OS !== 'web',
      });
    // Each delay is a wait before the move. With the default duration the text is up after 300 +
    // 300 = 600 ms, starts to sink at 5600 and is gone at 5900.
    const [rise, sink] = [move(1, MOVE_MS), move(0, duration)];
    rise.start(({ finished }) => {
      if (!finished) return;
      tell(true);
      sink.start(end => end.finished && tell(false));
    });
    return () => {
      rise.stop();
      sink.stop();
    };
  }, [progress, duration]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [DISTANCE, 0] });
  return (
    <Animated.View style={[styles.place, { opacity: progress, transform: [{ translateY }] }, style]}>
      <Snackbar>{text}</Snackbar>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 0, right: 0, bottom: 0 } });
