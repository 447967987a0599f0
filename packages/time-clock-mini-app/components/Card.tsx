import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors, metrics, shadowStyles } from '../theme';

export const Card = ({ style, ...view }: ViewProps) => <View {...view} style={[styles.card, style]} />;

export const Rule = () => <View style={styles.rule} />;

const styles = StyleSheet.create({
  card: {
    ...shadowStyles.cardShadow,
    gap: metrics.margins.medium,
    padding: metrics.margins.large,
    borderRadius: metrics.radius.card,
    backgroundColor: colors.white,
  },
  rule: { height: metrics.horizontalLineHeight, backgroundColor: colors.Gray10 },
});
