/*
 * Holds the text parts of the item's facts: a line for a name or price, a table of labelled rows
 * and a strip of three columns. They take their values as props and read nothing from the store.
 * Each value sits in a LoadableText that gets isLoading, while the labels are plain Text and stay
 * in place during loading.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { bold, Colors, LoadableText, regular, VerticalDivider } from '../../kit';

interface Loading {
  readonly isLoading?: boolean;
}

interface ItemNamePriceProps extends Loading {
  readonly itemDescription: string;
  readonly overridingStyle?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly testID?: string;
}

/**
 * The overriding style comes last in the array, so it wins over the bold default. isLoading and
 * numberOfLines pass through to LoadableText unchanged.
 */
export const ItemNamePrice = ({
  itemDescription,
  overridingStyle,
  testID = 'item-name',
  ...others
}: ItemNamePriceProps) => (
  <LoadableText testID={testID} style={[styles.name, overridingStyle]} {...others}>
    {itemDescription}
  </LoadableText>
);

interface FactProps extends Loading {
  readonly label: string;
  /**
   * A node and not a string, because the UPC row passes two pieces with different styles.
   */
  readonly children: ReactNode;
}

/**
 * The value may shrink and the label may not, so a long value wraps beside its label. The label
 * takes 34% of the row up to 65: a row of 150 gives it 51, and one of 300 gives it 65 instead of
 * 102.
 */
const Row = ({ label, isLoading, children }: FactProps) => (
  <View style={styles.row}>
    <Text style={[styles.label, styles.rowLabel]}>{label}</Text>
    <LoadableText isLoading={isLoading} style={styles.value}>
      {children}
    </LoadableText>
  </View>
);

/**
 * The UPC is cut before its last four characters, which are set in bold: "0001234567890" becomes
 * "000123456" and "7890". With four characters or fewer, the first part is empty and the whole
 * code is bold.
 */
export const ItemDetailsSection = ({
  isLoading,
  itemNumber,
  dept,
  upc,
}: Loading & Readonly<Record<'itemNumber' | 'dept' | 'upc', string>>) => (
  <View>
    <Row label={TEXTS.ITEM_NUM} isLoading={isLoading}>
      {itemNumber}
    </Row>
    <Row label={TEXTS.DEPT} isLoading={isLoading}>
      {dept}
    </Row>
    <Row label={TEXTS.UPC} isLoading={isLoading}>
      {upc.slice(0, -4)}
      <Text style={styles.lastFour}>{upc.slice(-4)}</Text>
    </Row>
  </View>
);

const Column = ({ label, isLoading, children }: FactProps) => (
  <View style={styles.column}>
    <Text style={styles.label}>{label}</Text>
    <LoadableText isLoading={isLoading} style={[styles.value, styles.centred]}>
      {children}
    </LoadableText>
  </View>
);

/**
 * The columns share the width equally whatever their texts hold, so the dividers do not move when
 * the values arrive.
 */
export const ItemColorSize = ({
  isLoading,
  color,
  size,
  casePack,
}: Loading & Readonly<Record<'color' | 'size' | 'casePack', string>>) => (
  <View style={styles.columns}>
    <Column label={TEXTS.SIZE} isLoading={isLoading}>
      {size}
    </Column>
    <VerticalDivider />
    <Column label={TEXTS.COLOR} isLoading={isLoading}>
      {color}
    </Column>
    <VerticalDivider />
    <Column label={TEXTS.CASE_PACK} isLoading={isLoading}>
      {casePack}
    </Column>
  </View>
);

const styles = StyleSheet.create({
  name: bold(18, 24, Colors.basicInfoTitle),
  label: regular(14, 20, Colors.greyText),
  value: { ...regular(14, 20), flexShrink: 1 },
  lastFour: bold(14, 20),
  row: { flexDirection: 'row', marginTop: 4 },
  rowLabel: { flexShrink: 0, width: '34%', maxWidth: 65 },
  columns: { flexDirection: 'row', marginTop: 12 },
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 8 },
  centred: { textAlign: 'center' },
});
