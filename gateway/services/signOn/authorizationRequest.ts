import { Refusal, type Request } from '../../desk';

export const CLIENT_ID = 'velmora';

// With hot reload the app's page comes from another port of the same machine.
const ON_THIS_MACHINE = /^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?\/SSOLogin\.html$/;

const isOurs = (redirectUri: string, origin: string) =>
  ['velmora://SSOLogin', `${origin}/SSOLogin.html`].includes(redirectUri) ||
  ON_THIS_MACHINE.test(redirectUri);

/** Refuses on the spot: nobody is sent to an address that is not the app's. */
export function readAuthorizationRequest({ query, origin }: Request) {
  const { redirect_uri: redirectUri = '', code_challenge: challenge, state = '', nonce } = query;
  if (query.client_id !== CLIENT_ID) throw new Refusal(400, 'invalid_client');
  if (!isOurs(redirectUri, origin)) throw new Refusal(400, 'invalid_redirect_uri');
  if (query.response_type !== 'code') throw new Refusal(400, 'unsupported_response_type');
  if (!challenge || query.code_challenge_method !== 'S256') throw new Refusal(400, 'invalid_request');
  const forCandidate = query.acr_values === 'candidate';
  return { redirectUri, challenge, state, nonce, forCandidate, locales: query.ui_locales };
}

export type AuthorizationRequest = ReturnType<typeof readAuthorizationRequest>;
