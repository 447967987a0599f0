/*
 * Connects the push SDK with the person's auth token and lets other sagas wait for the outcome.
 * The notification permission is settled first, then the token is awaited, and the result goes
 * into the store, where the waiting sagas find it.
 */
import { env } from '@velmora/env';
import { type GlobalState, getAuthToken, waitForToken } from '@velmora/global-store';
import { call, put, select, take } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { KVNotification } from '@velmora/push-sdk';
import { Platform } from 'react-native';
import { getNotificationGranted, getNotificationSet, PermissionTypes } from '../permissions/permissionsState';
import { getPelkoCharged, getPelkoChargeError, PelkoActionCreators, PelkoTypes } from './pelkoState';

/**
 * A failure counts as an end too, so it releases those who wait and `waitForPelkoCharge` does not
 * try again after it.
 */
const getChargeEnded = (state: GlobalState) => getPelkoCharged(state) || !!getPelkoChargeError(state);

export function* handleNotificationPermission() {
  // Waits on every platform until the permission status is known; only the registration below is
  // limited to iOS.
  if (!(yield* select(getNotificationSet))) yield* take(PermissionTypes.SET_NOTIFICATION_STATUS);
  if (Platform.OS !== 'ios' || !(yield* select(getNotificationGranted))) return;
  try {
    yield* call(KVNotification.registerForRemoteNotifications);
  } catch (error) {
    // Logged and not rethrown, so the charge goes ahead without the registration.
    logger.error('Error registering for remote notifications', { message: errorMessage(error) });
  }
}

export function* chargePelko() {
  yield* handleNotificationPermission();
  try {
    const authToken = (yield* waitForToken()) ?? '';
    yield* put(PelkoActionCreators.chargeStarted());
    yield* call(KVNotification.charge, { ...env.pelkoOptions, authToken });
    yield* put(PelkoActionCreators.chargeSuccess());
  } catch (error) {
    yield* put(PelkoActionCreators.chargeFailure(String(error)));
    logger.error('Error charging pelko', { message: errorMessage(error) });
  }
}

/** Charges the platform, once in the life of the process. */
export function* waitForPelkoCharge() {
  if (!(yield* select(getChargeEnded))) yield* chargePelko();
}

export function* waitForPelkoSuccess() {
  if (!(yield* select(getChargeEnded))) yield* take([PelkoTypes.CHARGE_SUCCESS, PelkoTypes.CHARGE_FAILURE]);
}

export function* onTokenChanged() {
  // Read before the wait. A newer token restarts this saga through `takeLatest`, so an older one
  // still waiting is never sent.
  const token = yield* select(getAuthToken);
  yield* waitForPelkoSuccess();
  if (token) yield* call(KVNotification.setAuthToken, token);
}
