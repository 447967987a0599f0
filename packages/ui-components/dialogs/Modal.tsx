import { PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { Gray160, TARNEL_BOLD, TARNEL_REGULAR, White } from '../constants';
import { useTexts } from '../texts';
import { Backdrop } from './Backdrop';
import { FadingModal } from './FadingModal';

interface ModalButton {
  readonly title: string;
  readonly onPress: () => void;
}

export interface ModalProps {
  /** After a close the card shows again only when this changes. */
  readonly visible?: boolean;
  readonly title?: string;
  readonly content?: string;
  readonly contentComponent?: () => ReactNode;
  readonly allowClosing?: boolean;
  readonly backdropClose?: boolean;
  readonly primaryButton?: ModalButton;
  readonly secondaryButton?: ModalButton;
  readonly onClose?: () => void;
  /** Called once the card has gone, so a sheet may open from it. */
  readonly onModalHide?: () => void;
}

export function Modal({
  visible = false,
  title,
  content,
  contentComponent,
  allowClosing,
  backdropClose,
  primaryButton,
  secondaryButton,
  onClose,
  onModalHide,
}: ModalProps) {
  const t = useTexts();
  const [closed, setClosed] = useState(false);
  if (closed && !visible) setClosed(false);

  const close = () => {
    setClosed(true);
    onClose?.();
  };

  return (
    <FadingModal
      visible={visible && !closed}
      aria-label={title}
      testID="modal-popup"
      onModalHide={onModalHide}
      onRequestClose={allowClosing || backdropClose ? close : undefined}
    >
      <View style={styles.container}>
        <Backdrop testID="modal-backdrop" onPress={backdropClose ? close : undefined} />
        <View style={styles.card}>
          <View style={styles.titleRow}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {allowClosing && (
              <FontIcon
                name="close"
                size={24}
                color="black"
                accessibilityLabel={t('labels.close')}
                onPress={close}
              />
            )}
          </View>
          <ScrollView alwaysBounceVertical={false} style={styles.body}>
            {contentComponent ? contentComponent() : <ModalText>{content}</ModalText>}
          </ScrollView>
          {(primaryButton || secondaryButton) && (
            <View style={styles.actions}>
              {secondaryButton && (
                <SecondaryButton onPress={() => secondaryButton.onPress()}>
                  {secondaryButton.title}
                </SecondaryButton>
              )}
              {primaryButton && (
                <PrimaryButton onPress={() => primaryButton.onPress()}>{primaryButton.title}</PrimaryButton>
              )}
            </View>
          )}
        </View>
      </View>
    </FadingModal>
  );
}

export function ModalText({ children }: { readonly children: ReactNode }) {
  return <Text style={styles.content}>{children}</Text>;
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center' },
  // With large text on a small screen the body scrolls, so that the way out stays in view.
  card: { flexShrink: 1, margin: 16, padding: 16, borderRadius: 8, backgroundColor: White },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, marginBottom: 12 },
  title: { flex: 1, fontFamily: TARNEL_BOLD, fontSize: 20, color: Gray160 },
  body: { flexGrow: 0 },
  content: { fontFamily: TARNEL_REGULAR, fontSize: 14, lineHeight: 20, color: Gray160 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 16 },
});
