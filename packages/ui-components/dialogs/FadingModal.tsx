import { ModalWindow, type ModalWindowProps } from '@velmora/xnr-shared-components/ModalWindow';
import { StyleSheet, View } from 'react-native';

export interface FadingModalProps extends Omit<ModalWindowProps, 'onDismiss'> {
  /** Called once the modal has gone. */
  readonly onModalHide?: () => void;
}

export function FadingModal({ visible = false, onModalHide, children, ...rest }: FadingModalProps) {
  return (
    <ModalWindow
      transparent
      animationType="fade"
      supportedOrientations={['portrait']}
      visible={visible}
      onDismiss={onModalHide}
      {...rest}
    >
      {children}
      {/* Covered while it fades out, so that a double tap confirms only once. */}
      {!visible && <View style={StyleSheet.absoluteFill} />}
    </ModalWindow>
  );
}
