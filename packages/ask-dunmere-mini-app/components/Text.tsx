import { Text as PlainText, StyleSheet, type TextProps } from 'react-native';
import { Colors, Fonts } from '../theme';

interface Props extends TextProps {
  readonly size?: keyof typeof Fonts.size;
  readonly color?: string;
  readonly bold?: boolean;
  readonly underline?: boolean;
  readonly align?: 'center' | 'right';
}

/** Text in the assistant's typeface: 14 points in the grey of the messages, or darker when bold. */
export function Text({ size = 'medium', bold, color, underline, align, style, ...others }: Props) {
  const look = {
    fontSize: Fonts.size[size],
    lineHeight: Math.round(Fonts.size[size] * 1.4),
    color: color ?? (bold ? Colors.gray2e2 : Colors.chat.messageText),
    textAlign: align,
  };
  return (
    <PlainText
      {...others}
      style={[bold ? styles.bold : styles.regular, underline && styles.underline, look, style]}
    />
  );
}

/** Bold words inside a `Text`, whose size and colour they keep. */
export const Bold = ({ style, ...others }: TextProps) => (
  <PlainText {...others} style={[styles.bold, style]} />
);

const styles = StyleSheet.create({
  regular: { fontFamily: Fonts.type.base },
  bold: { fontFamily: Fonts.type.bold },
  underline: { textDecorationLine: 'underline' },
});
