/*
 * Joins the line to the broker, the microphone, the ear, the player and the recorder into one
 * session. Speech goes from the microphone through an encoder to the line; frames that arrive go
 * from the line to the ear, unless the session is switched off. That switch, the current talk and
 * the rest timer are the state shared here. What happens on the way is reported through `emit`.
 */
import type { Files } from '../../files/types';
import { type Audience, openLine } from '../line';
import type { EmitPttEvent, PttSession, PttUser } from '../types';
import { createEncoder } from './adpcm';
import type { AudioDevice } from './audio';
import { createEar } from './ear';
import { createMicrophone, type Use } from './microphone';
import { createPlayer } from './player';
import { createRecorder } from './recorder';

export * from './audio';
export { toWav } from './wav';

export interface SessionSettings {
  readonly user: PttUser;
  readonly dndActive: boolean;
  readonly longestMs: number;
  /**
   * How long the line stays awake in the background after the last activity.
   */
  readonly restAfterMs: number;
  readonly qosPublish: number;
  readonly qosSubscribe: number;
}

/** What a session needs of the device. */
export interface Surroundings {
  readonly brokerUrl: string;
  readonly device: AudioDevice;
  readonly files: Pick<Files, 'read' | 'write'>;
  readonly emit: EmitPttEvent;
  createId(): string;
  renewToken(): Promise<string>;
  isInBackground(): boolean;
  /** Returns the way to stop. */
  onAppStateChange(listener: () => void): () => void;
}

const NO_GROUP = -1;
/**
 * The ear takes a frame without samples as the end of a talk.
 */
const END_OF_TALK = new Uint8Array(0);

/** One person's walkie-talkie, from `init` to `destroy`. */
export function startSession(settings: SessionSettings, surroundings: Surroundings): PttSession {
  const { user } = settings;
  const { device, files, emit } = surroundings;
  let isOff = settings.dndActive;
  let talk: Use | undefined;
  let restTimer: ReturnType<typeof setTimeout> | undefined;

  const microphone = createMicrophone(device, settings.longestMs, recording =>
    emit('isRecording', { recording }),
  );
  const recorder = createRecorder(microphone, files, surroundings.createId);
  const player = createPlayer(device.output, files, event => emit('audioPlayback', event));
  const ear = createEar(device.output, {
    onTalk(userId, { kind, id }) {
      stayAwake();
      // The line names groups by strings, the app by numbers. Talks to a person or a store carry
      // -1 instead.
      const groupId = kind === 'group' ? Number(id) : NO_GROUP;
      emit('receivedConversation', { userId, groupId, isStore: kind === 'store' });
    },
    onPlaying: playing => emit('isAudioPlaying', { playing }),
  });

  const line = openLine({
    url: surroundings.brokerUrl,
    store: `${user.countryCode.toUpperCase()}-${Number(user.siteId)}`,
    userId: user.userId,
    token: user.token,
    renewToken: surroundings.renewToken,
    presence: isOff ? 'dnd' : 'online',
    qosPublish: settings.qosPublish,
    qosSubscribe: settings.qosSubscribe,
    onAvailable(available) {
      // Nobody should go on speaking in the belief that they are heard.
      if (!available) endTalk();
      emit('isPTTAvailable', { available });
    },
    onPresence: (userId, status) => emit('updatePresence', { userId, status }),
    onGroupChange: (userId, change) => emit('updateActiveGroup', { userId, ...change }),
    onFrame: (from, to, frame) => void (isOff || ear.hear(from, to, frame)),
  });

  // Each call replaces the countdown before it, so the line rests only after a full quiet period
  // in the background. In the foreground no countdown runs.
  function stayAwake() {
    clearTimeout(restTimer);
    line.wake();
    if (surroundings.isInBackground()) restTimer = setTimeout(line.rest, settings.restAfterMs);
  }

  // Passing the talk spares a recording that has taken the microphone since, because `close`
  // ignores a use that is not current. The check matters too: without an argument, `close` would
  // end whatever is open.
  function endTalk() {
    if (talk) microphone.close(talk);
  }

  async function startTalk(audiences: readonly Audience[]) {
    if (isOff) throw new Error('The walkie-talkie is switched off');
    if (!line.isAvailable()) throw new Error('There is no connection');
    const encode = createEncoder();
    const send = line.senderTo(audiences);
    talk = {
      onFrame: samples => send(encode(samples)),
      onOpen: () => line.setPresence('busy'),
      // Runs only for a talk whose microphone did open, so one given up earlier sends no end.
      // `isOff` is read at this moment, so a talk ended by switching off leaves the presence at
      // "dnd".
      onClose() {
        send(END_OF_TALK);
        line.setPresence(isOff ? 'dnd' : 'online');
      },
    };
    player.pause();
    await microphone.open(talk);
  }

  // Closing without an argument ends a recording as well as a talk. The call after it starts the
  // countdown when the app leaves and cancels it when the app returns.
  const stopWatchingApp = surroundings.onAppStateChange(() => {
    // A button that was held when the app went away is never let go.
    if (surroundings.isInBackground()) microphone.close();
    stayAwake();
  });
  stayAwake();

  return {
    startConversation: userIds => startTalk(userIds.map(id => ({ kind: 'user', id: id.toLowerCase() }))),
    startGroupConversation: ({ groupId }) => startTalk([{ kind: 'group', id: String(groupId) }]),
    startStoreConversation: () => startTalk([{ kind: 'store', id: 'all' }]),
    stopConversation: async () => endTalk(),

    async updatePresence(presence) {
      const wasOff = isOff;
      // Set before the broker confirms, so frames that arrive during the wait are already dropped,
      // and before `endTalk`, whose closing talk reads it.
      isOff = presence === 'dnd';
      if (isOff) {
        endTalk();
        ear.silence();
      }
      try {
        await line.confirmPresence(presence);
      } catch (error) {
        // A failed confirmation restores the former switch and presence. A talk that was cut off
        // stays ended.
        isOff = wasOff;
        line.setPresence(wasOff ? 'dnd' : 'online');
        throw error;
      }
    },

    async joinGroup({ groupsToSubscribe, joiningNewGroups }) {
      // Others are told only once joining has succeeded, and only about groups that are new.
      await line.join(groupsToSubscribe);
      if (joiningNewGroups) line.announceGroups({ action: 'join-group', groupId: groupsToSubscribe });
    },

    async leaveGroup({ groupsToUnsubscribe }) {
      line.leave(groupsToUnsubscribe);
      line.announceGroups({ action: 'leave-group', groupId: groupsToUnsubscribe });
    },

    startRecording() {
      player.pause();
      return recorder.start();
    },
    stopRecording: recorder.stop,
    playRecording: player.play,
    pauseRecording: async uuid => player.pause(uuid),

    // The notification's content is not read. It serves only to wake the line and restart the
    // countdown.
    processPushNotification: async () => stayAwake(),

    async destroy() {
      // The order matters. The watcher and the timer go first, so that neither touches the line
      // afterwards. The microphone closes before the line, because a talk still open sends its end
      // and its presence as it closes. The device goes last, when nothing is left to record or
      // play.
      stopWatchingApp();
      clearTimeout(restTimer);
      microphone.close();
      player.pause();
      ear.silence();
      line.close();
      await device.close();
    },
  };
}
