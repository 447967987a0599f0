/*
 * Counts between 0 and 9999 with a minus and a plus button around a number field. The buttons
 * report through onCountChanged at once. Typing updates the count and reports through
 * onCountTyped, and only "done" passes a typed count to onCountChanged.
 */
import {
  Body,
  ColorScale,
  getFont,
  Input,
  MinusIcon,
  PlusIcon,
  Touchable,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, Constants } from '../constants';

/**
 * The largest number of four digits, in step with the pattern that typed text must match. Change
 * both together.
 */
const MOST = 9999;

interface Props {
  /** What it starts with. */
  readonly qty?: number;
  /** With what the buttons make of the count, and with a typed one once its "done" is pressed. */
  readonly onCountChanged?: (count: number) => void;
  /** With each typed count, for a form whose own button takes what is on the screen. */
  readonly onCountTyped?: (count: number) => void;
  /** Tells several of them apart. */
  readonly id?: number | string;
  /** What is counted. */
  readonly unit?: string;
}

export function QuantityInput({ qty = 0, onCountChanged, onCountTyped, id = 0, unit = '' }: Props) {
  // Taken from qty once; a later qty does not move the count, but "done" still compares with it.
  const [count, setCount] = useState(qty);
  const colorUnless = (isAtLimit: boolean) => (isAtLimit ? Colors.atLimit : ColorScale.black);

  // Sets no limits itself: the buttons are disabled at 0 and 9999, which keeps the next count in
  // range.
  function change(next: number) {
    setCount(next);
    onCountChanged?.(next);
  }

  function type(text: string) {
    // A refused text leaves the count as it was, so the field goes on showing it: "12x" after "12"
    // stays 12. An empty text passes.
    if (!/^\d{0,4}$/.test(text)) return;
    // An emptied field counts as 0 and shows it, and leading zeros vanish: "007" becomes 7.
    setCount(Number(text));
    onCountTyped?.(Number(text));
  }

  // "Done" reports only a count that differs from qty, so confirming an unchanged number stays
  // silent.
  return (
    <View style={styles.pill}>
      <Touchable
        accessibilityLabel="-"
        accessibilityHint={Constants.decrementHint}
        disabled={count <= 0}
        onPress={() => change(count - 1)}
        style={styles.button}
      >
        <MinusIcon size={24} color={colorUnless(count <= 0)} />
      </Touchable>
      <Input
        testID={`quantity-${id}`}
        accessibilityLabel={Constants.quantity}
        value={String(count)}
        keyboardType="number-pad"
        returnKeyType="done"
        selectTextOnFocus
        onChangeText={type}
        onSubmitEditing={() => count !== qty && onCountChanged?.(count)}
        style={styles.count}
      />
      {unit ? <Body style={styles.unit}>{unit}</Body> : null}
      <Touchable
        accessibilityLabel="+"
        accessibilityHint={Constants.incrementHint}
        disabled={count >= MOST}
        onPress={() => change(count + 1)}
        style={styles.button}
      >
        <PlusIcon size={24} color={colorUnless(count >= MOST)} />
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
