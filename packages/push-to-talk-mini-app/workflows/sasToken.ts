import { call, put, select } from '@velmora/global-store/effects';
import type { BlobResult } from '../services/blobService';
import { PresenceServiceApi } from '../services/presenceService';
import { getSignedInUser, getUserCountryCode } from '../state/coreState';
import { VoiceMessagingActions, VoiceMessagingSelectors } from '../state/voiceMessaging';

export function* getSasToken() {
  if (!(yield* select(VoiceMessagingSelectors.getVmEnabledForCurrentUser))) return;
  const { siteId } = yield* select(getSignedInUser);
  const token = yield* call(PresenceServiceApi.getSasToken, siteId, yield* select(getUserCountryCode));
  const { setSasToken, setSasError } = VoiceMessagingActions;
  yield* put(token ? setSasToken(token) : setSasError('Sas Token Saga failed'));
}

/** When no new token can be had, gives the one that is held, if any. */
function* retrySasToken() {
  yield* getSasToken();
  return yield* select(VoiceMessagingSelectors.getSasToken);
}

export function* ensureSasToken() {
  return (yield* select(VoiceMessagingSelectors.getSasToken)) ?? (yield* retrySasToken());
}

/** Tokens expire unannounced: a refused transfer is tried once more with a new one. */
export function* transferWith<Response>(
  token: string,
  transfer: (token: string) => Promise<BlobResult<Response>>,
) {
  const first = yield* call(transfer, token);
  if (!first.refreshToken) return first.response;
  return (yield* call(transfer, (yield* retrySasToken()) ?? token)).response;
}
