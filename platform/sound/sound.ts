import { createAudioPlayer } from 'expo-audio';
import { Platform, Vibration } from 'react-native';
import type { Sound } from './types';

// A player that cannot load its sound never reports an end.
const LONGEST_SOUND_MS = 10_000;

function playToEnd(asset: number) {
  return new Promise<boolean>(resolve => {
    const player = createAudioPlayer(asset);
    const end = (played: boolean) => {
      clearTimeout(deadline);
      updates.remove();
      // `remove` only takes it off the library's list; `release` frees the native player.
      player.remove();
      player.release();
      resolve(played);
    };
    const deadline = setTimeout(end, LONGEST_SOUND_MS, false);
    const updates = player.addListener(
      'playbackStatusUpdate',
      ({ didJustFinish }) => didJustFinish && end(true),
    );
    player.play();
  });
}

/** iOS vibrates for as long as it likes, and takes only the times from one start to the next. */
const startsOf = (pattern: readonly number[]) =>
  pattern.flatMap((wait, at) => (at % 2 ? [] : [(pattern[at - 1] ?? 0) + wait]));

export const sound: Sound = {
  play: asset => playToEnd(asset).catch(() => false),
  vibrate: pattern => Vibration.vibrate(Platform.OS === 'ios' ? startsOf(pattern) : [...pattern]),
};
