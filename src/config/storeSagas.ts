/*
 * Fetches the store record of the person who signed in and reports it to the global store. The
 * saga reacts to a change of user, to a missing configuration and to a request for the menu, whose
 * own fetch waits for the outcome reported here.
 */
import { StoreConfig } from '@velmora/config-components';
import { env } from '@velmora/env';
import {
  addSagas,
  createRestartableSaga,
  storeConfigActionCreators,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import { call, put, select } from '@velmora/global-store/effects';
import { configMissing } from './appConfigSagas';
import { CONFIG_SERVICE_URL } from './configService';
import { NavConfigTypes } from './navConfigState';
import { getOwnStoreNumber } from './ownStore';
import { takeLeadingPerOriginalUser } from './perOriginalUser';

const { storeConfigProgress, storeConfigSuccess, storeConfigError } = storeConfigActionCreators;

// Runs on import, so the client is configured before the saga can ask it for a store.
StoreConfig.initialize({
  baseURL: CONFIG_SERVICE_URL,
  timeout: 5000,
  headers: { 'kv_consumer.id': env.consumerId },
});

function* onUserChanged() {
  const storeNumber = yield* select(getOwnStoreNumber);
  // Leaves before progress is reported: a site of 0 gives undefined here, and a progress without
  // an outcome would keep the menu's fetch waiting.
  if (!storeNumber) return;

  yield* put(storeConfigProgress());
  try {
    yield* put(storeConfigSuccess(yield* call(() => StoreConfig.get(storeNumber))));
  } catch (error) {
    yield* put(storeConfigError(error));
  }
}

function* storeSagas() {
  // The side menu's retry could never succeed while the store's record is missing.
  const triggers = [...USER_CHANGED_ACTIONS, configMissing.type, NavConfigTypes.FETCH_NAV_CONFIG];
  yield* createRestartableSaga(takeLeadingPerOriginalUser(triggers, onUserChanged));
}

export function initStoreConfig() {
  addSagas(storeSagas);
}
