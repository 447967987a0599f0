/*
 * Shows its children in a card at the bottom of the screen, over a dark backdrop, and can close
 * itself. useSelfClosing makes an open state and a close function out of visible and onClose;
 * backdrop, "back" and the optional corner button share that function. The content scrolls when it
 * is taller than its room.
 */
import { FontIcon } from '@velmora/ui-components';
import { BottomModal, Touchable, useSelfClosing } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { White } from '../constants';
import { useTexts } from '../texts';

interface CloseProps {
  readonly onPress?: () => void;
  readonly testID: string;
}

/**
 * Lies over its parent's top right corner and takes no room there, so the parent must leave some.
 * The dialog pads its content by 48, while the centred icon ends at 4 + 12 + 24 = 40.
 */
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
  /** After a close the dialog shows again only when this changes. */
  readonly visible: boolean;
  /** The backdrop, "back" or the close button was pressed. */
  readonly onClose?: () => void;
  /** Only the content's own buttons lead on. */
  readonly disableBackdrop?: boolean;
  /** Gives the card a close button, with this test id. */
  readonly closeButtonID?: string;
  readonly cardStyle?: StyleProp<ViewStyle>;
  readonly dailogContainerStyle?: StyleProp<ViewStyle>;
  readonly backdropStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children: ReactNode;
}

export function ExceptionBottomDialog({
  visible,
  onClose,
  disableBackdrop = false,
  closeButtonID,
  cardStyle,
  dailogContainerStyle,
  backdropStyle,
  testID,
  children,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  // The modal follows isOpen, not visible, so a press closes it even while the parent still passes
  // true.
  const [isOpen, close] = useSelfClosing(visible, onClose);
  // Disabling the backdrop disables "back" too; a close button, if there is one, still closes.
  const closeAround = disableBackdrop ? undefined : close;
  // The backdrop's opacity is 1 because its colour already carries an alpha of 0.6, and a lower
  // value would thin it further. "handled" lets a button in the content take its press while the
  // keyboard is up, where the first tap would otherwise only put the keyboard away.
  return (
    <BottomModal
      isVisible={isOpen}
      onBackdropPress={closeAround}
      onBackButtonPress={closeAround}
      backdropTestID={disableBackdrop ? 'non-touchable-backdrop' : 'touchable-backdrop'}
      backdropStyle={[styles.backdrop, backdropStyle]}
      backdropOpacity={1}
      containerStyle={dailogContainerStyle}
      testID={testID}
    >
      <View style={[styles.card, { paddingBottom: bottom }, cardStyle]}>
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, closeButtonID ? styles.belowClose : null]}
        >
          {children}
        </ScrollView>
        {closeButtonID ? <CornerCloseButton testID={closeButtonID} onPress={close} /> : null}
      </View>
    </BottomModal>
  );
}

/**
 * flexShrink lets the card give way when height is short, and so makes the ScrollView scroll
 * instead of running off the screen.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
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
