/*
 * Plays a walkie-talkie engine whose operations record their call, then fail or act as the test
 * has set. The running session and the microphone state live in fakeWalkieTalkie, where a test can
 * read them, and changes reach the app as emitted events. Recordings are written to the fake
 * files, so they can be read back by path.
 */
import { uuid } from '../random';
import type { SessionSettings } from '../walkieTalkie/engine';
import { emit } from '../walkieTalkie/events';
import type { PttSession } from '../walkieTalkie/types';
import { voiceFilePath } from '../walkieTalkie/voiceFolder';
import { files } from './fakeFiles';

type Operation = keyof PttSession;

const factorySettings = () => ({
  /** Of the session that runs now. */
  running: undefined as SessionSettings | undefined,
  isMicrophoneOpen: false,
  /** The operations that fail, and with what. */
  failures: {} as Partial<Record<Operation, Error>>,
  /** What the engine was asked, oldest first: the operation and its arguments. */
  calls: [] as [Operation, ...unknown[]][],
});

/** The scripted engine of a unit test: always connected, and silent until the test makes it `emit`. */
export const fakeWalkieTalkie = {
  ...factorySettings(),
  emit,

  /** The arguments of each call of an operation. */
  callsOf: (operation: Operation) =>
    fakeWalkieTalkie.calls.filter(([name]) => name === operation).map(([, ...args]) => args),

  // Emits no events, even if the microphone was open. Clearing the running session also silences
  // an availability report that is still waiting.
  reset() {
    Object.assign(fakeWalkieTalkie, factorySettings());
  },
};

/**
 * The call is recorded before the failure is thrown, so callsOf includes failed attempts. A
 * failure skips perform: a failing startRecording leaves the microphone closed.
 */
function scripted<Result = void>(operation: Operation, perform?: () => Result | Promise<Result>) {
  return async (...args: unknown[]) => {
    fakeWalkieTalkie.calls.push([operation, ...args]);
    const failure = fakeWalkieTalkie.failures[operation];
    if (failure) throw failure;
    return (await perform?.()) as Result;
  };
}

function setMicrophone(recording: boolean) {
  // Listeners hear of changes only, so opening an open microphone emits nothing.
  if (fakeWalkieTalkie.isMicrophoneOpen === recording) return;
  fakeWalkieTalkie.isMicrophoneOpen = recording;
  emit('isRecording', { recording });
}

const openMicrophone = () => setMicrophone(true);

/**
 * Without an open microphone it rejects and writes no file. Otherwise the isRecording event goes
 * out before the file is written, and the duration is 4000 whatever time has passed.
 */
async function finishRecording() {
  if (!fakeWalkieTalkie.isMicrophoneOpen) throw new Error('Nothing was recorded');
  setMicrophone(false);
  const id = uuid();
  await files.write(voiceFilePath(id), new TextEncoder().encode('RIFF and some sound'));
  return { uuid: id, filePath: voiceFilePath(id), duration: 4000 };
}

export function startOnThisDevice(settings: SessionSettings): PttSession {
  fakeWalkieTalkie.running = settings;
  // The delay lets the caller receive the session before it is reported available. Comparing the
  // settings object drops the report if the session was destroyed or replaced by one with another
  // settings object first.
  setTimeout(() => fakeWalkieTalkie.running === settings && emit('isPTTAvailable', { available: true }));
  return {
    startConversation: scripted('startConversation', openMicrophone),
    startGroupConversation: scripted('startGroupConversation', openMicrophone),
    startStoreConversation: scripted('startStoreConversation', openMicrophone),
    stopConversation: scripted('stopConversation', () => setMicrophone(false)),
    updatePresence: scripted('updatePresence'),
    joinGroup: scripted('joinGroup'),
    leaveGroup: scripted('leaveGroup'),
    startRecording: scripted('startRecording', openMicrophone),
    stopRecording: scripted('stopRecording', finishRecording),
    playRecording: scripted('playRecording'),
    pauseRecording: scripted('pauseRecording'),
    processPushNotification: scripted('processPushNotification'),
    destroy: scripted('destroy', () => {
      // Cleared before the events go out, so their handlers already find no running session. If
      // destroy is set to fail, none of this happens and the session keeps running.
      fakeWalkieTalkie.running = undefined;
      setMicrophone(false);
      emit('isPTTAvailable', { available: false });
    }),
  };
}
