/*
 * Plays speech recognition and the speaking voice by emitting their events on the app's own
 * emitter. A test sets an error or calls say, the app starts and stops listening through
 * KvVoiceText, and both sides share the listening flag.
 */
import { kvVoiceTextEventEmitter } from '../speech/events';
import { KVVoiceTextEvents, type RecognitionError, type VoiceText } from '../speech/types';

const { emit } = kvVoiceTextEventEmitter;
const { speechToText, textToSpeech } = KVVoiceTextEvents;

const silence = () => ({
  listening: false,
  credentials: undefined as string | undefined,
  /** With one, listening does not start. */
  error: undefined as RecognitionError | undefined,
  spoken: [] as string[],
});

/** The recogniser and the voice of a unit test. */
export const fakeSpeech = {
  ...silence(),
  reset() {
    Object.assign(fakeSpeech, silence());
  },

  /** The person says a sentence. It is heard only while the recogniser listens. */
  say(text: string) {
    // The final text goes out before the stop event, and a sentence ends the listening, so a
    // second one needs a new start.
    if (fakeSpeech.listening) emit(speechToText.RESULTS_FINAL, { text });
    stopListening();
  },
};

function stopListening() {
  // Stopping when nothing listens emits nothing. The flag falls after the event, so a STOPPED
  // handler still sees listening as true.
  if (fakeSpeech.listening) emit(speechToText.STOPPED, {});
  fakeSpeech.listening = false;
}

export const KvVoiceText: VoiceText = {
  enableGoogleSpeechToText(credentials) {
    fakeSpeech.credentials = credentials;
  },
  async startSpeechRecognition() {
    // Listeners get a copy of the error, and listening stays as it was.
    if (fakeSpeech.error) return emit(speechToText.ERROR, { error: { ...fakeSpeech.error } });
    fakeSpeech.listening = true;
    emit(speechToText.STARTED, {});
  },
  stopSpeechRecognition: stopListening,
  cancelSpeechRecognition: stopListening,
  async speakText(text) {
    fakeSpeech.spoken.push(text);
    // Only the start is reported; speech does not finish by itself.
    emit(textToSpeech.STARTED, {});
  },
  pauseSpeaking: async () => emit(textToSpeech.PAUSED, {}),
  resumeSpeaking: async () => emit(textToSpeech.RESUMED, {}),
  cancelSpeaking: async () => emit(textToSpeech.CANCELLED, {}),
  getVoices: async () => ({ voices: [{ identifier: 'test', name: 'Test', language: 'en-US' }] }),
  setVoice() {},
};
