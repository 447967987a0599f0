/*
 * Keeps the remote menu in the navConfig slice for whoever is signed in. A fetch waits first for
 * the client's initialization and then for the store record, because its scope is read from that
 * record too. Success stores the menu and attaches a listener, through which later changes arrive
 * as refresh actions. Sign-out ends a running fetch, removes the listener and empties the menu.
 */
import { GlobalNavConfig, type GlobalNavConfiguration } from '@velmora/config-components';
import { env } from '@velmora/env';
import {
  ActionTypes,
  addReducerIfAbsent,
  addSagas,
  createRestartableSagas,
  type GlobalState,
  getDeviceType,
  getIsPreHire,
  getOriginalUser,
  getOriginalUserDomain,
  getOriginalUserEmployeeType,
  getSiteConfigDivisonCode,
  getSiteConfigMarket,
  getSiteConfigState,
  getStore,
  getUserCountryCode,
  getUserId,
  getUserPresent,
  getUserSite,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import { all, call, put, race, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { device } from '@velmora/platform/device';
import { defaultHttpClient } from '@velmora/platform/http';
import { CONFIG_SERVICE_URL, MIN_ALLOWED_FORCE_REFRESH_INTERVAL } from './configService';
import {
  NavConfigActionCreators as actions,
  getNavConfigInitialized,
  NavConfigTypes,
  navConfigReducer,
} from './navConfigState';
import { getOwnStoreNumber, waitForOwnStore } from './ownStore';

/**
 * A new store record changes the state, market and division in the scope, so it calls for a new
 * menu even if one is already loaded.
 */
const FETCH_NAV_CONFIG_ACTIONS = [ActionTypes.STORE_CONFIG_SUCCESS, NavConfigTypes.FETCH_NAV_CONFIG];

function* initializeNavConfig() {
  try {
    yield* call(() =>
      GlobalNavConfig.initialize({
        baseURL: CONFIG_SERVICE_URL,
        headers: { 'KV_CONSUMER.ID': env.consumerId },
        timeout: 15_000,
        forceRefreshInterval: MIN_ALLOWED_FORCE_REFRESH_INTERVAL,
        refreshTokenCallback: defaultHttpClient.config.refreshTokenCallback,
      }),
    );
    yield* put(actions.initSuccess());
  } catch (error) {
    yield* put(actions.initError());
    logger.error('Error initializing GlobalNavConfig', { message: errorMessage(error) });
  }
}

/**
 * Employee type and domain come from the original user, the other user fields from the current
 * one. A missing market or division stays undefined instead of becoming the text "undefined".
 */
const getNavConfigScope = (state: GlobalState) => ({
  userId: getUserId(state),
  siteId: getUserSite(state),
  country: getUserCountryCode(state),
  state: getSiteConfigState(state),
  market: getSiteConfigMarket(state)?.toString(),
  division: getSiteConfigDivisonCode(state)?.toString(),
  appVersion: device.appVersion,
  deviceType: getDeviceType(state),
  bundleId: device.bundleId,
  env: env.deployment,
  employeeType: getOriginalUserEmployeeType(state),
  domain: getOriginalUserDomain(state),
});

function* fetchNavConfig() {
  if (yield* select(getIsPreHire)) return;
  // The flag is checked before waiting because the action may already have passed, and a take
  // would then miss it.
  if (!(yield* select(getNavConfigInitialized))) yield* take(actions.initSuccess);

  yield* put(actions.fetchProgress());
  try {
    // The scope must be read after this wait, or it could combine the new user with the previous
    // person's store.
    yield* call(waitForOwnStore);
    const scope = yield* select(getNavConfigScope);
    yield* put(actions.fetchSuccess(yield* call(() => GlobalNavConfig.fetchConfig(scope))));
  } catch (error) {
    yield* put(actions.fetchError());
    logger.error('Error fetching GlobalNavConfig', { message: errorMessage(error) });
  }
}

/**
 * Losing the race cancels the fetch, so an answer that arrives after sign-out cannot put the
 * former user's menu back.
 */
function* fetchUntilSignOut() {
  yield* race({ fetched: call(fetchNavConfig), signedOut: take(ActionTypes.SIGN_OUT_SUCCESS) });
}

/** The listener goes too: it would fetch the former user's menu for the next one. */
function* dropMenu() {
  GlobalNavConfig.removeListener();
  yield* put(actions.refresh(null));
}

/** Without a store no menu is ever fetched, and the side menu would show its spinner for good. */
function* settleWithoutStore() {
  const hasNoStore = (yield* select(getOriginalUser)) && !(yield* select(getOwnStoreNumber));
  if (hasNoStore && !(yield* select(getIsPreHire))) yield* call(dropMenu);
}

/**
 * GlobalNavConfig calls this outside any saga, hence the direct use of the store. A change that
 * arrives while nobody is signed in is ignored.
 */
function onConfigChanged(menu: GlobalNavConfiguration) {
  const store = getStore();
  if (getUserPresent(store.getState())) store.dispatch(actions.refresh(menu));
}

/**
 * The watchers come before the initialization in the list, so they are already listening when it
 * starts.
 */
function* navConfigSagas() {
  yield* all([
    ...createRestartableSagas([
      takeLatest(FETCH_NAV_CONFIG_ACTIONS, fetchUntilSignOut),
      takeLatest(ActionTypes.SIGN_OUT_SUCCESS, dropMenu),
      takeLatest(USER_CHANGED_ACTIONS, settleWithoutStore),
      takeLatest(actions.fetchSuccess, () => GlobalNavConfig.addListener(onConfigChanged)),
    ]),
    call(initializeNavConfig),
  ]);
}

export function initNavConfig() {
  addReducerIfAbsent('navConfig', navConfigReducer);
  addSagas(navConfigSagas);
}
