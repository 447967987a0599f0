export const KVVoiceTextEvents = {
  speechToText: {
    STARTED: 'recognitionStarted',
    RESULTS_PARTIAL: 'recognitionResultPartial',
    RESULTS_FINAL: 'recognitionResultFinal',
    STOPPED: 'recognitionStopped',
    ERROR: 'recognitionError',
    AVAILABILITY_CHANGED: 'recognitionAvailabilityChanged',
  },
  textToSpeech: {
    STARTED: 'synthesisStarted',
    FINISHED: 'synthesisFinished',
    PAUSED: 'synthesisPaused',
    RESUMED: 'synthesisResumed',
    CANCELLED: 'synthesisCancelled',
  },
} as const;

type Events = typeof KVVoiceTextEvents;
export type VoiceEventName =
  Events['speechToText'][keyof Events['speechToText']] | Events['textToSpeech'][keyof Events['textToSpeech']];

export interface RecognitionError {
  /**
   * "unavailable": no recogniser or no microphone. "denied": the person has not allowed them.
   * "offline": the recogniser cannot reach its server.
   */
  readonly code: 'unavailable' | 'denied' | 'offline' | 'failed';
  readonly message: string;
}

export interface VoiceEvent {
  /** Of a result. */
  readonly text?: string;
  readonly error?: RecognitionError;
  readonly available?: boolean;
}

export interface RecognitionOptions {
  /** Such as "es-MX". English unless given. */
  readonly language?: string;
}

export interface Voice {
  readonly identifier: string;
  readonly name: string;
  readonly language: string;
}

/** Speech to text and text to speech. What comes of a call is told by the events, failures too. */
export interface VoiceText {
  /** JSON. The system's recognisers need no key; a `service` in it names the Android recogniser to use. */
  enableGoogleSpeechToText(credentials: string): void;
  startSpeechRecognition(options?: RecognitionOptions): Promise<void>;
  /** Ends listening, with a final result. */
  stopSpeechRecognition(): void;
  /** Ends listening, without a result. */
  cancelSpeechRecognition(): void;
  /** In place of what is being said. */
  speakText(text: string): Promise<void>;
  pauseSpeaking(): Promise<void>;
  /** From the word that the pause cut off. */
  resumeSpeaking(): Promise<void>;
  cancelSpeaking(): Promise<void>;
  getVoices(): Promise<{ readonly voices: readonly Voice[] }>;
  setVoice(voice: Voice): void;
}
