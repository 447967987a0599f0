import { Caption } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';

interface FlagProps {
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly flagStyle?: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

export const Flag = ({ label, labelStyle, flagStyle, style }: FlagProps) => (
  <View style={[styles.flag, flagStyle, style]}>
    <Caption style={[styles.label, labelStyle]}>{label}</Caption>
  </View>
);

export function TodayFlag({ label, labelStyle, flagStyle, style }: FlagProps) {
  const t = useTexts();
  return (
    <Flag
      label={label ?? t('clocking.title.today')}
      labelStyle={[styles.todayLabel, labelStyle]}
      flagStyle={[styles.today, flagStyle]}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  flag: {
    alignSelf: 'flex-start',
    paddingHorizontal: metrics.margins.base,
    paddingVertical: metrics.margins.xsmall,
    borderRadius: metrics.radius.chip,
    backgroundColor: colors.chipHighlightBg,
  },
  label: { color: colors.calmText },
  today: { backgroundColor: colors.assistantPrimary },
  todayLabel: { color: colors.white },
});
