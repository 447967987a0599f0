import { AudioContext, AudioManager, AudioRecorder } from 'react-native-audio-api';
import { type AudioDevice, FRAME_SAMPLES, SAMPLE_RATE } from './engine/audio';

// Android covers the app to ask, even for what is granted. The app then counts as away, which ends the talk.
const mayRecord = async () =>
  (await AudioManager.checkRecordingPermissions()) === 'Granted' ||
  (await AudioManager.requestRecordingPermissions()) === 'Granted';

export function createAudioDevice(): AudioDevice {
  const context = new AudioContext({ sampleRate: SAMPLE_RATE });
  const recorder = new AudioRecorder();

  // Applied each time that sound or microphone starts, whatever the assistant's voice has set meanwhile.
  AudioManager.setAudioSessionOptions({
    iosCategory: 'playAndRecord',
    iosMode: 'default',
    iosOptions: ['defaultToSpeaker', 'allowBluetoothHFP', 'mixWithOthers'],
  });

  return {
    async listen(onFrame) {
      if (!(await mayRecord())) throw new Error('The microphone is not allowed');
      recorder.onAudioReady(
        { sampleRate: SAMPLE_RATE, bufferLength: FRAME_SAMPLES, channelCount: 1 },
        ({ buffer, numFrames }) => onFrame(buffer.getChannelData(0).slice(0, numFrames)),
      );
      // The recorder answers with a failure, it does not throw one.
      const started = await recorder.start();
      if (started.status === 'error') throw new Error(started.message);
      return async () => {
        recorder.clearOnAudioReady();
        await recorder.stop();
      };
    },

    output: {
      get currentTime() {
        return context.currentTime;
      },
      playAt(time, samples) {
        // A phone call leaves it suspended.
        if (context.state === 'suspended') context.resume().catch(() => {});
        const buffer = context.createBuffer(1, samples.length, SAMPLE_RATE);
        buffer.copyToChannel(samples, 0);
        const source = context.createBufferSource();
        source.buffer = buffer;
        source.connect(context.destination);
        source.start(time);
        return () => source.stop();
      },
    },

    close: () => context.close(),
  };
}
