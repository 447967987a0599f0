/*
 * Turns the platform's connection events into updates of the network slice. One saga puts each
 * event from a channel into the store as an action; the other takes the latest of these, writes
 * the connection and then probes for the network type.
 */
import {
  all,
  buffers,
  call,
  eventChannel,
  put,
  select,
  take,
  takeLatest,
} from '@velmora/global-store/effects';
import { type NetworkState, type NetworkStateSource, networkState } from '@velmora/platform/networkState';
import { determineNetworkType, getInternalUrl } from '../services/probe';
import { getNetwork, KVNetworkActionCreators } from '../state/network';

const { networkStateChanged, updateIsConnected, updateNetworkType } = KVNetworkActionCreators;

function* watchNetworkStatusEvents(source: NetworkStateSource) {
  const states = eventChannel<NetworkState>(emit => source.addEventListener(emit), buffers.expanding());
  while (true) yield* put(networkStateChanged(yield* take(states)));
}

function* onNetworkStateChanged({ state }: ReturnType<typeof networkStateChanged>) {
  const isConnected = state.isConnected === true;
  const held = yield* select(getNetwork);
  if (isConnected !== held.isConnected || state.type !== held.connectionType) {
    yield* put(updateIsConnected(isConnected, state.type));
  }
  // Without a connection there is nothing to probe, and the last known network type stays in the
  // slice.
  if (!isConnected) return;

  // Also when nothing seems to have changed: one Wi-Fi network looks like the other.
  const networkType = yield* call(determineNetworkType, getInternalUrl());
  // A newer event cancels this handler, so a late answer to an older probe is not written.
  if (networkType !== held.networkType) yield* put(updateNetworkType(networkType));
}

export function* networkSagas() {
  yield* all([
    takeLatest(networkStateChanged, onNetworkStateChanged),
    call(watchNetworkStatusEvents, networkState),
  ]);
}
