/*
 * Shows a centered card with a title, a scrolling body and up to two buttons. The open state lives
 * in useSelfClosing, which starts from the caller's visible and hands back the close function used
 * by the backdrop and by close requests. The action buttons sit outside the scroll area and run
 * just the caller's handlers, so pressing one does not close the card by itself.
 */
import { PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { CenterModal } from '@velmora/xnr-shared-components/CenterModal';
import { useSelfClosing } from '@velmora/xnr-shared-components/useSelfClosing';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { Gray160, TARNEL_BOLD, TARNEL_REGULAR } from '../constants';

/**
 * The card calls onPress without arguments, so the handler gets no press event.
 */
interface ModalButton {
  readonly title: string;
  readonly onPress: () => void;
  readonly testID?: string;
}

export interface ModalProps {
  /** After a close the card shows again only when this changes. */
  readonly visible?: boolean;
  readonly title?: string;
  /**
   * Plain text for the body, used when contentComponent is absent.
   */
  readonly content?: string;
  /**
   * Called as a plain function during the card's render, not mounted as a component, so hooks
   * inside it would count as the card's own.
   */
  readonly contentComponent?: () => ReactNode;
  /**
   * Draws the close glyph and lets a close request through.
   */
  readonly allowClosing?: boolean;
  /**
   * Lets a press on the backdrop close the card. On its own it also accepts close requests, but
   * draws no glyph. With neither flag set, the card goes when the caller changes visible.
   */
  readonly backdropClose?: boolean;
  readonly primaryButton?: ModalButton;
  readonly secondaryButton?: ModalButton;
  readonly onClose?: () => void;
  /** Called once the card has gone, so a sheet may open from it. */
  readonly onModalHide?: () => void;
  readonly testID?: string;
}

/** A card in the middle of the screen. */
export function Modal({
  visible = false,
  title = '',
  content,
  contentComponent,
  allowClosing,
  backdropClose,
  primaryButton,
  secondaryButton,
  onClose,
  onModalHide,
  testID = 'modal-popup',
}: ModalProps) {
  // isOpen, not visible, drives the card, so it can go while the caller still passes true.
  const [isOpen, close] = useSelfClosing(visible, onClose);
  return (
    <CenterModal
      visible={isOpen}
      title={title}
      titleStyle={styles.title}
      closeButton={allowClosing && { icon: <FontIcon name="close" color="black" />, style: styles.close }}
      testID={testID}
      onDismiss={onModalHide}
      onBackdropPress={backdropClose ? close : undefined}
      onRequestClose={allowClosing || backdropClose ? close : undefined}
      style={styles.card}
    >
      <ScrollView alwaysBounceVertical={false} style={styles.body}>
        {contentComponent ? contentComponent() : <ModalText>{content}</ModalText>}
      </ScrollView>
      {(primaryButton || secondaryButton) && (
        <View style={styles.actions}>
          {secondaryButton && (
            <SecondaryButton testID={secondaryButton.testID} onPress={() => secondaryButton.onPress()}>
              {secondaryButton.title}
            </SecondaryButton>
          )}
          {primaryButton && (
            <PrimaryButton testID={primaryButton.testID} onPress={() => primaryButton.onPress()}>
              {primaryButton.title}
            </PrimaryButton>
          )}
        </View>
      )}
    </CenterModal>
  );
}

/**
 * The body style of the card, also exported for callers that build their own content through
 * contentComponent.
 */
export function ModalText({ children }: { readonly children: ReactNode }) {
  return <Text style={styles.content}>{children}</Text>;
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { fontFamily: TARNEL_BOLD, fontSize: 20, color: Gray160 },
  close: { marginTop: -10.5, marginLeft: -4 }, // In the middle of the title's first line
  // With large text on a small screen the body scrolls, so that the way out stays in view.
  body: { flexGrow: 0 },
  content: { fontFamily: TARNEL_REGULAR, fontSize: 14, lineHeight: 20, color: Gray160 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 4 },
});
