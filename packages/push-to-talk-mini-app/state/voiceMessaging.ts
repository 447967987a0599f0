/*
 * Holds the state of voice messages: the received list, the recording being composed, the storage
 * token, and the download and playback of a message. Actions such as `stopRecording`,
 * `sendOutgoingMessage` and `getSasToken` pass the reducer unchanged; it stores what
 * `setOutgoingMessage`, `setSasToken` and the like carry. To play a message,
 * `downloadVoiceMessage` notes the awaited id and `voiceReadyToPlay` makes it the playing one if
 * it is still awaited. The last selectors tell whether the current user may use voice messages at
 * all.
 */
import {
  type ActionOf,
  createSelector,
  defineActions,
  fieldsOf,
  type GlobalState,
  noFields,
} from '@velmora/global-store';
import { Platform } from 'react-native';
import type { TransmissionStatus } from '../shared/constants';
import type { PttVoiceMessage, VoiceMessageMetadata } from '../shared/types';
import { getUser } from './coreState';
import { enableVoiceMessagesFlag, voiceMessagingJobCodes } from './remoteConfig';
import { subSlice } from './subSlice';

/** The recording that the user is composing. */
export interface OutgoingMessage {
  /**
   * Each field is optional because the reducer can fill them in one by one. An empty object means
   * that there is no recording.
   */
  readonly metadata?: VoiceMessageMetadata;
  readonly transmissionStatus?: TransmissionStatus;
  readonly localFilePath?: string;
}

const INITIAL_STATE = {
  /** Newest first. */
  messageList: [] as readonly PttVoiceMessage[],
  messageListFailed: false,
  outgoingMessage: {} as OutgoingMessage,
  /** Why there is nothing of the last recording. */
  recordingError: null as string | null,
  /** The signed query that opens the store's blob container. */
  sasToken: undefined as string | undefined,
  sasTokenError: null as string | null,
  /** This and the next two hold a `voiceMessageId`. The message plays as soon as its file is there. */
  downloading: null as string | null,
  audioPlaying: null as string | null,
  /** Held by a finger on its seek bar. */
  audioPaused: null as string | null,
  downloadError: null as string | null,
  voiceReadyToPlay: null as PttVoiceMessage | null,
  hasAndroidPermissions: true,
  /** The message would expire before the recipient's next shift. */
  displayWarning: undefined as boolean | undefined,
};
type State = Readonly<typeof INITIAL_STATE>;

const withId = (id: string) => ({ id });
const withVoice = (voice: PttVoiceMessage) => ({ voice });
/**
 * Null clears the id: no message is playing, or none is held.
 */
const withMessageId = (uuid: string | null) => ({ uuid });

export const { types: VoiceMessagingTypes, creators: VoiceMessagingActions } = defineActions(
  'ptt/voiceMessaging/',
  {
    fetchVoiceMessages: noFields,
    fetchVoiceMessagesFailure: noFields,
    setMessageList: (payload: readonly PttVoiceMessage[]) => ({ payload }),
    addMessage: (message: PttVoiceMessage) => ({ message }),
    removeMessage: withId,
    toggleMessageNewFlag: withId,
    markVoiceMessageAsRead: withVoice,
    deleteExpiredFiles: noFields,

    getSasToken: noFields,
    setSasToken: (sasToken: string) => ({ sasToken }),
    setSasError: (error: string) => ({ error }),

    startRecording: noFields,
    recordingFailure: (recordingError: string) => ({ recordingError }),
    stopRecording: noFields,
    /** The recorder has gone: stops the microphone if it is open, and keeps nothing. */
    abandonRecording: noFields,
    playRecordedMessage: (id: string, start: number) => ({ id, start }),
    pauseRecordedMessage: withId,
    discardRecordedMessage: withId,
    setOutgoingMessage: (payload: OutgoingMessage) => ({ payload }),
    setOutgoingMessageStatus: (status: TransmissionStatus) => ({ status }),
    setOutgoingMessageLocalPath: (path: string) => ({ path }),
    sendOutgoingMessage: (toUserId: string) => ({ toUserId }),
    checkSchedule: (toUserId: string, startDate: Date) => ({ toUserId, startDate }),
    setDisplayWarning: (displayWarning: boolean) => ({ displayWarning }),

    downloadVoiceMessage: withVoice,
    downloadError: (error: string) => ({ error }),
    voiceReadyToPlay: (voice: PttVoiceMessage | null) => ({ voice }),
    audioPlaying: withMessageId,
    audioPaused: withMessageId,
    hasAndroidPermissions: (hasPermissions: boolean) => ({ hasPermissions }),
    checkAndroidPermissions: noFields,
    /** Changes nothing: what the device has stored tells a first run. */
    setFirstRun: (firstRun: boolean) => ({ firstRun }),

    resetVoiceMessaging: noFields,
  },
);

const Types = VoiceMessagingTypes;

export function VoiceMessagingReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof VoiceMessagingActions>,
): State {
  const { messageList } = state;
  switch (action.type) {
    // Clears only the failure flag. The list already held stays until `setMessageList` replaces
    // it.
    case Types.FETCH_VOICE_MESSAGES:
      return { ...state, messageListFailed: false };
    // The old list is kept beside the flag, so a failed fetch does not empty it.
    case Types.FETCH_VOICE_MESSAGES_FAILURE:
      return { ...state, messageListFailed: true };
    case Types.SET_MESSAGE_LIST:
      return { ...state, messageList: action.payload, messageListFailed: false };
    case Types.ADD_MESSAGE:
      return { ...state, messageList: [...messageList, action.message] };
    case Types.REMOVE_MESSAGE:
      return { ...state, messageList: messageList.filter(message => message.voiceMessageId !== action.id) };
    // Works in both directions, so a second toggle with the same id undoes the first. A message
    // without the flag counts as unread and becomes read. An id that is not in the list alters no
    // message.
    case Types.TOGGLE_MESSAGE_NEW_FLAG:
      return {
        ...state,
        messageList: messageList.map(message =>
          message.voiceMessageId === action.id ? { ...message, isRead: !message.isRead } : message,
        ),
      };

    case Types.SET_SAS_TOKEN:
      return { ...state, sasToken: action.sasToken, sasTokenError: null };
    // An earlier token stays in the state beside the error, whereas a new token clears the error.
    case Types.SET_SAS_ERROR:
      return { ...state, sasTokenError: action.error };

    case Types.START_RECORDING:
      // Should this recording fail, an earlier one must not go to this recipient.
      return { ...state, outgoingMessage: {}, recordingError: null };
    case Types.ABANDON_RECORDING:
      return { ...state, recordingError: null };
    // Replaces the whole recording, while the next two cases merge a single field into it. The
    // order therefore matters: a status or a path set before this one is lost unless the payload
    // holds it too.
    case Types.SET_OUTGOING_MESSAGE:
      return { ...state, outgoingMessage: action.payload };
    case Types.SET_OUTGOING_MESSAGE_STATUS:
      return { ...state, outgoingMessage: { ...state.outgoingMessage, transmissionStatus: action.status } };
    case Types.SET_OUTGOING_MESSAGE_LOCAL_PATH:
      return { ...state, outgoingMessage: { ...state.outgoingMessage, localFilePath: action.path } };
    // The payload fields `recordingError` and `displayWarning` bear the same names as the state
    // fields, which is what lets them be spread in. Renaming one side means renaming the other.
    case Types.RECORDING_FAILURE:
    case Types.SET_DISPLAY_WARNING:
      return { ...state, ...fieldsOf(action) };

    // Holds one id at a time. A second request overwrites the first, whose file then no longer
    // counts as awaited.
    case Types.DOWNLOAD_VOICE_MESSAGE:
      return { ...state, downloading: action.voice.voiceMessageId, downloadError: null };
    // Ends the wait, but leaves `audioPlaying` alone, so a failed download does not mark a playing
    // message as stopped.
    case Types.DOWNLOAD_ERROR:
      return { ...state, downloading: null, downloadError: action.error };
    case Types.VOICE_READY_TO_PLAY: {
      // With `downloading` at 'a', the voice 'a' makes `audioPlaying` 'a'. If a playback or an
      // error has ended the wait before, `downloading` is null, and a late file is stored in
      // `voiceReadyToPlay` without becoming the playing message. The voice may be null, which
      // clears the stored one, and the first test keeps its id from being read then.
      const isAwaited = !!action.voice && action.voice.voiceMessageId === state.downloading;
      const audioPlaying = isAwaited ? state.downloading : state.audioPlaying;
      return {
        ...state,
        voiceReadyToPlay: action.voice,
        audioPlaying,
        downloading: null,
        downloadError: null,
      };
    }
    // Also ends the wait for a download, so a file that arrives afterwards does not take over from
    // the message set here.
    case Types.AUDIO_PLAYING:
      return { ...state, audioPlaying: action.uuid, downloading: null };
    // Leaves `audioPlaying` as it is, so a message held on its seek bar can have its id in both
    // fields.
    case Types.AUDIO_PAUSED:
      return { ...state, audioPaused: action.uuid };
    case Types.HAS_ANDROID_PERMISSIONS:
      return { ...state, hasAndroidPermissions: action.hasPermissions };

    case Types.RESET_VOICE_MESSAGING:
      return INITIAL_STATE;
    default:
      return state;
  }
}

/** An empty list lets everybody send. A person may have several job codes, separated by commas. */
export const isVoiceMessagingAvailable = (jobCodes: readonly unknown[] | undefined, jobCode = '') =>
  Array.isArray(jobCodes) && (!jobCodes.length || jobCode.split(',').some(code => jobCodes.includes(code)));

export const getVoiceMessagingState = subSlice<State>('voiceMessaging', INITIAL_STATE);
const getAllMessages = getVoiceMessagingState.at('messageList');
/**
 * A message that lacks the flag counts as new, in line with the toggle in the reducer.
 */
const getNewMessages = createSelector([getAllMessages], list => list.filter(({ isRead }) => isRead !== true));

export const VoiceMessagingSelectors = {
  getAllMessages,
  getNewMessages,
  // Counts from the same list that `getNewMessages` returns, so the number and the messages shown
  // as new cannot disagree.
  getUnreadVoiceMessagesCount: (state: GlobalState) => getNewMessages(state).length,
  getMessageListFailed: getVoiceMessagingState.at('messageListFailed'),
  getOutgoingMessage: getVoiceMessagingState.at('outgoingMessage'),
  getRecordingError: getVoiceMessagingState.at('recordingError'),
  getSasToken: getVoiceMessagingState.at('sasToken'),
  getDisplayWarning: getVoiceMessagingState.at('displayWarning'),
  getDownloading: getVoiceMessagingState.at('downloading'),
  getDownloadError: getVoiceMessagingState.at('downloadError'),
  getVoiceReadyToPlay: getVoiceMessagingState.at('voiceReadyToPlay'),
  getAudioPlaying: getVoiceMessagingState.at('audioPlaying'),
  getAudioPaused: getVoiceMessagingState.at('audioPaused'),

  // The stored flag matters on Android alone. Other platforms answer true whatever it holds.
  getHasAndroidPermissions: (state: GlobalState) =>
    Platform.OS !== 'android' || getVoiceMessagingState(state).hasAndroidPermissions,

  getVmEnabledForCurrentUser(state: GlobalState) {
    const jobCode = getUser(state)?.jobCode;
    // A user without a job code is refused here, even when the configured list is empty and
    // `isVoiceMessagingAvailable` would let everybody send. The same goes for a user who is not
    // there.
    if (!enableVoiceMessagesFlag(state) || !jobCode) return false;
    // One match is enough: the job code 'A,B' passes against the list ['B']. The comparison is
    // exact, so upper and lower case differ.
    return isVoiceMessagingAvailable(voiceMessagingJobCodes(state), jobCode);
  },
};
