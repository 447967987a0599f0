import { useDispatch, useSelector } from '@velmora/global-store';
import { pttEvents } from '@velmora/platform/walkieTalkie';
import { LinkButton, MessageError, PrimaryButton, Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VoiceMessageTransmissionStatusEnum as Status } from '../shared/constants';
import { VoiceMessagingActions as Actions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { useTexts } from '../texts';
import { PlayButton } from './PlayButton';

interface Props {
  readonly uuid: string;
  readonly toUserId: string;
}

/** Listen to it, send it, or record again. */
export function RecordingReview({ uuid, toUserId }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { transmissionStatus: status } = useSelector(VoiceMessagingSelectors.getOutgoingMessage);
  const [isReviewing, setReviewing] = useState(false);
  const position = useRef(0);

  useEffect(() => {
    const subscription = pttEvents.addListener('audioPlayback', event => {
      if (event.id.toLowerCase() !== uuid.toLowerCase()) return;
      position.current = event.status === 'stopped' ? 0 : event.currentPosition;
      if (event.status !== 'playing') setReviewing(false);
    });
    return subscription.remove;
  }, [uuid]);

  function toggleReview() {
    dispatch(
      isReviewing ? Actions.pauseRecordedMessage(uuid) : Actions.playRecordedMessage(uuid, position.current),
    );
    setReviewing(!isReviewing);
  }

  function send() {
    if (isReviewing) toggleReview();
    dispatch(Actions.sendOutgoingMessage(toUserId));
  }

  const isSending = status === Status.sending || status === Status.success;
  return (
    <View style={styles.review}>
      <View style={styles.play}>
        <PlayButton size={80} isPlaying={isReviewing} onPress={toggleReview} />
      </View>
      {status && !isSending && (
        <MessageError testID="vmTransmissionFailure">{t('voiceMessagingScreen.sentFailure')}</MessageError>
      )}
      <PrimaryButton
        block
        disabled={isSending}
        icon={isSending ? <Spinner small aria-hidden /> : undefined}
        onPress={send}
      >
        {t(isSending ? 'voiceMessagingScreen.sending' : 'voiceMessagingScreen.send')}
      </PrimaryButton>
      <LinkButton disabled={isSending} onPress={() => dispatch(Actions.discardRecordedMessage(uuid))}>
        {t('voiceMessagingScreen.recordAgain')}
      </LinkButton>
    </View>
  );
}

const styles = StyleSheet.create({
  review: { gap: 16, paddingHorizontal: 32 },
  play: { alignItems: 'center', marginBottom: 8 },
});
