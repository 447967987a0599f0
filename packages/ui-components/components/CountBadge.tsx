/*
 * Draws a small badge over a corner of another control, with either a count or a bare dot.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { BadgeYellow, Black, TARNEL_BOLD } from '../constants';
import { useTexts } from '../texts';

export interface BadgeInfo {
  readonly count?: number;
  readonly color?: string;
  /**
   * Swaps the number for a dot; `count` must still be above 0 for the dot to appear.
   */
  readonly hideCount?: boolean;
}

interface CountBadgeProps extends BadgeInfo {
  readonly style: StyleProp<ViewStyle>;
}

/** Nothing while the count is 0. Its label becomes part of the name of the control that carries it. */
export function CountBadge({ count, color = BadgeYellow, hideCount, style }: CountBadgeProps) {
  const t = useTexts();
  // A missing count ends here too, not just 0.
  if (!count) return null;
  // A lone number or dot says little when read aloud, so the label words it. Font scaling is off
  // because the badge has a fixed height of 16.
  return (
    <View
      style={[styles.badge, { backgroundColor: color }, style]}
      testID="badge"
      role="img"
      accessibilityLabel={hideCount ? t('labels.news') : t('labels.newCount', { count })}
    >
      <Text
        allowFontScaling={false}
        style={hideCount ? styles.dot : styles.count}
        testID={hideCount ? 'badge-empty-dot' : 'badge-count'}
      >
        {hideCount ? '⬤' : count}
      </Text>
    </View>
  );
}

/**
 * The minimum width makes a circle for one digit, and longer counts stretch it.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -1,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 2,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { top: 1, fontFamily: TARNEL_BOLD, fontSize: 10, lineHeight: 12, color: Black },
  dot: { fontSize: 6, color: Black },
});
