/*
 * Draws a horizontal bar whose filled part is as wide as the value in per cent. The width is
 * clamped to 0 to 100 but not rounded, while useProgressRole rounds too: 33.4 fills 33.4% and is
 * read as 33.
 */
import { type ColorValue, View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { clamp } from '../theme/values';
import { composed } from './theme';
import { useProgressRole } from './useProgressRole';

export interface LinearProgressIndicatorProps extends ViewProps {
  /** Per cent. */
  readonly value: number;
  /**
   * Replaces the theme's colour of the filled part; the track behind it keeps its own.
   */
  readonly color?: ColorValue;
  readonly small?: boolean;
}

export function LinearProgressIndicator({
  value,
  color,
  small,
  style,
  ...others
}: LinearProgressIndicatorProps) {
  const theme = useTheme(composed, 'indicator.linear', small ? 'small' : 'default');
  const role = useProgressRole(value);
  return (
    <View {...role} {...others} style={[theme.part('container'), style]}>
      <View
        style={[
          theme.part('indicator'),
          { width: `${clamp(value, 0, 100)}%` },
          color ? { backgroundColor: color } : null,
        ]}
      />
    </View>
  );
}
