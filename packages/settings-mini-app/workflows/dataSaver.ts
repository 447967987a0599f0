import {
  createRestartableSagas,
  type FunctionAction,
  getConnectivity,
  getSettingsAppConfig,
  getUser,
  ssoActionCreators,
  waitForAppConfig,
  waitForUser,
  whileSameUser,
} from '@velmora/global-store';
import { all, call, put, select, takeLatest } from '@velmora/global-store/effects';
import { errorMessage } from '@velmora/logger';
import { KVNetworkActionCreators, KVNetworkSelectors } from '@velmora/network';
import { logEvent, logger, onOrOff } from '../services/reporting';
import { readDataSaver, storeDataSaver } from '../services/storedPreferences';
import { setConnectivity, toggleCellularUsage } from '../state/cellularData';

type ConnectionType = string | null | undefined;

const isConnected = (type: ConnectionType) => !!type && type !== 'none' && type !== 'unknown';

const mayUseNetwork = (saverOn: boolean, type: ConnectionType) =>
  saverOn ? type === 'wifi' : isConnected(type);

const logStorageFailure = (error: unknown) =>
  logger.error('error while storing data saver option in localstorage', { message: errorMessage(error) });

/** The user moved the switch. It takes effect at once, whether or not it can be stored. */
export const changeDataSaver =
  (on: boolean): FunctionAction =>
  (dispatch, getState) => {
    dispatch(toggleCellularUsage(on));
    logEvent(`cellular_data_turned_${onOrOff(on)}`);
    dispatch(setConnectivity(mayUseNetwork(on, KVNetworkSelectors.getConnectionType(getState()))));
    storeDataSaver(getUser(getState()), on).catch(logStorageFailure);
  };

function* checkDataSaverMode(type: ConnectionType) {
  const user = yield* select(getUser);
  try {
    const saverOn = yield* call(readDataSaver, user);
    yield* put(toggleCellularUsage(saverOn));
    yield* put(setConnectivity(mayUseNetwork(saverOn, type)));
  } catch (error) {
    logStorageFailure(error);
  }
}

function* onNetworkConnectionChanged(type: ConnectionType) {
  yield* all([call(waitForUser), call(waitForAppConfig)]);
  const enabled = (yield* select(getSettingsAppConfig))?.enableDataSaver;
  // The remote switch can vanish while the app is offline, and must not leave it so.
  if (enabled || !(yield* select(getConnectivity))) yield* call(whileSameUser(checkDataSaverMode), type);
}

/** One person's choice must not keep the next person's sign-in off the network. */
function* forgetChoice() {
  yield* put(toggleCellularUsage(false));
  yield* put(setConnectivity(true));
}

export function* cellularDataSaverSagas() {
  const { networkStateChanged } = KVNetworkActionCreators;
  let lastReport: { readonly type?: string } | undefined;

  // The choice is per user, so a new user is judged by the last report without waiting for the next one.
  const triggers = [
    networkStateChanged,
    ssoActionCreators.signInSuccess,
    ssoActionCreators.startImpersonation,
  ];
  function* applyRule(action: ReturnType<(typeof triggers)[number]>) {
    if (action.type === networkStateChanged.type) lastReport = action.state ?? {};
    if (lastReport) yield* call(onNetworkConnectionChanged, lastReport.type);
  }

  yield* all(
    createRestartableSagas([
      takeLatest(triggers, applyRule),
      takeLatest(ssoActionCreators.signOutSuccess, forgetChoice),
    ]),
  );
}
