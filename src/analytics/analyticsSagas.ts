import { addSagas, createRestartableSagas, getDeviceType, USER_CHANGED_ACTIONS } from '@velmora/global-store';
import { all, select, takeLatest } from '@velmora/global-store/effects';
import { SESSION_ID } from '@velmora/logger';
import { KVNetworkActionCreators } from '@velmora/network';
import { telemetry } from '@velmora/platform/telemetry';
import { getNetworkAttributes } from './networkAttributes';
import { getReportedUser } from './reportedUser';

const { networkStateChanged } = KVNetworkActionCreators;

function* onUserChanged() {
  const user = yield* select(getReportedUser);
  if (!user) return;
  const { pseudonym, country, regionNumber, ...properties } = user;
  telemetry.setUserId(pseudonym);
  telemetry.setUserProperties({
    ...properties,
    countryCode: country,
    regionNbr: regionNumber,
    sessionId: SESSION_ID,
    deviceType: yield* select(getDeviceType),
  });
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
