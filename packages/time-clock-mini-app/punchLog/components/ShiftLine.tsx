/*
 * Draws a clock picture beside the text of a shift's span, in the edit tint when the shift is
 * adjusted.
 */
import { Body2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import { colors, metrics } from '../../theme';

interface ShiftLineProps {
  /**
   * Shown as it comes; when null or missing, the picture stands alone.
   */
  readonly span?: string | null;
  /**
   * Left out by the history items, which thus get the plain colour.
   */
  readonly isAdjusted?: boolean;
}

export const ShiftLine = ({ span, isAdjusted }: ShiftLineProps) => (
  <View style={styles.row}>
    <Picture name="timeClock" size={metrics.icons.xxtiny} />
    <Body2 style={isAdjusted ? styles.adjusted : styles.plain}>{span}</Body2>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: metrics.margins.base },
  plain: { color: colors.Gray160 },
  adjusted: { color: colors.punchLogEditTint },
});
