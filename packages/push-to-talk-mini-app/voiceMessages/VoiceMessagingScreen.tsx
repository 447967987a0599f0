/*
 * Presents the sheet in which a message for one colleague is recorded, reviewed and sent. The
 * outgoing message in the store decides what is shown: without metadata the hold button, with it
 * the review. A successful transmission closes the sheet and raises a toast, and unmounting
 * abandons whatever was recorded.
 */
import { CommonActions, type NavigationState, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ClockedOutAlert } from '../components/banners';
import { Sheet } from '../components/Sheet';
import { WaveColors } from '../components/WaveView';
import { VoiceMessageTransmissionStatusEnum } from '../shared/constants';
import type { ScreenProps } from '../shared/routes';
import type { PttAssociate } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { maxPttMessageLength } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { showToast } from '../state/toastNotifications';
import { VoiceMessagingActions as Actions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { DialogInfo } from '../talk/DialogInfo';
import { HoldButton } from '../talk/HoldButton';
import { StartFailure } from '../talk/StartFailure';
import { useTexts } from '../texts';
import { ApplicationStyles, BottomSheetStyles, Colors, Fonts } from '../theme';
import { RecordingReview } from './RecordingReview';

const LOOK = { size: 160, ringWidth: 6, color: WaveColors.red, tint: Colors.vmCircleTint };

/**
 * Starts recording on hold and stops it on release; the label follows the store, not the finger,
 * so it changes when recording has really begun. The configured limit is multiplied by 1000 for
 * the button, so 30 would become 30000.
 */
function RecordButton() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isRecording = useSelector(SpeechSelectors.isRecording);
  return (
    <>
      <StartFailure
        error={useSelector(VoiceMessagingSelectors.getRecordingError)}
        otherwise="voiceMessagingScreen.notRecorded"
      />
      <HoldButton
        testID="recordButton"
        label={t(isRecording ? 'voiceMessagingScreen.release' : 'voiceMessagingScreen.hold')}
        isRecording={isRecording}
        duration={useSelector(maxPttMessageLength) * 1000}
        look={LOOK}
        onHold={() => dispatch(Actions.startRecording())}
        onRelease={() => dispatch(Actions.stopRecording())}
      />
    </>
  );
}

function VmModal({ targetAssociate, onDismiss }: { targetAssociate: PttAssociate; onDismiss(): void }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { metadata, transmissionStatus } = useSelector(VoiceMessagingSelectors.getOutgoingMessage);
  // Checked after metadata: being clocked out blocks a new recording, but one that is already
  // finished can still be reviewed and sent.
  const isClockedOut = useSelector(AssociateSelectors.isUserClockedOut);

  // However the sheet goes, the recording goes with it: it was meant for this colleague.
  useEffect(() => () => void dispatch(Actions.abandonRecording()), [dispatch]);

  // An effect event, so the latest onDismiss and texts are used while the effect below reacts to
  // the status alone.
  const onSent = useEffectEvent(() => {
    onDismiss();
    dispatch(showToast(t('voiceMessagingScreen.sentSuccess'), { testId: 'vmTransmissionSuccess' }));
  });
  useEffect(() => {
    // Failures are not handled here; RecordingReview tells them while the sheet stays open for
    // another try.
    if (transmissionStatus === VoiceMessageTransmissionStatusEnum.success) onSent();
  }, [transmissionStatus]);

  return (
    <>
      <Text aria-live="polite" style={[Fonts.name, ApplicationStyles.centeredText, styles.title]}>
        {t(metadata ? 'voiceMessagingScreen.recorded' : 'voiceMessagingScreen.leaveMessage')}
      </Text>
      {metadata ? (
        <RecordingReview uuid={metadata.uuid} toUserId={targetAssociate.userId} />
      ) : isClockedOut ? (
        <View style={BottomSheetStyles.notice}>
          <ClockedOutAlert />
        </View>
      ) : (
        <RecordButton />
      )}
    </>
  );
}

/** The recorder's sheet. */
export function VoiceMessagingScreen({ route }: ScreenProps<{ readonly associate?: PttAssociate }>) {
  const navigation = useNavigation();
  // The params may be missing. The sheet then opens without a recorder, since there is nobody to
  // send to.
  const associate = route.params?.associate;
  // A call may have opened its dialog above this sheet meanwhile: only this route goes.
  const close = () => navigation.dispatch(state => removeRoute(state, 'PttVoiceMessaging'));
  // The key ties the recorder to one colleague: another userId remounts it, and the cleanup then
  // abandons the former recording.
  return (
    <Sheet onClose={close}>
      <DialogInfo associate={associate} />
      <View style={BottomSheetStyles.sep} />
      {associate && <VmModal key={associate.userId} targetAssociate={associate} onDismiss={close} />}
    </Sheet>
  );
}

/**
 * Builds a reset that drops every route of the given name and focuses the last one left.
 */
function removeRoute(state: NavigationState, name: string) {
  const routes = state.routes.filter(route => route.name !== name);
  // The index has to be set anew because the list is shorter: of three routes with the sheet in
  // the middle, two remain and the index becomes 1. The old index 2 would point past the end.
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
}

const styles = StyleSheet.create({ title: { marginBottom: 24 } });
