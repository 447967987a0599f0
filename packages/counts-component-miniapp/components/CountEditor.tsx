/*
 * Shows the current sales floor count and takes a new one. The entry is not held here: the parent
 * passes it in as `typed`, and edits from either input go through the entry rule and back out by
 * `onTyped`. The unit decides whether decimals are allowed, and with that which of the two inputs
 * appears.
 */
import { Body, PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { testId } from '../constants';
import { UOM } from '../services/records';
import { useTexts } from '../texts';
import { acceptEntry, type Step } from './entryRule';
import { FloatingInput } from './FloatingInput';
import { Stepper } from './Stepper';
import { useKeyboardHeight } from './useKeyboardHeight';

interface CountEditorProps {
  readonly salesFloorQuantity: number;
  readonly unit: string;
  readonly isSubmitting: boolean;
  /** Nothing until someone has changed the count. */
  readonly typed?: string;
  readonly onTyped: (text: string) => void;
  readonly onSubmitCount: (entered: string) => void;
}

export function CountEditor({
  salesFloorQuantity,
  unit,
  isSubmitting,
  typed,
  onTyped,
  onSubmitCount,
}: CountEditorProps) {
  const t = useTexts();
  const isKeyboardUp = useKeyboardHeight() > 0;
  // Decides the proposed count as well as the input: a quantity of 2.5 is proposed as '2.5' in
  // pounds and as '3' by the piece, and -3 becomes '0' in both.
  const allowsDecimals = unit === UOM.lb || unit === UOM.yd;
  // The books can hold less than none, or a fraction of what is sold by the piece; a count cannot.
  const entered =
    typed ?? String(Math.max(0, allowsDecimals ? salesFloorQuantity : Math.round(salesFloorQuantity)));

  // When the rule gives no result, the present entry is reported again, so a refused edit leaves
  // the text as it was.
  const change = (text: string, step?: Step) => onTyped(acceptEntry(text, step, allowsDecimals) ?? entered);

  // Submitting needs an entry that differs from the books as a number. For books at -3 the
  // proposed '0' can be sent untouched, while for books at 5 a '5' cannot.
  return (
    <View {...testId('itemCount')} style={styles.editor}>
      <View style={styles.row}>
        <Body style={styles.label}>{t('counts.currentSalesFloorCount')}</Body>
        <Body>{`${salesFloorQuantity} ${unit.toLowerCase()}`}</Body>
      </View>
      <View style={styles.row}>
        <Body weight="bold" style={styles.label}>
          {t('counts.newSalesFloorCount')}
        </Body>
        {allowsDecimals ? (
          <FloatingInput
            value={entered}
            uom={t(unit === UOM.yd ? 'counts.yds' : 'counts.lbs')}
            onChangeText={change}
          />
        ) : (
          <Stepper updatedCount={entered} onChange={change} />
        )}
      </View>
      {!isKeyboardUp && (
        <PrimaryButton
          {...testId('submitBtn')}
          block
          disabled={isSubmitting || entered === '' || Number(entered) === salesFloorQuantity}
          onPress={() => onSubmitCount(entered)}
        >
          {t('common.submit')}
        </PrimaryButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 16, paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
});
