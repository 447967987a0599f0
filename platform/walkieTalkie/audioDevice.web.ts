import { type AudioDevice, FRAME_SAMPLES, SAMPLE_RATE } from './engine/audio';

// A string, because the bundler cannot make a worklet's file.
const FRAMER = `registerProcessor('framer', class extends AudioWorkletProcessor {
  frame = new Float32Array(${FRAME_SAMPLES});
  filled = 0;
  constructor() {
    super();
    this.port.onmessage = () => (this.closed = true);
  }
  process([[samples = []]]) {
    for (const sample of samples) {
      this.frame[this.filled++] = sample;
      if (this.filled < this.frame.length) continue;
      this.port.postMessage(this.frame);
      this.filled = 0;
    }
    return !this.closed;
  }
})`;

async function loadFramer(context: AudioContext) {
  const url = URL.createObjectURL(new Blob([FRAMER], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(url);
  } finally {
    URL.revokeObjectURL(url);
  }
}

export function createAudioDevice(): AudioDevice {
  const context = new AudioContext({ sampleRate: SAMPLE_RATE });
  // Without https there is no worklet. Such a page can still hear; it fails when it wants to talk.
  const framerLoaded = loadFramer(context);
  framerLoaded.catch(() => {});

  // A page that nobody has touched since it loaded may not sound.
  const resume = () => void (context.state === 'suspended' && context.resume().catch(() => {}));
  addEventListener('click', resume, { capture: true });

  return {
    async listen(onFrame) {
      await framerLoaded;
      resume();
      const stream = await navigator.mediaDevices.getUserMedia({
        audio: { channelCount: 1, echoCancellation: true, noiseSuppression: true },
      });
      const closeStream = () => {
        for (const track of stream.getTracks()) track.stop();
      };
      try {
        const source = context.createMediaStreamSource(stream);
        const framer = new AudioWorkletNode(context, 'framer', {
          numberOfOutputs: 0,
          channelCount: 1,
          channelCountMode: 'explicit',
        });
        framer.port.onmessage = ({ data }) => onFrame(data);
        source.connect(framer);
        return async () => {
          closeStream();
          framer.port.onmessage = null;
          framer.port.postMessage('close');
          source.disconnect();
        };
      } catch (error) {
        closeStream();
        throw error;
      }
    },

    output: {
      get currentTime() {
        return context.currentTime;
      },
      playAt(time, samples) {
        // What is queued on a stopped clock would all come out at the next touch.
        if (context.state !== 'running') return () => {};
        const buffer = context.createBuffer(1, samples.length, SAMPLE_RATE);
        buffer.copyToChannel(samples, 0);
        const source = new AudioBufferSourceNode(context, { buffer });
        source.connect(context.destination);
        source.start(time);
        return () => source.stop();
      },
    },

    close() {
      removeEventListener('click', resume, { capture: true });
      return context.close();
    },
  };
}
