/*
 * Signs people in with the authorization code flow and PKCE. The authorize form checks the
 * password and files the app's request under a one-time code; the token endpoint trades that code
 * for a session with an access token, a refresh token and a signed ID token, and later trades the
 * refresh token for more access tokens. Codes, sessions and the signing key live in memory, inside
 * one call of addSignOn, so a restart ends them. Each session lists the access tokens it was
 * given, which lets a revocation end them together.
 */
import { createHash, randomBytes } from 'node:crypto';
import { findPerson, type Person } from '../../company';
import { type Desk, Refusal, Reply, type Request } from '../../desk';
import { DEVELOPMENT_PASSWORD } from '../../settings';
import { type AuthorizationRequest, CLIENT_ID, readAuthorizationRequest } from './authorizationRequest';
import { directoryRecord } from './directoryRecord';
import { ALGORITHM, createTokenSigner } from './identityTokens';
import { signInPage } from './signInPage';

const PATH = '/sign-on';
const CODE_LIFE_MS = 60_000;

interface Session {
  readonly person: Person;
  readonly accessTokens: string[];
}

const unguessable = () => randomBytes(32).toString('base64url');
const formOf = ({ body }: Request) => (body ?? {}) as Readonly<Record<string, string | undefined>>;

/** An OpenID Connect provider. It sets no cookie: every sign-in asks for the password. */
export function addSignOn(desk: Desk, clockStatusOf: (person: Person) => string | undefined) {
  const signer = createTokenSigner();
  const codes = new Map<string, AuthorizationRequest & { person: Person; signedInAt: number }>();
  /** By refresh token. It is never replaced: an answer lost on bad Wi-Fi would end the session. */
  const sessions = new Map<string, Session>();
  let tokenLifeSeconds = 3600;

  // The caller must pass the session object that the map holds: the token is pushed onto its list,
  // and endSession revokes what it finds there.
  function issueAccessToken({ person, accessTokens }: Session) {
    const token = desk.tokens.issue(person, tokenLifeSeconds);
    accessTokens.push(token);
    return { token_type: 'Bearer', access_token: token, expires_in: tokenLifeSeconds };
  }

  // An unknown refresh token has nothing to revoke or delete, so the call does nothing.
  function endSession(refreshToken: string) {
    for (const token of sessions.get(refreshToken)?.accessTokens ?? []) desk.tokens.revoke(token);
    sessions.delete(refreshToken);
  }

  function redeemCode(request: Request) {
    const { code = '', code_verifier: verifier = '', redirect_uri: redirectUri } = formOf(request);
    const grant = codes.get(code);
    // The code goes before anything is checked, so a failed attempt uses it up as well.
    codes.delete(code);
    const challenge = createHash('sha256').update(verifier).digest('base64url');
    // The hash of the verifier must equal the challenge filed with the code. For an unknown code
    // the left side is undefined, which never equals the hash, so grant is known to exist from
    // here on.
    if (grant?.challenge !== challenge || grant.redirectUri !== redirectUri)
      throw new Refusal(400, 'invalid_grant');
    const { person, nonce, signedInAt } = grant;
    // A code that is exactly 60,000 ms old still passes.
    if (Date.now() - signedInAt > CODE_LIFE_MS) throw new Refusal(400, 'invalid_grant');

    const refreshToken = unguessable();
    const session = { person, accessTokens: [] };
    sessions.set(refreshToken, session);
    // JWT times are whole seconds, while Date.now() counts milliseconds.
    const iat = Math.floor(Date.now() / 1000);
    // These are spread after the directory fields in the ID token, so a directory field of the
    // same name cannot replace one of them.
    const claims = {
      iss: request.origin + PATH,
      sub: person.qin,
      aud: CLIENT_ID,
      nonce,
      auth_time: Math.floor(signedInAt / 1000),
      iat,
      exp: iat + tokenLifeSeconds,
    };
    const user = { ...directoryRecord(person, desk.clock.now()), clockStatus: clockStatusOf(person) };
    return {
      ...issueAccessToken(session),
      refresh_token: refreshToken,
      id_token: signer.sign({ ...user, ...claims }),
    };
  }

  function refresh(request: Request) {
    const session = sessions.get(formOf(request).refresh_token ?? '');
    if (!session) throw new Refusal(400, 'invalid_grant');
    return issueAccessToken(session);
  }

  desk.open('GET', `${PATH}/.well-known/openid-configuration`, ({ origin }) => ({
    issuer: origin + PATH,
    authorization_endpoint: `${origin}${PATH}/authorize`,
    token_endpoint: `${origin}${PATH}/token`,
    revocation_endpoint: `${origin}${PATH}/revoke`,
    jwks_uri: `${origin}${PATH}/keys`,
    response_types_supported: ['code'],
    subject_types_supported: ['public'],
    code_challenge_methods_supported: ['S256'],
    id_token_signing_alg_values_supported: [ALGORITHM],
  }));

  desk.open('GET', `${PATH}/keys`, () => signer.publicKeys);

  desk.open('GET', `${PATH}/authorize`, request => Reply.html(signInPage(readAuthorizationRequest(request))));

  desk.open('POST', `${PATH}/authorize`, request => {
    const asked = readAuthorizationRequest(request);
    const { login = '', password } = formOf(request);
    const person = findPerson(login);
    // Candidates and associates each have their own form. A PRE_HIRE on the associates' form gives
    // true === false, a refusal. An unknown login counts as no candidate and can pass this line,
    // hence the separate check of person below.
    const isRightDoor = (person?.userType === 'PRE_HIRE') === asked.forCandidate;
    if (!person || !isRightDoor || password !== DEVELOPMENT_PASSWORD)
      return Reply.html(signInPage({ ...asked, refusedLogin: login }), 401);

    const code = unguessable();
    codes.set(code, { ...asked, person, signedInAt: Date.now() });
    return Reply.redirect(`${asked.redirectUri}?${new URLSearchParams({ code, state: asked.state })}`);
  });

  desk.open('POST', `${PATH}/token`, request => {
    const { client_id: clientId, grant_type: grantType } = formOf(request);
    if (clientId !== CLIENT_ID) throw new Refusal(401, 'invalid_client');
    if (grantType === 'authorization_code') return redeemCode(request);
    if (grantType === 'refresh_token') return refresh(request);
    throw new Refusal(400, 'unsupported_grant_type');
  });

  desk.open('POST', `${PATH}/revoke`, request => {
    endSession(formOf(request).token ?? '');
    return {};
  });

  return {
    /** For the access tokens handed out from now on. */
    setTokenLife(seconds: number) {
      tokenLifeSeconds = seconds;
    },

    /** As when an account is locked. */
    endSessionsOf(person: Person) {
      // A Map may lose the current entry while it is being iterated, so endSession can delete as
      // the loop goes on.
      for (const [refreshToken, session] of sessions) if (session.person === person) endSession(refreshToken);
    },
  };
}
