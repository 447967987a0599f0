/*
 * Draws a column of bars whose container pulses as a whole, so that they stay in step and screen
 * readers meet a single loading element.
 */
import { Animated, type DimensionValue, View, type ViewProps } from 'react-native';
import { useTexts } from '../texts';
import { useLoop } from '../theme/motion';
import { ROUND } from '../theme/styles';
import { useTheme } from '../theme/ThemeProvider';
import { range } from '../theme/values';
import { composed } from './theme';

export interface SkeletonProps extends ViewProps {
  /**
   * Applies to the container, not to the bars.
   */
  readonly width?: DimensionValue;
  /** The height of each bar. */
  readonly height?: number;
  /**
   * How many bars there are, with gaps of 8 between them.
   */
  readonly lines?: number;
  readonly rounded?: boolean;
}

const PULSE_DURATION = 1400;
/**
 * Fades to 0.45 halfway and back. A value of 0.25 gives 0.725, and equal ends let the loop start
 * over without a jump.
 */
const PULSE = { inputRange: [0, 0.5, 1], outputRange: [1, 0.45, 1] };

/** Pulsing bars that hold the place of what is loading. */
export function Skeleton({ width, height, lines = 1, rounded, style, ...others }: SkeletonProps) {
  const t = useTexts();
  const bar = useTheme(composed, 'layout.skeleton.default').part('bar');
  const pulse = useLoop(1, PULSE_DURATION);
  return (
    <Animated.View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('loading')}
      {...others}
      style={[{ width, gap: 8, opacity: pulse.interpolate(PULSE) }, style]}
    >
      {range(lines).map(line => (
        <View key={line} style={[bar, height ? { height } : null, rounded && { borderRadius: ROUND }]} />
      ))}
    </Animated.View>
  );
}
