export interface PttUser {
  readonly countryCode: string;
  readonly domain?: string;
  readonly fullName: string;
  readonly siteId: string;
  /** The password at the broker. When it is refused, the engine asks the sign-on for a fresh one. */
  readonly token: string;
  readonly userId: string;
}

export type PttEnvironment =
  'stagingInternal' | 'stagingExternal' | 'productionInternal' | 'productionExternal';

export interface VoiceMessageMetadata {
  readonly uuid: string;
  /** For `@velmora/platform/files`. */
  readonly filePath: string;
  /** Milliseconds. */
  readonly duration: number;
}

export interface PttEvents {
  /** Someone has begun to talk. `groupId` is -1 unless it is to a group. */
  receivedConversation: { readonly userId: string; readonly groupId: number; readonly isStore: boolean };
  /** Of a colleague: "online", "busy", "dnd" or "offline". */
  updatePresence: { readonly userId: string; readonly status: string };
  /** The microphone is open, for a talk or a voice message. */
  isRecording: { readonly recording: boolean };
  /** A colleague's talk is heard. Recordings report through `audioPlayback`. */
  isAudioPlaying: { readonly playing: boolean };
  isPTTAvailable: { readonly available: boolean };
  updateActiveGroup: {
    readonly userId: string;
    readonly action: 'join-group' | 'leave-group';
    readonly groupId: readonly number[];
  };
  audioPlayback: {
    readonly id: string;
    readonly currentPosition: number;
    readonly status: 'playing' | 'paused' | 'stopped';
  };
}

export type EmitPttEvent = <Name extends keyof PttEvents>(name: Name, event: PttEvents[Name]) => void;

/** Exported as `pttEvents`. */
export interface PttEventEmitter {
  addListener<Name extends keyof PttEvents>(
    name: Name,
    listener: (event: PttEvents[Name]) => void,
  ): { remove(): void };
  removeAllListeners(name: keyof PttEvents): void;
}

/** The `name` of a failure because the person or the device gives no microphone. */
export const MICROPHONE_ERROR = 'MicrophoneError';

/** What works between `init` and `destroy`. */
export interface PttSession {
  /** Each fails without a line, without a microphone, and while the presence is "dnd". */
  startConversation(userIds: readonly string[]): Promise<void>;
  startGroupConversation(group: { readonly groupId: number }): Promise<void>;
  startStoreConversation(): Promise<void>;
  /** Harmless when no talk is open. */
  stopConversation(): Promise<void>;
  /** While "dnd", nothing is heard. Fails when colleagues could not be told, and then nothing has changed. */
  updatePresence(presence: 'dnd' | 'online'): Promise<void>;
  /** Colleagues are told of it when the groups are new. */
  joinGroup(groups: {
    readonly groupsToSubscribe: readonly number[];
    readonly joiningNewGroups: boolean;
  }): Promise<void>;
  leaveGroup(groups: { readonly groupsToUnsubscribe: readonly number[] }): Promise<void>;
  startRecording(): Promise<void>;
  /** Fails when nothing was recorded. */
  stopRecording(): Promise<VoiceMessageMetadata>;
  /** From `start` milliseconds. Whatever recording was playing is paused. */
  playRecording(uuid: string, start: number): Promise<void>;
  pauseRecording(uuid: string): Promise<void>;
  /** Somebody wants to be heard: a line that rests is opened again. */
  processPushNotification(notification: object): Promise<void>;
  /** Closes microphone and line, and cuts off all sound. */
  destroy(): Promise<void>;
}

/** Exported as `KVPTT`. */
export interface WalkieTalkie extends PttSession {
  /** Does not wait for the line: "isPTTAvailable" tells of that, now and whenever it is lost or back. */
  init(
    user: PttUser,
    environment: PttEnvironment,
    /** Seconds after which a talk or a recording ends by itself. */
    maxPttMessageLength: number,
    dndActive: boolean,
    /** The line rests when the app has been in the background and silent for so long. */
    maxPttConnectionMinutes: number,
    /** MQTT's levels, for the frames of sound. */
    qosPublish: number,
    qosSubscribe: number,
  ): Promise<void>;
  /** Deletes a recording. */
  discardConversation(uuid: string): Promise<void>;
  /** Deletes the recordings that are at least so old: with 0, all of them. */
  deleteExpiredFiles(hours: number): Promise<void>;
}
