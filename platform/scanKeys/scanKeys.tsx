import { type RefObject, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { codes } from './codes';
import { getFocusedField, hideFocus } from './focusedField';
import type { ScanKeys } from './types';

const FOCUS_CHECK_MS = 400;
const CLEAR_AFTER_MS = 100;

export const scanKeys: ScanKeys = { listen: codes.listen };

type Field = RefObject<TextInput | null>;

/** One in each open window. The last is the topmost's. */
const fields: Field[] = [];

/** Phones give keys only to what has the focus. This field shows no keyboard, so what reaches it was scanned. */
function HiddenField({ field }: { readonly field: Field }) {
  const hasKeys = useRef(false);

  useEffect(() => {
    // A window may open with a field that takes the focus, which is known a moment later.
    let wasFree = field === fields[0];
    // No event tells that another field has given up the focus. One in a web page has it unseen, until a moment
    // later the keyboard comes up.
    const takeFreeFocus = () => {
      const isOurs = field === fields.at(-1) && !hasKeys.current;
      const isFree = isOurs && !getFocusedField() && !Keyboard.isVisible();
      if (isFree && wasFree) field.current?.focus();
      hideFocus(field.current);
      wasFree = isFree;
    };
    takeFreeFocus();
    const check = setInterval(takeFreeFocus, FOCUS_CHECK_MS);
    return () => clearInterval(check);
  }, [field]);

  // The field refuses to be cleared once the next keys have come. Then it keeps the codes that were sent.
  const sent = useRef('');
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);

  function change(text: string) {
    clearTimeout(clearing.current);
    const wasCleared = text === sent.current || !text.startsWith(sent.current);
    if (wasCleared) sent.current = '';
  }

  function send(text: string) {
    const code = text.slice(sent.current.length);
    sent.current = text;
    clearing.current = setTimeout(() => field.current?.clear(), CLEAR_AFTER_MS);
    if (code) codes.send(code);
  }

  return (
    <TextInput
      ref={field}
      showSoftInputOnFocus={false}
      submitBehavior="submit"
      autoCapitalize="none"
      autoCorrect={false}
      caretHidden
      aria-hidden
      style={styles.unseen}
      onFocus={() => {
        hasKeys.current = true;
        hideFocus(field.current);
      }}
      onBlur={() => {
        hasKeys.current = false;
      }}
      onChangeText={change}
      onSubmitEditing={({ nativeEvent }) => send(nativeEvent.text)}
    />
  );
}

/**
 * The first views of each window. To the first that can have the focus Android gives the keys that nobody else takes,
 * and there Enter would press a button. So one stays when the field goes, for the focus is passed on at once.
 */
export function ScanKeysField() {
  const field = useRef<TextInput>(null);
  const isListening = useSyncExternalStore(codes.onListeningChange, codes.hasListener);

  useLayoutEffect(() => {
    fields.push(field);
    return () => void fields.splice(fields.indexOf(field), 1);
  }, []);

  return (
    <>
      {isListening && <HiddenField field={field} />}
      <View focusable aria-hidden style={styles.unseen} />
    </>
  );
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
