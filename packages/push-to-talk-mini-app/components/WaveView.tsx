/*
 * Draws three copies of one wave that move sideways in loops of different length, the fastest the
 * most opaque. The frame fills its parent, clips the waves and lets touches through.
 */
import { useLoop } from '@velmora/xnr-shared-components/theme';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '../theme';

export const WaveColors = {
  red: Colors.alertError.borderHighlight,
  blue: Colors.assistantPrimary,
  yellow: Colors.secondary,
  white: Colors.white,
};

/** The wave repeats within this distance, so the loop has no seam. */
const TRAVEL = 400;
/**
 * The curve draws one half wave of 100, and each of the nine repeats adds its mirror image: 1000
 * in all, with a full wave every 200. `TRAVEL` is two full waves. Shifted by 400, the drawing
 * still covers 600, the greatest width the frame may have to stay filled.
 */
const WAVE = `M0 50q50-70 100 0${'t100 0'.repeat(9)}`;
/**
 * The durations are also the React keys, so they have to differ.
 */
const LAYERS = [
  { opacity: 1, duration: 2000 },
  { opacity: 0.5, duration: 4000 },
  { opacity: 0.25, duration: 6000 },
];

interface Pen {
  readonly color: string;
  readonly strokeWidth?: number;
}

function Wave({ color, strokeWidth = 3, opacity, duration }: Pen & (typeof LAYERS)[number]) {
  const translateX = useLoop(-TRAVEL, duration);
  return (
    <Animated.View style={[styles.wave, { opacity, transform: [{ translateX }] }]}>
      <Svg width={1000} height={100}>
        <Path d={WAVE} fill="none" stroke={color} strokeWidth={strokeWidth} />
      </Svg>
    </Animated.View>
  );
}

/** Runs behind its parent's content while somebody speaks. */
export function WaveView({ style, ...pen }: Pen & { readonly style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={[styles.frame, style]}>
      {LAYERS.map(layer => (
        <Wave key={layer.duration} {...pen} {...layer} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  wave: { position: 'absolute', left: 0, width: 1000, height: 100 },
});
