/*
 * Checks the user's authorization after a sign-in or the start of an impersonation. The saga
 * announces the request, waits for the network type, and then either grants a home office user at
 * once or asks the service. The outcome reaches the reducer as a success or a failure, and a newer
 * trigger replaces a check that still runs.
 */
import { ActionTypes, getIsPreHire, getUser, whileSameUser } from '@velmora/global-store';
import { call, put, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage } from '@velmora/logger';
import { KVNetworkReducerTypes, KVNetworkSelectors } from '@velmora/network';
import { getValueForCurrentLanguage } from '@velmora/texts';
import { HOMEOFFICE } from '../constants';
import { ApprovalsApi } from '../services/ApprovalsApi';
import { logger } from '../services/reporting';
import { UserAuthorizationActions } from '../state/userAuthorization';

// Not among the package's texts, which come only with its screens.
const authorizationError = { 'en-US': 'Error authorizing User', 'es-MX': 'Error al autorizar el Usuario' };

function* waitForNetworkType() {
  // Looks at the state again after each update, and doesn't wait at all when the type is already
  // known.
  while (!(yield* select(KVNetworkSelectors.getNetworkType)))
    yield* take(KVNetworkReducerTypes.UPDATE_NETWORK_TYPE);
}

function* onUserChanged() {
  const user = yield* select(getUser);
  // Without a user, or for a pre-hire, no action is dispatched and the state stays as it was.
  if (!user || (yield* select(getIsPreHire))) return;
  // Comes before the wait, so that the state shows a running check while the network type is still
  // missing.
  yield* put(UserAuthorizationActions.userAuthorizationRequest());
  yield* call(waitForNetworkType);
  if (user.domain === HOMEOFFICE) {
    yield* put(UserAuthorizationActions.authorizationSuccess(true));
    return;
  }

  const fields = { message: 'Req Params', siteId: user.siteId, countryCode: user.countryCode };
  logger.info('User Auth Request', fields);
  try {
    const answer = yield* call(ApprovalsApi.isUserAuthorized, user);
    logger.info('User Auth Request - Success', fields);
    yield* put(UserAuthorizationActions.authorizationSuccess(answer));
  } catch (error) {
    // `message` follows the spread, so the error's text replaces 'Req Params'.
    logger.error('User Auth Error', { ...fields, message: errorMessage(error) });
    yield* put(
      UserAuthorizationActions.authorizationFailure(getValueForCurrentLanguage(authorizationError) ?? ''),
    );
  }
}

export function* UserSagas() {
  yield* takeLatest(
    [ActionTypes.SIGN_IN_SUCCESS, ActionTypes.START_IMPERSONATION],
    whileSameUser(onUserChanged),
  );
}
