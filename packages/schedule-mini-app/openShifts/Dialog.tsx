/*
 * Draws a modal card with an optional title, the caller's content and two buttons, the secondary
 * one first. `useSelfClosing` turns `visible` into the state that is really shown and supplies the
 * `close` used for the backdrop and the "back" request. The buttons go past that state, so their
 * handlers have to change `visible` if a press should also close the card.
 */
import {
  CenterModal,
  PrimaryButton,
  SecondaryButton,
  typeScale,
  useSelfClosing,
} from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ApplicationStyles } from '../theme';

interface Props {
  /** After a close the card shows again only when this changes. */
  readonly visible?: boolean;
  /**
   * An empty title is passed on as undefined, the same as a missing one.
   */
  readonly title?: string;
  readonly closeIcon?: boolean;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly bodyStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the card's own style, so it can override the width of 80% or the gap.
   */
  readonly cardStyle?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
  readonly primaryButtonText: string;
  readonly primaryButtonPress: () => void;
  readonly secondaryButtonText: string;
  readonly secondaryButtonPress: () => void;
  /** The close icon, the backdrop or "back". The buttons only call their own functions. */
  readonly onClose?: () => void;
}

export function Dialog({ visible = true, title, closeIcon, onClose, ...props }: Props) {
  const [isOpen, close] = useSelfClosing(visible, onClose);
  return (
    <CenterModal
      visible={isOpen}
      title={title || undefined}
      titleStyle={[typeScale.text.display2, props.titleStyle]}
      closeButton={closeIcon && { style: styles.close }}
      onBackdropPress={close}
      onRequestClose={close}
      style={[styles.card, props.cardStyle]}
    >
      <View style={props.bodyStyle}>{props.children}</View>
      <View style={styles.buttons}>
        <SecondaryButton onPress={props.secondaryButtonPress}>{props.secondaryButtonText}</SecondaryButton>
        <PrimaryButton onPress={props.primaryButtonPress}>{props.primaryButtonText}</PrimaryButton>
      </View>
    </CenterModal>
  );
}

/**
 * Long translated labels may not fit side by side; the buttons then wrap onto a second line and
 * stay at the right.
 */
const styles = StyleSheet.create({
  card: { ...ApplicationStyles.card, width: '80%', gap: 16 },
  close: { margin: -5, marginLeft: -13 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 8 },
});
