/*
 * Draws one pressable entry of the menu, with an icon in a circle above its label.
 */
import { Subheader2, Touchable } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

interface MenuEntryProps {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onPress: () => void;
  readonly testID: string;
}

/**
 * `button` is whatever remains of the props, here `onPress` and `testID`. A prop added later also
 * reaches `Touchable` unless it is taken out by name.
 */
export function MenuEntry({ icon, label, ...button }: MenuEntryProps) {
  return (
    <Touchable {...button} accessibilityLabel={label} style={styles.entry} pressedStyle={styles.pressed}>
      <View style={styles.circle}>{icon}</View>
      <Subheader2 style={styles.label}>{label}</Subheader2>
    </Touchable>
  );
}

/**
 * With the menu's icons of 24, the circle is 24 + 2 × 20 = 64 wide, and the radius of 32 is half
 * of that. Another icon size or padding needs another radius to stay round.
 */
const styles = StyleSheet.create({
  entry: { alignItems: 'center', gap: 8, padding: 16, borderRadius: 8 },
  pressed: { backgroundColor: colors.pressed },
  circle: { padding: 20, borderRadius: 32, backgroundColor: colors.highlight },
  label: { textAlign: 'center' },
});
