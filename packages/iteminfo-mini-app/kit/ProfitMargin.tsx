/*
 * Lists an item's four price figures as label and value rows, or a single error text in their
 * place. The rows come from a fixed table that pairs each label with the field it reads.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ITEM_BASIC_INFO_ERROR_TEXTS, TEXTS } from '../constants/texts';
import type { ProfitMargin as Figures } from '../state/itemInfo';
import { Colors } from './Colors';
import { regular } from './typography';

/**
 * Sets the order on screen. "as const" keeps the field names as literal types, so that
 * profitMargin[figure] is checked against Figures.
 */
const ROWS = [
  [TEXTS.RETAIL, 'retail'],
  [TEXTS.MARGIN, 'margin'],
  [TEXTS.GROSS_PROFIT, 'grossProfit'],
  [TEXTS.WAS_PRICE, 'wasPrice'],
] as const;

interface ProfitMarginProps {
  readonly profitMargin: Figures;
  readonly profitMarginError: boolean;
}

export function ProfitMargin({ profitMargin, profitMarginError }: ProfitMarginProps) {
  // Checked first, so figures that are passed along with an error aren't shown.
  if (profitMarginError)
    return <Text style={styles.error}>{ITEM_BASIC_INFO_ERROR_TEXTS.TECHNICAL_ISSUES_TEXT}</Text>;
  // The second and fourth rows, at index 1 and 3, are shaded.
  return ROWS.map(([label, figure], index) => (
    <View key={figure} style={[styles.row, index % 2 === 1 && styles.shaded]}>
      <Text style={styles.text}>{label}</Text>
      <Text style={styles.text}>{profitMargin[figure]}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  error: { ...regular(16, 24), padding: 24, textAlign: 'center', backgroundColor: Colors.white },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 14,
    paddingHorizontal: '4.5%',
    backgroundColor: Colors.white,
  },
  shaded: { backgroundColor: Colors.greyBgColor },
  text: regular(16, 24),
});
