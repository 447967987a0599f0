/*
 * Puts a label above a multiline text field and names the field by it for screen readers. The
 * caller's props come last and override these defaults.
 */
import { Subheader2, TextField, type TextFieldProps } from '@velmora/xnr-shared-components';
import { View } from 'react-native';

interface CommentBoxProps extends TextFieldProps {
  readonly label: string;
}

export function CommentBox({ label, ...field }: CommentBoxProps) {
  return (
    <View>
      <Subheader2>{label}</Subheader2>
      <TextField multiline textAlignVertical="top" accessibilityLabel={label} {...field} />
    </View>
  );
}
