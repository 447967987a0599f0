/*
 * Exercises the service layer as a whole against a fake server and a fake device: which address a
 * route gets, which headers go out, what is kept and what is logged. The mini app's set-up and the
 * token callback are installed once for the file; each test then starts the app or restarts the
 * store before it calls the operations.
 */
import { appConfigActions, getStore, ssoActions } from '@velmora/global-store';
import { restartStore } from '@velmora/global-store/testing';
import { defaultHttpClient } from '@velmora/platform/http';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { playNetwork, startMiniApp } from '@velmora/ui-components/testing';
import { init } from '../init';
import { ChatActions } from '../state/chat';
import { NetworkSelectors } from '../state/network';
import { getConverseUser } from '../state/selectors';
import { onPostFeedbackToSlack } from '../workflows/feedback';
import { getUrlForRoute } from './addresses';
import { VelmoraApi } from './VelmoraApi';

/**
 * Jest lifts the mock below above the declarations, and lets its factory refer to an outer
 * variable only if the name begins with "mock".
 */
const mockSettings: Record<string, string> = {};
jest.mock('@velmora/env', () => ({
  ...jest.requireActual('@velmora/env'),
  setting: (name: string, fallback: string) => mockSettings?.[name] ?? fallback,
}));

const MAP = '<div id="map-container"></div>';
/**
 * A timer runs only after the promise callbacks that are already waiting, so this gives work that
 * nobody awaits its turn.
 */
const flushed = () => new Promise(resolve => setTimeout(resolve));

beforeAll(() => {
  init();
  // Added to whatever passes through the refresh callback, so a test can tell which requests shed
  // them again.
  const tokens = { authorization: 'Bearer user-token', impersonated_jwt: 'their-token' };
  defaultHttpClient.setConfig({
    refreshTokenCallback: request => ({ ...request, headers: { ...request.headers, ...tokens } }),
  });
});

test('a remote configuration that has failed already does not hold up the routes', () => {
  restartStore();
  // Comes before the network is known, so no later configuration event is left to settle the
  // routes.
  appConfigActions.appConfigFetchError(new Error('Offline'));

  playNetwork();

  expect(NetworkSelectors.getIsRouteConfigDefined(getStore().getState())).toBe(true);
});

test("the routes follow the network, and what the remote table lacks is the build's own", async () => {
  const internalRouteConfig = { scan: 'https://inside.example/scan' };
  await startMiniApp({ networkType: 'Internal', config: { askDunmere: { internalRouteConfig } } });
  expect(getUrlForRoute('scan')).toBe('https://inside.example/scan');
  // The remote table holds `scan` alone, so this address comes from the build's internal table.
  expect(getUrlForRoute('welcome')).toMatch(/\/internal\/api-proxy\/.*\/welcome$/);

  playNetwork({ networkType: 'External' });

  // The remote configuration has no external table, so now even `scan` falls back to the build's
  // own.
  expect(getUrlForRoute('scan')).toMatch(/\d\/api-proxy\/.*\/v1\/scan$/);
});

test('values cannot change an address, and the maps service gets no token', async () => {
  await startMiniApp();

  // Unescaped, this value would add a second storeNbr and cut off the rest as a fragment; the next
  // one would climb out of the maps path.
  await VelmoraApi.getItemInventory(100, '1&storeNbr=2#');
  await VelmoraApi.getStoreMap('../100?');

  const [inventory, map] = fakeServer.requests();
  expect(inventory?.url).toMatch(/\?storeNbr=100&upcNumber=1%26storeNbr%3D2%23$/);
  expect(inventory?.headers.authorization).toBe('Bearer user-token');
  expect(map?.url).toMatch(/\/instore-maps\/v1\/\.\.%2F100%3F$/);
  // Compares the full list of names, so any further header that reached the maps service would
  // fail the test too.
  expect(Object.keys(map?.headers ?? {}).sort()).toEqual(['accept', 'cache-control', 'ping_token_idp']);
});

test('a stale map stands in when offline, and a log-in page neither replaces it nor is kept as one', async () => {
  // A maximum age of 0 makes the kept map stale at once, so the later calls go to the server
  // first.
  await startMiniApp({ config: { askDunmere: { cacheConfig: { storeMap: { maxAge: 0 } } } } });
  fakeServer.answer('/instore-maps/v1/100', MAP);
  await VelmoraApi.getStoreMap('100');
  fakeServer.answer('/instore-maps/v1/100', '<html>Guest Wi-Fi</html>');
  fakeServer.answer('/instore-maps/v1/205', '<html>Guest Wi-Fi</html>');
  // The log-in page has neither of the marks that getStoreMap looks for and counts as a failure,
  // so the kept map stands in. Store 205 has none to fall back on.
  expect(await VelmoraApi.getStoreMap('100')).toMatchObject({ ok: true, data: MAP });
  expect(await VelmoraApi.getStoreMap('205')).toMatchObject({ ok: false });

  fakeServer.fail('/instore-maps/', 'unreachable');

  expect(await VelmoraApi.getStoreMap('100')).toMatchObject({ ok: true, data: MAP });
  expect(await VelmoraApi.getStoreMap('205')).toMatchObject({ ok: false });
});

test('speech credentials are kept in secure storage only', async () => {
  await startMiniApp();
  fakeServer.answer('/stt-credentials', { key: 'very secret' });

  await VelmoraApi.getSTTCredentials();

  // Without this the next expectation would also pass if the credentials had been kept nowhere.
  expect([...fakeDevice.secrets.values()].join()).toContain('very secret');
  expect([...fakeDevice.storage.values()].join()).not.toContain('very secret');
});

test("failures are logged without the user's token and the store's position", async () => {
  const store = await startMiniApp();
  ssoActions.tokenRefreshSuccess({ accessToken: 'user-token', lastRefreshTime: 1 });
  fakeServer.fail('/velmora/');

  store.dispatch(ChatActions.chatRequest('Who am I?'));
  // The position is in the request's parameters but not in the operation's `analytics`, which is
  // what adds fields to the log entry.
  await VelmoraApi.getNearbyStores(-89.6312, 40.7731);
  await flushed();

  const logged = JSON.stringify(fakeDevice.logs);
  // Proves that there was a token to leak; otherwise its absence from the log would mean nothing.
  expect(getConverseUser(store.getState()).token).toBe('user-token');
  expect(logged).toMatch(/Chat Failure.*Who am I/);
  expect(logged).toContain('nearby_stores_failure');
  expect(logged).not.toMatch(/user-token|89\.6312/);
});

test("the team's channel hears feedback only with its own token, and nobody can be paged through it", async () => {
  const store = await startMiniApp();
  // Holds all three characters that are escaped. The ampersand has to be replaced first, or '&lt;'
  // would turn into '&amp;lt;'.
  const post = () => store.dispatch(onPostFeedbackToSlack({ like: false, feedback: '<!channel> A&B' }));
  await post();
  expect(fakeServer.requests()).toEqual([]);

  // The token is looked up at each call, so setting it here takes effect without loading the
  // module again.
  mockSettings.chatServiceToken = 'bot-token';
  await post();

  expect(fakeServer.requests('/chat.postMessage')).toMatchObject([
    {
      headers: { authorization: 'Bearer bot-token' },
      body: { text: ':appleinc:(v1.0.0) &lt;!channel&gt; A&amp;B', icon_emoji: ':thinking_face:' },
    },
  ]);
  expect(JSON.stringify(fakeDevice.logs)).not.toContain('bot-token');
});
