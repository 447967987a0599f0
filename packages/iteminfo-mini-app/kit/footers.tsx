/*
 * The parts of a bar at the bottom of a screen: the bar itself, a tab with free content, and a
 * button with its label under its content. Tabs and buttons share the bar's width evenly, and none
 * of them knows which is active.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from './Colors';
import { regular } from './typography';

interface PressableProps {
  readonly onPress?: () => void;
  readonly children?: ReactNode;
}

export const Footer = ({ children }: { readonly children?: ReactNode }) => (
  <View testID="footer" style={styles.footer}>
    {children}
  </View>
);

interface FooterTabProps extends PressableProps {
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * The label ends in two spaces and "tab", as in "FooterTab  tab"; whatever looks a tab up by its
 * label must match both spaces. The arrow function keeps the press event from the handler and
 * makes a missing handler harmless.
 */
export const FooterTab = ({ accessibilityLabel = 'FooterTab', style, onPress, children }: FooterTabProps) => (
  <Touchable
    testID="footer-tab"
    accessibilityLabel={`${accessibilityLabel}  tab`}
    style={[styles.tab, style]}
    onPress={() => onPress?.()}
  >
    {children}
  </Touchable>
);

export const DrawerFooterButton = ({
  label,
  onPress,
  children,
}: PressableProps & { readonly label: string }) => (
  <Touchable
    testID="drawer-footer-button"
    accessibilityLabel={`DrawerFooter ${label}`}
    style={styles.button}
    onPress={() => onPress?.()}
  >
    {children}
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

/**
 * The footer takes 8.5% of its parent but at least 60: a parent of 800 gives 68, while one of 600
 * would give 51 and so gets 60.
 */
const styles = StyleSheet.create({
  footer: {
    height: '8.5%',
    minHeight: 60,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: Colors.white,
    boxShadow: '0 -3px 4px rgba(0, 0, 0, 0.2)',
  },
  tab: {
    flex: 1,
    width: '20%',
    height: '90%',
    paddingVertical: '1%',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: { flex: 1, width: 64, height: 54, margin: '2%', alignItems: 'center', justifyContent: 'center' },
  label: { ...regular(10), textAlign: 'center' },
});
