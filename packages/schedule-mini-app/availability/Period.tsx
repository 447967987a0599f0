/*
 * Shows the start and end of an availability side by side, each under its label. A missing date
 * becomes `NO_END`, which the table of future availabilities uses too, so that an open end looks
 * alike in both.
 */
import { Body, Body2 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { useFormat } from '../components/useFormat';
import type { AvailabilityObject } from '../library/wireFormats';
import { useTexts } from '../texts';
import { Colors } from '../theme';

export const NO_END = '--';

interface Props {
  readonly availability: AvailabilityObject;
  /**
   * The prefix of the translation keys: `availabilityCard` leads to `availabilityCard.start` and
   * `availabilityCard.end`.
   */
  readonly texts: 'availabilityCard' | 'availabilityScreen';
}

/** From when until when an availability holds. */
export function Period({ availability: { effectiveFrom, endsAfter }, texts }: Props) {
  const t = useTexts();
  const format = useFormat();
  const column = (label: string, date?: string | null) => (
    <View style={styles.column}>
      <Body style={styles.label}>{label}</Body>
      <Body2>{date ? format(date, 'MMMM Do, YYYY') : NO_END}</Body2>
    </View>
  );
  return (
    <View style={styles.row}>
      {column(t(`${texts}.start`), effectiveFrom)}
      {column(t(`${texts}.end`), endsAfter)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  column: { flex: 1 },
  label: { color: Colors.Gray100 },
});
