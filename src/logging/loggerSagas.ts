/*
 * Copies what store actions change into the user info of `DefaultLogger`. `initLogger` adds one
 * root saga, whose watchers lead each group of actions to its handler. A handler passes just the
 * fields it knows and leaves the others as they were. With `takeLatest`, a newer action cancels a
 * handler of the same watcher that is still waiting.
 */
import { env } from '@velmora/env';
import {
  ActionTypes,
  addSagas,
  createRestartableSagas,
  deviceInfoActionCreators,
  getIsImpersonated,
  getLogLevel,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import { all, call, select, takeLatest } from '@velmora/global-store/effects';
import { DefaultLogger, ELevel } from '@velmora/logger';
import { KVNetworkActionCreators } from '@velmora/network';
import { getNetworkAttributes, getReportedUser, loadPseudonyms } from '../analytics';
import { PelkoTypes } from '../push';

const { networkStateChanged, updateNetworkType } = KVNetworkActionCreators;
const { deviceInfoSuccess } = deviceInfoActionCreators;

const CONFIG_ACTIONS = [
  ActionTypes.CONFIG_INIT_SUCCESS,
  ActionTypes.CONFIG_FETCH_SUCCESS,
  ActionTypes.CONFIG_BACKGROUND_REFRESH,
];

/**
 * Works in two steps: the plain fields go out at once, the pseudonyms after `loadPseudonyms` is
 * done.
 */
function* onUserChanged() {
  const user = yield* select(getReportedUser);
  if (!user) return;
  // The site loses its leading zeros: '0100' becomes '100'. A site that is missing or does not
  // begin with a number parses to NaN and becomes '0'.
  const { domain, country, division, employeeType, regionNumber } = user;
  DefaultLogger.setUserInfo({
    domain,
    country,
    division,
    employeeType,
    regionNumber,
    storeNumber: String(Number.parseInt(user.site, 10) || 0),
    impersonating: String(yield* select(getIsImpersonated)),
    appConfigLogLevel: yield* select(getLogLevel),
  });

  const { getEncryptedUserId, getEncryptedPelkoProfileId } = yield* call(loadPseudonyms);
  DefaultLogger.setUserInfo({
    userId: yield* select(getEncryptedUserId),
    pelkoProfileId: yield* select(getEncryptedPelkoProfileId),
  });
}

function onNetworkStateChanged({ state }: ReturnType<typeof networkStateChanged>) {
  // Each kind of connection takes the other's detail out of the records.
  const hasDetail = state.type === 'wifi' || state.type === 'cellular';
  // The order counts: the resets come first, so that the present connection's own detail, spread
  // after them, wins. For other types `hasDetail` is false, and spreading false adds nothing.
  DefaultLogger.setUserInfo({
    ...(hasDetail && { wifiStrength: undefined, cellularGeneration: undefined }),
    ...getNetworkAttributes(state),
  });
}

function onNetworkTypeChanged({ networkType }: ReturnType<typeof updateNetworkType>) {
  DefaultLogger.setUserInfo({ networkType: networkType ?? '' });
}

/**
 * The profile can arrive after the user did, so its pseudonym is renewed on its own.
 */
function* onPelkoSuccess() {
  const { getEncryptedPelkoProfileId } = yield* call(loadPseudonyms);
  DefaultLogger.setUserInfo({ pelkoProfileId: yield* select(getEncryptedPelkoProfileId) });
}

function* onConfigSuccess() {
  const remote = yield* select(getLogLevel);
  // The spelling must match a value of `ELevel` exactly: 'error' is taken, while 'ERROR' or no
  // level at all gives way to `env.logLevel`.
  const level = Object.values(ELevel).find(name => name === remote) ?? env.logLevel;
  DefaultLogger.setUserInfo({ appConfigLogLevel: level });
}

function onDeviceInfoSuccess({ payload }: ReturnType<typeof deviceInfoSuccess>) {
  DefaultLogger.setUserInfo({ deviceType: payload.type, isEmulator: String(payload.isEmulator) });
}

function* loggerInitSagas() {
  yield* all(
    createRestartableSagas([
      takeLatest(USER_CHANGED_ACTIONS, onUserChanged),
      takeLatest(networkStateChanged, onNetworkStateChanged),
      takeLatest(updateNetworkType, onNetworkTypeChanged),
      takeLatest(PelkoTypes.PROFILE_SUCCESS, onPelkoSuccess),
      takeLatest(CONFIG_ACTIONS, onConfigSuccess),
      takeLatest(deviceInfoSuccess, onDeviceInfoSuccess),
    ]),
  );
}

/** Keeps the fields current that travel with every log record. */
export function initLogger() {
  addSagas(loggerInitSagas);
}
