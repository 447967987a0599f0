import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';

export interface FadingModalProps extends ModalProps {
  /** Called once the modal has gone. */
  readonly onModalHide?: () => void;
}

export function FadingModal({ visible = false, onModalHide, children, ...rest }: FadingModalProps) {
  const reportHidden = useEffectEvent(() => onModalHide?.());

  // Android has no onDismiss.
  useEffect(() => (visible && Platform.OS === 'android' ? () => reportHidden() : undefined), [visible]);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait']}
      visible={visible}
      onDismiss={onModalHide}
      {...rest}
    >
      {children}
      {/* Covered while it fades out, so that a double tap confirms only once. */}
      {!visible && <View style={StyleSheet.absoluteFill} />}
    </Modal>
  );
}
