/*
 * Mirrors the push-to-talk engine in the store: whether it is set up, available, recording or
 * playing. Recording, playback and availability arrive as info objects, and the reducer keeps one
 * boolean of each. A set-up goes from `initRequest` to `initSuccess` or `initFailure`.
 * `pttPushFailure`, `availabilityChanged` and `initDataSetup` leave this state as it is.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type { PttEvents } from '@velmora/platform/walkieTalkie';
import { isMatchingConversation } from '../shared/conversations';
import { getConversationState } from './conversations';
import { subSlice } from './subSlice';

/** The engine's state, as its events tell it. */
const INITIAL_STATE = {
  /** It runs, or is about to. A second set-up would then only cut off a talk. */
  engineExpected: false,
  initializing: false,
  initialized: false,
  initError: null as string | null,
  isRecording: false,
  isPlaying: false,
  isPTTAvailable: false,
  dataLoading: false,
};
type State = Readonly<typeof INITIAL_STATE>;

/**
 * Serves both availability creators, but the reducer reacts to `availabilityChangedSuccess` alone.
 * Dispatching `availabilityChanged` does not change `isPTTAvailable`.
 */
const availability = (isPTTAvailable: PttEvents['isPTTAvailable']) => ({ isPTTAvailable });

export const { types: SpeechTypes, creators: SpeechActions } = defineActions('ptt/speech/', {
  expectEngine: (engineExpected: boolean) => ({ engineExpected }),
  initRequest: noFields,
  initSuccess: noFields,
  initFailure: (initError: string) => ({ initError }),
  pttPushFailure: (error: string) => ({ error }),
  recordingChanged: (isRecordingInfo: PttEvents['isRecording']) => ({ isRecordingInfo }),
  playbackChanged: (isPlayingInfo: PttEvents['isAudioPlaying']) => ({ isPlayingInfo }),
  availabilityChanged: availability,
  availabilityChangedSuccess: availability,
  resetSpeech: noFields,
  destroyPtt: noFields,
  initDataSetup: noFields,
  dataLoading: (isLoading: boolean) => ({ isLoading }),
});

export function SpeechReducer(state: State = INITIAL_STATE, action: ActionOf<typeof SpeechActions>): State {
  switch (action.type) {
    case SpeechTypes.EXPECT_ENGINE:
      return { ...state, engineExpected: action.engineExpected };
    // Withdraws only the expectation. `initialized`, `isRecording` and the other fields keep their
    // values until their own actions or `resetSpeech` change them.
    case SpeechTypes.DESTROY_PTT:
      return { ...state, engineExpected: false };
    // An `initError` from an earlier try stays readable during the new one; success clears it and
    // a further failure overwrites it.
    case SpeechTypes.INIT_REQUEST:
      return { ...state, initializing: true };
    case SpeechTypes.INIT_SUCCESS:
      return { ...state, initializing: false, initialized: true, initError: null };
    case SpeechTypes.INIT_FAILURE:
      return { ...state, initializing: false, initialized: false, initError: action.initError };
    case SpeechTypes.RECORDING_CHANGED:
      return { ...state, isRecording: action.isRecordingInfo.recording };
    case SpeechTypes.PLAYBACK_CHANGED:
      return { ...state, isPlaying: action.isPlayingInfo.playing };
    // A report of availability counts as a sign that the engine is set up, so `initialized` turns
    // true even when `available` is false. `initializing` and `initError` are not touched.
    case SpeechTypes.AVAILABILITY_CHANGED_SUCCESS:
      return { ...state, isPTTAvailable: action.isPTTAvailable.available, initialized: true };
    case SpeechTypes.DATA_LOADING:
      return { ...state, dataLoading: action.isLoading };
    case SpeechTypes.RESET_SPEECH:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const getSpeechState = subSlice<State>('speech', INITIAL_STATE);

/**
 * `isPlayingAny` tells of playback as such. `isPlaying` also needs the conversation state to pass
 * `isMatchingConversation`, so it can be false while something is heard.
 */
export const SpeechSelectors = {
  isRecording: getSpeechState.at('isRecording'),
  isPlayingAny: getSpeechState.at('isPlaying'),
  /** What is heard belongs to the conversation that is open. */
  isPlaying: (state: GlobalState) =>
    getSpeechState(state).isPlaying && isMatchingConversation(getConversationState(state)),
  isPTTAvailable: getSpeechState.at('isPTTAvailable'),
  isInitializing: getSpeechState.at('initializing'),
  isInitialized: getSpeechState.at('initialized'),
  getInitError: getSpeechState.at('initError'),
  isDataLoading: getSpeechState.at('dataLoading'),
};
