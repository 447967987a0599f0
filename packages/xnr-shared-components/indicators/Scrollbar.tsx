/*
 * Draws a line of equal segments and highlights the one whose number is selected. It holds no
 * state and handles no touch: the owner passes a new number to move the highlight. A number above
 * the count highlights none, just as 0 does.
 */
import { View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { range } from '../theme/values';
import { composed } from './theme';

export interface ScrollbarProps extends ViewProps {
  readonly segments?: number;
  /** Counts from 1; 0 selects none. */
  readonly selected?: number;
  /**
   * Takes the theme variant without side padding.
   */
  readonly block?: boolean;
}

export function Scrollbar({ segments = 3, selected = 0, block = false, style, ...others }: ScrollbarProps) {
  const theme = useTheme(composed, 'indicator.scrollbar', block ? 'block' : 'default');
  return (
    <View {...others} style={[theme.part('container'), style]}>
      <View style={theme.part('line')}>
        {range(segments).map(index => (
          <View
            key={`Segment_${index + 1}`}
            style={[
              theme.part(index + 1 === selected ? 'selected' : 'segment'),
              { width: `${100 / segments}%` },
            ]}
          />
        ))}
      </View>
    </View>
  );
}
