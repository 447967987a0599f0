/*
 * Plays one recording through the engine and shows how far it has got. The parent owns isPlaying:
 * turning it on subscribes to playback events and starts the sound, turning it off unsubscribes
 * and pauses. Events move the position and tell the parent what was read and how it ended. The
 * position outlasts a pause, so the next start resumes from it.
 */
import Slider from '@react-native-community/slider';
import { KVPTT, type PttEvents, pttEvents } from '@velmora/platform/walkieTalkie';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { AudioPlaybackStatusEnum as Status } from '../shared/constants';
import { useTexts } from '../texts';
import { Colors, Fonts } from '../theme';
import { formatRemainingTime } from './formatRemainingTime';

/**
 * Playback has to pass this point, not just reach it. A sound of 2000 milliseconds never does, and
 * counts as read when it stops.
 */
const READ_AFTER_MS = 3000;

interface Props {
  readonly uuid: string;
  /** Milliseconds. */
  readonly duration: number;
  readonly isPlaying: boolean;
  readonly isDisabled: boolean;
  readonly onDragStarted: () => void;
  readonly onDragStopped: () => void;
  /** Enough has been heard. Called again and again from then on. */
  readonly onRead: () => void;
  /** The sound has ended without being told to. */
  readonly onEnd: (how: 'completed' | 'interrupted' | 'failed') => void;
}

/** The seek bar and the remaining time. It makes the engine follow `isPlaying`. */
export function AudioPlayer({ uuid, duration, isPlaying, isDisabled, onRead, onEnd, ...drags }: Props) {
  const t = useTexts();
  const [position, setPosition] = useState(0);

  const start = useEffectEvent(() => {
    // A sound that has reached its end starts over: with a duration of 7000, position 7000 gives
    // 0, while 4200 resumes at 4200.
    const from = position >= duration ? 0 : position;
    setPosition(from);
    KVPTT.playRecording(uuid, from).catch(() => onEnd('failed'));
  });

  const follow = useEffectEvent(({ id, currentPosition, status }: PttEvents['audioPlayback']) => {
    // The listener also gets events of other recordings. Ids that differ only in letter case count
    // as the same.
    if (id.toLowerCase() !== uuid.toLowerCase()) return;
    const isOver = status === Status.stopped;
    setPosition(isOver ? duration : currentPosition);
    if (currentPosition > READ_AFTER_MS || isOver) onRead();
    // Any status but playing ends the playback for the parent, so a pause that comes from
    // elsewhere is reported as interrupted.
    if (status !== Status.playing) onEnd(isOver ? 'completed' : 'interrupted');
  });

  useEffect(() => {
    if (!isPlaying) return;
    // Subscribed before the start, so that the first events are not missed.
    const subscription = pttEvents.addListener('audioPlayback', event => follow(event));
    start();
    return () => {
      // Removed before the pause, so that the pause asked for here does not come back as an
      // interruption.
      subscription.remove();
      KVPTT.pauseRecording(uuid).catch(() => {});
    };
  }, [isPlaying, uuid]);

  // Turns percent into milliseconds: 25 of a 7000 sound gives 1750. The engine is not told here;
  // start hands the position over when isPlaying next turns on.
  function seek(percent: number) {
    setPosition((duration * percent) / 100);
    drags.onDragStopped();
  }

  // A duration of 0 gives 0 instead of a division by zero. The cap keeps a late position on the
  // bar: 7100 of 7000 would round to 101.
  const progress = duration ? Math.min(100, Math.round((position / duration) * 100)) : 0;
  return (
    <>
      <Slider
        accessibilityLabel={t('voiceMessagingScreen.position')}
        aria-valuenow={progress}
        minimumValue={0}
        maximumValue={100}
        value={progress}
        disabled={isDisabled}
        minimumTrackTintColor={isDisabled ? Colors.borderLight : Colors.assistantPrimary}
        maximumTrackTintColor={Colors.borderLight}
        thumbTintColor={isDisabled ? Colors.warningBoxBorder : Colors.assistantPrimary}
        onSlidingStart={drags.onDragStarted}
        onSlidingComplete={seek}
        style={styles.slider}
      />
      <Text style={[Fonts.detail, styles.time]}>{formatRemainingTime(duration - position)}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  slider: { flex: 1, height: 40 },
  time: { minWidth: 32, textAlign: 'right' },
});
