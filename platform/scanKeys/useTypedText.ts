import { useLayoutEffect, useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { codes } from './codes';
import { createRecogniser } from './recogniser';
import type { TypedText } from './types';

/** After this pause a burst was no scan, but a word from the keyboard's suggestions or a paste. */
const BURST_ENDS_AFTER_MS = 150;

/** What was entered where the first text differs from the second, and where that ends. */
function findEntry(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same++;
  const end = after.length - same;
  return { entered: after.slice(start, end), end };
}

/** As the platform's own limit does, which would hide the end of a code: what is too much of an entry is left out. */
function limited(before: string, after: string, maxLength = Number.POSITIVE_INFINITY) {
  const excess = Math.max(0, after.length - maxLength);
  const { end } = findEntry(before, after);
  return after.slice(0, Math.max(0, end - excess)) + after.slice(end);
}

/**
 * The properties of a text field, which on a phone gets the scanner's keys while it has the focus. Its owner hears of
 * what people type, and the mini apps that listen hear of the codes.
 */
export function useTypedText<Props extends TypedText>({ takesScans, maxLength, ...field }: Props) {
  const { value = '', onChangeText, onSubmitEditing } = field;
  const [recognise] = useState(createRecogniser);
  /** The text with keys that no hand types so fast. Its owner has not heard of it yet. */
  const [burst, setBurst] = useState<string>();
  const burstEnd = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(value);
  const draft = useRef(value);

  useLayoutEffect(() => {
    shown.current = burst ?? value;
  });
  useLayoutEffect(() => () => clearTimeout(burstEnd.current), []);

  function tellOwner(text: string) {
    clearTimeout(burstEnd.current);
    burstEnd.current = undefined;
    setBurst(undefined);
    onChangeText?.(limited(value, text, maxLength));
  }

  const keepsScans = () => takesScans && !codes.hasListener();

  /** The text without the scan that this Enter closes, if it does. */
  function takeScan() {
    const { code } = recognise('Enter', Date.now());
    if (keepsScans() || (!code && !burstEnd.current)) return false;
    tellOwner(draft.current);
    if (code) codes.send(code);
    return true;
  }

  const typed: Pick<TextInputProps, 'onChangeText' | 'onSubmitEditing'> = {
    onChangeText(text) {
      const { entered } = findEntry(shown.current, text);
      // In a field of several lines the Enter that closes a code is a character.
      if (entered === '\n' && takeScan()) return;

      const isKey = entered.length === 1;
      let isBurst = false;
      // Some scanners enter their digits all at once, as the keyboard does with a word that it completes.
      for (const key of isKey || /^\d+$/.test(entered) ? entered : ['']) {
        const { startsCode, fastGaps } = recognise(key, Date.now());
        if (startsCode) draft.current = shown.current;
        isBurst = isKey && fastGaps > 1;
      }
      shown.current = text;
      if (!isBurst || keepsScans()) return tellOwner(text);
      setBurst(text);
      clearTimeout(burstEnd.current);
      burstEnd.current = setTimeout(() => tellOwner(shown.current), BURST_ENDS_AFTER_MS);
    },
    onSubmitEditing(event) {
      if (!takeScan()) onSubmitEditing?.(event);
    },
  };
  return { ...field, value: burst ?? field.value, ...typed };
}
