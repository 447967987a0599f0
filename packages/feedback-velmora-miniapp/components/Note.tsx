/*
 * Shows captions in the note colour, alone or as a pair for the two ends of a scale.
 */
import { Caption } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

export const Note = ({ children }: { readonly children: ReactNode }) => (
  <Caption style={styles.note}>{children}</Caption>
);

/**
 * Either text may be missing. Both halves have the same flex, so the remaining one still stays at
 * its own end.
 */
interface EndPointsProps {
  readonly left?: string;
  readonly right?: string;
}

/** What the two ends of a scale mean. */
export const EndPoints = ({ left, right }: EndPointsProps) => (
  <View style={styles.ends}>
    <Caption style={[styles.note, styles.end]}>{left}</Caption>
    <Caption style={[styles.note, styles.end, styles.right]}>{right}</Caption>
  </View>
);

const styles = StyleSheet.create({
  note: { color: colors.note },
  ends: { flexDirection: 'row', gap: 16 },
  end: { flex: 1 },
  right: { textAlign: 'right' },
});
