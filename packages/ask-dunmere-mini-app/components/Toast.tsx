/*
 * Slides a message up into view and takes it away after a time or at a press. One animated value
 * drives both opacity and position, and `dismissed` sets its direction. A dismissed toast stays
 * mounted, though invisible, until its parent removes it.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors, isBrowser, layout, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Text } from './Text';

const SLIDE_MS = 300;

interface Props {
  readonly text: string;
  readonly duration?: number;
  /** Empty for no button. */
  readonly dismissText?: string;
  readonly onDismiss?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export function Toast({ text, duration = 5000, dismissText = 'Got It', onDismiss, style }: Props) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [dismissed, setDismissed] = useState(false);

  // `onDismiss` runs as the slide out begins, not when it ends, so a parent that unmounts the
  // toast at once cuts the animation short.
  function dismiss() {
    setDismissed(true);
    onDismiss?.();
  }
  // Sees the latest `onDismiss` without being a dependency, so a new callback on a render does not
  // restart the timer.
  const onTimeUp = useEffectEvent(dismiss);

  // `duration` counts from the start of the effect: by default the toast is fully in at 600 ms and
  // starts to leave at 5000. When `dismissed` changes, the cleanup clears the timer, so a press is
  // not followed by a second dismissal.
  useEffect(() => {
    const [toValue, delay] = dismissed ? [0, 0] : [1, SLIDE_MS];
    const slide = Animated.timing(opacity, {
      toValue,
      delay,
      duration: SLIDE_MS,
      useNativeDriver: !isBrowser,
    });
    slide.start();
    const timer = dismissed ? undefined : setTimeout(() => onTimeUp(), duration);
    return () => {
      slide.stop();
      clearTimeout(timer);
    };
  }, [opacity, dismissed, duration]);

  // Halfway, at 0.5, the toast is half transparent and 50 points below its place.
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  return (
    <Animated.View
      role="alert"
      aria-hidden={dismissed}
      style={[
        layout.row,
        styles.toast,
        style,
        dismissed && styles.gone,
        { opacity, transform: [{ translateY }] },
      ]}
    >
      <Text color={Colors.white} style={layout.fill}>
        {text}
      </Text>
      {dismissText ? (
        <Touchable {...getTestProps('toastDismissBtn')} hitSlop={16} disabled={dismissed} onPress={dismiss}>
          <Text underline color={Colors.white}>
            {dismissText}
          </Text>
        </Touchable>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    zIndex: 10,
    left: '5%',
    right: '5%',
    bottom: 120,
    padding: Metrics.margins.large,
    borderRadius: Metrics.radius.card,
    backgroundColor: Colors.gray2e2,
  },
  gone: { pointerEvents: 'none' },
});
