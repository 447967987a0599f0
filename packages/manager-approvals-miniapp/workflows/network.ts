import { USER_CHANGED_ACTIONS } from '@velmora/global-store';
import { put, select, takeLatest } from '@velmora/global-store/effects';
import { KVNetworkReducerTypes } from '@velmora/network';
import { getBaseUrl } from '../services/ApprovalsApi';
import { NetworkActions } from '../state/network';

function* onNetworkTypeChange() {
  yield* put(NetworkActions.updateManagerApprovalsOrchUrl(yield* select(getBaseUrl)));
}

export function* NetworkSagas() {
  // The network type was announced long before, and another user's slice begins empty.
  yield* onNetworkTypeChange();
  yield* takeLatest(
    [KVNetworkReducerTypes.UPDATE_NETWORK_TYPE, ...USER_CHANGED_ACTIONS],
    onNetworkTypeChange,
  );
}
