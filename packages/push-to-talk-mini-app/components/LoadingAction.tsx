/*
 * Shows a text, or a small spinner in its place while `isLoading` is true. Only one of them is
 * mounted at a time, and each has its own style.
 */
import { Spinner } from '@velmora/xnr-shared-components';
import { type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native';

interface Props {
  readonly isLoading: boolean;
  readonly text: string;
  readonly textStyles?: StyleProp<TextStyle>;
  readonly spinnerStyles?: StyleProp<ViewStyle>;
}

/** A label that gives way to a spinner. */
export const LoadingAction = ({ isLoading, text, textStyles, spinnerStyles }: Props) =>
  isLoading ? <Spinner small animated style={spinnerStyles} /> : <Text style={textStyles}>{text}</Text>;
