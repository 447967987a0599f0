import { useContext } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';
import { CoveredContext } from './CoveredContext';
import { useHiddenNotice } from './useHiddenNotice';

export interface ModalWindowProps extends Omit<ModalProps, 'onDismiss'> {
  /** On every platform: the window is gone after `visible` turned false. Being covered does not count. */
  readonly onDismiss?: () => void;
}

/** The platform's modal, which steps aside while its screen is covered. Use it for every layer. */
export function ModalWindow({ visible = true, onDismiss, ...others }: ModalWindowProps) {
  const covered = useContext(CoveredContext);
  // iOS refuses a new window until the old one is dismissed, which only the window itself can tell.
  const windowGone = useHiddenNotice(visible, Platform.OS !== 'ios' || covered, onDismiss);
  return <Modal {...others} visible={visible && !covered} onDismiss={windowGone} />;
}
