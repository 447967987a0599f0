/*
 * Holds at most one walkie-talkie session and hands each call on to it. Both `init` and `destroy`
 * go through `stop`, and `init` loads the device's code only when it is needed. Without a session,
 * calls that need one reject, while those that merely stop something do nothing. Cleaning up voice
 * files needs no session.
 */
import { files } from '../files';
import type { PttSession, WalkieTalkie } from './types';
import { VOICE_FOLDER, voiceFilePath } from './voiceFolder';

const HOUR_MS = 3_600_000;

let session: PttSession | undefined;
/** Rises at each start and stop, so that a start which was overtaken while its code loaded does not happen. */
let turn = 0;

function running() {
  if (!session) throw new Error('The walkie-talkie is not started');
  return session;
}

/**
 * The session is cleared before its teardown is awaited, so calls made meanwhile no longer reach
 * it.
 */
function stop() {
  const former = session;
  session = undefined;
  turn++;
  return former?.destroy();
}

export const KVPTT: WalkieTalkie = {
  // The environment plays no part: each build names its own broker.
  async init(user, _environment, longestSeconds, dndActive, restAfterMinutes, qosPublish, qosSubscribe) {
    const stopping = stop();
    const ownTurn = turn;
    // Waits for the former session's teardown as well as for the code, so two sessions never hold
    // the device together.
    const [{ startOnThisDevice }] = await Promise.all([import('./startOnThisDevice'), stopping]);
    // With two quick calls of `init`, the first holds turn 1 and the second raises it to 2, so the
    // first returns here without starting anything.
    if (ownTurn !== turn) return;
    session = startOnThisDevice({
      user,
      dndActive,
      longestMs: longestSeconds * 1000,
      restAfterMs: restAfterMinutes * 60_000,
      qosPublish,
      qosSubscribe,
    });
  },

  destroy: async () => stop(),

  startConversation: async userIds => running().startConversation(userIds),
  startGroupConversation: async group => running().startGroupConversation(group),
  startStoreConversation: async () => running().startStoreConversation(),
  stopConversation: async () => session?.stopConversation(),
  updatePresence: async presence => running().updatePresence(presence),
  joinGroup: async groups => running().joinGroup(groups),
  leaveGroup: async groups => running().leaveGroup(groups),
  startRecording: async () => running().startRecording(),
  stopRecording: async () => running().stopRecording(),
  playRecording: async (uuid, start) => running().playRecording(uuid, start),
  pauseRecording: async uuid => session?.pauseRecording(uuid),
  processPushNotification: async notification => running().processPushNotification(notification),

  async discardConversation(uuid) {
    await session?.pauseRecording(uuid);
    await files.remove(voiceFilePath(uuid));
  },

  async deleteExpiredFiles(hours) {
    // For 24 hours, files last modified 86,400,000 ms ago or earlier go. With 0 hours or fewer the
    // limit is infinite, so every file in the folder goes.
    const oldest = hours > 0 ? Date.now() - hours * HOUR_MS : Number.POSITIVE_INFINITY;
    const expired = (await files.list(VOICE_FOLDER)).filter(({ modifiedAt }) => modifiedAt <= oldest);
    await Promise.all(expired.map(({ name }) => files.remove(`${VOICE_FOLDER}/${name}`)));
  },
};
