/*
 * Sends the exception requests through one client, which holds their base address, time limit,
 * user header and token refresh. Reads and saves hand their promise to the caller, and a failed
 * save is logged and thrown on. Usage metrics are sent without anyone waiting, so their failure is
 * only logged. A save also notes who made it, which the client's settings read for the user
 * header.
 */
import { getStore, rememberUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import type { RefreshTokenCallback, RequestOptions } from '@velmora/platform/http';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { ExceptionEnvConfig } from './ExceptionEnvConfig';
import { exceptionLogger } from './reporting';

/** This service takes its own headers in place of the app's. A repeat never leaves under the next person's token. */
function refreshTokenCallback(): RefreshTokenCallback {
  // Taken when the callback is made, so the check below compares with the user of that moment.
  const isSameUser = rememberUser();
  return async request => {
    const token = await KVSingleSignOn.getFreshAccessToken();
    // Checked after the wait, as the user may change while the token is fetched. The request then
    // carries a reason to cancel and no new token.
    if (!isSameUser())
      return { ...request, cancelToken: { reason: { message: 'Another user has signed in' } } };
    const headers = {
      authorization: `Bearer ${token}`,
      'kv_qos.correlation_id': 'request-id-1',
      'kv_sec.key_version': '1',
      'kv_consumer.id': ExceptionEnvConfig.CONSUMER_ID,
      SourceClient: 'VELMORA',
      'app-id': ExceptionEnvConfig.appId,
    };
    // The new headers are spread last and so replace those of the same name.
    return { ...request, headers: { ...request.headers, ...headers } };
  };
}

/** From a person's first save on, all their requests name them. */
let lastSaver: { readonly userId?: string; readonly isStillHere: () => boolean } | undefined;

const client = serviceClient('exception-mini-app', () => {
  const isInternal = KVNetworkSelectors.getNetworkType(getStore().getState()) === NetworkType.internal;
  return {
    baseURL: isInternal ? ExceptionEnvConfig.internal_url : ExceptionEnvConfig.external_url,
    timeout: 25_000,
    headers: { 'user-id': lastSaver?.isStillHere() ? lastSaver.userId : undefined },
    refreshTokenCallback: refreshTokenCallback(),
  };
});

export const ExceptionService = {
  makeGetRequest: <Data>(path: string) => client.get<Data | undefined>(path),

  async makePutRequest<Data>(path: string, userId: string | undefined, options: RequestOptions) {
    // Set before the request, so that the settings can already name this user.
    lastSaver = { userId, isStillHere: rememberUser() };
    try {
      return await client.put<Data | undefined>(path, options);
    } catch (error) {
      exceptionLogger.error('error while submitting investigation report to ZRA', {
        message: errorMessage(error),
        url: path,
      });
      throw error;
    }
  },

  // Returns nothing, so the caller can neither wait for it nor see it fail. The base address given
  // here is the external gateway, whatever the network type.
  callAppConvergance(records: readonly object[]) {
    client
      .post(ExceptionEnvConfig.app_metric_url, {
        baseURL: ExceptionEnvConfig.external_ivx_gateway,
        data: records,
      })
      .catch(error =>
        exceptionLogger.error('error while calling app metric convergance', { message: errorMessage(error) }),
      );
  },
};
