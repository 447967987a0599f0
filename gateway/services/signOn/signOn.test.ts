/*
 * Runs the sign-in over HTTP against a gateway, as an app would: authorize obtains a code, redeem
 * trades it for tokens, and grant sends any other token request. The helpers default to a request
 * that succeeds, so each test passes just the fields it wants to spoil. Whether an access token is
 * alive is asked of the gateway's own token store.
 */
import { createHash } from 'node:crypto';
import { people } from '../../company';
import { DEVELOPMENT_PASSWORD } from '../../settings';
import { gatewayForEachTest } from '../../testing';

const { gateway } = gatewayForEachTest();

const VERIFIER = 'a-verifier-that-only-the-app-on-this-device-knows';
const REDIRECT_URI = 'velmora://SSOLogin';

type Fields = Record<string, string>;

/**
 * Redirects are not followed: the code is read from the Location header, and fetch could not open
 * the app's own URL scheme.
 */
const post = (path: string, form: Fields) =>
  fetch(`${gateway().url}/sign-on/${path}`, {
    method: 'POST',
    body: new URLSearchParams(form),
    redirect: 'manual',
  });

/**
 * Fields in asked replace those of the app's request, and fields in typed those of the form.
 * Without a redirect the code is null.
 */
async function authorize(asked: Fields = {}, typed: Fields = {}) {
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: 'velmora',
    redirect_uri: REDIRECT_URI,
    code_challenge: createHash('sha256').update(VERIFIER).digest('base64url'),
    code_challenge_method: 'S256',
    ...asked,
  });
  const response = await post(`authorize?${query}`, {
    login: people.hourly.login,
    password: DEVELOPMENT_PASSWORD,
    ...typed,
  });
  const location = response.headers.get('location');
  return {
    status: response.status,
    page: await response.text(),
    code: location && new URL(location).searchParams.get('code'),
  };
}

const grant = async (form: Fields) => (await post('token', { client_id: 'velmora', ...form })).json();

const redeem = (code: string | null, form: Fields = {}) =>
  grant({
    grant_type: 'authorization_code',
    code: `${code}`,
    redirect_uri: REDIRECT_URI,
    code_verifier: VERIFIER,
    ...form,
  });

// A 401 is a refused login; a 400 is a request that is refused whatever was typed.
test.each<[string, Fields, Fields, number]>([
  ['a wrong password', {}, { password: 'guess' }, 401],
  ['an unknown account', {}, { login: '"><script>' }, 401],
  ['a candidate at the associates’ door', {}, { login: people.candidate.login }, 401],
  ['a foreign redirect address', { redirect_uri: 'https://evil.example/SSOLogin.html' }, {}, 400],
  ['a look-alike redirect address', { redirect_uri: 'http://localhost.evil.example/SSOLogin.html' }, {}, 400],
  ['a challenge that is not hashed', { code_challenge_method: 'plain' }, {}, 400],
])('%s gets no code', async (_, asked, typed, status) => {
  const answer = await authorize(asked, typed);

  expect(answer).toMatchObject({ status, code: null });
  // Matters for the unknown account, whose login is markup and is shown again in the form.
  expect(answer.page).not.toContain('<script>');
});

test.each<Fields>([{ code_verifier: 'guess' }, { redirect_uri: 'http://localhost/SSOLogin.html' }])(
  'a code redeemed with %j gives no tokens',
  async form => {
    expect(await redeem((await authorize()).code, form)).toEqual({ error: 'invalid_grant' });
  },
);

test('a code works once', async () => {
  const { code } = await authorize();

  expect(gateway().tokens.holderOf((await redeem(code)).access_token)).toBe(people.hourly);
  expect(await redeem(code)).toEqual({ error: 'invalid_grant' });
});

test('a sign-out ends every token of the session', async () => {
  const { refresh_token } = await redeem((await authorize()).code);
  const refresh = () => grant({ grant_type: 'refresh_token', refresh_token });
  // This token comes from a refresh, so the test also covers tokens issued after the first.
  const { access_token } = await refresh();
  expect(gateway().tokens.holderOf(access_token)).toBe(people.hourly);

  await post('revoke', { token: refresh_token });

  // The sign-out named the refresh token alone, yet the access token has ended with it.
  expect(gateway().tokens.holderOf(access_token)).toBeUndefined();
  expect(await refresh()).toEqual({ error: 'invalid_grant' });
});
