/*
 * Makes underlined text pressable, with a touch area 14 larger on each side. The caller's props
 * are spread last, so they can replace these defaults.
 */
import { Body, Touchable, type TouchableProps } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';

export function TextLink({ children, ...others }: TouchableProps) {
  return (
    <Touchable hitSlop={14} pressedStyle={styles.pressed} {...others}>
      <Body style={styles.text}>{children}</Body>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.5 },
});
