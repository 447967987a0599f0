/*
 * Turns an arc by mapping a looping value to an angle, and announces itself as a progress bar that
 * is loading. The theme gives the size and the colour; the caller's properties come after the role
 * and label and can replace them.
 */
import { Animated, type ColorValue, View, type ViewProps } from 'react-native';
import { ImageIcon } from '../icons/ImageIcon';
import { useTexts } from '../texts';
import { useLoop } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import { composed } from './theme';

export interface SpinnerProps extends ViewProps {
  readonly small?: boolean;
  readonly color?: ColorValue;
  readonly animated?: boolean;
}

const ANIMATION_DURATION = 1200;
/**
 * A value of 0.25 gives 90 degrees. Both ends look the same, so starting over at 0 shows no jump.
 */
const TURN = { inputRange: [0, 1], outputRange: ['0deg', '360deg'] };
const ARC = {
  solid: 'M12 2a10 10 0 1 1-10 10 1.25 1.25 0 0 1 2.5 0A7.5 7.5 0 1 0 12 4.5 1.25 1.25 0 0 1 12 2z',
};
const FULL_SIZE = { width: '100%', height: '100%' } as const;

export function Spinner({ small, color, animated = true, style, ...others }: SpinnerProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'indicator.spinner', small ? 'small' : 'default');
  const turn = useLoop(1, ANIMATION_DURATION, animated);
  // The tint is taken out of the style because the icon wants it as its `color`, where the
  // caller's own colour goes first.
  const { tintColor, ...leaf } = theme.part('leaf') ?? {};
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('loading')}
      {...others}
      style={[theme.part('container'), style]}
    >
      <Animated.View style={[leaf, { transform: [{ rotate: turn.interpolate(TURN) }] }]}>
        <ImageIcon source={ARC} color={color ?? tintColor} style={FULL_SIZE} />
      </Animated.View>
    </View>
  );
}
