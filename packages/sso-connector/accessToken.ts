import { getAuthToken, getStore, ssoActions } from '@velmora/global-store';
import { KVSingleSignOn } from '@velmora/platform/signOn';

/** Like the sign-on module's own call, and keeps the `auth` slice current. */
export async function getFreshAccessToken() {
  const accessToken = await KVSingleSignOn.getFreshAccessToken();
  if (accessToken !== getAuthToken(getStore().getState()))
    ssoActions.tokenRefreshSuccess({ accessToken, lastRefreshTime: Date.now() });
  return accessToken;
}
