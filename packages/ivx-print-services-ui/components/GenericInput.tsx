/*
 * Draws a labelled text field that checks its text on each change. The field holds the text
 * itself; its owner hears of it twice, first raw through onChangeText and then, if it is not
 * empty, as the validator judged it through onEditingComplete. The same validator runs again while
 * drawing, to choose the colour and to show the error.
 */
import { FontIcon } from '@velmora/ui-components';
import { Body, getFont, Input } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, Constants } from '../constants';

interface Props {
  readonly label?: string;
  /** What it starts with. */
  readonly textValue?: string;
  /** Without it no text is valid. */
  readonly validator?: (text: string) => boolean;
  readonly errorMsg?: string;
  readonly width?: number;
  readonly onChangeText?: (text: string) => void;
  /** Tells each text that is valid, and an empty one for any other. */
  readonly onEditingComplete?: (text: string) => void;
  readonly testID?: string;
}

export function GenericInput({
  label = Constants.enterText,
  textValue = '',
  validator = () => false,
  errorMsg = Constants.invalidInput,
  width = 200,
  onChangeText,
  onEditingComplete,
  testID,
}: Props) {
  // Read from textValue when the field is mounted and not after that, so an owner may hand back
  // what was typed without disturbing the field.
  const [text, setText] = useState(textValue);
  const [isFocused, setFocused] = useState(false);
  // An empty field is not an error, so a newly opened one shows no warning before anything is
  // typed.
  const isInvalid = text !== '' && !validator(text);
  const color = isInvalid ? Colors.invalid : Colors.valid;

  // With the default validator, typing "a" calls onChangeText with "a" and onEditingComplete with
  // an empty text.
  function change(typed: string) {
    setText(typed);
    onChangeText?.(typed);
    if (typed) onEditingComplete?.(validator(typed) ? typed : '');
  }

  return (
    <View style={[styles.field, { width }]}>
      <Body style={[styles.label, isFocused && styles.raisedLabel]}>{label}</Body>
      <Input
        takesScans
        accessibilityLabel={label.trim()}
        testID={testID}
        value={text}
        maxLength={12}
        autoFocus
        autoCapitalize="characters"
        autoCorrect={false}
        spellCheck={false}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onChangeText={change}
        style={[styles.input, { borderBottomColor: color }]}
      />
      {isInvalid && (
        <View style={styles.error} aria-live="polite">
          <FontIcon name="warning-circle-red" size={16} color={color} />
          <Body style={{ color }}>{errorMsg}</Body>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { maxWidth: '100%' },
  label: { fontSize: 14, color: Colors.valid },
  raisedLabel: { fontSize: 12, top: -4 },
  input: {
    ...getFont(),
    fontSize: 18,
    minHeight: 44,
    paddingHorizontal: 4,
    borderBottomWidth: 1.5,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  error: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
});
