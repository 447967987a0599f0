/*
 * Shows one received message: its sender, an unread marker and a player. Which message is
 * downloading, playing, held or ready is kept in the store as a single id each, and the card
 * compares those with its own, so starting one card stops another. The play button and the
 * player's callbacks dispatch the changes, and the new ids come back through the selectors.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Spinner } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OnTalkBlocked } from '../components/TalkBlockedDialog';
import { useNow } from '../components/useNow';
import { AssociateRow } from '../people/AssociateRow';
import { talkToAssociate } from '../people/talkTo';
import { getMomentString } from '../shared/age';
import { findAssociateByBaseUserId } from '../shared/people';
import type { PttVoiceMessage } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import {
  VoiceMessagingActions as Actions,
  VoiceMessagingSelectors as Selectors,
} from '../state/voiceMessaging';
import { useTexts } from '../texts';
import { Colors, Metrics } from '../theme';
import { AudioPlayer } from './AudioPlayer';
import { PlayButton } from './PlayButton';

interface Props {
  readonly voiceMessage: PttVoiceMessage;
  readonly onError: () => void;
  readonly onTalkBlocked: OnTalkBlocked;
}

export function VoiceMessageCard({ voiceMessage, onError, onTalkBlocked }: Props) {
  const { voiceMessageId: id, fromUser, createdAt, metadata } = voiceMessage;
  const t = useTexts();
  const dispatch = useDispatch();
  // When nobody is found for fromUser, the row below still gets that id as its userId.
  const sender = useSelector(state =>
    findAssociateByBaseUserId(fromUser, AssociateSelectors.getAssociates(state)),
  );
  const isLoading = useSelector(Selectors.getDownloading) === id;
  const isPlaying = useSelector(Selectors.getAudioPlaying) === id;
  // Set while the user drags the position of a message that was playing; it tells resumeAfterDrag
  // whether there is anything to resume.
  const isHeldByDrag = useSelector(Selectors.getAudioPaused) === id;
  const isReady = useSelector(Selectors.getVoiceReadyToPlay)?.voiceMessageId === id;
  const isAllowed = useSelector(Selectors.getHasAndroidPermissions);
  // The marker goes at once, before the service has answered.
  const [wasHeard, setHeard] = useState(false);
  // Either source is enough, so the marker stays away even while the store still calls the message
  // unread.
  const isRead = voiceMessage.isRead || wasHeard;

  function togglePlaying() {
    // Clears the slot whichever card holds it. With A playing, a press on B silences A first, and
    // A stays silent while B is still downloading.
    dispatch(Actions.audioPlaying(null));
    // isPlaying is the value from the last render, so the dispatch above does not change it: a
    // press on the playing card ends here, as a pause.
    if (!isPlaying) dispatch(isReady ? Actions.audioPlaying(id) : Actions.downloadVoiceMessage(voiceMessage));
  }

  function holdForDrag() {
    // Dragging a silent message must not start it, so nothing is held and resumeAfterDrag will
    // find nothing to do.
    if (!isPlaying) return;
    dispatch(Actions.audioPaused(id));
    dispatch(Actions.audioPlaying(null));
  }

  function resumeAfterDrag() {
    if (!isHeldByDrag) return;
    dispatch(Actions.audioPaused(null));
    dispatch(Actions.audioPlaying(id));
  }

  function markRead() {
    // The player may report this again as playback goes on; once the card has rendered as read,
    // further calls send nothing.
    if (isRead) return;
    setHeard(true);
    dispatch(Actions.markVoiceMessageAsRead(voiceMessage));
  }

  function end(how: 'completed' | 'interrupted' | 'failed') {
    dispatch(Actions.audioPlaying(null));
    // An interrupted message stays ready, so the next press plays it directly. After a completed
    // or failed one the next press goes through the download action again.
    if (how !== 'interrupted') dispatch(Actions.voiceReadyToPlay(null));
    if (how === 'failed') onError();
  }

  // useNow is a hook, so this line must run in every render and cannot move into a condition.
  const directContactTime = t('voiceMessagingScreen.ago', { time: getMomentString(createdAt, useNow()) });
  return (
    <View testID="voiceMessageCard" style={styles.card}>
      {!isRead && (
        <View accessible role="img" aria-label={t('voiceMessagingScreen.unread')} style={styles.unread} />
      )}
      <AssociateRow
        associateData={{ userId: fromUser, ...sender, directContactTime }}
        noBorders
        hideSchedule
        onTalk={talkToAssociate}
        onTalkBlocked={onTalkBlocked}
      />
      <View style={styles.player}>
        <View style={styles.control}>
          {isLoading ? (
            <Spinner small />
          ) : (
            <PlayButton size={40} isPlaying={isPlaying} disabled={!isAllowed} onPress={togglePlaying} />
          )}
        </View>
        <AudioPlayer
          uuid={String(metadata?.uuid)}
          duration={Number(metadata?.duration) || 0}
          isPlaying={isPlaying}
          isDisabled={!isAllowed}
          onDragStarted={holdForDrag}
          onDragStopped={resumeAfterDrag}
          onRead={markRead}
          onEnd={end}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: Colors.cardBackground,
    borderRadius: Metrics.borderRadiusRounded,
  },
  unread: {
    position: 'absolute',
    left: 0,
    top: 8,
    bottom: 8,
    width: 4,
    backgroundColor: Colors.tooltipYellow,
  },
  player: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  control: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
