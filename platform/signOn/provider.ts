/*
 * Speaks to the sign-on provider: looks up its endpoints, trades a grant for tokens and revokes
 * them. Both form posts go through `postForm`, which sorts failures in two: `GrantRefused`, on
 * which a renewal ends the session, and other errors, which leave it standing. No state is kept
 * here; callers hold the endpoints and tokens.
 */
import { isHttpError, plainHttpClient } from '../http';
import { address, setting } from '../settings';

/**
 * Compared character by character with the discovered issuer and the token's `iss`, so even a
 * trailing slash matters.
 */
export const ISSUER = address('signOnIssuer', '/sign-on');
export const CLIENT_ID = setting('signOnClientId', 'velmora');

const TIMEOUT_MS = 10_000;
/**
 * Stands in when the answer has no `expires_in`: renewal is then due after 225 s, and the token
 * counts as spent after 285 s.
 */
const ASSUMED_TOKEN_LIFE_S = 300;

export interface Endpoints {
  readonly authorization: string;
  readonly token: string;
  readonly revocation?: string;
}

export interface Tokens {
  readonly accessToken: string;
  /** By the device's clock, which may differ from the provider's. */
  readonly expiresAt: number;
  readonly receivedAt: number;
  readonly refreshToken?: string;
}

/** The provider said no, which is something else than a network that said nothing. */
export class GrantRefused extends Error {}

export async function discoverEndpoints(): Promise<Endpoints> {
  const { data } = await plainHttpClient.get<Readonly<Record<string, string | undefined>> | null>(
    '/.well-known/openid-configuration',
    { baseURL: ISSUER, timeout: TIMEOUT_MS },
  );
  if (data?.issuer !== ISSUER || !data.authorization_endpoint || !data.token_endpoint)
    throw new Error('The sign-on provider did not describe itself');
  return {
    authorization: data.authorization_endpoint,
    token: data.token_endpoint,
    revocation: data.revocation_endpoint,
  };
}

async function postForm<Data>(url: string, fields: Readonly<Record<string, string>>) {
  try {
    const data = new URLSearchParams({ client_id: CLIENT_ID, ...fields });
    return (await plainHttpClient.post<Data | null>(url, { data, timeout: TIMEOUT_MS })).data;
  } catch (error) {
    // The client's own error holds the form with its secrets, so it never leaves this function.
    if (!isHttpError<{ error?: string } | null>(error)) throw error;
    // A proxy's 400 with an HTML body has no such `error` and falls through to the plain failure
    // below.
    if (error.response?.data?.error === 'invalid_grant') throw new GrantRefused('The sign-on was refused');
    throw new Error(`The sign-on provider failed: ${error.message}`);
  }
}

interface TokenAnswer {
  readonly access_token?: string;
  readonly expires_in?: number;
  readonly refresh_token?: string;
  readonly id_token?: string;
}

export async function requestTokens(endpoints: Endpoints, grant: Readonly<Record<string, string>>) {
  const answer = await postForm<TokenAnswer>(endpoints.token, grant);
  // A hotspot's page sent with status 200 ends here too.
  if (!answer?.access_token) throw new Error('The sign-on provider sent no token');
  const receivedAt = Date.now();
  // A renewal may bring no new refresh token. The one just used is then kept, or the next renewal
  // would have none.
  const tokens: Tokens = {
    accessToken: answer.access_token,
    expiresAt: receivedAt + (answer.expires_in ?? ASSUMED_TOKEN_LIFE_S) * 1000,
    receivedAt,
    refreshToken: answer.refresh_token ?? grant.refresh_token,
  };
  return { tokens, idToken: answer.id_token };
}

export async function revokeTokens({ revocation }: Endpoints, { refreshToken, accessToken }: Tokens) {
  if (revocation) await postForm(revocation, { token: refreshToken ?? accessToken });
}
