import { ScanKeysField } from '@velmora/platform/scanKeys';
import { useContext } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { CoveredContext } from './CoveredContext';
import { useHiddenNotice } from './useHiddenNotice';
import { useWindowTurn, WindowPlace } from './useWindowTurn';

export interface ModalWindowProps extends Omit<ModalProps, 'onDismiss' | 'onShow'> {
  /** On every platform: the window is gone after `visible` turned false. Being covered does not count. */
  readonly onDismiss?: () => void;
}

/**
 * The platform's modal, which steps aside while its screen is covered. Use it for every layer.
 * Its content is unmounted meanwhile: what someone types or picks belongs into a component above it.
 */
export function ModalWindow({ visible = true, onDismiss, children, ...others }: ModalWindowProps) {
  const covered = useContext(CoveredContext);
  const turn = useWindowTurn(visible && !covered);
  useHiddenNotice(visible, covered || !turn.isUp, onDismiss);
  return (
    <Modal {...others} visible={turn.isShown} onShow={turn.onShow} onDismiss={turn.onDismiss}>
      <ScanKeysField />
      <WindowPlace value={turn.above}>{children}</WindowPlace>
    </Modal>
  );
}
