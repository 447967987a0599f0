import { getIsImpersonated, getUser, StartupTypes, ssoActionCreators } from '@velmora/global-store';
import { put, select, take } from '@velmora/global-store/effects';
import { KVNetworkActionCreators, KVNetworkSelectors } from '@velmora/network';

/** The mini apps load after the sign-in, so they are told of it, and of the network, once more. */
export function* captureMissedMiniAppEvents() {
  yield* take(StartupTypes.LOAD_MINI_APPS);
  yield* put(KVNetworkActionCreators.updateNetworkType(yield* select(KVNetworkSelectors.getNetworkType)));

  // The user as they are now: a store number may have been entered since.
  const user = yield* select(getUser);
  const { signInSuccess, startImpersonation } = ssoActionCreators;
  if (user) yield* put((yield* select(getIsImpersonated)) ? startImpersonation(user) : signInSuccess(user));
}
