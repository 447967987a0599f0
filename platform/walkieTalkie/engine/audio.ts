export const SAMPLE_RATE = 16_000;
/** 40 ms. Shorter frames cost the broker more than they gain the ear. */
export const FRAME_SAMPLES = 640;

export const millisecondsOf = (samples: number) => (samples / SAMPLE_RATE) * 1000;

/** The part of Web Audio that browsers and the phones' library share. */
export interface Output {
  /** Seconds. */
  readonly currentTime: number;
  /** Plays mono samples at a time of this output's clock, and returns the way to cut them off. */
  playAt(time: number, samples: Float32Array<ArrayBuffer>): () => void;
}

export interface AudioDevice {
  /** Resolves to the way to close the microphone again. Fails when the person refuses it. */
  listen(onFrame: (samples: Float32Array) => void): Promise<() => Promise<void>>;
  readonly output: Output;
  close(): Promise<void>;
}
