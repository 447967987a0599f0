/*
 * Runs the recorder and the playback of a recorded message through KVPTT and keeps the outgoing
 * message in the store in step. A stop yields the metadata that becomes the outgoing message,
 * which is then played, discarded or sent. Since that metadata arrives some time after the
 * release, `isWanted` tells a stop that is still under way whether the recorder was abandoned
 * meanwhile.
 */
import type { ActionOf } from '@velmora/global-store';
import { call, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { FirebaseEvents, logEvent, reportFailure } from '../shared/reporting';
import { VoiceMessagingActions as Actions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { untilStopped } from './untilStopped';

type Action<Name extends keyof typeof Actions> = ActionOf<Pick<typeof Actions, Name>>;

/** Whether the recorder is still there to take the recording, whose file is written after the release. */
let isWanted = false;

function* startRecording() {
  // Set before the call, so that a stop requested while the microphone is still opening already
  // finds the recording wanted.
  isWanted = true;
  try {
    yield* call(KVPTT.startRecording);
  } catch (error) {
    yield* put(Actions.recordingFailure(String(error)));
    reportFailure('Start Recording Saga failed', error, FirebaseEvents.PTT_VM_START_RECORD_FAILURE);
  }
}

function* stopRecording() {
  try {
    const metadata = yield* call(KVPTT.stopRecording);
    // The uuid is known only now, so a recording abandoned during the stop is deleted here:
    // `abandonRecording` found no metadata to discard.
    if (!isWanted) return yield* call(KVPTT.discardConversation, metadata.uuid);
    yield* put(Actions.setOutgoingMessage({ metadata }));
    logEvent(FirebaseEvents.PTT_VM_RECORDED);
  } catch (error) {
    // Why the microphone did not open says more than that nothing was recorded.
    const isExplained = !!(yield* select(VoiceMessagingSelectors.getRecordingError));
    if (isWanted && !isExplained) yield* put(Actions.recordingFailure(String(error)));
    reportFailure('Stop Recording Saga failed', error, FirebaseEvents.PTT_VM_STOP_RECORD_FAILURE);
  }
}

/**
 * Either the metadata is already stored and is discarded through its action, or the lowered flag
 * leaves the deletion to `stopRecording`.
 */
function* abandonRecording() {
  isWanted = false;
  const { metadata } = yield* select(VoiceMessagingSelectors.getOutgoingMessage);
  if (metadata) yield* put(Actions.discardRecordedMessage(metadata.uuid));
}

function* playVoiceMessage({ id, start }: Action<'playRecordedMessage'>) {
  try {
    yield* call(KVPTT.playRecording, id, start);
    logEvent(FirebaseEvents.PTT_VM_PLAYED);
  } catch (error) {
    reportFailure('Error playing recording message', error);
  }
}

function* pauseVoiceMessage({ id }: Action<'pauseRecordedMessage'>) {
  try {
    yield* call(KVPTT.pauseRecording, id);
    logEvent(FirebaseEvents.PTT_VM_PAUSE);
  } catch (error) {
    reportFailure('Error pausing recorded message', error, FirebaseEvents.PTT_VM_PAUSE_ERROR);
  }
}

function* discardVoiceMessage({ id }: Action<'discardRecordedMessage'>) {
  // The store is emptied before the deletion is tried, so a failed deletion is reported but does
  // not bring the message back.
  yield* put(Actions.setOutgoingMessage({}));
  try {
    yield* call(KVPTT.discardConversation, id);
    logEvent(FirebaseEvents.PTT_VM_DISCARD_SUCCESS);
  } catch (error) {
    reportFailure('Error discarding recorded message', error, FirebaseEvents.PTT_VM_DISCARD_FAILURE);
  }
}

export const recordingWatchers = () => [
  takeLatest(Actions.startRecording, untilStopped(startRecording)),
  takeEvery(Actions.stopRecording, untilStopped(stopRecording)),
  takeEvery(Actions.abandonRecording, abandonRecording),
  takeLatest(Actions.playRecordedMessage, playVoiceMessage),
  takeLatest(Actions.pauseRecordedMessage, pauseVoiceMessage),
  takeLatest(Actions.discardRecordedMessage, discardVoiceMessage),
];
