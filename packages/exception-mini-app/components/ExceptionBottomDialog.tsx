import { FontIcon } from '@velmora/ui-components';
import { BottomModal, Touchable } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { White } from '../constants';
import { useTexts } from '../texts';

interface CloseProps {
  readonly onPress?: () => void;
  readonly testID: string;
}

export function CornerCloseButton(props: CloseProps) {
  const t = useTexts();
  return (
    <Touchable
      {...props}
      accessibilityLabel={t('labels.close')}
      style={styles.close}
      pressedStyle={styles.pressed}
    >
      <FontIcon name="close" size={24} />
    </Touchable>
  );
}

interface Props {
  readonly visible: boolean;
  /** The backdrop or "back" was pressed. Without it, only the dialog's own buttons lead on. */
  readonly onClose?: () => void;
  /** Gives the card a close button, with this test id. */
  readonly closeButtonID?: string;
  readonly testID?: string;
  readonly children: ReactNode;
}

export function ExceptionBottomDialog({ visible, onClose, closeButtonID, children, ...modal }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomModal isVisible={visible} onBackdropPress={onClose} onBackButtonPress={onClose} {...modal}>
      <View style={[styles.card, { paddingBottom: bottom }]}>
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, closeButtonID ? styles.belowClose : null]}
        >
          {children}
        </ScrollView>
        {closeButtonID ? <CornerCloseButton testID={closeButtonID} onPress={onClose} /> : null}
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: White },
  content: { gap: 16, paddingHorizontal: 16, paddingVertical: 24 },
  belowClose: { paddingTop: 48 },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
