/*
 * Draws a themed line, in one of two variants.
 */
import { type ColorValue, View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { composed } from './theme';

export interface DividerProps extends ViewProps {
  /**
   * Replaces the theme's background colour; a background in `style` still wins, as that comes
   * last.
   */
  readonly color?: ColorValue;
  /** Runs from edge to edge. */
  readonly block?: boolean;
}

export function Divider({ color, block, style, ...others }: DividerProps) {
  const theme = useTheme(composed, 'layout.divider', block ? 'block' : 'default');
  return <View {...others} style={[theme.part('line'), color ? { backgroundColor: color } : null, style]} />;
}
