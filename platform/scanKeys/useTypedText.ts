import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, type TextInputProps } from 'react-native';
import { codes } from './codes';
import { createRecogniser, type Keystroke } from './recogniser';
import type { TypedText } from './types';

/** After this pause a burst was no scan, but a word from the keyboard's suggestions or a paste. */
const BURST_ENDS_AFTER_MS = 150;
/** For this long a field may go on with a text that its owner has changed meanwhile. */
const FIELD_LAG_MS = 500;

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

/** The text with a key that was entered before the field had taken over `shown` in place of what it held. */
function withLateKey(held: string, shown: string, text: string) {
  const { entered, end } = findEntry(held, text);
  if (entered.length !== 1 || findEntry(shown, text).entered.length < 2) return text;
  const at = Math.max(0, shown.length - (text.length - end));
  return shown.slice(0, at) + entered + shown.slice(at);
}

/** As the platform's own limit does, which would hide the end of a code: what is too much of an entry is left out. */
function limited(before: string, after: string, maxLength = Number.POSITIVE_INFINITY) {
  const excess = Math.max(0, after.length - maxLength);
  const { end } = findEntry(before, after);
  return after.slice(0, Math.max(0, end - excess)) + after.slice(end);
}

interface Entry {
  /** The text of a field whose owner gives none. */
  readonly own: string;
  readonly burst?: string;
}

/**
 * The properties of a text field, which on a phone gets the scanner's keys while it has the focus. Its owner hears of
 * what people type, and the mini apps that listen hear of the codes.
 */
export function useTypedText<Props extends TypedText>({ takesScans, maxLength, ...field }: Props) {
  const [recognise] = useState(createRecogniser);
  /** `burst` is the text with keys that no hand types so fast, of which its owner has not heard yet. */
  const [{ own, burst }, setEntry] = useState<Entry>({ own: field.defaultValue ?? '' });
  const value = field.value ?? own;
  const burstEnd = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(value);
  const draft = useRef(value);
  const last = useRef({ text: value, at: 0 });
  /** A busy app hears of a person's keys all at once, so their own time counts. */
  const enteredAt = useRef<number>(undefined);

  useLayoutEffect(() => {
    shown.current = burst ?? value;
  });
  useLayoutEffect(() => () => clearTimeout(burstEnd.current), []);

  function tellOwner(text: string) {
    clearTimeout(burstEnd.current);
    burstEnd.current = undefined;
    const typed = limited(value, text, maxLength);
    // A new record renders the field also when its owner refuses the text.
    setEntry({ own: typed });
    field.onChangeText?.(typed);
  }

  // The platform would take the focus away at a scan's Enter too, and the next scan would go nowhere.
  const { multiline, submitBehavior = multiline ? 'newline' : 'blurAndSubmit' } = field;
  const blurs = submitBehavior === 'blurAndSubmit';

  const keepsScans = () => takesScans && !codes.hasListener();

  function press(key: string, at = Date.now()) {
    const stroke = recognise(key, at);
    if (stroke.startsCode) draft.current = shown.current;
    return stroke;
  }

  /** Takes out the scan that an Enter has closed, if it has. */
  function takeScan({ code }: Keystroke) {
    if (keepsScans() || (!code && !burstEnd.current)) return false;
    shown.current = draft.current;
    tellOwner(draft.current);
    if (code) codes.send(code);
    return true;
  }

  const typed: Pick<TextInputProps, 'onChange' | 'onChangeText' | 'onSubmitEditing'> = {
    onChange(event) {
      enteredAt.current = event.timeStamp;
      field.onChange?.(event);
    },
    onChangeText(reported) {
      const at = enteredAt.current ?? Date.now();
      const isSoon = at - last.current.at < FIELD_LAG_MS;
      const text = isSoon ? withLateKey(last.current.text, shown.current, reported) : reported;
      last.current = { text: reported, at };

      const { entered } = findEntry(shown.current, text);
      const isKey = entered.length === 1;
      let isBurst = false;
      if (entered === '\n') {
        // In a field of several lines the Enter that closes a code is a character.
        if (takeScan(press('Enter', at))) return;
      } else {
        // Some scanners enter their digits all at once, as the keyboard does with a word that it completes.
        for (const key of isKey || /^\d+$/.test(entered) ? entered : [''])
          isBurst = press(key, at).fastGaps > 1 && isKey;
      }
      shown.current = text;
      if (!isBurst || keepsScans()) return tellOwner(text);
      setEntry({ own, burst: text });
      clearTimeout(burstEnd.current);
      burstEnd.current = setTimeout(() => tellOwner(shown.current), BURST_ENDS_AFTER_MS);
    },
    onSubmitEditing(event) {
      if (takeScan(press('Enter', event?.timeStamp))) return;
      if (blurs) Keyboard.dismiss();
      field.onSubmitEditing?.(event);
    },
  };
  return { ...field, submitBehavior: blurs ? 'submit' : submitBehavior, value: burst ?? value, ...typed };
}
