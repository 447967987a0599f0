/*
 * Runs one progress value from 0 to 1 after mounting and derives from it either the opacity or the
 * vertical offset of a wrapper that fills its parent.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { easeTo, useAnimatedValue } from '../theme/motion';

const DURATION = 250;

interface EntranceProps {
  readonly type: 'fade' | 'slide';
  readonly children: ReactNode;
}

/** Fades or slides its children in once. */
export function Entrance({ type, children }: EntranceProps) {
  const { height } = useWindowDimensions();
  const progress = useAnimatedValue(0);
  useEffect(() => {
    const run = easeTo(progress, 1, DURATION);
    run.start();
    return () => run.stop();
  }, [progress]);

  // Both styles share this mapping. In a window 800 high, a slide starts 800 lower and is still
  // 200 lower at a progress of 0.75.
  const between = (start: number, end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const style =
    type === 'slide' ? { transform: [{ translateY: between(height, 0) }] } : { opacity: between(0.1, 1) };
  return <Animated.View style={[styles.fill, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
