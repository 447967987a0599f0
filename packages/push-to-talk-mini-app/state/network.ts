/*
 * Keeps the service addresses and the network type of the mini-app in the `network` sub-slice. An
 * action carries a new value, the reducer puts it in the one field that belongs to its type, and
 * the selectors read it back through `subSlice`. `waitForNetworkReady` and `networkRetry` carry no
 * fields and leave this state as it is. The readiness selectors join a stored address with the
 * connection state, which another package selects.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import { KVNetworkSelectors } from '@velmora/network';
import { subSlice } from './subSlice';

const INITIAL_STATE = {
  groupsUrl: '',
  presenceUrl: '',
  /** Of the associate directory. */
  mervaneUrl: '',
  /** Of the blob storage. */
  azureUrl: '',
  networkType: null as string | null,
};
type State = Readonly<typeof INITIAL_STATE>;

const withUrl = (url: string) => ({ url });

export const { types: NetworkTypes, creators: NetworkActions } = defineActions('ptt/network/', {
  updateNetworkType: (networkType: string) => ({ networkType }),
  updateGroupsUrl: withUrl,
  updatePresenceUrl: withUrl,
  updateMervaneUrl: withUrl,
  updateAzureUrl: withUrl,
  waitForNetworkReady: noFields,
  resetNetwork: noFields,
  networkRetry: noFields,
});

export function NetworkReducer(state: State = INITIAL_STATE, action: ActionOf<typeof NetworkActions>): State {
  switch (action.type) {
    case NetworkTypes.UPDATE_NETWORK_TYPE:
      return { ...state, networkType: action.networkType };
    case NetworkTypes.UPDATE_GROUPS_URL:
      return { ...state, groupsUrl: action.url };
    case NetworkTypes.UPDATE_PRESENCE_URL:
      return { ...state, presenceUrl: action.url };
    case NetworkTypes.UPDATE_MERVANE_URL:
      return { ...state, mervaneUrl: action.url };
    case NetworkTypes.UPDATE_AZURE_URL:
      return { ...state, azureUrl: action.url };
    // Gives back the initial object itself, so the network type goes along with the four
    // addresses.
    case NetworkTypes.RESET_NETWORK:
      return INITIAL_STATE;
    default:
      return state;
  }
}

const getNetworkState = subSlice<State>('network', INITIAL_STATE);

/**
 * Takes both a connection and a nonempty address; either one alone gives false. The connection is
 * not stored in this slice, so a reset here does not touch it.
 */
const isReady = (url: keyof State) => (state: GlobalState) =>
  KVNetworkSelectors.getIsConnected(state) && !!getNetworkState(state)[url];

export const NetworkSelectors = {
  getGroupsUrl: getNetworkState.at('groupsUrl'),
  getPresenceUrl: getNetworkState.at('presenceUrl'),
  getMervaneUrl: getNetworkState.at('mervaneUrl'),
  getAzureUrl: getNetworkState.at('azureUrl'),
  getNetworkType: getNetworkState.at('networkType'),
  getIsGroupsApiReady: isReady('groupsUrl'),
  getIsPresenceApiReady: isReady('presenceUrl'),
  getIsMervaneApiReady: isReady('mervaneUrl'),
  getIsAzureApiReady: isReady('azureUrl'),
};
