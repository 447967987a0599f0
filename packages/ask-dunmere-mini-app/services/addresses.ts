import { type GlobalState, getStore } from '@velmora/global-store';
import { DefaultAppConfig, defaultCacheConfig, getAskDunmereAppConfig } from '../state/appConfig';
import { NetworkSelectors } from '../state/network';
import type { RouteKey } from '../state/routeTables';

function getDefaultUrlForRoute(route: RouteKey, state: GlobalState) {
  const isInternal = NetworkSelectors.getNetworkType(state)?.toLowerCase() === 'internal';
  return DefaultAppConfig[isInternal ? 'internalRouteConfig' : 'externalRouteConfig'][route];
}

/** From the table in use; what that lacks, or all until there is one, from the build's own. */
export function getUrlForRoute(route: RouteKey) {
  const state = getStore().getState();
  return NetworkSelectors.getRouteConfig(state)[route] || getDefaultUrlForRoute(route, state);
}

export const getCacheConfigForRoute = (route: RouteKey) =>
  getAskDunmereAppConfig(getStore().getState()).cacheConfig?.[route] ?? defaultCacheConfig[route];
