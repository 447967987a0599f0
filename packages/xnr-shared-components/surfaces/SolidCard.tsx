/*
 * Layers a card's style: the theme's elevation first, then the inset, the colour and the caller's
 * style, where the later one wins.
 */
import { type ColorValue, View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { composed } from './theme';

export interface SolidCardProps extends ViewProps {
  readonly color?: ColorValue;
  readonly elevation?: 0 | 1 | 2;
  /**
   * Leaving it out means the same as "normal"; only "none" drops the theme's inset.
   */
  readonly contentInset?: 'normal' | 'none';
}

export function SolidCard({ color, elevation = 1, contentInset, style, ...others }: SolidCardProps) {
  const theme = useTheme(composed, 'layout.card');
  return (
    <View
      {...others}
      style={[
        theme.part(`elevation${elevation}`, 'container'),
        contentInset !== 'none' && theme.part('static.inset'),
        color ? { backgroundColor: color } : null,
        style,
      ]}
    />
  );
}
