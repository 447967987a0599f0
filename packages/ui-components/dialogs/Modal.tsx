import { PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { DialogCard } from '@velmora/xnr-shared-components/DialogCard';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { Gray160, TARNEL_BOLD, TARNEL_REGULAR } from '../constants';
import { useTexts } from '../texts';

interface ModalButton {
  readonly title: string;
  readonly onPress: () => void;
  readonly testID?: string;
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
  readonly testID?: string;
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
  testID = 'modal-popup',
}: ModalProps) {
  const t = useTexts();
  const [closed, setClosed] = useState(false);
  if (closed && !visible) setClosed(false);

  const close = () => {
    setClosed(true);
    onClose?.();
  };

  return (
    <DialogCard
      visible={visible && !closed}
      accessibilityLabel={title}
      testID={testID}
      onDismiss={onModalHide}
      onBackdropPress={backdropClose ? close : undefined}
      onRequestClose={allowClosing || backdropClose ? close : undefined}
    >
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
    </DialogCard>
  );
}

export function ModalText({ children }: { readonly children: ReactNode }) {
  return <Text style={styles.content}>{children}</Text>;
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, marginBottom: 12 },
  title: { flex: 1, fontFamily: TARNEL_BOLD, fontSize: 20, color: Gray160 },
  // With large text on a small screen the body scrolls, so that the way out stays in view.
  body: { flexGrow: 0 },
  content: { fontFamily: TARNEL_REGULAR, fontSize: 14, lineHeight: 20, color: Gray160 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 16 },
});
