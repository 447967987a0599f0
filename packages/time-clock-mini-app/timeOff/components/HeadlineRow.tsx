/*
 * Lays out a heading that takes the free width of the row and, after it, an optional remark as
 * wide as its text. An undefined or empty remark draws no element at all.
 */
import { Body, Headline } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors, metrics } from '../../theme';

/** The title of a card, with a remark at its right. */
export const HeadlineRow = ({ title, remark }: { readonly title: string; readonly remark?: string }) => (
  <View style={styles.row}>
    <Headline role="heading" style={styles.title}>
      {title}
    </Headline>
    {!!remark && <Body style={styles.remark}>{remark}</Body>}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: metrics.margins.base },
  title: { flex: 1, color: colors.headerText },
  remark: { color: colors.subHeaderText },
});
