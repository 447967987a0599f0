/*
 * Draws a pressable column with a picture in a round holder and a label under it. The picture, the
 * text and the action all come from the caller. Image and label are kept out of the exported props
 * type, so a wrapper that fixes those two can still pass the rest on.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ImageName } from '../images';
import { colors, metrics } from '../theme';
import { Picture } from './Picture';

export interface ShortcutProps {
  readonly testID?: string;
  readonly style?: StyleProp<ViewStyle>;
  /**
   * Without a handler the button still fades when pressed and then does nothing. The handler is
   * called without the press event.
   */
  readonly onPress?: () => void;
}

/** A round button with its label below, for the Me tab. */
export function Shortcut({
  image,
  label,
  testID,
  style,
  onPress,
}: ShortcutProps & { readonly image: ImageName; readonly label: string }) {
  return (
    <Touchable
      testID={testID}
      style={[styles.button, style]}
      pressedStyle={styles.pressed}
      onPress={() => onPress?.()}
    >
      <View style={styles.holder}>
        <Picture name={image} />
      </View>
      <Body style={styles.label}>{label}</Body>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: metrics.margins.base },
  pressed: { opacity: 0.5 },
  holder: {
    padding: metrics.margins.large,
    borderRadius: metrics.radius.circle,
    backgroundColor: colors.warningBoxBackground,
  },
  label: { maxWidth: 90, textAlign: 'center', color: colors.headerText },
});
