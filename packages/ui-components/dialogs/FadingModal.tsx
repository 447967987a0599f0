import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';

export interface FadingModalProps extends ModalProps {
  /** Called once the modal has gone. */
  readonly onModalHide?: () => void;
}

export function FadingModal({ visible = false, onModalHide, ...rest }: FadingModalProps) {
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
    />
  );
}
