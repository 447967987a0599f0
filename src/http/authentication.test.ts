/*
 * Exercises the token hook end to end: a client sends, the fake sign-on changes who is signed in,
 * and the fake server records what got out. The cases cover requests parked while signed out,
 * requests overtaken by a sign-out or another person, the headers that are added, and a token that
 * cannot be had. The hook is installed once for all tests, while each test begins with ana signed
 * in.
 */
import { ssoActions } from '@velmora/global-store';
import { defaultHttpClient } from '@velmora/platform/http';
import { aUser, fakeDevice, fakeServer, fakeSignOn } from '@velmora/platform/testing';
import { connectedSSO, KVSingleSignOn } from '@velmora/sso-connector';
import { initHttpClientConfig } from '.';

const ana = aUser({ userId: 'ana' });
const ben = aUser({ userId: 'ben' });

// Made before the start-up has set the hook, as a package that loads early would.
const client = defaultHttpClient.clone({ baseURL: 'https://service.test' }, 'test');
/**
 * Advancing by 0 ms lets pending promise callbacks and timers already due run, without moving the
 * clock.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeAll(() => {
  initHttpClientConfig();
  return connectedSSO.getUser();
});
// The timers are faked before the sign-in, and settling lets the work it sets off finish before
// the test acts.
beforeEach(() => {
  jest.useFakeTimers();
  fakeServer.answer('', {});
  fakeSignOn.signIn(ana);
  return settle();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('three requests made while signed out leave in order after the sign-in, with one token', async () => {
  fakeSignOn.signOut();
  const answers = Promise.all(['/a', '/b', '/c'].map(path => client.get(path)));
  await settle();
  // This event is not authSuccess, so it must not release the queue, even after a minute.
  fakeSignOn.announce({ ...ana, action: 'ssoUserChanged' });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fakeServer.requests()).toEqual([]);

  let issued = 0;
  // Each call issues another number, so a token fetched per request would give three different
  // headers. The set below must shrink to a single one.
  jest.spyOn(KVSingleSignOn, 'getFreshAccessToken').mockImplementation(async () => `token-${++issued}`);
  fakeSignOn.signIn(ana);
  await answers;

  const sent = fakeServer.requests();
  expect(sent.map(({ url }) => url.at(-1))).toEqual(['a', 'b', 'c']);
  expect([...new Set(sent.map(({ headers }) => headers.authorization))]).toEqual([
    expect.stringMatching(/^Bearer token-\d$/),
  ]);
  // Each id ends in its own uuid, so three requests give three ids even though the user and token
  // are the same.
  expect(new Set(sent.map(({ headers }) => headers['kv_qos.correlation_id'])).size).toBe(3);
  // The faked clock stands still between sending and this check, so the timestamp can be compared
  // exactly.
  expect(sent[0]?.headers).toMatchObject({ sourceclient: 'VELMORA', tokenapplied: String(Date.now()) });
  expect(sent[0]?.headers).not.toHaveProperty('impersonated_user');
});

test('what is sent after another tab has ended the session fails at once, and never goes out later', async () => {
  // Clears the user without announcing a sign-out, so the app has had no event to react to.
  fakeSignOn.user = undefined;
  const punch = client.post('/punch');

  await expect(punch).rejects.toThrow('The session has ended');

  // A request that was parked rather than rejected would leave at this sign-in.
  fakeSignOn.signOut();
  fakeSignOn.signIn(ana);
  await settle();
  expect(fakeServer.requests()).toEqual([]);
});

test('what still waits for a token at a sign-out does not go out when the same person signs in again', async () => {
  // Keeps the token promise open, so the test decides when the renewal ends.
  let renew = (_token: string) => {};
  const renewed = new Promise<string>(resolve => (renew = resolve));
  jest.spyOn(KVSingleSignOn, 'getFreshAccessToken').mockReturnValueOnce(renewed);
  const punch = client.post('/punch');
  await settle();

  fakeSignOn.signOut();
  fakeSignOn.signIn(ana);
  // The token arrives only after ana is back. Comparing user ids alone would let the request
  // through, as both are ana.
  renew('token-of-ana');

  await expect(punch).rejects.toThrow('has signed');
  expect(fakeServer.requests()).toEqual([]);
});

test('what one person left parked never goes out under the next person’s token', async () => {
  fakeSignOn.signOut();
  const punch = client.post('/punch');
  await settle();

  // The sign-in flushes the queue, and the parked request is cancelled there instead of receiving
  // ben's token.
  fakeSignOn.signIn(ben);

  await expect(punch).rejects.toThrow('Another user has signed in');
  expect(fakeServer.requests()).toEqual([]);
});

test('nor does a retry that falls due after the device has changed hands', async () => {
  fakeServer.fail('/menu', 503);
  // The catch is attached at once because the rejection comes while the timers are being advanced,
  // before the test awaits it.
  const failure = client.get('/menu', { retry: true, retryDelay: 15_000 }).catch(String);
  await settle();

  fakeSignOn.signOut();
  fakeSignOn.signIn(ben);
  await jest.advanceTimersByTimeAsync(15_000);

  expect(await failure).toContain('Another user has signed in');
  // The single entry is the first attempt, answered with 503. The retry due after 15,000 ms never
  // reached the server.
  expect(fakeServer.requests().map(({ headers }) => headers.authorization)).toEqual(['Bearer token-of-ana']);
});

// An unknown country falls back to US, a missing site is left out together with its hyphen, and in
// the last row the working site is used.
test.each([
  [{ countryCode: 'NOT_FOUND', siteId: '5678' }, 'US-5678-'],
  [{ countryCode: 'MX', siteId: undefined }, 'MX-'],
  [{ domain: 'Distribution Center', workingSite: '6094' }, 'US-6094-'],
])('the correlation id of %j begins with %s', async (fields, start) => {
  fakeSignOn.signIn(aUser(fields));

  await client.get('/');

  // The 36 characters are a uuid: 32 hexadecimal digits and 4 hyphens.
  expect(fakeServer.requests()[0]?.headers['kv_qos.correlation_id']).toMatch(
    new RegExp(`^${start}[\\da-f-]{36}$`),
  );
});

test('an impersonation is declared, with the site of the associate being viewed, and only while it lasts', async () => {
  ssoActions.startImpersonation(aUser({ userId: 'viewed', siteId: '5260' }));

  const { config } = await client.get('/');
  // Ends the impersonation, then replays a config that still carries its headers. They disappear
  // only because the new headers override them with undefined.
  ssoActions.signInSuccess(ana);
  await client.makeRequest(config);

  expect(fakeServer.requests()[0]?.headers).toMatchObject({
    authorization: 'Bearer token-of-ana',
    impersonated_user: 'true',
    impersonated_jwt: '',
    'kv_qos.correlation_id': expect.stringMatching(/^US-5260-/),
  });
  expect(Object.keys(fakeServer.requests()[1]?.headers ?? {}).join()).not.toContain('impersonated');
});

// The token is fetched before anything is sent, so its failure leaves the server's log empty.
test('when no token can be had the request is cancelled and the person signed out', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(KVSingleSignOn, 'getFreshAccessToken').mockRejectedValue(new Error('locked'));

  await expect(client.get('/')).rejects.toThrow(
    'Failed to refresh token. Request cancelled. Original error: Error: locked',
  );

  expect(fakeServer.requests()).toEqual([]);
  expect(fakeSignOn.user).toBeUndefined();
  expect(fakeDevice.logs).toContainEqual(
    expect.objectContaining({ message: 'Error while refreshing token' }),
  );
});
