/*
 * Ties the loading of policies to what is on screen and in the store. A selector gathers the user,
 * store number and address into one token request, and the hook dispatches a load when the app is
 * active and both that request and a clock status exist. A separate effect passes on the current
 * user's id so that policies of others can be dropped.
 */
import {
  createSelector,
  type GlobalState,
  getClockStatusData,
  getUser,
  getUserSiteId,
  getUserWorkingSite,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType } from '@velmora/network';
import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { dropPoliciesOfOthers, loadPolicies } from './loadPolicies';
import type { TokenRequest } from './permissionToken';

/**
 * Memoised: the same object comes back until an input changes, which keeps the loading effect from
 * running on every render.
 */
const getTokenRequest = createSelector(
  [
    (state: GlobalState) => state.envConfig,
    (state: GlobalState) => getUser(state)?.fullyQualifiedUserID,
    (state: GlobalState) => getUser(state)?.countryCode,
    getUserSiteId,
    getUserWorkingSite,
    KVNetworkSelectors.getNetworkType,
  ],
  (env, userId, countryCode, siteId, workingSite, networkType): TokenRequest | undefined => {
    if (!env?.consumerId) return undefined;
    // Any network type other than internal takes the external address.
    const gateway = networkType === NetworkType.internal ? env.internalBffUrl : env.externalBffUrl;
    return {
      baseURL: gateway + env.bffService,
      consumerId: env.consumerId,
      rbacAppId: env.rbacAppId,
      userId,
      storeNumber: Number.isNaN(Number.parseInt(siteId ?? '', 10)) ? workingSite : siteId,
      countryCode,
    };
  },
);

function onAppStateChange(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/**
 * Defined outside the hook, like the subscribe function, so a render does not cause a new
 * subscription.
 */
const isAppActive = () => AppState.currentState === 'active';

/** Keeps the `rbac` slice current for the signed-in user, for as long as the calling screen is shown. */
export function useRbacConfig() {
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  const request = useSelector(getTokenRequest);
  const clockStatus = useSelector(getClockStatusData);
  const isInForeground = useSyncExternalStore(onAppStateChange, isAppActive);

  // Effects run in order of declaration, so on a change of user this is dispatched before the
  // load.
  useEffect(() => {
    void dispatch(dropPoliciesOfOthers(user?.fullyQualifiedUserID));
  }, [dispatch, user]);

  useEffect(() => {
    // The clock status is not passed on; its change only triggers another load.
    if (isInForeground && request && clockStatus) void dispatch(loadPolicies(request));
  }, [dispatch, isInForeground, request, clockStatus]);
}
