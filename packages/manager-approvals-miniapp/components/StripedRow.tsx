/*
 * Lays out a label and its value side by side, on a background that alternates with the index.
 */
import { Body } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

/**
 * Even rows are white and odd rows light grey, as index % 2 gives 0 or 1.
 */
const ROW_COLORS = ['#FFFFFF', '#F8F8F8'];

interface Props {
  readonly index: number;
  readonly label: string;
  readonly value: string;
  readonly isBold?: boolean;
}

/** A long label wraps: a manager must not have to guess what a figure is. */
export function StripedRow({ index, label, value, isBold }: Props) {
  const weight = isBold ? 'bold' : 'regular';
  return (
    <View accessible style={[styles.row, { backgroundColor: ROW_COLORS[index % 2] }]}>
      <Body weight={weight} style={styles.label}>
        {label}
      </Body>
      <Body weight={weight} style={styles.value}>
        {value}
      </Body>
    </View>
  );
}

/**
 * The value gets at most 60% of the width, so a long one cannot squeeze out the label.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 },
  label: { flex: 1 },
  value: { maxWidth: '60%', textAlign: 'right' },
});
