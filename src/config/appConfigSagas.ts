import { AppConfig } from '@velmora/config-components';
import { env } from '@velmora/env';
import {
  ActionTypes,
  type AppConfigSections,
  addSagas,
  appConfigActionCreators,
  appConfigActions,
  createRestartableSagas,
  defineAction,
  type GlobalState,
  getAppConfigState,
  getStore,
  USER_CHANGED_ACTIONS,
  waitForAppConfig,
} from '@velmora/global-store';
import { all, call, cancel, delay, fork, put, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { KVNetworkActionCreators } from '@velmora/network';
import type { ConfigChange } from '@velmora/platform/remoteConfig';
import { AppState, type AppStateStatus } from 'react-native';
import { getAppConfigScope, getPersonalParams } from './appConfigScope';
import { CONFIG_SERVICE_URL, MIN_ALLOWED_FORCE_REFRESH_INTERVAL } from './configService';
import { getIsOwnStoreMissing } from './ownStore';
import { takeLeadingPerOriginalUser } from './perOriginalUser';

const APP_STORE_CONFIG_SUBSCRIPTION_KEY = 'APP_STORE_CONFIG_APP';

const LONGEST_WAIT_WITH_STORED_MS = 2000;

const FETCH_RESULTS = [ActionTypes.CONFIG_FETCH_SUCCESS, ActionTypes.CONFIG_FETCH_ERROR];

const actions = appConfigActionCreators;
const { updateIsConnected } = KVNetworkActionCreators;
/** The person's own configuration, or their store's record, did not come, and there is a new chance to get both. */
export const configMissing = defineAction('core/appConfig/CONFIG_MISSING');

const isAppConfigInitialized = (state: GlobalState) => getAppConfigState(state).appConfigInitSuccess;

function* initializeAppConfig() {
  yield* put(actions.appConfigInitProgress());
  try {
    yield* call(() =>
      AppConfig.initialize({
        baseURL: CONFIG_SERVICE_URL,
        headers: { 'KV_CONSUMER.ID': env.consumerId },
        forceRefreshInterval: MIN_ALLOWED_FORCE_REFRESH_INTERVAL,
      }),
    );
    yield* put(actions.appConfigInitSuccess());
  } catch (error) {
    yield* put(actions.appConfigInitError(error));
    logger.error('Error initializing AppConfig', { message: errorMessage(error) });
  }
}

/** The slice holds a stored configuration, or one chosen without the store's record, in place of the right one. */
let isStandingIn = false;

/** Found without the store's record, which may be just what cannot be fetched. */
function* standIn() {
  const params = yield* select(getPersonalParams);
  const stored = yield* call(() => AppConfig.recallAppConfig<AppConfigSections>(params));
  if (!stored) return;
  isStandingIn = true;
  yield* put(actions.appConfigFetchSuccess(stored));
}

/** Everything waits for the configuration, the PIN pad included. */
function* standInLater() {
  yield* delay(LONGEST_WAIT_WITH_STORED_MS);
  yield* call(standIn);
}

function* fetchAppConfig() {
  yield* put(actions.appConfigFetchProgress());
  isStandingIn = false;
  const waiting = yield* fork(standInLater);
  try {
    if (!(yield* select(isAppConfigInitialized))) yield* call(initializeAppConfig);
    const request = yield* call(getAppConfigScope);
    const sections = yield* call(() => AppConfig.fetchAppConfig<AppConfigSections>(request));
    yield* cancel(waiting);
    isStandingIn = yield* select(getIsOwnStoreMissing);
    yield* put(actions.appConfigFetchSuccess(sections));
  } catch (error) {
    yield* cancel(waiting);
    if (!isStandingIn) yield* call(standIn);
    if (!isStandingIn) yield* put(actions.appConfigFetchError(error));
    logger.error('Error while fetching app config', { message: errorMessage(error) });
  }
}

function onConfigChanged({ configs }: ConfigChange<AppConfigSections>) {
  appConfigActions.appConfigBackgroundRefresh(configs);
}

/** After a failed fetch too: else the changes to the former user's scope would go on arriving. */
function* listenForChanges() {
  const request = yield* call(getAppConfigScope);
  AppConfig.addAppConfigListener(APP_STORE_CONFIG_SUBSCRIPTION_KEY, request, onConfigChanged);
}

function getIsConfigMissing(state: GlobalState) {
  const { loading, data, appConfigInitSuccess } = getAppConfigState(state);
  const hasOwn = Object.keys(data ?? {}).length > 0 && !isStandingIn;
  return !loading && appConfigInitSuccess && !hasOwn;
}

function onAppStateChanged(appState: AppStateStatus) {
  const store = getStore();
  if (appState !== 'active' || !getIsConfigMissing(store.getState())) return;
  logger.info('triggering app config fetch from app resume', {});
  store.dispatch(configMissing());
}

/** Who signed in out of reach of the network would otherwise be without their store's time zone for the whole shift. */
function* onConnectionChanged({ isConnected }: ReturnType<typeof updateIsConnected>) {
  if (isConnected && (yield* select(getIsConfigMissing))) yield* put(configMissing());
}

function* appConfigSagas() {
  yield* all([
    ...createRestartableSagas([
      takeLeadingPerOriginalUser([...USER_CHANGED_ACTIONS, configMissing.type], fetchAppConfig),
      takeLatest(updateIsConnected, onConnectionChanged),
      takeLatest(FETCH_RESULTS, listenForChanges),
    ]),
    call(initializeAppConfig),
  ]);
}

export function initAppConfig() {
  addSagas(appConfigSagas);
  AppState.addEventListener('change', onAppStateChanged);
}

/** For the sign-in flow: what the slice holds at a sign-in is the former user's configuration, or their failure. */
export function* waitForCurrentAppConfig() {
  // The fetch starts from the same action as the caller, and has announced itself by the next turn.
  yield* call(() => Promise.resolve());
  const { loading } = yield* select(getAppConfigState);
  if (loading) yield* take(FETCH_RESULTS);
  else yield* call(waitForAppConfig);
}
