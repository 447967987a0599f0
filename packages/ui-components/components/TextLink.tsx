import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { TARNEL_REGULAR } from '../constants';
import { Touchable, type TouchableProps } from './Touchable';

interface TextLinkProps extends TouchableProps {
  readonly textStyle?: StyleProp<TextStyle>;
}

export function TextLink({ textStyle, children, ...rest }: TextLinkProps) {
  return (
    <Touchable reach={12} {...rest}>
      <Text style={[styles.text, textStyle]}>{children}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: TARNEL_REGULAR, fontSize: 14, textDecorationLine: 'underline' },
});
