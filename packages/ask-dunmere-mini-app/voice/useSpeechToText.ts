/*
 * Turns the native speech recognizer's events into React state. Events go from the emitter through
 * initSttEvents to sttReducer, and useSpeechToText hands the resulting state out beside the native
 * operations. The operations themselves change no state: recording becomes true when the started
 * event arrives, not when start is called. Each mounted hook keeps its own state but listens to
 * the same emitter, so two mounted at once both follow one recognition.
 */
import { type ActionOf, defineAction, fieldsOf } from '@velmora/global-store';
import {
  KVVoiceTextEvents,
  KvVoiceText,
  kvVoiceTextEventEmitter,
  type RecognitionError,
} from '@velmora/platform/speech';
import { useEffect, useReducer } from 'react';
import { ignoreUnknown } from './ignoreUnknown';

interface SttState {
  readonly recording: boolean;
  readonly partialResult: string;
  readonly finalResult: string;
  readonly error: RecognitionError | null;
  /**
   * Taken as true until an event says otherwise.
   */
  readonly available: boolean;
}

export const initialSttState: SttState = {
  recording: false,
  partialResult: '',
  finalResult: '',
  error: null,
  available: true,
};

export const SttActionTypes = {
  STARTED: 'stt/started',
  STOPPED: 'stt/stopped',
  ERROR: 'stt/error',
  PARTIAL_RESULT: 'stt/partialResult',
  FINAL_RESULT: 'stt/finalResult',
  AVAILABILITY_CHANGED: 'stt/availabilityChanged',
  CANCELLED: 'stt/cancelled',
} as const;

export const SttActionCreators = {
  started: defineAction(SttActionTypes.STARTED),
  stopped: defineAction(SttActionTypes.STOPPED),
  error: defineAction(SttActionTypes.ERROR, (error: RecognitionError | null) => ({ error })),
  partialResult: defineAction(SttActionTypes.PARTIAL_RESULT, (partialResult: string) => ({ partialResult })),
  finalResult: defineAction(SttActionTypes.FINAL_RESULT, (finalResult: string) => ({ finalResult })),
  availabilityChanged: defineAction(SttActionTypes.AVAILABILITY_CHANGED, (available: boolean) => ({
    available,
  })),
};

type SttAction = ActionOf<typeof SttActionCreators>;

/**
 * Answers each action with a new state object, except an unknown one, which gives back the same
 * object.
 */
export function sttReducer(state: SttState, action: SttAction): SttState {
  switch (action.type) {
    case SttActionTypes.STARTED:
      // Wipes the last run's texts and error, so that an old sentence is not taken for the new
      // one.
      return { ...state, recording: true, error: null, finalResult: '', partialResult: '' };
    case SttActionTypes.STOPPED:
      return { ...state, recording: false };
    case SttActionTypes.ERROR:
      // Ends the recording but keeps whatever text had been heard by then.
      return { ...state, recording: false, error: action.error };
    case SttActionTypes.FINAL_RESULT:
      // The final text replaces the partial one. After the partial "milk an" and the final "milk
      // and eggs", partialResult is empty again and only finalResult holds text.
      return { ...state, finalResult: action.finalResult, partialResult: '' };
    case SttActionTypes.PARTIAL_RESULT:
    case SttActionTypes.AVAILABILITY_CHANGED:
      // The payload goes into the state under its own keys, so the creators must name their fields
      // exactly as SttState does.
      return { ...state, ...fieldsOf(action) };
    default:
      return ignoreUnknown(state, action);
  }
}

/**
 * Subscribes to the recognizer's events and returns the function that ends all those
 * subscriptions. The defaults in the handlers stand in for a field that is undefined, not for one
 * that is null.
 */
export function initSttEvents(dispatch: (action: SttAction) => void) {
  const { addListener } = kvVoiceTextEventEmitter;
  const events = KVVoiceTextEvents.speechToText;
  const actions = SttActionCreators;
  const subscriptions = [
    addListener(events.STARTED, () => dispatch(actions.started())),
    addListener(events.RESULTS_PARTIAL, ({ text = '' }) => dispatch(actions.partialResult(text))),
    addListener(events.RESULTS_FINAL, ({ text = '' }) => dispatch(actions.finalResult(text))),
    addListener(events.STOPPED, () => dispatch(actions.stopped())),
    addListener(events.ERROR, ({ error = null }) => dispatch(actions.error(error))),
    addListener(events.AVAILABILITY_CHANGED, ({ available = true }) =>
      dispatch(actions.availabilityChanged(available)),
    ),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/**
 * Built once for the module, so each function stays the same between renders and can stand in a
 * dependency list.
 */
const operations = {
  enableGoogleSpeechToText: KvVoiceText.enableGoogleSpeechToText,
  start: KvVoiceText.startSpeechRecognition,
  stop: KvVoiceText.stopSpeechRecognition,
  cancel: KvVoiceText.cancelSpeechRecognition,
};

export function useSpeechToText() {
  const [state, dispatch] = useReducer(sttReducer, initialSttState);
  // The empty list subscribes once per mount, and the returned function becomes the effect's
  // cleanup at unmount.
  useEffect(() => initSttEvents(dispatch), []);
  return { ...state, ...operations };
}
