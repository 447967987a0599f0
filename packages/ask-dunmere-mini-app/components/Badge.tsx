/*
 * Shows a short value in white on a filled pill, or nothing when isZeroOrTruthy turns the value
 * down. A plain truthiness test would also hide a count of 0.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { isZeroOrTruthy } from '../format/numbers';
import { Colors, layout, Metrics } from '../theme';
import { Text } from './Text';

interface Props {
  readonly value?: string | number;
  readonly circle?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
}

export const Badge = ({ value, circle, containerStyle, textStyle }: Props) =>
  isZeroOrTruthy(value) ? (
    <View style={[layout.centered, styles.pill, circle && styles.circle, containerStyle]}>
      <Text bold size="small" align="center" color={Colors.white} style={textStyle}>
        {value}
      </Text>
    </View>
  ) : null;

/**
 * The circle's 28 by 28 minimum is twice the radius of 14, so a short value looks round and a
 * longer one stretches it.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 24,
    maxWidth: '45%',
    paddingHorizontal: Metrics.margins.base,
    borderRadius: 14,
    backgroundColor: Colors.gray6d6,
  },
  circle: { minWidth: 28, minHeight: 28, paddingHorizontal: Metrics.margins.xsmall },
});
