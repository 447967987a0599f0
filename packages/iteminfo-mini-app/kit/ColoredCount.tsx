/*
 * Shows a number coloured by its sign, unless the caller names a colour.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { calLineHeight } from '../utils/calLineHeight';
import { Colors } from './Colors';
import { bold } from './typography';

interface ColoredCountProps {
  readonly children: number | string;
  /** Takes the place of the colour of the sign. */
  readonly color?: string;
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly testID?: string;
}

/**
 * Zero is black, and so is text that is no number: "--" becomes NaN, for which both comparisons
 * are false. "-3" is converted and comes out red.
 */
function colorOfSign(value: number) {
  if (value > 0) return Colors.greenTextColor;
  return value < 0 ? Colors.redTextColor : Colors.black;
}

/**
 * `style` is applied last, so it can override even an explicit `color`.
 */
export const ColoredCount = ({
  children,
  color,
  style,
  numberOfLines,
  testID = 'coloredCountText',
}: ColoredCountProps) => (
  <Text
    testID={testID}
    numberOfLines={numberOfLines}
    style={[
      styles.coloredCountStyle,
      { color: color ?? colorOfSign(Number(children)), lineHeight: calLineHeight() },
      style,
    ]}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({ coloredCountStyle: { ...bold(20), minWidth: 30, textAlign: 'center' } });
