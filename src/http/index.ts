/*
 * Connects the default HTTP client to the sign-on: requests get their token through the callback
 * set here, and a successful sign-in releases those that were parked.
 */
import { defaultHttpClient } from '@velmora/platform/http';
import { SSOPingFedEvents, ssoEventEmitter } from '@velmora/sso-connector';
import { flushQueue } from './parkedRequests';
import { refreshTokenCallback } from './refreshTokenCallback';
import { trackLastUser } from './requestOwners';

export { getCorrelationId } from './authHeaders';

export function initHttpClientConfig() {
  trackLastUser();
  ssoEventEmitter.addListener(SSOPingFedEvents.name, ({ action }) => {
    // A failed flush can be ignored: the token is fetched before the queue is emptied, so the
    // requests stay for the next sign-in.
    if (action === SSOPingFedEvents.types.authSuccess) flushQueue().catch(() => {});
  });
  defaultHttpClient.setConfig({ refreshTokenCallback });
}
