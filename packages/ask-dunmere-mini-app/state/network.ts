/*
 * Holds the route table in use and passes on the platform's own selectors for network type and
 * connection. The table is empty until `updateRouteConfig` delivers one.
 */
import { type ActionOf, defineActions, type GlobalState } from '@velmora/global-store';
import { KVNetworkSelectors } from '@velmora/network';
import type { RouteConfig } from './routeTables';
import { getSlice } from './slice';

interface NetworkState {
  /** The table for the network that the device is on. */
  readonly routeConfig: Partial<RouteConfig>;
}

declare module './slice' {
  interface AskDunmereState {
    readonly network: NetworkState;
  }
}

export const { types: NetworkTypes, creators: NetworkActions } = defineActions('askDunmere/network/', {
  updateRouteConfig: (config: Partial<RouteConfig>) => ({ config }),
});

const INITIAL_STATE: NetworkState = { routeConfig: {} };

/**
 * The new table replaces the old one without merging, so no address of the former network stays
 * behind.
 */
export const NetworkReducer = (state = INITIAL_STATE, action: ActionOf<typeof NetworkActions>) =>
  action.type === NetworkTypes.UPDATE_ROUTE_CONFIG ? { routeConfig: action.config } : state;

const getRouteConfig = (state: GlobalState) => (getSlice(state)?.network ?? INITIAL_STATE).routeConfig;

export const NetworkSelectors = {
  getNetworkType: KVNetworkSelectors.getNetworkType,
  getIsConnected: KVNetworkSelectors.getIsConnected,
  getRouteConfig,
  // True as soon as the table has one route. It does not tell whether a particular route is there,
  // so a lookup can still give undefined.
  getIsRouteConfigDefined: (state: GlobalState) => Object.keys(getRouteConfig(state)).length > 0,
};
