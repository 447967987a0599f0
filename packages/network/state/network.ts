/*
 * Keeps the connection in the global store: whether there is one, of what type, and whether the
 * network is internal or external. Two of the three actions change the slice through the reducer;
 * networkStateChanged only carries a platform event to the workflow that listens for it. The
 * selectors read through getNetwork, so they answer with the initial values as long as the slice
 * is not in the store.
 */
import { type ActionOf, defineActions, type GlobalState } from '@velmora/global-store';
import type { NetworkState } from '@velmora/platform/networkState';

export const NETWORK_SLICE_LABEL = 'network';

export const NetworkType = { internal: 'Internal', external: 'External' } as const;
export type NetworkType = (typeof NetworkType)[keyof typeof NetworkType];

export interface NetworkSlice {
  readonly connectionType: string | null;
  readonly isConnected: boolean;
  /** Null until the first probe has answered. */
  readonly networkType: NetworkType | null;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    /**
     * Optional, since the reducer can be added after the store was made. Read it through
     * getNetwork, not directly.
     */
    readonly network?: NetworkSlice;
  }
}

export const { types: KVNetworkTypes, creators: KVNetworkActionCreators } = defineActions('core/network/', {
  networkStateChanged: (state: NetworkState) => ({ state }),
  updateIsConnected: (isConnected: boolean, connectionType: string) => ({ isConnected, connectionType }),
  updateNetworkType: (networkType: NetworkType | null) => ({ networkType }),
});

const INITIAL_STATE: NetworkSlice = { connectionType: null, isConnected: false, networkType: null };

export const updateIsConnected = (
  state: NetworkSlice,
  { isConnected, connectionType }: Pick<NetworkSlice, 'isConnected' | 'connectionType'>,
): NetworkSlice => ({ ...state, isConnected, connectionType });

export const updateNetworkType = (
  state: NetworkSlice,
  { networkType }: Pick<NetworkSlice, 'networkType'>,
): NetworkSlice => ({ ...state, networkType });

export function KVNetworkReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof KVNetworkActionCreators>,
): NetworkSlice {
  switch (action.type) {
    case KVNetworkTypes.UPDATE_IS_CONNECTED:
      return updateIsConnected(state, action);
    case KVNetworkTypes.UPDATE_NETWORK_TYPE:
      return updateNetworkType(state, action);
    // networkStateChanged ends here as well. The same object goes back, so a comparison by
    // reference sees no change.
    default:
      return state;
  }
}

export const getNetwork = (state: GlobalState) => state.network ?? INITIAL_STATE;

export const KVNetworkSelectors = {
  getIsConnected: (state: GlobalState) => getNetwork(state).isConnected,
  getConnectionType: (state: GlobalState) => getNetwork(state).connectionType,
  getNetworkType: (state: GlobalState) => getNetwork(state).networkType,
};
