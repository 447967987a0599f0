/*
 * Feeds encoded frames to the ear while the output's clock stands still at 0, then judges it by
 * the start times it asked for.
 */
import { createEncoder } from './adpcm';
import { FRAME_SAMPLES, SAMPLE_RATE } from './audio';
import { createEar } from './ear';

/** Everything arrives at once. */
function hearAll(...loudnesses: number[]) {
  const played: { time: number; isWord: boolean }[] = [];
  const ear = createEar(
    {
      currentTime: 0,
      playAt(time, samples) {
        played.push({ time, isWord: samples.some(sample => sample > 0.2) });
        return () => {};
      },
    },
    { onTalk() {}, onPlaying() {} },
  );
  const encode = createEncoder();
  for (const loudness of loudnesses) {
    const frame = Float32Array.from(
      { length: FRAME_SAMPLES },
      (_, at) => loudness * Math.sin((2 * Math.PI * 400 * at) / SAMPLE_RATE),
    );
    ear.hear('ana', { kind: 'store', id: 'all' }, encode(frame));
  }
  // Clears the timers that the ear has set for the end of the talk.
  ear.silence();
  return played;
}

test('after a stall it catches up in the pauses, and loses no word', () => {
  // Two words with two seconds between them.
  const word = Array(5).fill(0.5);
  // With the whole pause left out, the last of the ten word frames starts at 0.12 + 9 × 0.04 =
  // 0.48 s. Played in full, the pause would move it to 2.48 s.
  const played = hearAll(...word, ...Array(50).fill(0), ...word);
  expect(played.filter(({ isWord }) => isWord)).toHaveLength(10);
  expect(played.at(-1)?.time).toBeLessThan(0.7);
});

test('a flood of noise is not played for minutes', () => {
  // The 2000 frames hold 80 seconds of sound, but a frame is skipped once more than 30 seconds are
  // waiting.
  expect(hearAll(...Array(2000).fill(0.5)).at(-1)?.time).toBeLessThan(31);
});
