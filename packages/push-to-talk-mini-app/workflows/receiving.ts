/*
 * Loads the list of voice messages, downloads their sound, marks them as read and removes expired
 * files. A fetch matches the stored messages against the roster, and marking one as read fetches
 * the list again. A download goes through token, existing file, Android folder and transfer before
 * anything is written. Results and failures are put in the state, from which the screens can
 * follow them.
 */
import { call, put, select, take, takeEvery, takeLatest, takeLeading } from '@velmora/global-store/effects';
import { describeError } from '@velmora/logger';
import { files, fromBase64 } from '@velmora/platform/files';
import { entriesOf } from '@velmora/platform/http';
import { KVPTT, VOICE_FOLDER, voiceFileName, voiceFilePath } from '@velmora/platform/walkieTalkie';
import { Platform } from 'react-native';
import { AzureServiceApi } from '../services/blobService';
import { PresenceServiceApi, type StoredVoiceMessage } from '../services/presenceService';
import { readFlag, storeFlag } from '../services/storedFlags';
import { FirebaseEvents, logEvent, logger, logNonFatal, reportFailure } from '../shared/reporting';
import type { PttAssociate, PttVoiceMessage } from '../shared/types';
import { AssociateTypes, getAssociateState } from '../state/associates';
import { getSignedInUser, getUserCountryCode, isOffTheClock } from '../state/coreState';
import { enableVoiceMessagesFlag, voiceMessagingExpirationHours } from '../state/remoteConfig';
import { VoiceMessagingActions as Actions } from '../state/voiceMessaging';
import { ensureSasToken, transferWith } from './sasToken';
import { untilStopped } from './untilStopped';

/**
 * readAndroidPermissions looks only at whether something is stored here, not at which answer it
 * was.
 */
const ANDROID_PERMISSION_KEY = 'ANDROID_PERMISSION_KEY';
const DOWNLOAD_FAILED = 'Error trying to download the audio';

type WithVoice = { readonly voice: PttVoiceMessage };

/** Waits only for a roster that is on its way: not for one that has failed. Off the clock there is none. */
function* getRosterWhenKnown() {
  const { rosterLoaded, associatesError } = yield* select(getAssociateState);
  const { ASSOCIATE_LIST_SUCCESS, ASSOCIATE_LIST_FAILURE, ASSOCIATE_LIST_SKIPPED } = AssociateTypes;
  // Neither loaded nor failed means that the roster is still to come.
  if (!rosterLoaded && !associatesError) {
    // Undefined is not an empty roster: the caller then leaves the present list as it is, while an
    // empty roster would clear it.
    if (yield* select(isOffTheClock)) return undefined;
    yield* take([ASSOCIATE_LIST_SUCCESS, ASSOCIATE_LIST_FAILURE, ASSOCIATE_LIST_SKIPPED]);
  }
  // Read again, since the state taken above is from before the wait.
  return (yield* select(getAssociateState)).associates;
}

/** Gives nothing for one that cannot be read: the others can still be heard. */
function readMessage(stored: StoredVoiceMessage): PttVoiceMessage[] {
  try {
    // Metadata arrives as JSON text. When it is missing it becomes null, which is why the download
    // reads it with "?.".
    return [{ ...stored, metadata: JSON.parse(stored.metadata || 'null') }];
  } catch (error) {
    logger.warn('A voice message was skipped', {
      voiceMessageId: stored.voiceMessageId,
      ...describeError(error),
    });
    return [];
  }
}

/**
 * Messages from people outside the roster are left out, before parsing, so unreadable ones among
 * them are not logged. The newest comes first: of createdAt 100 and 200, 200 leads.
 */
const toMessageList = (stored: readonly StoredVoiceMessage[], roster: readonly PttAssociate[]) =>
  entriesOf(stored)
    .filter(({ fromUser }) => roster.some(({ userId }) => userId === fromUser))
    .flatMap(readMessage)
    .sort((one, other) => Number(other.createdAt) - Number(one.createdAt));

export function* fetchVoiceMessages() {
  if (!(yield* select(enableVoiceMessagesFlag))) return logger.info('PTT Voice Messages disabled by DLX');
  try {
    // Only starts the clean-up, in the task of its watcher; the fetch does not wait for it to
    // finish.
    yield* put(Actions.deleteExpiredFiles());
    const { userId, siteId } = yield* select(getSignedInUser);
    const countryCode = yield* select(getUserCountryCode);
    const stored = yield* call(PresenceServiceApi.getAllVoiceMessages, userId, siteId, countryCode);
    // No list is a failure, unlike an empty one, which is a valid answer and is shown as such.
    if (!stored) throw new Error('The service gave no list');
    const roster = yield* getRosterWhenKnown();
    // A push can come after the clock-out. The messages that were there still are, and count on the tab.
    if (!roster) return;
    yield* put(Actions.setMessageList(toMessageList(stored, roster)));
    logger.info('PTT Voice Messages successfully loaded');
    logEvent(FirebaseEvents.PTT_VM_LIST_FETCH_SUCCESS);
  } catch (error) {
    yield* put(Actions.fetchVoiceMessagesFailure());
    reportFailure('PTT Voice Messages failed to load', error, FirebaseEvents.PTT_VM_LIST_FETCH_FAILURE);
  }
}

/** False when the download cannot go on; the reason is then in the state. */
function* prepareAndroidFolder() {
  const { enUS } = yield* call(() => import('../texts/en-US'));
  const isAllowed = yield* call(files.askToWrite, {
    title: 'Permission',
    message: enUS.permissions.androidFilePermissions,
    buttonPositive: 'ok',
    buttonNegative: 'cancel',
  });
  if (!isAllowed) {
    yield* put(Actions.downloadError(`${DOWNLOAD_FAILED}, requires file permissions`));
    // The watcher below also stores this answer, so the next start does not count as a first run.
    yield* put(Actions.hasAndroidPermissions(false));
    logEvent(FirebaseEvents.PTT_VM_ANDROID_PERMISSIONS_ERROR);
    return false;
  }
  try {
    // The folder has to be there before downloadVoiceMessage writes into it.
    yield* call(files.makeFolder, VOICE_FOLDER);
    return true;
  } catch (error) {
    logger.error('Android could not create VM directory', describeError(error));
    logEvent(FirebaseEvents.PTT_VM_ANDROID_DIR_CREATION_FAILURE);
    yield* put(Actions.downloadError(DOWNLOAD_FAILED));
    return false;
  }
}

/**
 * Shared by the three ways a download fails: no token, no sound, or an error thrown on the way.
 */
function* failDownload() {
  yield* put(Actions.downloadError(DOWNLOAD_FAILED));
  logEvent(FirebaseEvents.PTT_VM_DOWNLOAD_FAILURE);
}

function* downloadVoiceMessage({ voice }: WithVoice) {
  try {
    const token = yield* ensureSasToken();
    if (!token) return yield* failDownload();
    const fileName = voiceFileName(voice.metadata?.uuid);
    const path = voiceFilePath(voice.metadata?.uuid);
    // The path follows from the message's uuid, so a sound fetched earlier is found again and
    // played without a second transfer.
    if (yield* call(files.exists, path)) return yield* put(Actions.voiceReadyToPlay(voice));
    // Returns without failDownload, which would replace the more exact reason already in the
    // state.
    if (Platform.OS === 'android' && !(yield* prepareAndroidFolder())) return;

    const { siteId } = yield* select(getSignedInUser);
    const countryCode = yield* select(getUserCountryCode);
    // Takes the token as an argument, so that transferWith decides which one the request is signed
    // with.
    const download = (signed: string) => AzureServiceApi.downloadAudio(fileName, countryCode, siteId, signed);
    const sound = yield* transferWith(token, download);
    if (!sound) return yield* failDownload();

    // Written before the message is announced as ready, because the player needs the file by then.
    yield* call(files.write, path, fromBase64(sound));
    yield* put(Actions.voiceReadyToPlay(voice));
    logEvent(FirebaseEvents.PTT_VM_DOWNLOAD_SUCCESS);
  } catch (error) {
    reportFailure('PTT Voice Messages download saga failed', error);
    yield* failDownload();
  }
}

function* markVoiceMessageAsRead({ voice }: WithVoice) {
  try {
    const id = yield* call(PresenceServiceApi.markAsRead, voice.voiceMessageId, true);
    logEvent(id ? FirebaseEvents.PTT_VM_MARK_READ_SUCCESS : FirebaseEvents.PTT_VM_MARK_READ_FAILURE);
    // Without an id the list is left as it was. A failure of this reload is caught inside
    // fetchVoiceMessages and is not reported as a failed marking.
    if (id) yield* fetchVoiceMessages();
  } catch (error) {
    const message = 'PTT Voice Messages markAsRead saga failed';
    reportFailure(message, error, FirebaseEvents.PTT_VM_MARK_READ_FAILURE);
  }
}

function* deleteExpiredFiles() {
  try {
    yield* call(KVPTT.deleteExpiredFiles, yield* select(voiceMessagingExpirationHours));
    logEvent(FirebaseEvents.PTT_VM_DISCARD_EXPIRED_SUCCESS);
  } catch (error) {
    reportFailure(
      'PTT Delete Expired Files saga failed',
      error,
      FirebaseEvents.PTT_VM_DISCARD_EXPIRED_FAILURE,
    );
  }
}

export function* readAndroidPermissions() {
  // On other platforms the permission state is left untouched.
  if (Platform.OS !== 'android') return;
  try {
    // Before the first download nobody has been asked, which is no reason for a warning.
    const isFirstRun = (yield* call(readFlag, ANDROID_PERMISSION_KEY)) === null;
    yield* put(Actions.hasAndroidPermissions(isFirstRun || (yield* call(files.mayWrite))));
  } catch (error) {
    // If the check itself fails, permission is assumed, so that no warning appears without
    // grounds.
    yield* put(Actions.hasAndroidPermissions(true));
    logNonFatal(error);
  }
}

/**
 * Repeated requests for the list are ignored while one is running, but a new download or marking
 * cancels the one before. The limit holds only for dispatched actions: a push or a marking calls
 * fetchVoiceMessages directly and can run beside it. The clean-up and the permission check are not
 * tied to untilStopped, so they go on when the walkie-talkie stops.
 */
export const receivingWatchers = () => [
  takeLeading(Actions.fetchVoiceMessages, untilStopped(fetchVoiceMessages)),
  takeLatest(Actions.downloadVoiceMessage, untilStopped(downloadVoiceMessage)),
  takeLatest(Actions.markVoiceMessageAsRead, untilStopped(markVoiceMessageAsRead)),
  takeLeading(Actions.deleteExpiredFiles, deleteExpiredFiles),
  takeLeading(Actions.checkAndroidPermissions, readAndroidPermissions),
  takeEvery(Actions.hasAndroidPermissions, ({ hasPermissions }) =>
    storeFlag(ANDROID_PERMISSION_KEY, String(hasPermissions)),
  ),
];
