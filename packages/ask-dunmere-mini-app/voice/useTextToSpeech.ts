import {
  KVVoiceTextEvents,
  KvVoiceText,
  kvVoiceTextEventEmitter,
  type Voice,
} from '@velmora/platform/speech';
import { useEffect, useReducer } from 'react';

interface TtsState {
  readonly speaking: boolean;
  readonly paused: boolean;
  readonly voices: readonly Voice[];
  readonly voicesError: unknown;
}

const initialTtsState: TtsState = { speaking: false, paused: false, voices: [], voicesError: null };

const ttsReducer = (state: TtsState, change: Partial<TtsState>) => ({ ...state, ...change });

function initTtsEvents(dispatch: (change: Partial<TtsState>) => void) {
  const { STARTED, RESUMED, PAUSED } = KVVoiceTextEvents.textToSpeech;
  const subscriptions = Object.values(KVVoiceTextEvents.textToSpeech).map(event =>
    kvVoiceTextEventEmitter.addListener(event, () =>
      dispatch({ speaking: event === STARTED || event === RESUMED, paused: event === PAUSED }),
    ),
  );
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** Reads texts aloud. No screen does so yet. */
export function useTextToSpeech() {
  const [state, dispatch] = useReducer(ttsReducer, initialTtsState);
  useEffect(() => initTtsEvents(dispatch), []);
  return {
    ...state,
    start: KvVoiceText.speakText,
    pause: KvVoiceText.pauseSpeaking,
    resume: KvVoiceText.resumeSpeaking,
    cancel: KvVoiceText.cancelSpeaking,
    setVoice: KvVoiceText.setVoice,
    getVoices: () =>
      KvVoiceText.getVoices().then(
        ({ voices }) => dispatch({ voices }),
        voicesError => dispatch({ voicesError }),
      ),
  };
}
