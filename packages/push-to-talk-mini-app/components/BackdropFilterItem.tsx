/*
 * Draws a row with a labelled checkbox and optional content at its end. The checked state belongs
 * to the caller, which is told of a press and has to pass the new value back.
 */
import { CheckboxItem } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

export interface BackdropFilterItemProps {
  readonly text: string;
  readonly isSelected?: boolean;
  /**
   * Left out, it counts as false: the row is dimmed and its checkbox disabled, so a usable row has
   * to pass `true`.
   */
  readonly enabled?: boolean;
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
  /**
   * For the checkbox within the row, while `style` is for the row itself.
   */
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  /** At the end of the row. */
  readonly children?: ReactNode;
}

/** One choice of several. */
export function BackdropFilterItem({ text, isSelected, enabled, onPress, ...look }: BackdropFilterItemProps) {
  return (
    <View style={[styles.row, !enabled && styles.disabled, look.style]}>
      <CheckboxItem
        label={<Text style={look.textStyle}>{text}</Text>}
        value={isSelected}
        disabled={!enabled}
        onChange={onPress}
        style={[styles.choice, look.containerStyle]}
      />
      {look.children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabled: { opacity: 0.5 },
  choice: { flex: 1, paddingHorizontal: 0 },
});
