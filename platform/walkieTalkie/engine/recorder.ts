import type { Files } from '../../files/types';
import type { VoiceMessageMetadata } from '../types';
import { voiceFilePath } from '../voiceFolder';
import { millisecondsOf } from './audio';
import type { Microphone, Use } from './microphone';
import { toWav } from './wav';

export function createRecorder(microphone: Microphone, files: Pick<Files, 'write'>, createId: () => string) {
  // A recording that has reached the longest length stays here until it is asked for.
  let recording: (Use & { readonly frames: Float32Array[] }) | undefined;

  function start() {
    const frames: Float32Array[] = [];
    recording = { frames, onFrame: samples => void frames.push(samples) };
    return microphone.open(recording);
  }

  async function stop(): Promise<VoiceMessageMetadata> {
    const finished = recording;
    recording = undefined;
    if (finished) microphone.close(finished);
    if (!finished?.frames.length) throw new Error('Nothing was recorded');

    const uuid = createId();
    const filePath = voiceFilePath(uuid);
    await files.write(filePath, toWav(finished.frames));
    const samples = finished.frames.reduce((sum, frame) => sum + frame.length, 0);
    return { uuid, filePath, duration: Math.round(millisecondsOf(samples)) };
  }

  return { start, stop };
}
