/*
 * Turns the system recogniser's callbacks into voice events and offers the calls that start, stop
 * and cancel listening. The listeners are added once, when the module loads, and serve every
 * start. `attempt` links the two sides: a start sets it, a cancel clears it, and results and
 * errors pass only while it is set. Failures of a start are told as error events, so its promise
 * does not reject for them.
 */
import { ExpoSpeechRecognitionModule as recogniser } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import { kvVoiceTextEventEmitter } from './events';
import { KVVoiceTextEvents, type RecognitionError, type RecognitionOptions } from './types';

const { emit } = kvVoiceTextEventEmitter;
const Events = KVVoiceTextEvents.speechToText;

const ERROR_CODES: Readonly<Record<string, RecognitionError['code']>> = {
  'not-allowed': 'denied',
  'audio-capture': 'unavailable',
  'service-not-allowed': 'unavailable',
  'language-not-supported': 'unavailable',
  // Most recognisers work on a server.
  network: 'offline',
};

let service: string | undefined;
/** Each start has its own, so that a cancel also reaches one that still waits for the permission. */
let attempt: object | undefined;

const fail = (code: RecognitionError['code'], message: string) =>
  emit(Events.ERROR, { error: { code, message } });

recogniser.addListener('start', () => emit(Events.STARTED, {}));
recogniser.addListener('end', () => emit(Events.STOPPED, {}));
recogniser.addListener('result', ({ isFinal, results }) => {
  if (attempt)
    emit(isFinal ? Events.RESULTS_FINAL : Events.RESULTS_PARTIAL, { text: results[0]?.transcript });
});
recogniser.addListener('error', ({ error, message }) => {
  // An abort reports itself as the error "aborted", which is no failure to tell. A code that the
  // table lacks becomes "failed".
  if (attempt && error !== 'aborted') fail(ERROR_CODES[error] ?? 'failed', message || error);
});

// A browser asks by itself, when listening starts. Android covers the app to ask, even for what is granted.
const isAllowed = async () =>
  Platform.OS === 'web' ||
  (await recogniser.getPermissionsAsync()).granted ||
  (await recogniser.requestPermissionsAsync()).granted;

export const recognition = {
  enableGoogleSpeechToText(credentials: string) {
    const named: unknown = JSON.parse(credentials)?.service;
    // A name that is not installed gives undefined, which also clears an earlier choice. Text that
    // is not JSON throws here.
    service = recogniser.getSpeechRecognitionServices().find(installed => installed === named);
  },

  async startSpeechRecognition({ language = 'en-US' }: RecognitionOptions = {}) {
    const mine = {};
    attempt = mine;
    try {
      const available = recogniser.isRecognitionAvailable();
      emit(Events.AVAILABILITY_CHANGED, { available });
      if (!available) return fail('unavailable', 'This device has no speech recogniser');
      const allowed = await isAllowed();
      // While the permission was being asked for, a cancel or a later start may have replaced
      // `attempt`. Without this check the microphone would open after a cancel.
      if (attempt !== mine) return;
      if (!allowed) return fail('denied', 'The microphone may not be used');
      recogniser.start({ lang: language, interimResults: true, androidRecognitionServicePackage: service });
    } catch (error) {
      fail('failed', String(error));
    }
  },

  // Leaves `attempt` set, so that the final result still gets past the check in the listener.
  stopSpeechRecognition: () => recogniser.stop(),

  cancelSpeechRecognition() {
    if (attempt) recogniser.abort();
    attempt = undefined;
  },
};
