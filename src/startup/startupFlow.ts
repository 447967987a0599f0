import { env } from '@velmora/env';
import { StartupTypes, ssoActionCreators, ssoActions } from '@velmora/global-store';
import { all, call, put, take } from '@velmora/global-store/effects';
import { clearImpersonation, restoreImpersonation } from '@velmora/impersonation-mini-app/stored';
import { DefaultLogger, errorMessage } from '@velmora/logger';
import { connectedSSO, isUserAvailable } from '@velmora/sso-connector';
import { checkPermissions } from '../permissions/permissionWorkflows';
import { signOut } from '../signIn/signOut';

/** True when a stored impersonation has decided who uses the app, so that the sign-on need not be asked. */
async function checkPreviousImpersonation() {
  try {
    const outcome = await restoreImpersonation();
    if (outcome === 'none') return false;
    if (outcome === 'restored' && (await isUserAvailable())) return true;
    // There is nobody to answer for this impersonation, whose PIN could be asked.
    await signOut();
    await clearImpersonation();
    return true;
  } catch (error) {
    DefaultLogger.error('Error while checking impersonation', { message: errorMessage(error) });
    return false;
  }
}

async function initSso() {
  try {
    await connectedSSO.setEnv(env.pingFedEnv);
    await connectedSSO.setRedirectUri(env.redirectUri);
    connectedSSO.setShouldSupportPreHireAuthentication(true);
    void connectedSSO.getUser();
  } catch (error) {
    ssoActions.signInError(error);
  }
}

export function* startupFlow() {
  yield* take(StartupTypes.STARTUP);
  yield* put(ssoActionCreators.signInProgress());
  const isDecided = yield* call(checkPreviousImpersonation);
  yield* all([...(isDecided ? [] : [call(initSso)]), call(checkPermissions)]);
}
