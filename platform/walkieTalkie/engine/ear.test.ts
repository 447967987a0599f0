import { createEncoder } from './adpcm';
import { FRAME_SAMPLES, SAMPLE_RATE } from './audio';
import { createEar } from './ear';

test('after a stall it catches up in the pauses, and loses no word', () => {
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

  // Two words with two seconds between them arrive all at once.
  const word = Array(5).fill(0.5);
  for (const loudness of [...word, ...Array(50).fill(0), ...word]) {
    const frame = Float32Array.from(
      { length: FRAME_SAMPLES },
      (_, at) => loudness * Math.sin((2 * Math.PI * 400 * at) / SAMPLE_RATE),
    );
    ear.hear('ana', { kind: 'store', id: 'all' }, encode(frame));
  }
  ear.silence();

  expect(played.filter(({ isWord }) => isWord)).toHaveLength(10);
  expect(played.at(-1)?.time).toBeLessThan(0.7);
});
