import { getStore, getUserState, ssoActions } from '@velmora/global-store';
import { connectedSSO } from './connector';

/**
 * Ends on the sign-in screen even when the sign-on component fails: whoever is sent out must not stay in.
 * False then, for the next launch will find the session again.
 */
export async function signOutForSure(hostScreen: string) {
  await connectedSSO.signOut(hostScreen, false);
  const { signOutError } = getUserState(getStore().getState());
  if (signOutError) ssoActions.signOutSuccess();
  return !signOutError;
}
