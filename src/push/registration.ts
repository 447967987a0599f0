import { getUser, retry, type SSOUser, waitForToken } from '@velmora/global-store';
import { call, put, select } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { KVNotification, type PelkoProfile } from '@velmora/push-sdk';
import { waitForPelkoCharge } from './charge';
import { getOptInStatus } from './optIn';
import { getPelkoState, PelkoActionCreators } from './pelkoState';
import { getProfileForUser } from './profiles';

const ATTEMPTS = 3;
const PAUSE_MS = 1000;

function* isStillHere(user: SSOUser | null) {
  return (yield* select(getUser)) === user;
}

function* unregister() {
  try {
    yield* call(KVNotification.unregister);
  } catch (error) {
    logger.error('Error while unregistering pelko profile', { message: errorMessage(error) });
  }
}

function* attemptFor(user: SSOUser | null, profile: PelkoProfile, optIn: boolean) {
  return (yield* isStillHere(user)) ? yield* call(KVNotification.register, profile, optIn) : undefined;
}

export function* registerPelkoUser(optIn: boolean) {
  const user = yield* select(getUser);
  const profile = yield* select(getProfileForUser);
  if (!profile) return;

  yield* put(PelkoActionCreators.profileStarted());
  try {
    const registered = yield* retry(ATTEMPTS, PAUSE_MS, () => true, attemptFor, user, profile, optIn);
    if (registered && (yield* isStillHere(user)))
      return yield* put(PelkoActionCreators.profileSuccess(registered, optIn));
  } catch (error) {
    logger.error('Error while setting pelko profile', { message: errorMessage(error) });
    if (yield* isStillHere(user)) return yield* put(PelkoActionCreators.profileFailure(error));
  }

  // The person left meanwhile. Whoever holds the device now must not get their notifications.
  yield* put(PelkoActionCreators.resetPelkoState());
  yield* unregister();
}

/** Changes of user that come while this runs start nothing, so it goes on until it has served the current one. */
export function* onUserChange() {
  yield* waitForPelkoCharge();
  while (yield* select(getUser)) {
    // The platform still holds the former user's token until the new one has arrived.
    yield* waitForToken();
    const user = yield* select(getUser);
    const optIn = yield* getOptInStatus();
    if (yield* isStillHere(user)) yield* registerPelkoUser(optIn);
    if (yield* isStillHere(user)) return;
  }
}

export function* onOptInRequest({ optIn }: { readonly optIn: boolean }) {
  const user = yield* select(getUser);
  yield* registerPelkoUser(optIn);
  if (!(yield* isStillHere(user))) yield* onUserChange();
}

export function* onSignOut() {
  const { profile, profileError } = yield* select(getPelkoState);
  // First, so that a slow answer cannot wipe what the next person's registration has brought by then.
  yield* put(PelkoActionCreators.resetPelkoState());
  // After a failed registration the platform may hold an earlier one, or one whose answer was lost.
  if (profile?.profileId || profileError) yield* unregister();
}
