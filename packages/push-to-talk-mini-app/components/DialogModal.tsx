import { CenterModal } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { Dialog, type DialogProps, DialogText } from './Dialog';

export interface DialogModalProps extends Omit<DialogProps, 'onClose'> {
  readonly visible: boolean;
  /** The back key, the backdrop and the close button. Without it they do nothing. */
  readonly onRequestClose?: () => void;
}

const stay = () => {};

/** The frame of all the walkie-talkie's dialogs. */
export function DialogModal({ visible, onRequestClose = stay, ...card }: DialogModalProps) {
  return (
    <CenterModal
      visible={visible}
      animationType="none"
      backdropColor={Colors.windowTint}
      accessibilityLabel={card.headerText}
      onBackdropPress={onRequestClose}
      onRequestClose={onRequestClose}
      style={styles.frame}
    >
      <Dialog {...card} onClose={onRequestClose} />
    </CenterModal>
  );
}

interface AlertDialogProps
  extends Pick<
    DialogModalProps,
    'visible' | 'onRequestClose' | 'headerText' | 'headerTextStyle' | 'buttonTextStyle'
  > {
  readonly message?: string;
  /** "OK", unless told otherwise. */
  readonly buttonText?: string;
}

/** Tells something, and waits for its one button. */
export function AlertDialog({ message, buttonText, onRequestClose = stay, ...dialog }: AlertDialogProps) {
  const t = useTexts();
  return (
    <DialogModal
      {...dialog}
      onRequestClose={onRequestClose}
      buttons={[{ text: buttonText ?? t('alert.confirm'), onPress: onRequestClose }]}
    >
      {message ? <DialogText>{message}</DialogText> : null}
    </DialogModal>
  );
}

const styles = StyleSheet.create({
  // The card inside has the margins: beside it, a touch reaches the backdrop.
  frame: {
    maxWidth: 452,
    marginHorizontal: 0,
    padding: 0,
    backgroundColor: Colors.transparent,
    pointerEvents: 'box-none',
  },
});
