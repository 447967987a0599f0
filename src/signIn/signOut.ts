import { getStore, getUserState, ssoActions } from '@velmora/global-store';
import { connectedSSO } from '@velmora/sso-connector';

/** The app's host screen, over which the sign-on component shows its own. */
export const activityName = 'MainActivity';

/**
 * Ends on the sign-in screen even when the sign-on component fails: whoever is sent out must not stay in.
 * False then, for the next launch will find the session again.
 */
export async function signOut() {
  await connectedSSO.signOut(activityName, false);
  const { signOutError } = getUserState(getStore().getState());
  if (signOutError) ssoActions.signOutSuccess();
  return !signOutError;
}
