/*
 * Lets the user hear a finished recording, send it, or discard it to record again. Presses go out
 * as store actions. Two things come back: the engine's audioPlayback events, which keep the play
 * button and the resume position in step with the sound, and the transmission status, which locks
 * the buttons during a send and raises a toast when it fails.
 */
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { pttEvents } from '@velmora/platform/walkieTalkie';
import { LinkButton, PrimaryButton, Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToastNotificationArea } from '../components/Toast';
import { AudioPlaybackStatusEnum, VoiceMessageTransmissionStatusEnum as Status } from '../shared/constants';
import { showToast, ToastNotificationsAction, ToastNotificationType } from '../state/toastNotifications';
import { VoiceMessagingActions as Actions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { useTexts } from '../texts';
import { PlayButton } from './PlayButton';

const FAILURE_TOAST = {
  testId: 'vmTransmissionFailure',
  notificationType: ToastNotificationType.VM_MODAL,
};

interface Props {
  readonly uuid: string;
  readonly toUserId: string;
}

/** Listen to it, send it, or record again. */
export function RecordingReview({ uuid, toUserId }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { transmissionStatus: status } = useSelector(VoiceMessagingSelectors.getOutgoingMessage);
  const [isReviewing, setReviewing] = useState(false);
  // A ref, because the position is needed at the next press but is not drawn, so progress events
  // need not render anything.
  const position = useRef(0);

  useEffect(() => {
    const subscription = pttEvents.addListener('audioPlayback', event => {
      // Ids are compared without regard to case, since the engine may report an id in other
      // letters than the recording's own uuid.
      if (event.id.toLowerCase() !== uuid.toLowerCase()) return;
      // A stopped sound starts over, while a paused one goes on: after a pause at 3200 the next
      // play is asked for from 3200.
      position.current = event.status === AudioPlaybackStatusEnum.stopped ? 0 : event.currentPosition;
      if (event.status !== AudioPlaybackStatusEnum.playing) setReviewing(false);
    });
    return subscription.remove;
  }, [uuid]);

  // Success still counts as sending, so the buttons stay locked until the sheet closes and the
  // same message cannot be sent twice.
  const isSending = status === Status.sending || status === Status.success;
  // No status means that nothing has been tried yet, which is not a failure.
  const hasFailed = !!status && !isSending;
  const showFailure = useEffectEvent(() =>
    dispatch(showToast(t('voiceMessagingScreen.sentFailure'), FAILURE_TOAST)),
  );
  useEffect(() => {
    // Whoever is on another screen is told there.
    if (!hasFailed || !navigation.isFocused()) return;
    // The cleanup needs this very notification. It runs when a new try turns hasFailed off, and
    // also when the review unmounts.
    const { notification } = showFailure();
    // It must not be read as the outcome of the next try, or of the next message.
    return () => void dispatch(ToastNotificationsAction.markNotificationAsRead(notification));
  }, [hasFailed, dispatch, navigation]);

  function toggleReview() {
    dispatch(
      isReviewing ? Actions.pauseRecordedMessage(uuid) : Actions.playRecordedMessage(uuid, position.current),
    );
    // Set without waiting for the engine, whose events later turn it off when the sound pauses or
    // ends.
    setReviewing(!isReviewing);
  }

  function send() {
    // Pauses a playing review first, so that the sound does not run on during the send.
    if (isReviewing) toggleReview();
    dispatch(Actions.sendOutgoingMessage(toUserId));
  }

  return (
    <View style={styles.review}>
      <View style={styles.play}>
        <PlayButton size={80} isPlaying={isReviewing} onPress={toggleReview} />
      </View>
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
      <View style={styles.toast}>
        <ToastNotificationArea notificationType={ToastNotificationType.VM_MODAL} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  review: { gap: 16, paddingHorizontal: 32 },
  // Over the title: whoever reads that the message was not sent wants to play it, or send it again.
  toast: { position: 'absolute', left: 0, right: 0, top: 16 },
  play: { alignItems: 'center', marginBottom: 8 },
});
