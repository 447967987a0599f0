/*
 * Runs the store, configuration and menu sagas together against a fake server, a fake
 * configuration service and fake timers. The sagas are set up once, and the store is restarted
 * before each test. The fakes echo what they were asked: the log level repeats the scope, and the
 * menu title repeats the user id from the request header. An assertion can thus tell whose data
 * has arrived, which matters because most tests are about one user following another or an answer
 * that comes late.
 */
import { AppConfig } from '@velmora/config-components';
import {
  addSagas,
  getAppConfigState,
  getCoreAppConfig,
  getSiteConfigDivisonCode,
  getStore,
  type SSOUser,
  ssoActions,
} from '@velmora/global-store';
import { call, take } from '@velmora/global-store/effects';
import { restartStore } from '@velmora/global-store/testing';
import { KVNetworkActionCreators } from '@velmora/network';
import { aUser, fakeDevice, fakeRemoteConfig, fakeServer, fakeSignOn } from '@velmora/platform/testing';
import { initHttpClientConfig } from '../http';
import {
  getNavConfig,
  getNavConfigState,
  initAppConfig,
  initDeviceInfo,
  initNavConfig,
  initStoreConfig,
  NavConfigActionCreators,
  waitForCurrentAppConfig,
} from '.';

const ana = aUser({ userId: 'ana', siteId: '100' });
const max = aUser({ userId: 'max', siteId: '5260' });

/**
 * Division "1" leads to the scope "dev/US/1", and "IL" arrives as the state among the parameters.
 */
const storeOf = (division: string) => ({
  country: 'US',
  division: { code: division },
  storeAlignment: { market: 311 },
  location: { address: { state: 'IL' } },
});

/**
 * Three seconds are longer than the 2000 ms after which a stored configuration stands in, and
 * shorter than the 10 000 ms that the configuration waits for a store.
 */
const slowly = (body: object) => () => new Promise(resolve => setTimeout(resolve, 3000, body));
/**
 * Without an argument it still runs what is due now, so answers that are not delayed have arrived
 * afterwards.
 */
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);
const state = () => getStore().getState();

/** The fake service writes the scope that it was asked for into the log level. */
const configuredScope = () => getCoreAppConfig(state())?.logLevel;

/**
 * The session is set before the sign-in is announced, because the requests that follow need one. A
 * test that only announces the sign-in leaves them parked.
 */
async function signIn(user: SSOUser) {
  fakeSignOn.user = user;
  ssoActions.signInSuccess(user);
  await pass();
}

async function signOut() {
  fakeSignOn.user = undefined;
  ssoActions.signOutSuccess();
  await pass();
}

async function restart() {
  restartStore();
  await initDeviceInfo();
  await pass();
}

beforeAll(async () => {
  jest.useFakeTimers();
  initHttpClientConfig();
  initStoreConfig();
  initAppConfig();
  initNavConfig();
  await pass();
});

beforeEach(async () => {
  await restart();
  fakeServer.answer('/store/100', storeOf('1'));
  fakeServer.answer('/store/5260', storeOf('28'));
  fakeServer.answer('/globalnav/', ({ headers }) => ({ globalNavs: [{ title: headers['x-userid'] }] }));
  fakeRemoteConfig.sections = ({ scope }) => ({ core: { logLevel: scope } });
});

afterEach(async () => {
  await signOut();
  // A minute outlasts the slow answers and the limit on waiting for a store, so none of them lands
  // in the next test.
  await pass(60_000);
});
afterAll(() => jest.useRealTimers());

test('a sign-in brings the store, its configuration and the menu, even after a failed start', async () => {
  // With the first initialisation rejected, the fetch after the sign-in has to initialise the
  // service again before it can ask for anything.
  jest.spyOn(AppConfig, 'initialize').mockRejectedValueOnce(new Error('Not today'));
  await restart();
  await signIn(ana);

  expect(getAppConfigState(state()).appConfigInitSuccess).toBe(true);
  expect(fakeRemoteConfig.requests).toMatchObject([
    { scope: 'dev/US/1', params: { siteId: '100', state: 'IL', payType: 'H', deviceType: 'PERSONAL' } },
  ]);
  expect(getNavConfig(state())).toEqual([{ title: 'ana' }]);
});

test('a sign-in that is announced twice fetches once', async () => {
  fakeServer.answer('/store/100', slowly(storeOf('1')));
  await signIn(ana);
  // Comes while the first fetch still waits for the slow store record, and must not start a second
  // one.
  await signIn(ana);
  await pass(3000);

  expect(fakeServer.requests('/storeConfigs/')).toHaveLength(1);
  expect(fakeRemoteConfig.requests).toHaveLength(1);
});

test('the next user waits for their own store, and hears of changes to it', async () => {
  await signIn(ana);
  getStore().dispatch(NavConfigActionCreators.fetchNavConfig());
  await pass();
  await signOut();
  // Had the configuration not waited for this record, its scope would be "dev" or still contain
  // Ana's division.
  fakeServer.answer('/store/5260', slowly(storeOf('28')));
  await signIn(max);
  await pass(3000);

  expect(configuredScope()).toBe('dev/US/28');
  // One subscription belongs to the app configuration and one to the menu. A remaining "dev/US/1"
  // would mean that Ana's changes still reach Max.
  expect([...fakeRemoteConfig.listeners.values()].map(({ request }) => request.scope)).toEqual([
    'dev/US/28',
    'dev/US/28',
  ]);

  fakeRemoteConfig.push('APP_STORE_CONFIG_APP', { configs: { core: { logLevel: 'pushed' } } });
  expect(configuredScope()).toBe('pushed');
});

test('the sign-in flow of the next user does not go on with the former user’s configuration', async () => {
  await signIn(ana);
  await signOut();
  let seenByFlow: string | undefined;
  // Wakes on the same action as the fetch, at a moment when the slice can still hold Ana's
  // configuration.
  addSagas(function* () {
    yield* take('global/SIGN_IN_SUCCESS');
    yield* call(waitForCurrentAppConfig);
    seenByFlow = configuredScope();
  });
  await signIn(max);

  expect(seenByFlow).toBe('dev/US/28');
});

test.each([
  ['store', () => fakeServer.answer('/store/100', slowly(storeOf('1')))],
  ['menu', () => fakeServer.answer('/globalnav/v2?division=1&', slowly({ globalNavs: [{ title: 'ana' }] }))],
  [
    'configuration',
    () => {
      fakeRemoteConfig.sections = async ({ scope }) => {
        // Only Ana's scope is held up. Max's answer comes at once, so hers would arrive last and
        // replace his if it were not dropped.
        if (scope === 'dev/US/1') await slowly({})();
        return { core: { logLevel: scope } };
      };
    },
  ],
])('someone who takes over while the %s is on its way gets their own', async (_, slowDown) => {
  slowDown();
  await signIn(ana);
  await signIn(max);
  await pass(3000);

  expect(getSiteConfigDivisonCode(state())).toBe('28');
  expect(configuredScope()).toBe('dev/US/28');
  expect(getNavConfig(state())).toEqual([{ title: 'max' }]);
});

test('a menu that arrives after the sign-out is not left for the next user', async () => {
  fakeServer.answer('/globalnav/', slowly({ globalNavs: [{ title: 'ana' }] }));
  await signIn(ana);
  await signOut();
  await pass(3000);

  expect(getNavConfig(state())).toBeNull();
});

test('a change to the former user’s menu does not reach someone who has none of their own', async () => {
  await signIn(ana);
  await signOut();
  // Without a store record Max gets no menu, so one that shows up after the push could only come
  // from Ana's subscription.
  fakeServer.fail('/store/5260');
  await signIn(max);
  fakeRemoteConfig.push('GLOBAL_NAV', { changeUpdateTime: Date.now(), scopeChanges: ['dev'] });
  await pass();

  expect(getNavConfig(state())).toBeNull();
});

// Neither value leads to a store request: the single one counted below is Ana's.
test.each(['0', 'NOT_FOUND'])(
  'a user of store %s is configured at once, and not as the former user',
  async siteId => {
    await signIn(ana);
    await signIn(aUser({ userId: 'noor', siteId }));

    expect(configuredScope()).toBe('dev');
    expect(fakeServer.requests('/storeConfigs/')).toHaveLength(1);
    expect(getNavConfigState(state())).toMatchObject({ loading: false, data: null });
  },
);

test('a store request that is parked for want of a session does not hold up the configuration for good', async () => {
  // Announced without a session, so the store request never reaches the server. After 10 000 ms
  // the wait is given up, and the configuration is chosen by "dev" alone.
  ssoActions.signInSuccess(ana);
  await pass(10_000);

  expect(fakeServer.requests('/storeConfigs/')).toEqual([]);
  expect(configuredScope()).toBe('dev');
});

test('without the store’s record the menu offers a retry, which fetches both', async () => {
  fakeServer.fail('/store/100');
  await signIn(ana);

  expect(configuredScope()).toBe('dev');
  expect(getNavConfigState(state())).toMatchObject({ loading: false, error: true });

  fakeServer.answer('/store/100', storeOf('1'));
  // The menu is asked for by division, so a retry has to bring the store's record first.
  getStore().dispatch(NavConfigActionCreators.fetchNavConfig());
  await pass();
  expect(getNavConfig(state())).toEqual([{ title: 'ana' }]);
});

test.each([
  ['the network', () => getStore().dispatch(KVNetworkActionCreators.updateIsConnected(true, 'wifi'))],
  ['a return to the foreground', () => fakeDevice.moveTo('active')],
])('a store that could not be fetched at the sign-in comes with %s', async (_, comeBack) => {
  fakeServer.fail('/store/100');
  await signIn(ana);

  fakeServer.answer('/store/100', storeOf('1'));
  comeBack();
  await pass();
  expect(getSiteConfigDivisonCode(state())).toBe('1');
  expect(configuredScope()).toBe('dev/US/1');
  expect(getNavConfig(state())).toEqual([{ title: 'ana' }]);

  // Now nothing is missing. The two requests are those of the sign-in and of the first return.
  comeBack();
  await pass();
  expect(fakeRemoteConfig.requests).toHaveLength(2);
});

test('a return to the foreground fetches a missing configuration, and only a missing one', async () => {
  const { sections } = fakeRemoteConfig;
  fakeRemoteConfig.sections = () => Promise.reject(new Error('Offline'));
  await signIn(ana);
  expect(getAppConfigState(state())).toMatchObject({ error: true, data: null });

  fakeRemoteConfig.sections = sections;
  // The first return fetches and the second must not: with the failed request of the sign-in that
  // makes two.
  for (const _ of [1, 2]) {
    fakeDevice.moveTo('active');
    await pass();
  }

  expect(configuredScope()).toBe('dev/US/1');
  expect(fakeRemoteConfig.requests).toHaveLength(2);
});

describe('a stored configuration', () => {
  beforeEach(() => {
    fakeRemoteConfig.stored = { core: { logLevel: 'stored' } };
  });

  test('stands in for a slow one, until that comes', async () => {
    fakeServer.answer('/store/100', slowly(storeOf('1')));
    await signIn(ana);
    await pass(2000);
    expect(configuredScope()).toBe('stored');

    await pass(1000);
    expect(configuredScope()).toBe('dev/US/1');
  });

  test('stands in for one that fails at once, until a return to the foreground brings that', async () => {
    const { sections } = fakeRemoteConfig;
    // A failure does not wait for the 2000 ms: the stored configuration is recalled as soon as the
    // fetch is rejected.
    fakeRemoteConfig.sections = () => Promise.reject(new Error('Flight mode'));
    await signIn(ana);
    expect(configuredScope()).toBe('stored');

    fakeRemoteConfig.sections = sections;
    fakeDevice.moveTo('background');
    fakeDevice.moveTo('active');
    await pass();
    expect(configuredScope()).toBe('dev/US/1');
  });
});

test('a failure is announced although a change to the former user’s configuration came meanwhile', async () => {
  await signIn(ana);
  await signOut();
  // Failing only after a second leaves time for the push below. Ana's subscription is still in
  // place then, because it is replaced only when a fetch has ended.
  fakeRemoteConfig.sections = () => new Promise((_, reject) => setTimeout(reject, 1000, new Error('Down')));
  await signIn(max);
  // Puts data into the slice while Max's fetch is running. Whether the error is announced must
  // therefore depend on isStandingIn, and not on the slice being empty.
  fakeRemoteConfig.push('APP_STORE_CONFIG_APP', { configs: { core: { logLevel: 'ana’s' } } });
  await pass(1000);

  expect(getAppConfigState(state())).toMatchObject({ error: true, data: null });
});
