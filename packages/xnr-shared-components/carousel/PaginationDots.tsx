/*
 * Draws a centred row of dots with the active one coloured, and describes the row to screen
 * readers as a single image with a position and a total.
 */
import { type ColorValue, StyleSheet, View, type ViewProps } from 'react-native';
import { useTexts } from '../texts';
import { ColorScale } from '../theme/ColorScale';
import { range } from '../theme/values';

export interface PaginationDotsProps extends ViewProps {
  readonly dotsLength: number;
  /** Counts from 0. */
  readonly activeDot: number;
  readonly color?: ColorValue;
}

/**
 * With activeDot outside 0 to dotsLength - 1 no dot is coloured, yet the label still reads it out
 * plus one. A label in the other props replaces the built-in one.
 */
export function PaginationDots({
  dotsLength,
  activeDot,
  color = ColorScale.black,
  style,
  ...others
}: PaginationDotsProps) {
  const t = useTexts();
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('position', { position: activeDot + 1, total: dotsLength })}
      {...others}
      style={[styles.row, style]}
    >
      {range(dotsLength).map(index => (
        <View key={index} style={[styles.dot, index === activeDot && { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, padding: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: ColorScale.gray[50] },
});
