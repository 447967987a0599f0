/*
 * Runs sign-on from `signIn` to `signOut` with the browser window, the server and the device
 * replaced by fakes. A test signs in through `signedIn`, bends the provider by `spoiled` or
 * another answer for `/token`, moves the clock, and judges by events, requests and what the device
 * holds. `launch` loads new modules over the same fake device, so it serves as a restart, or as a
 * second tab where the earlier instance stays in use.
 */
import { fakeDevice, fakeServer, type ReceivedRequest } from '../testing';
import { ISSUER } from './provider';
import type { SingleSignOn, SSOEvent } from './types';

const HOUR = 3_600_000;

/** What the provider answers; a test spoils one thing. */
let spoiled: {
  state?: string;
  nonce?: string;
  aud?: string;
  iss?: string;
  auth_time?: number;
  userId?: string;
};
let asked: URLSearchParams;
let events: SSOEvent[];

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside names only if they
 * begin with "mock".
 */
function mockProviderPage(url: string) {
  asked = new URL(url).searchParams;
  return {
    type: 'success',
    url: `${asked.get('redirect_uri')}?code=c&state=${spoiled.state ?? asked.get('state')}`,
  };
}

jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: async (url: string) => mockProviderPage(url) }));

const isRefresh = ({ body }: ReceivedRequest) => String(body).includes('grant_type=refresh_token');

function answerTokens(request: ReceivedRequest) {
  // Without a `refresh_token` here, the session must carry the former one over.
  if (isRefresh(request)) return { access_token: 'renewed', expires_in: 3600 };
  // `iat` less 300 s gives 8700, so a password given at 8990 is fresh. `spoiled` comes last, and a
  // field set to undefined drops out of the JSON, which makes the claim missing rather than wrong.
  const claims = {
    iss: ISSUER,
    aud: 'velmora',
    nonce: asked.get('nonce'),
    iat: 9000,
    auth_time: 8990,
    userId: 'muñoz',
    ...spoiled,
  };
  // `jwtDecode` reads the middle part and checks no signature, so the last part can be anything.
  const idToken = `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.x`;
  return { access_token: 'first', refresh_token: 'hush', expires_in: 3600, id_token: idToken };
}

/** A new process on the same device. */
function launch(): SingleSignOn {
  // Module state such as `current`, `launchedAt` and `renewal` starts over. The new emitter has no
  // listeners, hence the subscription on every launch; all launches report to the same `events`.
  jest.resetModules();
  require('./events').ssoEventEmitter.addListener('ssoUserAuthentication', (event: SSOEvent) =>
    events.push(event),
  );
  return require('./singleSignOn').KVSingleSignOn;
}

/**
 * Resolves after a failed sign-in too, which shows as an `ssoErrorMessage` event.
 */
async function signedIn() {
  const signOn = launch();
  await signOn.signIn('MainActivity');
  return signOn;
}

const actions = () => events.map(({ action }) => action);

beforeEach(() => {
  // `Date.now` stands still as well, so advancing the timers is what ages a token.
  jest.useFakeTimers();
  spoiled = {};
  events = [];
  fakeServer.answer('/openid-configuration', {
    issuer: ISSUER,
    authorization_endpoint: `${ISSUER}/authorize`,
    token_endpoint: `${ISSUER}/token`,
    revocation_endpoint: `${ISSUER}/revoke`,
  });
  fakeServer.answer('/token', answerTokens);
});
afterEach(() => jest.useRealTimers());

// 5400 lies 3600 s before `iat`, far beyond the 300 s allowed. A missing `auth_time` becomes NaN,
// which fails the comparison as well.
test.each<[string, typeof spoiled]>([
  ['to another request', { state: 'foreign' }],
  ['of another sign-in', { nonce: 'foreign' }],
  ['for another app', { aud: 'foreign' }],
  ['of another provider', { iss: 'foreign' }],
  ['that names nobody', { userId: undefined }],
  ['that rests on the password of an hour ago', { auth_time: 5400 }],
  ['that does not tell when the password was given', { auth_time: undefined }],
])('an answer %s signs nobody in', async (_, fields) => {
  spoiled = fields;

  const signOn = await signedIn();

  expect(actions()).toEqual(['ssoErrorMessage']);
  await expect(signOn.getUser()).rejects.toThrow('No user signed in');
});

test.each([
  ['no network', fakeServer.reply('unreachable')],
  ['a time-out', fakeServer.reply('timeout')],
  ['a broken provider', fakeServer.reply(503)],
  ['a hotspot’s own page', fakeServer.reply(200, '<html>')],
  ['a proxy’s refusal', fakeServer.reply(400, '<html>')],
])('a launch the next day with %s leaves the person signed in', async (_, answer) => {
  await signedIn();
  jest.advanceTimersByTime(24 * HOUR);
  // The token lived one hour, so it is spent and the renewal is waited for. None of these answers
  // is an `invalid_grant`, so the old token is handed out.
  fakeServer.answer('/token', answer);

  const signOn = launch();

  expect(await signOn.getFreshAccessToken()).toBe('first');
  expect(await signOn.getUser()).toEqual({ userId: 'muñoz' });
  expect([...fakeDevice.storage.values()].join()).not.toContain('hush');
});

test.each([
  ['has expired', HOUR],
  ['would expire on the way', HOUR - 5000],
])('many requests for a token that %s share one renewal', async (_, age) => {
  const signOn = await signedIn();
  jest.advanceTimersByTime(age);

  const tokens = await Promise.all([1, 2, 3].map(signOn.getFreshAccessToken));

  expect(tokens).toEqual(['renewed', 'renewed', 'renewed']);
  expect(fakeServer.requests().filter(isRefresh)).toHaveLength(1);
});

test('the provider’s refusal ends the session', async () => {
  const signOn = await signedIn();
  jest.advanceTimersByTime(HOUR);
  fakeServer.fail('/token', 400, { error: 'invalid_grant' });

  await expect(signOn.getFreshAccessToken()).rejects.toThrow('No user signed in');

  expect(actions()).toEqual(['ssoAuthSuccess', 'ssoUserSignedOut']);
});

test('a renewal that ends after the sign-out does not bring the session back', async () => {
  const signOn = await signedIn();
  jest.advanceTimersByTime(HOUR);
  // The sign-out finishes before the tokens arrive, so `updateSession` no longer finds its session
  // id.
  fakeServer.answer('/token', request =>
    signOn.signOut('MainActivity', false).then(() => answerTokens(request)),
  );

  await expect(signOn.getFreshAccessToken()).rejects.toThrow('No user signed in');

  expect(fakeDevice.secrets.has('signOnSession')).toBe(false);
  expect(fakeServer.requests('/revoke')[0]?.body).toContain('token=hush');
});

test('a store number given in the moment of a sign-out is not passed on', async () => {
  const signOn = await signedIn();
  const asking = signOn.promptUserForSite();
  await jest.advanceTimersByTimeAsync(0);

  // Must be required after the launch, to get the same module instance as `signOn`.
  require('./sitePrompt').sitePrompt.answer('100');
  void signOn.signOut('MainActivity', false);

  await expect(asking).rejects.toThrow('No user signed in');
});

test('someone who signs in once more is still asked for their store number, but nobody else in their place', async () => {
  const signOn = await signedIn();
  const asking = signOn.promptUserForSite();
  // Another `auth_time`, because one that was already used would be refused.
  spoiled = { auth_time: 8995 };
  await signOn.signIn('MainActivity');
  require('./sitePrompt').sitePrompt.answer('100');
  expect(await asking).toBe('100');
  expect(await signOn.getUser()).toMatchObject({ siteId: '100' });

  const askingAgain = signOn.promptUserForSite();
  await jest.advanceTimersByTimeAsync(0);
  spoiled = { auth_time: 8996, userId: 'ben' };
  // The expectation is attached before the sign-in runs, so the rejection finds a handler.
  await Promise.all([expect(askingAgain).rejects.toThrow('was not entered'), signOn.signIn('MainActivity')]);
});

test('a session of another environment is not taken over', async () => {
  const first = launch();
  await first.setEnv('CERT');
  await first.signIn('MainActivity');

  const second = launch();
  await second.setEnv('PROD');

  await expect(second.getUser()).rejects.toThrow('No user signed in');
});

test('a session that cannot be read counts as none, and the next sign-in replaces it', async () => {
  fakeDevice.secrets.set('signOnSession', '{"tokens":hush');
  const signOn = launch();

  // The anchors keep out the parser's own message, which may quote the stored text.
  await expect(signOn.getUser()).rejects.toThrow(/^Get user failed: SyntaxError$/);
  await signOn.signIn('MainActivity');

  expect(await signOn.getFreshAccessToken()).toBe('first');
});

test('a password that was given once does not admit again after the sign-out', async () => {
  const signOn = await signedIn();
  await signOn.signOut('MainActivity', false);

  await signOn.signIn('MainActivity');

  expect(actions()).toEqual(['ssoAuthSuccess', 'ssoUserSignedOut', 'ssoErrorMessage']);
});

test('a tab knows whether the device is still its own', async () => {
  const firstTab = await signedIn();
  // Taken before the next `launch`, so this is the first tab's module with its own `current`.
  const { isHeldByOtherTab } = require('./session');
  expect(await isHeldByOtherTab()).toBe(false);

  const otherTab = launch();
  await otherTab.signOut('MainActivity', false);
  // An empty storage is held by nobody, so the answer is still false.
  expect(await isHeldByOtherTab()).toBe(false);

  spoiled = { auth_time: 8995 };
  await otherTab.signIn('MainActivity');
  expect(await isHeldByOtherTab()).toBe(true);
  // `endSession` finds another id in the storage and leaves that session there.
  await firstTab.signOut('MainActivity', false);
  expect(await isHeldByOtherTab()).toBe(true);
});

test('a tab that has noticed the end of its session leaves that of the next person alone at its sign-out', async () => {
  const firstTab = await signedIn();
  await firstTab.getUser();
  const otherTab = launch();
  await otherTab.signOut('MainActivity', false);
  spoiled = { auth_time: 8995, userId: 'ben' };
  await otherTab.signIn('MainActivity');
  await expect(firstTab.getUser()).rejects.toThrow('No user signed in');

  // `load` now gives null in this tab, so `endSession` has nothing of its own to remove.
  await firstTab.signOut('MainActivity', false);

  expect(await otherTab.getUser()).toEqual({ userId: 'ben' });
});

test('a tab takes over the tokens that another has renewed, and does not spend the former refresh token', async () => {
  const firstTab = await signedIn();
  jest.advanceTimersByTime(HOUR);
  await launch().getFreshAccessToken();

  // The stored tokens have a later `receivedAt`, so this tab adopts them. They are then neither
  // spent nor due, and no second renewal is sent.
  await firstTab.getUser();

  expect(await firstTab.getFreshAccessToken()).toBe('renewed');
  expect(fakeServer.requests().filter(isRefresh)).toHaveLength(1);
});
