/*
 * A decimal text field whose label slides above it when the field is focused or filled. The text
 * belongs to the parent, while focus is kept here. Focus and text together set a target of 0 or 1,
 * and one animated position moving towards it drives the label's place, size and colour.
 */
import { ColorScale, getFont, Input } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { testId } from '../constants';

const { gray, black } = ColorScale;
const MOST_CHARACTERS = 8;

interface FloatingInputProps {
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  /** The label, which rises when the field is focused or holds text. */
  readonly uom: string;
}

export function FloatingInput({ uom, value, onChangeText }: FloatingInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  // The text '0' is not empty, so it raises the label too.
  const toValue = isFocused || value ? 1 : 0;
  // Created once, at its resting place, so a field that starts filled shows no movement.
  const [position] = useState(() => new Animated.Value(toValue));

  useEffect(() => {
    // The native driver cannot animate `top` or `fontSize`, so this runs in JavaScript.
    const rise = Animated.timing(position, { toValue, duration: 200, useNativeDriver: false });
    rise.start();
    return () => rise.stop();
  }, [position, toValue]);

  function type(text: string) {
    // Longer text is dropped whole, not cut: eight characters pass, and a pasted nine leave the
    // value unchanged.
    if (text.length <= MOST_CHARACTERS) onChangeText(text);
  }

  // Halfway, at 0.5, the label sits at 14 with a size of 15.
  const between = (outputRange: number[] | string[]) =>
    position.interpolate({ inputRange: [0, 1], outputRange });
  // Without focus both ends are grey, so a filled field at rest keeps a raised grey label.
  const color = between([gray[100], isFocused ? black : gray[100]]);

  return (
    <View {...testId('floatingInputComponent')} style={styles.box}>
      <Animated.Text
        aria-hidden
        style={[styles.label, { top: between([28, 0]), fontSize: between([16, 14]), color }]}
      >
        {uom}
      </Animated.Text>
      <Input
        {...testId('floatingInputTxt')}
        accessibilityLabel={uom}
        keyboardType="decimal-pad"
        returnKeyType="done"
        selectTextOnFocus
        value={value}
        onChangeText={type}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.field, isFocused && styles.focused]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 150, paddingTop: 18 },
  label: { ...getFont(), position: 'absolute', right: 0, pointerEvents: 'none' },
  field: {
    ...getFont(),
    height: 40,
    padding: 0,
    fontSize: 16,
    textAlign: 'right',
    color: black,
    borderBottomWidth: 1,
    borderBottomColor: gray[50],
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  focused: { borderBottomWidth: 2, borderBottomColor: black },
});
