/*
 * Draws a round button that takes its content as children. A string is set in the button's own
 * label style; other content, such as an icon, is rendered as it is.
 */
import { StyleSheet } from 'react-native';
import { ColorScale } from '../theme/ColorScale';
import { shadowMedium } from '../theme/shadows';
import { ROUND } from '../theme/styles';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';

/** A round action button over the screen, with an icon or a text. Its owner places it through `style`. */
export function FloatingButton({ style, children, ...others }: TouchableProps) {
  // `pressedStyle` comes before the spread, so a caller may replace it. The caller's `style` comes
  // last and wins even over the disabled colour.
  return (
    <Touchable
      pressedStyle={styles.pressed}
      {...others}
      style={[styles.button, others.disabled && styles.disabled, style]}
    >
      {typeof children === 'string' ? <Body style={styles.label}>{children}</Body> : children}
    </Touchable>
  );
}

/**
 * 56 is the least size, not a fixed one: a longer label widens the button, and the radius keeps
 * its ends round.
 */
const styles = StyleSheet.create({
  button: {
    ...shadowMedium,
    minWidth: 56,
    minHeight: 56,
    borderRadius: ROUND,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    backgroundColor: ColorScale.blue[100],
  },
  pressed: { backgroundColor: ColorScale.blue[160] },
  disabled: { backgroundColor: ColorScale.gray[50] },
  label: { color: ColorScale.white, fontWeight: 'bold', fontSize: 16, marginHorizontal: 20 },
});
