import { ScanKeysField } from '@velmora/platform/scanKeys';
import { useContext } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { CoveredContext } from './CoveredContext';
import { useHiddenNotice } from './useHiddenNotice';
import { useWindowTurn } from './useWindowTurn';

export interface ModalWindowProps extends Omit<ModalProps, 'onDismiss'> {
  /** On every platform: the window is gone after `visible` turned false. Being covered does not count. */
  readonly onDismiss?: () => void;
}

/** The platform's modal, which steps aside while its screen is covered. Use it for every layer. */
export function ModalWindow({ visible = true, onDismiss, children, ...others }: ModalWindowProps) {
  const covered = useContext(CoveredContext);
  const turn = useWindowTurn(visible && !covered);
  useHiddenNotice(visible, covered || !turn.isUp, onDismiss);
  return (
    <Modal {...others} visible={turn.isShown} onDismiss={turn.onDismiss}>
      <ScanKeysField />
      {children}
    </Modal>
  );
}
