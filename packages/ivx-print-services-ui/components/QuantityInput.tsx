import { useScanUndo } from '@velmora/platform/scanKeys';
import { ColorScale, getFont, MinusIcon, PlusIcon, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, TextInput, View } from 'react-native';
import { Colors, Constants } from '../constants';

const MOST = 9999;

interface Props {
  readonly qty: number;
  readonly onCountChanged: (count: number) => void;
}

/** A typed count is reported at once: "Print" must send the number that is on the screen. */
export function QuantityInput({ qty, onCountChanged }: Props) {
  const colorUnless = (isAtLimit: boolean) => (isAtLimit ? Colors.atLimit : ColorScale.black);
  const scanUndo = useScanUndo(qty, onCountChanged);

  function type(text: string) {
    scanUndo.noteKey();
    if (/^\d{0,4}$/.test(text)) onCountChanged(Number(text));
  }

  return (
    <View style={styles.pill}>
      <Touchable
        accessibilityLabel="-"
        accessibilityHint={Constants.decrementHint}
        disabled={qty <= 0}
        onPress={() => onCountChanged(qty - 1)}
        style={styles.button}
      >
        <MinusIcon size={24} color={colorUnless(qty <= 0)} />
      </Touchable>
      <TextInput
        accessibilityLabel={Constants.quantity}
        value={String(qty)}
        keyboardType="number-pad"
        returnKeyType="done"
        selectTextOnFocus
        onChangeText={type}
        onSubmitEditing={scanUndo.onSubmitEditing}
        style={styles.count}
      />
      <Touchable
        accessibilityLabel="+"
        accessibilityHint={Constants.incrementHint}
        disabled={qty >= MOST}
        onPress={() => onCountChanged(qty + 1)}
        style={styles.button}
      >
        <PlusIcon size={24} color={colorUnless(qty >= MOST)} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignSelf: 'center',
    borderWidth: 1,
    borderRadius: 28,
    borderColor: ColorScale.gray[100],
  },
  button: { width: 56, height: 52, alignItems: 'center', justifyContent: 'center' },
  count: { ...getFont('bold'), width: 72, fontSize: 20, textAlign: 'center' },
});
