import { type TypedText, useTypedText } from '@velmora/platform/scanKeys';
import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export interface InputProps extends TextInputProps, TypedText {
  readonly ref?: Ref<TextInput>;
}

/** The bare text field, for a look of one's own. Codes that are scanned into it are no text: no form knows of them. */
export const Input = (props: InputProps) => <TextInput {...useTypedText(props)} />;
