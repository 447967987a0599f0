/*
 * Keeps telemetry informed of who is signed in and how the device is connected. initAnalytics
 * registers the sagas and notes the session at once; after that, each change of user or network
 * runs its handler with the state of that moment.
 */
import { addSagas, createRestartableSagas, getDeviceType, USER_CHANGED_ACTIONS } from '@velmora/global-store';
import { all, call, select, takeLatest } from '@velmora/global-store/effects';
import { SESSION_ID } from '@velmora/logger';
import { KVNetworkActionCreators } from '@velmora/network';
import { telemetry } from '@velmora/platform/telemetry';
import { loadPseudonyms } from './loadPseudonyms';
import { getNetworkAttributes } from './networkAttributes';
import { getReportedUser } from './reportedUser';

const { networkStateChanged } = KVNetworkActionCreators;

function* onUserChanged() {
  const user = yield* select(getReportedUser);
  if (!user) return;
  const { country, regionNumber, ...properties } = user;
  telemetry.setUserProperties({
    ...properties,
    countryCode: country,
    regionNbr: regionNumber,
    sessionId: SESSION_ID,
    deviceType: yield* select(getDeviceType),
  });

  // The properties are set before this, so a slow first load does not hold them back. If the user
  // changes during the wait, takeLatest cancels this run, and the pseudonym is selected only after
  // the load.
  const { getEncryptedUserId } = yield* call(loadPseudonyms);
  const pseudonym = yield* select(getEncryptedUserId);
  if (pseudonym) telemetry.setUserId(pseudonym);
}

function onNetworkStateChanged({ state }: ReturnType<typeof networkStateChanged>) {
  telemetry.setCrashAttributes({
    ...getNetworkAttributes(state),
    isInternetReachable: String(state.isInternetReachable),
  });
}

function* analyticsSagas() {
  yield* all(
    createRestartableSagas([
      takeLatest(USER_CHANGED_ACTIONS, onUserChanged),
      takeLatest(networkStateChanged, onNetworkStateChanged),
    ]),
  );
}

export function initAnalytics() {
  addSagas(analyticsSagas);
  telemetry.setCrashAttribute('sessionId', SESSION_ID);
}
