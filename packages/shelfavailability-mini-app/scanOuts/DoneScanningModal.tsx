import {
  DialogCard,
  Divider,
  LinkButton,
  MessageError,
  SecondaryButton,
  Subheader,
  Title3,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../components/IconButton';
import { COLORS } from '../constants';
import { useTexts } from '../texts';
import { DoneButton, type DoneProps, failureOf } from './DoneButton';

interface Props extends DoneProps {
  readonly modalVisible: boolean;
  readonly onClose: () => void;
  /** Offered after a failure: a service that is down must not keep anyone on this screen. */
  readonly onLeave: () => void;
}

export function DoneScanningModal({ modalVisible, onClose, onLeave, ...done }: Props) {
  const t = useTexts();
  const title = t('doneScanningModal.areYouDoneScanning');
  const failure = failureOf(done);
  return (
    <DialogCard
      visible={modalVisible}
      backdropColor="rgba(0, 0, 0, 0.4)"
      accessibilityLabel={title}
      onRequestClose={onClose}
      style={styles.card}
    >
      <View style={styles.heading}>
        <Title3 role="heading" style={styles.title}>
          {title}
        </Title3>
        <IconButton name="close" color={COLORS.black} label={t('labels.close')} onPress={onClose} />
      </View>
      {failure ? (
        <MessageError>{t(`${failure}.message`)}</MessageError>
      ) : (
        <Subheader>{t('doneScanningModal.progressWillBeSavedWhenExit')}</Subheader>
      )}
      <Divider />
      <View style={styles.buttons}>
        <SecondaryButton style={styles.button} onPress={onClose}>
          {t('doneScanningModal.noContinue')}
        </SecondaryButton>
        <DoneButton {...done} style={styles.button} testID="modal-done" />
      </View>
      {failure && (
        <LinkButton style={styles.leave} onPress={onLeave}>
          {t(`${failure}.leave`)}
        </LinkButton>
      )}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  heading: { flexDirection: 'row', gap: 16 },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
  leave: { alignSelf: 'center' },
});
