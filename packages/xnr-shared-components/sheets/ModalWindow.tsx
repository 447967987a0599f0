import { ScanKeysField } from '@velmora/platform/scanKeys';
import { openWindows } from '@velmora/platform/window';
import { useContext, useEffect, useState } from 'react';
import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
import { isWeb } from '../theme/values';
import { CoveredContext } from './CoveredContext';
import { Entrance } from './Entrance';
import { useHiddenNotice } from './useHiddenNotice';
import { useWindowTurn, WindowPlace } from './useWindowTurn';

export interface ModalWindowProps extends Omit<ModalProps, 'onDismiss' | 'onRequestClose' | 'onShow'> {
  /** "Back", or Escape in the browser. */
  readonly onRequestClose?: () => void;
  /** On every platform: the window is gone after `visible` turned false. Being covered does not count. */
  readonly onDismiss?: () => void;
  /** True while its owner's own animation takes it away; `visible` turns false after that. */
  readonly leaving?: boolean;
}

// The browser's modal is a dialog only while it is the topmost, but always `aria-modal`, which needs the role.
const ROLE = isWeb ? { accessibilityRole: 'dialog' as never } : undefined;

/**
 * The platform's modal, which steps aside while its screen is covered. Use it for every layer.
 * Its content is unmounted meanwhile: what someone types or picks belongs into a component above it.
 * On its way out it takes no press, key or "back", so that a double tap confirms once.
 */
export function ModalWindow({
  visible = true,
  leaving = false,
  animationType = 'none',
  onRequestClose,
  onDismiss,
  children,
  ...others
}: ModalWindowProps) {
  const covered = useContext(CoveredContext);
  const turn = useWindowTurn(visible && !covered, leaving);
  useHiddenNotice(visible, covered || !turn.isUp, onDismiss);
  const isOpen = visible && !covered && !leaving;
  const [self] = useState(() => ({}));
  useEffect(() => (isOpen ? openWindows.add(self) : undefined), [isOpen, self]);
  // iOS never removes a window that still fades in when its owner is taken away. So it comes at once there, and only
  // what it holds fades in.
  const entersByItself = Platform.OS === 'ios' && animationType !== 'none';
  const content = <WindowPlace value={turn.above}>{children}</WindowPlace>;
  return (
    <Modal
      {...ROLE}
      {...others}
      visible={turn.isShown}
      animationType={entersByItself && !turn.hasCome ? 'none' : animationType}
      onRequestClose={() => isOpen && onRequestClose?.()}
      onShow={turn.onShow}
      onDismiss={turn.onDismiss}
    >
      <ScanKeysField />
      <View style={[styles.content, !isOpen && styles.untouchable]} {...(!isOpen && { inert: true })}>
        {entersByItself ? <Entrance type={animationType}>{content}</Entrance> : content}
      </View>
      {/* In the browser a press would go through a fading window to what lies below. */}
      {isOpen ? null : <View style={styles.cover} />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'auto' },
});
