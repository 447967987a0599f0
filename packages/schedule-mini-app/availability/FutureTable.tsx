/*
 * Lists availabilities as table rows with their start and end, both as dates and as week numbers,
 * and hands the pressed record back to the caller. The header and the rows share the column
 * styles, so the two stay aligned.
 */
import { dayKey, getKorvaniWeek } from '@velmora/wfm-ui/dates';
import { Body, Body2, ChevronRightIcon, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useFormat } from '../components/useFormat';
import type { AvailabilityObject } from '../library/wireFormats';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { NO_END } from './Period';

interface Props {
  /**
   * Shown in the order given. `effectiveFrom` is the key of a row, so no two records may start at
   * the same moment.
   */
  readonly records: readonly AvailabilityObject[];
  readonly onPress: (record: AvailabilityObject) => void;
}

export function FutureTable({ records, onPress }: Props) {
  const t = useTexts();
  const format = useFormat();
  // The header is gray, so the striping starts with a white row and shades the second, fourth and
  // so on. Its empty last cell is as wide as the chevron, 16, or the headings would drift from
  // their columns.
  return (
    <View>
      <View style={[styles.row, styles.gray]}>
        <Body2 style={styles.start}>{t('availabilityScreen.start')}</Body2>
        <Body2 style={styles.end}>{t('availabilityScreen.end')}</Body2>
        <Body2 style={styles.week}>{t('availabilityScreen.kv_wk_start')}</Body2>
        <Body2 style={styles.week}>{t('availabilityScreen.kv_wk_end')}</Body2>
        <View style={styles.chevron} />
      </View>
      {records.map((record, index) => (
        <Touchable
          key={record.effectiveFrom}
          style={[styles.row, index % 2 === 1 && styles.gray]}
          onPress={() => onPress(record)}
        >
          <Body style={styles.start}>{format(record.effectiveFrom, 'MM/DD/YY')}</Body>
          <Body style={styles.end}>{record.endsAfter ? dayKey(record.endsAfter) : NO_END}</Body>
          <Body style={styles.week}>{getKorvaniWeek(record.effectiveFrom)}</Body>
          <Body style={styles.week}>{record.endsAfter ? getKorvaniWeek(record.endsAfter) : NO_END}</Body>
          <ChevronRightIcon size={16} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 16, paddingVertical: 14 },
  gray: { backgroundColor: Colors.Gray },
  start: { flex: 1.45 },
  end: { flex: 1.85 },
  week: { flex: 1 },
  chevron: { width: 16 },
});
