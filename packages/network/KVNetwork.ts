import { addReducerIfAbsent, addSagas } from '@velmora/global-store';
import { setInternalUrl } from './services/probe';
import { KVNetworkReducer, NETWORK_SLICE_LABEL } from './state/network';
import { networkSagas } from './workflows/watchNetwork';

export const KVNetwork = {
  /** Starts following the connection. `internalUrl` is an address that answers only inside the store network. */
  initialize(internalUrl: string) {
    setInternalUrl(internalUrl);
    if (addReducerIfAbsent(NETWORK_SLICE_LABEL, KVNetworkReducer)) addSagas(networkSagas);
  },
};
