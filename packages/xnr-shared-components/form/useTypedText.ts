import { useScanUndo } from '@velmora/platform/scanKeys';
import type { TextInputProps } from 'react-native';
import { isWeb } from '../theme/values';

interface TypedText extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onSubmitEditing'> {
  readonly onTextChange?: (text: string) => void;
}

const countLines = (text: string) => text.split('\n').length;

/** What a field hears of its keys: on phones without the codes that a scanner types into it. Browsers sort them out before. */
export function useTypedText(
  { value, onChangeText, onTextChange = onChangeText, onSubmitEditing }: TypedText,
  takesScans: boolean,
) {
  const scanUndo = useScanUndo(value ?? '', text => onTextChange?.(text));
  if (isWeb || takesScans || value === undefined) return { onChangeText: onTextChange, onSubmitEditing };

  const typed: Pick<TextInputProps, 'onChangeText' | 'onSubmitEditing'> = {
    onChangeText(text) {
      // In a field of several lines the Enter that closes a code is a character.
      const isEnter = countLines(text) > countLines(value);
      if (isEnter && scanUndo.onSubmitEditing()) return;
      if (!isEnter) scanUndo.noteKey();
      onTextChange?.(text);
    },
    onSubmitEditing(event) {
      if (!scanUndo.onSubmitEditing()) onSubmitEditing?.(event);
    },
  };
  return typed;
}
