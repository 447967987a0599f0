/*
 * Ties the hold button to the store: pressing requests a conversation with the group or associate,
 * and letting go requests its end. The speech state and getObstacle together settle the label and
 * whether a hold can start.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { WaveColors } from '../components/WaveView';
import { getFullName, getSentenceCaseForName } from '../shared/people';
import type { TalkTarget } from '../shared/types';
import { ConversationActions, ConversationSelectors } from '../state/conversations';
import { DndSelectors } from '../state/dnd';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { HoldButton } from './HoldButton';
import { getObstacle } from './talkButtonState';

const LOOK = { size: 222, ringWidth: 8, color: WaveColors.blue, tint: Colors.pttDialogCircleTint };
/**
 * Sets only how fast the ring fills, here in 20 seconds. The stop request is sent by the release.
 */
const RING_MS = 20_000;

export function TalkButton({ associate, group }: TalkTarget) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isRecording = useSelector(SpeechSelectors.isRecording);
  const isPlayingHere = useSelector(SpeechSelectors.isPlaying);
  const isPlayingAny = useSelector(SpeechSelectors.isPlayingAny);
  const heard = useSelector(ConversationSelectors.getConversingAssocInGroup);
  const obstacle = getObstacle({ associate, group }, useSelector(DndSelectors.getDndModeActive));

  // The order matters: recording comes before playback, and playback before an obstacle. In a
  // group the name is that of the member being heard. Only the part before the first space is
  // used, so "Ben Okafor" gives "Ben".
  function getLabel() {
    if (isRecording) return t('talkModal.release');
    if (!isPlayingHere) return t(obstacle ?? 'talkModal.hold');
    const [firstName] = getFullName(group ? heard : associate).split(' ');
    return t('talkModal.isTalking', { name: getSentenceCaseForName(firstName) });
  }

  // A group is passed whole, an associate by the userId alone.
  const recipient = group ?? { userId: associate?.userId ?? '' };
  return (
    <HoldButton
      testID="talkButton"
      label={getLabel()}
      disabled={isPlayingAny || !!obstacle}
      isRecording={isRecording}
      duration={RING_MS}
      look={LOOK}
      onHold={() => dispatch(ConversationActions.startConversationRequest([recipient]))}
      onRelease={() => dispatch(ConversationActions.stopConversationRequest())}
    />
  );
}
