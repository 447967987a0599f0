/*
 * Makes underlined text pressable by putting it inside a `PressArea`.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { TARNEL_REGULAR } from '../constants';
import { PressArea, type PressAreaProps } from './PressArea';

interface TextLinkProps extends PressAreaProps {
  readonly textStyle?: StyleProp<TextStyle>;
}

export function TextLink({ textStyle, children, ...rest }: TextLinkProps) {
  // The reach of 12 comes before the caller's props, so that a caller can set another; `textStyle`
  // likewise overrides the text.
  return (
    <PressArea hitSlop={12} {...rest}>
      <Text style={[styles.text, textStyle]}>{children}</Text>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: TARNEL_REGULAR, fontSize: 14, textDecorationLine: 'underline' },
});
