import { createAudioPlayer } from 'expo-audio';
import { Vibration } from 'react-native';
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

export const sound: Sound = {
  play: asset => playToEnd(asset).catch(() => false),
  vibrate: pattern => Vibration.vibrate([...pattern]),
};
