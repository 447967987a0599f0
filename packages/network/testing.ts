/*
 * Adds the network reducer if it is not there yet, which has to come before the two updates, or no
 * slice would take them. Without arguments the result is a connected, external Wi-Fi.
 */
import { addReducerIfAbsent, getStore } from '@velmora/global-store';
import {
  KVNetworkActionCreators,
  KVNetworkReducer,
  NETWORK_SLICE_LABEL,
  type NetworkType,
} from './state/network';

interface Network {
  readonly isConnected?: boolean;
  readonly networkType?: NetworkType;
}

/** Tells the store of a connection, as the probe would. */
export function playNetwork({ isConnected = true, networkType = 'External' }: Network = {}) {
  addReducerIfAbsent(NETWORK_SLICE_LABEL, KVNetworkReducer);
  getStore().dispatch(KVNetworkActionCreators.updateIsConnected(isConnected, isConnected ? 'wifi' : 'none'));
  getStore().dispatch(KVNetworkActionCreators.updateNetworkType(networkType));
}
