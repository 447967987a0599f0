import {
  KVVoiceTextEvents,
  KvVoiceText,
  kvVoiceTextEventEmitter,
  type RecognitionError,
} from '@velmora/platform/speech';
import { useEffect, useReducer } from 'react';

interface SttState {
  readonly recording: boolean;
  readonly partialResult: string;
  readonly finalResult: string;
  readonly error: RecognitionError | null;
  readonly available: boolean;
}

const initialSttState: SttState = {
  recording: false,
  partialResult: '',
  finalResult: '',
  error: null,
  available: true,
};

/** An event of the recogniser, as the fields that it changes. */
type Change = Partial<SttState>;

const sttReducer = (state: SttState, change: Change) => ({ ...state, ...change });

function initSttEvents(dispatch: (change: Change) => void) {
  const { addListener } = kvVoiceTextEventEmitter;
  const events = KVVoiceTextEvents.speechToText;
  const subscriptions = [
    addListener(events.STARTED, () =>
      dispatch({ recording: true, error: null, finalResult: '', partialResult: '' }),
    ),
    addListener(events.RESULTS_PARTIAL, ({ text = '' }) => dispatch({ partialResult: text })),
    addListener(events.RESULTS_FINAL, ({ text = '' }) => dispatch({ finalResult: text, partialResult: '' })),
    addListener(events.STOPPED, () => dispatch({ recording: false })),
    addListener(events.ERROR, ({ error = null }) => dispatch({ recording: false, error })),
    addListener(events.AVAILABILITY_CHANGED, ({ available = true }) => dispatch({ available })),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const operations = {
  enableGoogleSpeechToText: KvVoiceText.enableGoogleSpeechToText,
  start: KvVoiceText.startSpeechRecognition,
  stop: KvVoiceText.stopSpeechRecognition,
  cancel: KvVoiceText.cancelSpeechRecognition,
};

export function useSpeechToText() {
  const [state, dispatch] = useReducer(sttReducer, initialSttState);
  useEffect(() => initSttEvents(dispatch), []);
  return { ...state, ...operations };
}
