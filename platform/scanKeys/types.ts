import type { TextInputProps } from 'react-native';

/** The codes of a scanner that acts as a keyboard. A scan presses nothing, and leaves no text in a field. */
export interface ScanKeys {
  /** Returns the way to stop. */
  listen(onCode: (code: string) => void): () => void;
}

/** What a text field needs to be without scans. */
export interface TypedText
  extends Pick<
    TextInputProps,
    | 'value'
    | 'defaultValue'
    | 'maxLength'
    | 'multiline'
    | 'submitBehavior'
    | 'onChange'
    | 'onChangeText'
    | 'onSubmitEditing'
  > {
  /** The field asks for a code: it keeps the scans that no mini app listens for. */
  readonly takesScans?: boolean;
}
