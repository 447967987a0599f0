/*
 * Draws a row of joined buttons that screen readers meet as a radio group. The parent owns the
 * choice: a press only reports an index through `onChange`, and the look changes once a new
 * `selectedIndex` comes back. A segment takes its colours from its state, and its corners and
 * shared border from its place in the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { range } from '../theme/values';
import { Touchable } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

export interface SegmentedProps extends ViewProps {
  /** `Segmented.Segment` elements, or their labels alone. */
  readonly segments: readonly ReactNode[];
  /**
   * Left out or out of range, no segment is selected.
   */
  readonly selectedIndex?: number;
  /**
   * Also called for a press on the segment that is selected already.
   */
  readonly onChange?: (index: number) => void;
  readonly small?: boolean;
}

/**
 * A small segment is at least 32 high; 6 more above and below make 44 to the touch, the minimum
 * height of a normal one.
 */
const SMALL_REACH = { top: 6, bottom: 6 };

export function Segmented({ segments, selectedIndex, onChange, small, style, ...others }: SegmentedProps) {
  const theme = useTheme(composed, 'form.segmented');
  return (
    <View accessibilityRole="radiogroup" {...others} style={[theme.part('static.container'), style]}>
      {range(segments.length).map(index => {
        const state = index === selectedIndex ? 'selected' : 'default';
        return (
          <Touchable
            key={index}
            accessibilityRole="radio"
            aria-checked={index === selectedIndex}
            hitSlop={small ? SMALL_REACH : undefined}
            style={[
              theme.part(state, 'segment'),
              small && theme.part('static.small'),
              index === 0 ? styles.first : styles.sharedBorder,
              index === segments.length - 1 && styles.last,
            ]}
            pressedStyle={{ backgroundColor: theme.part('pressed.segment')?.backgroundColor }}
            onPress={() => onChange?.(index)}
          >
            <Body style={theme.part(state, 'label')}>{segments[index]}</Body>
          </Touchable>
        );
      })}
    </View>
  );
}

// Hands back its children, so an element and a bare label come out the same.
Segmented.Segment = ({ children }: { readonly children?: ReactNode }) => children;

/**
 * Neighbours overlap by 1, the width of their borders, so that two borders look like one line.
 */
const styles = StyleSheet.create({
  first: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  last: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  sharedBorder: { marginLeft: -1 },
});
