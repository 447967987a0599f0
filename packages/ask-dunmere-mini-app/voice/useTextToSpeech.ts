/*
 * Follows the native speech engine as React state. Engine events pass through initTtsEvents into
 * ttsReducer, so speaking and paused change when the engine reports something, not when an
 * operation is called. The list of voices takes another way: getVoices asks for it and dispatches
 * the answer itself. Both ways end in the one reducer of the mounted hook.
 */
import { type ActionOf, defineAction, fieldsOf } from '@velmora/global-store';
import {
  KVVoiceTextEvents,
  KvVoiceText,
  kvVoiceTextEventEmitter,
  type Voice,
} from '@velmora/platform/speech';
import { useEffect, useReducer } from 'react';
import { ignoreUnknown } from './ignoreUnknown';

interface TtsState {
  readonly speaking: boolean;
  readonly paused: boolean;
  readonly voices: readonly Voice[];
  /**
   * Whatever getVoices was rejected with, hence unknown. Null means that no request has failed.
   */
  readonly voicesError: unknown;
}

export const initialTtsState: TtsState = { speaking: false, paused: false, voices: [], voicesError: null };

export const TtsActionTypes = {
  STARTED: 'tts/started',
  FINISHED: 'tts/finished',
  PAUSED: 'tts/paused',
  RESUMED: 'tts/resumed',
  CANCELLED: 'tts/cancelled',
  SET_VOICES: 'tts/setVoices',
  SET_VOICES_ERROR: 'tts/setVoicesError',
} as const;

export const TtsActionCreators = {
  started: defineAction(TtsActionTypes.STARTED),
  finished: defineAction(TtsActionTypes.FINISHED),
  paused: defineAction(TtsActionTypes.PAUSED),
  resumed: defineAction(TtsActionTypes.RESUMED),
  cancelled: defineAction(TtsActionTypes.CANCELLED),
  setVoices: defineAction(TtsActionTypes.SET_VOICES, (voices: readonly Voice[]) => ({ voices })),
  setVoicesError: defineAction(TtsActionTypes.SET_VOICES_ERROR, (voicesError: unknown) => ({ voicesError })),
};

type TtsAction = ActionOf<typeof TtsActionCreators>;

/**
 * Keeps speaking and paused from being true together: a paused text counts as not speaking, and
 * both are false when nothing is being read.
 */
export function ttsReducer(state: TtsState, action: TtsAction): TtsState {
  switch (action.type) {
    case TtsActionTypes.STARTED:
    case TtsActionTypes.RESUMED:
      // A resumed text looks just like a started one, so paused has to be cleared here as well.
      return { ...state, speaking: true, paused: false };
    case TtsActionTypes.PAUSED:
      return { ...state, speaking: false, paused: true };
    case TtsActionTypes.FINISHED:
    case TtsActionTypes.CANCELLED:
      // Reading to the end and breaking off leave the same state, so a screen cannot tell them
      // apart by it.
      return { ...state, speaking: false, paused: false };
    case TtsActionTypes.SET_VOICES:
    case TtsActionTypes.SET_VOICES_ERROR:
      // Each of the two actions carries one field, named as in TtsState, and leaves the other as
      // it was. A failed request therefore keeps the voices already known.
      return { ...state, ...fieldsOf(action) };
    default:
      return ignoreUnknown(state, action);
  }
}

/**
 * Subscribes to the engine's five events and returns the function that removes the subscriptions,
 * which useTextToSpeech uses as its effect's cleanup.
 */
export function initTtsEvents(dispatch: (action: TtsAction) => void) {
  const { addListener } = kvVoiceTextEventEmitter;
  const events = KVVoiceTextEvents.textToSpeech;
  const subscriptions = [
    addListener(events.STARTED, () => dispatch(TtsActionCreators.started())),
    addListener(events.FINISHED, () => dispatch(TtsActionCreators.finished())),
    addListener(events.PAUSED, () => dispatch(TtsActionCreators.paused())),
    addListener(events.RESUMED, () => dispatch(TtsActionCreators.resumed())),
    addListener(events.CANCELLED, () => dispatch(TtsActionCreators.cancelled())),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/**
 * Handed out as they are and the same on every render. What they report comes back through the
 * events.
 */
const operations = {
  start: KvVoiceText.speakText,
  pause: KvVoiceText.pauseSpeaking,
  resume: KvVoiceText.resumeSpeaking,
  cancel: KvVoiceText.cancelSpeaking,
  setVoice: KvVoiceText.setVoice,
};

/** Reads texts aloud. */
export function useTextToSpeech() {
  const [state, dispatch] = useReducer(ttsReducer, initialTtsState);
  useEffect(() => initTtsEvents(dispatch), []);

  // Resolves even when the request fails, so a caller learns of a failure from voicesError and not
  // from a catch. Unlike the operations above it is a new function on every render, and an effect
  // that lists it as a dependency would run again each time.
  const getVoices = () =>
    KvVoiceText.getVoices().then(
      ({ voices }) => dispatch(TtsActionCreators.setVoices(voices)),
      error => dispatch(TtsActionCreators.setVoicesError(error)),
    );
  return { ...state, ...operations, getVoices };
}
