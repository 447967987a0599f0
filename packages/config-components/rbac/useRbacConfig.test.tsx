/*
 * Runs the hook against the real global store, with a fake server and a fake device around it.
 * Each test starts with ana signed in and no clock status, then drives the clock, the user, the
 * network or the app state, and looks at the slice and the requests received. The store is shared
 * by all tests, so the setup signs out before it signs in.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getStore, reducerManager, StoreProvider, ssoActions } from '@velmora/global-store';
import { KVNetwork, KVNetworkActionCreators } from '@velmora/network';
import { aUser, fakeDevice, fakeServer, type ReceivedRequest } from '@velmora/platform/testing';
import { useLayoutEffect } from 'react';
import { useRbacConfig } from './useRbacConfig';

const TOKEN_PATH = '/rbac/token';
const HOUR = 3_600_000;

const ana = aUser({ fullyQualifiedUserID: 'ana' });
/**
 * The site id is not a number, so the working site has to supply the store number.
 */
const ben = aUser({ fullyQualifiedUserID: 'ben', siteId: 'NOT_FOUND', workingSite: '4321' });

const when = (clockedIn: boolean) => [{ k: 'CLOCKED_IN_STATUS', v: String(clockedIn) }];

/** Every person has an application of their own name, so that it shows whose token was read. */
function tokenFor({ headers }: ReceivedRequest) {
  const appId = headers['x-userid'];
  // Two entries name the same application, which puts the merging of permissions and roles across
  // entries to the test.
  const entries = [
    {
      appClaims: [
        { appId, prns: [{ rn: 'always' }, { rn: 'in', cnds: when(true) }], rls: [{ tag: 'job', rn: 'a' }] },
      ],
    },
    { appClaims: [{ appId, prns: [{ rn: 'out', cnds: when(false) }], rls: [{ tag: 'job', rn: 'b' }] }] },
  ];
  // Only the middle part is decoded, so the outer two can be any text. The claim is itself a JSON
  // string inside the JSON payload, hence the two calls of `stringify`.
  return {
    token: `head.${btoa(JSON.stringify({ act: JSON.stringify(entries) }))}.signature`,
    validity: HOUR,
  };
}

const rbac = () => getStore().getState().rbac;
const granted = (appId: string) => rbac()?.data[appId]?.permissions.map(permission => permission.rn);

/**
 * The event's own promise is not awaited. Advancing the fake timers, even by 0, gives pending
 * promises and effects the chance to finish before the test goes on.
 */
async function happen(event: () => unknown, waitMs = 0) {
  await act(async () => void event());
  await act(() => jest.advanceTimersByTimeAsync(waitMs));
}

const clock = (clockStatus: string) => happen(() => ssoActions.clockCheckSuccess({ clockStatus }));

const show = (hook: () => void) =>
  renderHook(hook, {
    wrapper: ({ children }) => <StoreProvider store={getStore()}>{children}</StoreProvider>,
  });

let mainStack: ReturnType<typeof show>;

beforeAll(() => {
  const addresses = {
    externalBffUrl: 'https://outside',
    internalBffUrl: 'https://inside',
    bffService: '/bff',
  };
  // The reducer ignores every action, so the addresses stay fixed.
  reducerManager.addReducer(
    'envConfig',
    (state = { env: 'dev', consumerId: 'c', rbacAppId: 'r', ...addresses }) => state,
  );
  KVNetwork.initialize('https://probe');
});

beforeEach(async () => {
  jest.useFakeTimers();
  fakeServer.answer(TOKEN_PATH, tokenFor);
  // Clears the policies and the token left by the test before, which would otherwise answer for
  // this one.
  ssoActions.signOutSuccess();
  ssoActions.signInSuccess(ana);
  mainStack = show(useRbacConfig);
  await happen(() => {});
});
afterEach(() => jest.useRealTimers());

test('permissions follow the clock, from one token', async () => {
  // A signed-in user is not enough: without a clock status nothing is loaded.
  expect(fakeServer.requests(TOKEN_PATH)).toEqual([]);

  await clock('2');
  expect(granted('ana')).toEqual(['always', 'out']);
  await clock('1');
  expect(granted('ana')).toEqual(['always', 'in']);
  // A status of '9' gives the same permissions as '2'.
  await clock('9');
  expect(granted('ana')).toEqual(['always', 'out']);

  expect(rbac()).toMatchObject({ loaded: true, data: { ana: { roles: { job: ['a', 'b'] } } } });
  // The second and third clock changes read the stored token again.
  expect(fakeServer.requests(TOKEN_PATH)).toHaveLength(1);
});

test('nothing is fetched in the background, and the store network is used on return', async () => {
  await happen(() => fakeDevice.moveTo('background'));
  await happen(() => getStore().dispatch(KVNetworkActionCreators.updateNetworkType('Internal')));
  await clock('1');
  expect(fakeServer.requests(TOKEN_PATH)).toEqual([]);

  await happen(() => fakeDevice.moveTo('active'));
  expect(fakeServer.requests(TOKEN_PATH)).toMatchObject([{ url: 'https://inside/bff/rbac/token' }]);
});

test('the next person keeps none of the former one’s permissions', async () => {
  await clock('1');
  await happen(() => ssoActions.signInSuccess(ben));

  expect(Object.keys(rbac()?.data ?? {})).toEqual(['ben']);
  // Index 0 is the request made for ana.
  expect(fakeServer.requests(TOKEN_PATH)[1]?.headers['x-storenumber']).toBe('4321');
});

test('a late answer for the former person is dropped, and no token lies in the open', async () => {
  fakeServer.answer(
    TOKEN_PATH,
    request => new Promise(resolve => setTimeout(resolve, 5000, tokenFor(request))),
  );
  await clock('1');
  // Ana's request is already waiting on the slow answer, so this change affects only the one for
  // ben. The 5000 ms that follow let ana's answer arrive last.
  fakeServer.answer(TOKEN_PATH, tokenFor);
  await happen(() => ssoActions.signInSuccess(ben), 5000);

  expect(Object.keys(rbac()?.data ?? {})).toEqual(['ben']);
  expect(fakeDevice.secrets.get('storage-pvqPolicies')).toContain('"fullyQualifiedUserID":"ben"');
  expect([...fakeDevice.storage.values()].join()).not.toContain('"token"');
});

test('without a connection an expired token still supplies the permissions', async () => {
  await clock('2');
  // One millisecond past the validity, since a token of exactly that age is still current.
  jest.advanceTimersByTime(HOUR + 1);
  fakeServer.fail(TOKEN_PATH, 'unreachable');
  await clock('1');

  expect(granted('ana')).toEqual(['always', 'in']);
  expect(rbac()).toMatchObject({ loaded: false, error: true, policyExpired: true, fetchingPolicy: false });
});

test('an unreadable token is not kept, so the next load mends it', async () => {
  // The text has no payload part, so decoding it throws.
  fakeServer.answer(TOKEN_PATH, { token: 'nonsense', validity: HOUR });
  await clock('2');
  expect(rbac()?.error).toBe(true);

  fakeServer.answer(TOKEN_PATH, tokenFor);
  await clock('1');
  expect(rbac()).toMatchObject({ loaded: true, error: false });
});

test('permissions load when the face unlock gives the app back just as the main stack appears', async () => {
  mainStack.unmount();
  fakeDevice.moveTo('inactive');
  show(function useUnlockedMainStack() {
    useRbacConfig();
    // Layout effects run before `useSyncExternalStore` subscribes, so no listener hears this
    // change. The hook sees it because React compares the snapshot again on subscribing.
    useLayoutEffect(() => fakeDevice.moveTo('active'), []);
  });
  await clock('2');

  expect(granted('ana')).toEqual(['always', 'out']);
});
