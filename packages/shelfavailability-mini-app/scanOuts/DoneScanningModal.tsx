/*
 * Asks whether the visit is over, and turns into the error display when ending it fails. The
 * outcome comes in through `finishing`; `failureOf` reduces it to a failure or nothing, and that
 * one value picks the message and decides whether the link for leaving is there. The modal keeps
 * no state, so its owner opens and closes it and runs "Done".
 */
import { FontIcon } from '@velmora/ui-components';
import {
  CenterModal,
  Divider,
  LinkButton,
  MessageError,
  SecondaryButton,
  Subheader,
  typeScale,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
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
  // Doubles as a prefix of text keys: 'notSaved' gives 'notSaved.message' and 'notSaved.leave'.
  // While `finishing` is 'running' it is undefined, so the message and the link are gone during a
  // retry.
  const failure = failureOf(done);
  return (
    <CenterModal
      visible={modalVisible}
      backdropColor="rgba(0, 0, 0, 0.4)"
      title={t('doneScanningModal.areYouDoneScanning')}
      titleStyle={typeScale.text.title3}
      closeButton={{ icon: <FontIcon name="close" />, testID: 'close' }}
      onRequestClose={onClose}
      style={styles.card}
    >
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
    </CenterModal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
  leave: { alignSelf: 'center' },
});
