/*
 * Tests fetching, recalling and listening against a fake server and socket. Each `launch` loads
 * the modules afresh, so a second one in the same test behaves like a restart: only what was
 * stored carries over.
 */
import { fakeServer } from '../testing';
import { FakeWebSocket } from '../testing/FakeWebSocket';
import type { AppConfigManager } from './types';

Object.assign(globalThis, { WebSocket: FakeWebSocket });

const request = { appId: 'app', scope: 'dev/US/1', params: { siteId: '100' } };
const otherStore = { ...request, params: { siteId: '5260' } };
const answer = (revision: string) => ({ revision, configs: { core: { revision } } });

async function launch() {
  // Drops the held answer, the options and the subscriptions, which live in module variables.
  jest.resetModules();
  const manager: AppConfigManager = require('./appConfig').AppConfig;
  await manager.initialize({ baseURL: 'https://service.test', headers: {}, forceRefreshInterval: 300_000 });
  return manager;
}

beforeEach(() => {
  jest.useFakeTimers();
  fakeServer.answer('', answer('1'));
});
afterEach(() => jest.useRealTimers());

// The second failure is an answered request whose body `isAnswer` rejects; both end in the same
// recall.
test.each([fakeServer.reply('unreachable'), '<html>'])(
  'a launch that gets %j has the last configuration, but never another store’s',
  async failure => {
    await (await launch()).fetchAppConfig(request);
    fakeServer.answer('', failure);

    const manager = await launch();

    // The stored answer is for site 100, so nothing matches site 5260 and the error comes through.
    await expect(manager.fetchAppConfig(otherStore)).rejects.toThrow();
    expect(await manager.fetchAppConfig(request)).toEqual(answer('1').configs);
  },
);

test('a listener hears each change of its own request once, and later fetches know it', async () => {
  const manager = await launch();
  await manager.fetchAppConfig(request);
  const listener = jest.fn();
  manager.addAppConfigListener('app', otherStore, listener);
  manager.addAppConfigListener('app', request, listener);

  FakeWebSocket.latest.say({ key: 'app', request: otherStore, ...answer('other') });
  // Revision 1 is known from the fetch, the first 2 is a change, and the second 2 is known again.
  for (const revision of ['1', '2', '2'])
    FakeWebSocket.latest.say({ key: 'app', request, ...answer(revision) });

  expect(listener.mock.calls.map(([{ configs }]) => configs)).toEqual([answer('2').configs]);
  expect(await manager.fetchAppConfig(request)).toEqual(answer('2').configs);
  // The held answer reaches the refresh interval here, so the next fetch makes the second request.
  jest.advanceTimersByTime(300_000);
  await manager.fetchAppConfig(request);
  expect(fakeServer.requests()).toHaveLength(2);
});

test('an app’s remote values lie over its defaults', async () => {
  fakeServer.answer('', { revision: '1', configs: { remoteValues: { Metrics: { sales: false } } } });
  await (await launch()).fetchAppConfig(request);
  // Required after the launch, to share its instance of `lastAnswer`.
  const { getValue, setDefaults }: typeof import('./remoteValues') = require('./remoteValues');

  await setDefaults('Metrics', { sales: true, limit: 5 });

  expect(getValue('Metrics', 'sales').asBoolean()).toBe(false);
  expect(getValue('Metrics', 'limit').asNumber()).toBe(5);
  expect(getValue('Home', 'limit').asString()).toBe('');
});
