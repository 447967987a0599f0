/*
 * Lays out a general dialog: an icon, a title, a text, two buttons and a link, from top to bottom,
 * of which only the title is required. It keeps no state, so the caller decides when it is visible
 * and has to hide it in its own handlers. Pressing a button runs its handler and nothing else.
 */
import {
  CenterModal,
  PrimaryButton,
  SecondaryButton,
  shadowMedium,
  Touchable,
} from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { type ModalProps, StyleSheet, Text } from 'react-native';
import { Colors } from './Colors';
import { bold, regular } from './typography';

/** The "accessibility labels" are the buttons' test ids; a screen reader says their texts. */
export interface ItemInfoModalProps {
  /**
   * Hidden unless the caller passes true.
   */
  readonly modalVisible?: boolean;
  /** The system's back key. */
  readonly closeModalFunc?: () => void;
  readonly animationType?: ModalProps['animationType'];
  readonly modalIcon?: ReactNode;
  /**
   * Also serves as the dialog's accessibility label and as the end of its test id, so a changed or
   * translated title changes that id too: "Delete" gives "GenericItemInfoModal-Delete".
   */
  readonly modalTextTitle: string;
  readonly modalText?: string;
  /**
   * Needs handlePrimaryButtonClick as well: with only one of the two, the button is left out
   * rather than shown without a text or an effect. The secondary button and the link follow the
   * same rule.
   */
  readonly primaryButtonText?: string;
  readonly handlePrimaryButtonClick?: () => void;
  readonly primaryButtonAccessibilityLabel?: string;
  readonly secondaryButtonText?: string;
  readonly handleSecondaryButtonClick?: () => void;
  readonly secondaryButtonAccessibilityLabel?: string;
  /**
   * Shown as plain text below the buttons, with a hitSlop of 12 that widens the small area it can
   * be pressed in.
   */
  readonly touchableText?: string;
  readonly handleTouchableClick?: () => void;
  readonly touchableAccessibilityLabel?: string;
}

export function ItemInfoModal({ modalVisible = false, modalTextTitle, ...props }: ItemInfoModalProps) {
  return (
    <CenterModal
      testID={`GenericItemInfoModal-${modalTextTitle}`}
      visible={modalVisible}
      animationType={props.animationType}
      backdropColor={Colors.modalOverlayBackground}
      accessibilityLabel={modalTextTitle}
      onRequestClose={props.closeModalFunc}
      style={styles.panel}
    >
      {props.modalIcon}
      <Text role="heading" style={styles.title}>
        {modalTextTitle}
      </Text>
      {props.modalText ? <Text style={styles.text}>{props.modalText}</Text> : null}
      {props.primaryButtonText && props.handlePrimaryButtonClick ? (
        <PrimaryButton
          small
          testID={props.primaryButtonAccessibilityLabel}
          onPress={props.handlePrimaryButtonClick}
        >
          {props.primaryButtonText}
        </PrimaryButton>
      ) : null}
      {props.secondaryButtonText && props.handleSecondaryButtonClick ? (
        <SecondaryButton
          small
          testID={props.secondaryButtonAccessibilityLabel}
          onPress={props.handleSecondaryButtonClick}
        >
          {props.secondaryButtonText}
        </SecondaryButton>
      ) : null}
      {props.touchableText && props.handleTouchableClick ? (
        <Touchable
          hitSlop={12}
          testID={props.touchableAccessibilityLabel}
          onPress={props.handleTouchableClick}
        >
          <Text style={styles.link}>{props.touchableText}</Text>
        </Touchable>
      ) : null}
    </CenterModal>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...shadowMedium,
    width: '92%',
    marginHorizontal: 0,
    alignItems: 'center',
    gap: 15,
    paddingVertical: 24,
    paddingHorizontal: 12,
  },
  title: { ...bold(18, 24), textAlign: 'center' },
  text: { ...regular(14, 20), width: '80%', textAlign: 'center' },
  link: { ...bold(14, 20, Colors.black), opacity: 0.54 },
});
