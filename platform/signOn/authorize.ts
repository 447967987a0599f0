import { sha256 } from '@noble/hashes/sha2.js';
import { jwtDecode } from 'jwt-decode';
import { device } from '../device';
import { addressOf } from '../http';
import { randomBytes } from '../random';
import { CLIENT_ID, type Endpoints, ISSUER, requestTokens } from './provider';
import type { SSOUser } from './types';
import { claimSignIn } from './usedSignIns';

const PROTOCOL_CLAIMS = /^(iss|sub|aud|azp|exp|iat|nbf|jti|sid|nonce|auth_time|acr|amr|at_hash)$/;

/** From giving the password to the end of the provider's further steps. */
const LONGEST_SIGN_IN_S = 300;

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

const unguessable = () => base64Url(randomBytes(32));

/**
 * The token comes straight from the provider in answer to this very sign-in, so the connection vouches for
 * its signature and the nonce for its age. A handheld's clock may be hours off, and is not asked.
 */
async function readUser(idToken: string | undefined, nonce: string): Promise<SSOUser> {
  const claims = idToken ? jwtDecode<Readonly<Record<string, unknown>>>(idToken) : {};
  if (claims.iss !== ISSUER || ![claims.aud].flat().includes(CLIENT_ID) || claims.nonce !== nonce)
    throw new Error('The identity token does not belong to this sign-in');
  // The PIN and all else that the device keeps for a person goes by this name.
  const name = String(claims.userType).toUpperCase() === 'PRE_HIRE' ? claims.emailId : claims.userId;
  if (!name || name === 'NOT_FOUND') throw new Error('The identity token does not say who signed in');
  // Whoever holds the device can take "prompt" out of the address. Both times are by the provider's clock.
  const [authTime, oldestThatCounts] = [Number(claims.auth_time), Number(claims.iat) - LONGEST_SIGN_IN_S];
  const isFresh =
    authTime >= oldestThatCounts && (await claimSignIn(String(claims.sub), authTime, oldestThatCounts));
  if (!isFresh) throw new Error('The sign-on provider did not ask for the password');
  return Object.fromEntries(Object.entries(claims).filter(([name]) => !PROTOCOL_CLAIMS.test(name)));
}

/** One sign-in by authorization code with PKCE: where to send the person, and how to read their return. */
export function beginAuthorization(endpoints: Endpoints, redirectUri: string, asCandidate: boolean) {
  const [state, nonce, verifier] = [unguessable(), unguessable(), unguessable()];
  return {
    url: addressOf({
      url: endpoints.authorization,
      params: {
        response_type: 'code',
        client_id: CLIENT_ID,
        redirect_uri: redirectUri,
        scope: 'openid profile offline_access',
        state,
        nonce,
        code_challenge: base64Url(sha256(new TextEncoder().encode(verifier))),
        code_challenge_method: 'S256',
        // Whatever the provider remembers is of the person who held the device before.
        // Without "consent" a provider ignores "offline_access", and gives no refresh token.
        prompt: 'login consent',
        // Obliges the provider to tell when the password was given.
        max_age: LONGEST_SIGN_IN_S,
        acr_values: asCandidate ? 'candidate' : undefined,
        ui_locales: device.locale.replace('_', '-'),
      },
    }),

    async complete(returnUrl: string) {
      const answer = new URL(returnUrl).searchParams;
      if (answer.get('state') !== state) throw new Error('The answer does not belong to this sign-in');
      const code = answer.get('code');
      if (!code) throw new Error(`The sign-on provider refused: ${answer.get('error') ?? 'no code'}`);
      const { tokens, idToken } = await requestTokens(endpoints, {
        grant_type: 'authorization_code',
        code,
        redirect_uri: redirectUri,
        code_verifier: verifier,
      });
      return { tokens, user: await readUser(idToken, nonce) };
    },
  };
}
