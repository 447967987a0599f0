import {
  CloseIcon,
  ColorScale,
  ModalWindow,
  Title,
  TransparentIconButton,
} from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testId } from '../constants';
import { useTexts } from '../texts';

interface CountsModalProps {
  readonly showModal: boolean;
  readonly title: string;
  readonly handleOnClose: () => void;
  readonly children?: ReactNode;
}

export function CountsModal({ showModal, title, handleOnClose, children }: CountsModalProps) {
  const t = useTexts();
  return (
    <ModalWindow visible={showModal} transparent aria-label={title} onRequestClose={handleOnClose}>
      <View style={styles.shade}>
        <View {...testId('modal')} style={styles.card}>
          <View style={styles.header}>
            <Title role="heading" style={styles.title}>
              {title}
            </Title>
            <TransparentIconButton
              {...testId('modalCloseBtn')}
              accessibilityLabel={t('common.close')}
              icon={<CloseIcon size={24} />}
              onPress={handleOnClose}
            />
          </View>
          {children}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: { width: '90%', gap: 12, padding: 16, borderRadius: 8, backgroundColor: ColorScale.white },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1, marginTop: 4 },
});
