import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, layout, Metrics } from '../theme';
import { Text } from './Text';

/** A row of a ranking, from edge to edge of a card without padding. */
export const RankedRow = ({ rank, children }: { readonly rank?: string | number; children: ReactNode }) => (
  <View style={[layout.row, layout.ruleAbove, styles.row]}>
    <Text bold align="center" color={Colors.gray6b} style={styles.rank}>
      {rank}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: Metrics.margins.large, paddingVertical: Metrics.margins.medium },
  rank: { minWidth: 22 },
});
