/*
 * Chooses the API's route table by the kind of network the device is on, and tells others when it
 * is there. watchNetworkForApiSetup runs the setup at the start and again on each change of
 * network, and the setup puts the table into the state. waitForNetworkReady is for sagas that must
 * not call the API before that.
 */
import { waitForAppConfig } from '@velmora/global-store';
import { call, put, select, take, takeLatest } from '@velmora/global-store/effects';
import { KVNetworkActionCreators, NetworkType } from '@velmora/network';
import { logger } from '../services/reporting';
import { DefaultAppConfig, getAskDunmereAppConfig } from '../state/appConfig';
import { NetworkActions, NetworkSelectors } from '../state/network';

function* getAppConfigValue(key: 'internalRouteConfig' | 'externalRouteConfig') {
  const value = (yield* select(getAskDunmereAppConfig))[key];
  // A missing table falls back to the built-in one and leaves a warning in the log.
  if (value) return value;
  const defaultValue = DefaultAppConfig[key];
  logger.warn('Undefined app config value; using default', {
    key,
    defaultValue: JSON.stringify(defaultValue),
  });
  return defaultValue;
}

function* setupVelmoraApi() {
  yield* waitForAppConfig();
  // Read after the wait: the device may have left the store's network meanwhile.
  const isInternal = (yield* select(NetworkSelectors.getNetworkType)) === NetworkType.internal;
  // Whatever is not the internal network, an unknown type included, gets the external routes.
  const table = yield* getAppConfigValue(isInternal ? 'internalRouteConfig' : 'externalRouteConfig');
  yield* put(NetworkActions.updateRouteConfig(table));
}

function* watchNetworkForApiSetup() {
  // A type that is already known will not be announced again, so the first setup cannot wait for
  // the action.
  if (yield* select(NetworkSelectors.getNetworkType)) yield* setupVelmoraApi();
  yield* takeLatest(KVNetworkActionCreators.updateNetworkType, setupVelmoraApi);
}

/**
 * Returns at once when there is no connection or the table is already set, so it does not promise
 * that the network can be reached. Otherwise it waits for the next updateRouteConfig.
 */
export function* waitForNetworkReady() {
  const isConnected = yield* select(NetworkSelectors.getIsConnected);
  if (isConnected && !(yield* select(NetworkSelectors.getIsRouteConfigDefined)))
    yield* take(NetworkActions.updateRouteConfig);
}

export const NetworkSagas = [call(watchNetworkForApiSetup)];
