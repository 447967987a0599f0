import {
  CloseIcon,
  DialogCard,
  Display2,
  PrimaryButton,
  SecondaryButton,
  TransparentIconButton,
} from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';

interface Props {
  readonly visible: boolean;
  readonly title: string;
  readonly children: ReactNode;
  readonly primaryButtonText: string;
  readonly primaryButtonPress: () => void;
  readonly secondaryButtonText: string;
  readonly secondaryButtonPress: () => void;
  /** The close icon, the backdrop or "back". The caller then clears `visible`. */
  readonly onClose: () => void;
}

export function Dialog({ visible, title, children, onClose, ...buttons }: Props) {
  const t = useTexts();
  return (
    <DialogCard
      visible={visible}
      accessibilityLabel={title}
      onBackdropPress={onClose}
      onRequestClose={onClose}
      style={styles.card}
    >
      <View style={styles.header}>
        <Display2 role="heading" style={styles.title}>
          {title}
        </Display2>
        <TransparentIconButton
          accessibilityLabel={t('labels.close')}
          icon={<CloseIcon size={24} />}
          onPress={onClose}
        />
      </View>
      {children}
      <View style={styles.buttons}>
        <SecondaryButton onPress={buttons.secondaryButtonPress}>
          {buttons.secondaryButtonText}
        </SecondaryButton>
        <PrimaryButton onPress={buttons.primaryButtonPress}>{buttons.primaryButtonText}</PrimaryButton>
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { ...ApplicationStyles.card, width: '80%', gap: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 8 },
});
