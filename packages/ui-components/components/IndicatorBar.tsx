/*
 * Shows a one-line status strip, white on black, with an icon before its title. The caller's
 * styles come last in both places, so they win over the strip's own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Black, TARNEL_REGULAR, White } from '../constants';
import { FontIcon } from './FontIcon';

interface IndicatorBarProps {
  readonly title: string;
  /** Only a function replaces the flash. */
  readonly icon?: (() => ReactNode) | string;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly indicatorContainerStyle?: StyleProp<ViewStyle>;
}

export function IndicatorBar({ title, icon, textStyle, indicatorContainerStyle }: IndicatorBarProps) {
  return (
    <View role="status" style={[styles.bar, indicatorContainerStyle]}>
      {typeof icon === 'function' ? (
        icon()
      ) : (
        <FontIcon name="status-flash" size={16} color={White} testID="indicator-icon" />
      )}
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </View>
  );
}

/**
 * `flexShrink` lets a long title wrap beside the icon instead of running out of the strip.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: Black,
  },
  title: { flexShrink: 1, marginLeft: 4, fontFamily: TARNEL_REGULAR, fontSize: 13, color: White },
});
