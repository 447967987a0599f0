/*
 * Runs the shared connector against a fake sign-on module and checks what ends up in the global
 * store. The store and connector last for the whole file, so each test is followed by a sign-out
 * and the restoring of mocks.
 */
import { getStore } from '@velmora/global-store';
import { aUser, fakeSignOn } from '@velmora/platform/testing';
import { connectedSSO, KVSingleSignOn } from '.';

const { getState } = getStore();

afterEach(() => {
  jest.restoreAllMocks();
  fakeSignOn.signOut();
});

test.each([
  ['NOT_REQUIRED', '1'],
  ['2', '2'],
  [undefined, undefined],
])('a sign-in with the clock status %s stores the user, the status %s and a token', async (given, stored) => {
  fakeSignOn.userAtProvider = aUser({ userId: 'ana', clockStatus: given });

  await connectedSSO.signIn('MainActivity');
  // The event handler does not wait for its token request, so a timer turn lets the pending
  // promises settle before the store is read.
  await new Promise(resolve => setTimeout(resolve));

  expect(getState()).toMatchObject({
    user: { data: { userId: 'ana' }, fetchingUser: false },
    clockStatus: { data: { clockStatus: stored } },
    auth: { data: { accessToken: 'token-of-ana' } },
  });
});

// A launch reports only NOT_REQUIRED, stored as '1'; any other remembered status is left out,
// hence null.
test.each([
  ['NOT_REQUIRED', { clockStatus: '1' }],
  ['1', null],
])('a launch takes over the clock status %s of the sign-in as %j', async (remembered, stored) => {
  fakeSignOn.user = aUser({ clockStatus: remembered });

  await connectedSSO.getUser();

  expect(getState().clockStatus.data).toEqual(stored);
});

test('a token that is already held is not announced again', async () => {
  fakeSignOn.user = aUser();
  await connectedSSO.getFreshAccessToken();
  const { auth } = getState();

  await connectedSSO.getFreshAccessToken();

  // Identity is the point: a second refresh action could replace the slice even with equal
  // contents.
  expect(getState().auth).toBe(auth);
});

test('with nobody signed in, the wait for a user ends', async () => {
  await connectedSSO.getUser();

  expect(getState().user).toMatchObject({ fetchingUser: false, fetchingUserError: true });
});

test('a sign-out that fails leaves the person signed in, and says so', async () => {
  fakeSignOn.signIn();
  jest.spyOn(KVSingleSignOn, 'signOut').mockRejectedValue(new Error('storage'));

  await connectedSSO.signOut('MainActivity', false);

  expect(getState().user).toMatchObject({ loaded: true, signingOut: false, signOutError: true });
});
