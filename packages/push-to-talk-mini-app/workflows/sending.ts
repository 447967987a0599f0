/*
 * Sends the recorded voice message and works out whether its recipient would hear it too late.
 * `sendVoiceMessage` marks the message as sending, starts the transmission and lets the outbox
 * wait for its result. The transmission uploads the sound and then creates the message that refers
 * to it. The status that remains in the store decides whether the next attempt has to upload
 * again.
 */
import { call, fork, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { files, toBase64 } from '@velmora/platform/files';
import { AzureServiceApi } from '../services/blobService';
import { MervaneServiceApi } from '../services/directoryService';
import { PresenceServiceApi } from '../services/presenceService';
import { VoiceMessageTransmissionStatusEnum as Status, type TransmissionStatus } from '../shared/constants';
import { findAssociateByBaseUserId, getFullName } from '../shared/people';
import { FirebaseEvents, logEvent, logger, reportFailure } from '../shared/reporting';
import { HOUR_MS } from '../shared/time';
import type { VoiceMessageMetadata } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { getSignedInUser } from '../state/coreState';
import { voiceMessagingExpirationHours } from '../state/remoteConfig';
import { showToast } from '../state/toastNotifications';
import { VoiceMessagingActions as Actions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { ensureSasToken, getSasToken, transferWith } from './sasToken';
import { t } from './texts';
import { untilSignedOut, untilStopped } from './untilStopped';

/**
 * Inclusive: a shift exactly 18 hours away already warns.
 */
const WARN_FROM_HOURS = 18;

function* transmit(toUser: string, metadata: VoiceMessageMetadata, isUploaded: boolean) {
  // First of all, because closing the recorder deletes the file.
  const sound = toBase64(yield* call(files.read, metadata.filePath));
  const token = yield* ensureSasToken();
  if (!token) return Status.unknown;

  const { userId: fromUser, countryCode = '', siteId: store, displayName } = yield* select(getSignedInUser);
  // Only the last part of the path, so `a/b/c.x` gives `c.x`. The upload and the created message
  // must use the same name, also when a later attempt skips the upload.
  const azureFilePath = metadata.filePath.split('/').at(-1) ?? '';
  if (!isUploaded) {
    // A function rather than a finished request, because `transferWith` may need to repeat it with
    // a new token.
    const upload = (signed: string) =>
      AzureServiceApi.uploadAudio(sound, azureFilePath, countryCode, store, signed);
    const isStored = yield* transferWith(token, upload);
    logEvent(isStored ? FirebaseEvents.PTT_VM_UPLOAD_SUCCESS : FirebaseEvents.PTT_VM_UPLOAD_FAILURE);
    if (!isStored) return Status.azureError;
  }

  // The file path is blanked because it means something only on this device. The expiry is in
  // milliseconds: a setting of 24 gives now plus 24 times `HOUR_MS`.
  const id = yield* call(PresenceServiceApi.createVoiceMessage, {
    fromUser,
    toUser,
    azureFilePath,
    countryCode,
    store,
    displayName,
    metadata: JSON.stringify({ ...metadata, filePath: null }),
    expiresAt: Date.now() + (yield* select(voiceMessagingExpirationHours)) * HOUR_MS,
  });
  logEvent(id ? FirebaseEvents.PTT_VM_SEND_SUCCESS : FirebaseEvents.PTT_VM_SEND_FAILURE);
  if (!id) return Status.apiError;
  logger.info('PTT Voice Message successfully created');
  return Status.success;
}

/**
 * Turns whatever is thrown into a status. It runs as a fork, and an error escaping from a fork
 * would abort `sendVoiceMessage` before it could store the outcome.
 */
function* tryToTransmit(toUser: string, metadata: VoiceMessageMetadata | undefined, isUploaded: boolean) {
  try {
    if (!metadata) throw new Error('There is no recording');
    return yield* transmit(toUser, metadata, isUploaded);
  } catch (error) {
    reportFailure('PTT Voice Message failed to create', error, FirebaseEvents.PTT_VM_SEND_FAILURE);
    return Status.unknown;
  }
}

function* sendVoiceMessage({ toUserId }: ReturnType<typeof Actions.sendOutgoingMessage>) {
  const { metadata, transmissionStatus: before } = yield* select(VoiceMessagingSelectors.getOutgoingMessage);
  // `takeEvery` lets sends run side by side, so this check and the status set right after it keep
  // a second tap from sending twice.
  if (before === Status.sending) return;
  yield* put(Actions.setOutgoingMessageStatus(Status.sending));

  // Both statuses are reached only after the sound was stored. After `azureError` or `unknown` it
  // is uploaded again.
  const isUploaded = before === Status.apiError || before === Status.success;
  // Forked so that the file is read at once, without waiting for the outbox. `send` merely awaits
  // this one task, so calling it again does not transmit again.
  const transmission = yield* fork(tryToTransmit, toUserId, metadata, isUploaded);
  const name = getFullName(
    findAssociateByBaseUserId(toUserId, yield* select(AssociateSelectors.getAssociates)),
  );
  // Assigned inside `send`. The cast keeps the compiler from narrowing the type to `unknown`,
  // which would rule out the comparison with `success` further down.
  let status = Status.unknown as TransmissionStatus;
  yield* call(deliver<void>, {
    about: `voice message to ${toUserId}`,
    queue: `voice message ${metadata?.uuid}`,
    name: name ? t('voiceMessagingScreen.messageTo', { name }) : t('voiceMessagingScreen.message'),
    async send() {
      status = await transmission.toPromise<TransmissionStatus>();
      if (status !== Status.success) throw new Error(status);
    },
    shownHere: true,
    tell: t('voiceMessagingScreen.notSent'),
  });

  // Compared by identity: a discarded or newly recorded message has other metadata, and this
  // status must not be written onto it.
  const isStillOpen = (yield* select(VoiceMessagingSelectors.getOutgoingMessage)).metadata === metadata;
  if (isStillOpen) yield* put(Actions.setOutgoingMessageStatus(status));
  // The recorder was closed meanwhile, so the main screen tells it.
  else if (status === Status.success) yield* put(showToast(t('voiceMessagingScreen.sentSuccess')));
}

function* checkSchedule({ toUserId, startDate }: ReturnType<typeof Actions.checkSchedule>) {
  try {
    const { siteId } = yield* select(getSignedInUser);
    // `toISOString` gives the UTC day, so the offset is taken off first. At 23:30 on 2 March in
    // UTC-5 the offset is 300 minutes, UTC is 04:30 on 3 March, and the shifted value reads 2
    // March again.
    const day = new Date(+startDate - startDate.getTimezoneOffset() * 60_000).toISOString().slice(0, 10);
    const shift = yield* call(MervaneServiceApi.getScheduleForAssociate, siteId, toUserId, day);
    // No shift counts as too late. From 23:30, a shift at 17:00 the next day is 17.5 hours away
    // and does not warn, while one at 17:30 does.
    const isTooLate = !shift || Date.parse(shift.startTime) - +startDate >= WARN_FROM_HOURS * HOUR_MS;
    yield* put(Actions.setDisplayWarning(isTooLate));
  } catch (error) {
    reportFailure('Check Schedule Saga failed', error);
  }
}

export const sendingWatchers = () => [
  // Who leaves a message often clocks out right after it.
  takeEvery(Actions.sendOutgoingMessage, untilSignedOut(sendVoiceMessage)),
  takeLatest(Actions.getSasToken, untilStopped(getSasToken)),
  takeLatest(Actions.checkSchedule, untilStopped(checkSchedule)),
];
