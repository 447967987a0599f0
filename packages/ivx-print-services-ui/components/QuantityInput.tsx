import {
  Body,
  ColorScale,
  getFont,
  Input,
  MinusIcon,
  PlusIcon,
  Touchable,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Colors, Constants } from '../constants';

const MOST = 9999;

interface Props {
  readonly qty?: number;
  /** Tells several of them apart. */
  readonly id?: number | string;
  /** What is counted. */
  readonly unit?: string;
  readonly onCountChanged: (count: number) => void;
}

/** A typed count is reported at once: "Print" must send the number that is on the screen. */
export function QuantityInput({ qty = 0, onCountChanged, id = 0, unit }: Props) {
  const colorUnless = (isAtLimit: boolean) => (isAtLimit ? Colors.atLimit : ColorScale.black);

  function type(text: string) {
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
      <Input
        testID={`quantity-${id}`}
        accessibilityLabel={Constants.quantity}
        value={String(qty)}
        keyboardType="number-pad"
        returnKeyType="done"
        selectTextOnFocus
        onChangeText={type}
        style={styles.count}
      />
      {unit ? <Body style={styles.unit}>{unit}</Body> : null}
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
  unit: { alignSelf: 'center' },
  count: { ...getFont('bold'), width: 72, fontSize: 20, textAlign: 'center' },
});
