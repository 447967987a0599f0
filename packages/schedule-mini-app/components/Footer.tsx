/*
 * Sets its children in a padded white bar with a line above. It does not position itself, so a
 * screen must place it last.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../theme';

/** The buttons at the foot of a screen. */
export const Footer = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.footer}>{children}</View>
);

const styles = StyleSheet.create({
  footer: {
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: Colors.SilverGray,
    backgroundColor: Colors.White,
  },
});
