/*
 * Lets the user set a quantity by stepping it up and down or by typing. The number itself belongs
 * to the caller: each change is reported through onCountChanged and shows once it comes back as
 * qty. Only the raw text of an entry is kept here, and it hides qty until a step or the loss of
 * focus clears it.
 */
import { Input } from '@velmora/xnr-shared-components/Input';
import { MinusIcon, PlusIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { round } from '../utils/values';
import { Colors } from './Colors';
import { regular } from './typography';

interface QuantityInputProps {
  /**
   * A negative value shows as an empty field. It can't be lowered, and a step up from -1 gives 0.
   */
  readonly qty?: number;
  readonly onCountChanged?: (value: number) => void;
  readonly id?: number;
  readonly unit?: string;
}

const MOST = 9999;
/**
 * The point counts too: "12.5" fits, "12.55" doesn't.
 */
const MOST_CHARACTERS = 4;

export function QuantityInput({ qty = 0, onCountChanged, id = 0, unit = '' }: QuantityInputProps) {
  /** Keeps an empty field or a trailing point on show while the number itself is already reported. */
  const [typed, setTyped] = useState<string>();
  const canLower = qty > 0;
  const canRaise = qty < MOST;

  // Drops the typed text first, as it would otherwise go on covering the new number.
  function set(value: number) {
    setTyped(undefined);
    onCountChanged?.(value);
  }
  // Rounding removes what floating point leaves behind: 1.1 - 1 is 0.10000000000000009 and becomes
  // 0.1. The limits then turn 0.5 - 1 into 0.
  const step = (by: number) => set(Math.min(MOST, Math.max(0, round(qty + by, 2))));

  // At each keystroke, as a field can keep the focus while "Submit" is pressed: what it shows must be what is sent.
  function type(text: string) {
    // A refused entry changes nothing, so the field keeps its former text. The pattern lets an
    // empty text through, which is reported as 0, and "12.", reported as 12, but not a point
    // without a digit before it.
    if (text.length > MOST_CHARACTERS || !/^(\d+\.?\d*)?$/.test(text) || Number(text) >= MOST) return;
    setTyped(text);
    onCountChanged?.(Number(text));
  }

  return (
    <View style={styles.box}>
      <Touchable
        accessibilityLabel={`QuantityDecrementBtn-${id}`}
        accessibilityHint="decrements quantity by one(1)"
        disabled={!canLower}
        hitSlop={8}
        style={styles.step}
        onPress={() => step(-1)}
      >
        <MinusIcon size={18} color={canLower ? Colors.black : Colors.greyButton} />
      </Touchable>
      <Input
        accessibilityLabel="quantityLabelCurrentCount"
        keyboardType="numeric"
        returnKeyType="done"
        selectTextOnFocus
        value={typed ?? (qty < 0 ? '' : String(qty))}
        onChangeText={type}
        onBlur={() => setTyped(undefined)}
        style={styles.field}
      />
      <Text style={styles.unit}>{unit}</Text>
      <Touchable
        accessibilityLabel={`QuantityIncrementBtn-${id}`}
        accessibilityHint="increments quantity by one(1)"
        disabled={!canRaise}
        hitSlop={8}
        style={styles.step}
        onPress={() => step(1)}
      >
        <PlusIcon size={18} color={canRaise ? Colors.black : Colors.greyButton} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minWidth: 120,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: Colors.greyButton,
    borderRadius: 100,
  },
  step: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  field: {
    ...regular(14),
    width: 44,
    height: 30,
    paddingVertical: 0,
    paddingHorizontal: 4,
    textAlign: 'right',
  },
  unit: { ...regular(14), minWidth: 22 },
});
