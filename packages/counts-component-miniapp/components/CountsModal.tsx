/*
 * Gives the centred dialog of the shared components one fixed look and set of test ids.
 */
import { CenterModal, typeScale } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { testId } from '../constants';

interface CountsModalProps {
  readonly showModal: boolean;
  readonly title: string;
  readonly handleOnClose: () => void;
  readonly children?: ReactNode;
}

/**
 * It keeps no state: a close request only calls `handleOnClose`, and the dialog stays until the
 * caller passes a false `showModal` or stops rendering it.
 */
export function CountsModal({ showModal, title, handleOnClose, children }: CountsModalProps) {
  return (
    <CenterModal
      {...testId('modal')}
      visible={showModal}
      animationType="none"
      title={title}
      titleStyle={styles.title}
      closeButton={{ ...testId('modalCloseBtn'), style: styles.close }}
      onRequestClose={handleOnClose}
      style={styles.card}
    >
      {children}
    </CenterModal>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', gap: 12 },
  title: { ...typeScale.text.title, marginTop: 4 },
  close: { margin: -5 },
});
