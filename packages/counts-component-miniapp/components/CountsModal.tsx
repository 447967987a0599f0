import { CloseIcon, DialogCard, Title, TransparentIconButton } from '@velmora/xnr-shared-components';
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
    <DialogCard
      {...testId('modal')}
      visible={showModal}
      animationType="none"
      accessibilityLabel={title}
      onRequestClose={handleOnClose}
      style={styles.card}
    >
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
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', gap: 12 },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1, marginTop: 4 },
});
