import type { TextInput } from 'react-native';

type Field = TextInput | null;

interface TextInputState {
  currentlyFocusedInput(): Field;
  isTextInput(field: Field): boolean;
  blurInput(field: Field): void;
}

// By its path: by the package's name, every development build would start with a warning about a deep import.
const state: TextInputState =
  require('../../node_modules/react-native/Libraries/Components/TextInput/TextInputState').default;

/** The text field that has the focus. React Native goes on naming one that was taken away with it. */
export function getFocusedField() {
  const field = state.currentlyFocusedInput();
  return state.isTextInput(field) ? field : null;
}

/**
 * React Native then takes no field for focused, although this one gets the keys. Otherwise, before Android 11, each
 * press in a scrolling page would only close a keyboard that is not there.
 */
export const hideFocus = (field: Field) => state.blurInput(field);
