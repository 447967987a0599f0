/*
 * Draws the mark's leaves and lights them one after another in an endless loop. The opacity curve
 * of each leaf is worked out once, when the module loads; a spinner then feeds its own looping
 * value into these curves.
 */
import { Animated, type ColorValue, View, type ViewProps } from 'react-native';
import { LEAVES } from '../icons/brandMark';
import { ImageIcon } from '../icons/ImageIcon';
import { useTexts } from '../texts';
import { useLoop } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import { range } from '../theme/values';
import { composed } from './theme';

export interface SpinnerProps extends ViewProps {
  readonly small?: boolean;
  readonly color?: ColorValue;
  /**
   * Off: the leaves get no changing opacity and stand still.
   */
  readonly animated?: boolean;
}

const ANIMATION_DURATION = 1200;
const FULL_TURN = 2;
const LEAF_SIZE = { width: '100%', height: '100%' } as const;

// Each leaf lights up in its turn and then fades, so the light walks round the mark.
const leaves = LEAVES.map((solid, position) => {
  // One moment more than there are leaves, so the curve ends at the opacity it began with and the
  // loop restarts without a jump.
  const moments = range(LEAVES.length + 1);
  // Moments since this leaf was lit: 0 gives opacity 1, 1 gives 0.84, 2 gives 0.68. Adding the
  // length first keeps the remainder from turning negative before the leaf's turn.
  const age = (moment: number) => (moment - position + LEAVES.length) % LEAVES.length;
  return {
    drawing: { solid },
    glow: {
      inputRange: moments.map(moment => (FULL_TURN * moment) / LEAVES.length),
      outputRange: moments.map(moment => 1 - 0.16 * age(moment)),
    },
  };
});

export function Spinner({ small, color, animated = true, style, ...others }: SpinnerProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'indicator.spinner', small ? 'small' : 'default');
  const turn = useLoop(FULL_TURN, ANIMATION_DURATION, animated);
  // The tint goes to the icon as its colour; the rest styles the view around it.
  const { tintColor, ...leaf } = theme.part('leaf') ?? {};
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('loading')}
      {...others}
      style={[theme.part('container'), style]}
    >
      {leaves.map(({ drawing, glow }) => (
        <Animated.View key={drawing.solid} style={[leaf, animated && { opacity: turn.interpolate(glow) }]}>
          <ImageIcon source={drawing} color={color ?? tintColor} style={LEAF_SIZE} />
        </Animated.View>
      ))}
    </View>
  );
}
