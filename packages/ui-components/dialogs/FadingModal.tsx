/*
 * Shows a see-through, portrait-only window that fades in and out; the remaining props are spread
 * last, so a caller may override the fade or the orientation.
 */
import { ModalWindow, type ModalWindowProps } from '@velmora/xnr-shared-components/ModalWindow';

export interface FadingModalProps extends Omit<ModalWindowProps, 'onDismiss'> {
  /** Called once the modal has gone. */
  readonly onModalHide?: () => void;
}

export const FadingModal = ({ visible = false, onModalHide, ...others }: FadingModalProps) => (
  <ModalWindow
    transparent
    animationType="fade"
    supportedOrientations={['portrait']}
    visible={visible}
    onDismiss={onModalHide}
    {...others}
  />
);
