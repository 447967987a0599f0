/*
 * Tests the layout service with a fake server and an in-memory database, covering cached and
 * forced fetches, change listeners and refused input. Each layout carries the number of layout
 * requests made so far, so `edition` shows whether the server was asked again. `announce` hands a
 * document to the watchers that are still registered.
 */
import { fakeServer } from '@velmora/platform/testing';
import type { DocumentDatabase, LayoutDocument } from './documentDatabase';
import { LayoutConfigService } from './LayoutConfig';

const home = {
  appId: 'app',
  appVersion: '1.0.0',
  screenName: 'home',
  country: 'US',
  division: '1',
  storeNumber: '0100',
};

async function openService() {
  const watchers = new Set<(documents: readonly LayoutDocument[]) => void>();
  const database: DocumentDatabase = {
    findClient: () => undefined,
    createClient: () => ({
      collection: () => ({
        watch(_fields, onResult) {
          watchers.add(onResult);
          // Leaving the set is what silences a replaced listener.
          return () => watchers.delete(onResult);
        },
      }),
    }),
  };
  // `findClient` finds nothing, so `initialize` requests the database options before it creates a
  // client.
  fakeServer.answer('/appManagement/', {});
  fakeServer.answer('/layout/', () => ({ edition: fakeServer.requests('/layout/').length }));
  const service = new LayoutConfigService(database);
  await service.initialize({ baseURL: 'https://gateway.example' });

  async function announce(lastUpdateTime: number) {
    for (const watcher of watchers) watcher([{ lastUpdateTime }]);
    // Gives the handler's chain of promises time to finish before the test looks at the result.
    await new Promise(resolve => setTimeout(resolve, 0));
  }
  return { service, announce };
}

test('a layout comes from the device while it is fresh, unless forced', async () => {
  const { service } = await openService();

  await service.fetchLayout(home);
  expect(await service.fetchLayout(home)).toEqual({ edition: 1 });
  expect(await service.fetchLayout(home, true)).toEqual({ edition: 2 });
  expect(fakeServer.requests('/layout/')[0]?.url).toBe(
    'https://gateway.example/layout/store/0100?appId=app&appVersion=1.0.0&deviceOS=ios&screenName=home&country=US&division=1',
  );
});

test('only a newer document brings a new layout, and only to the latest listener of a key', async () => {
  const { service, announce } = await openService();
  const [replaced, handler] = [jest.fn(), jest.fn()];
  await service.fetchLayout(home);
  service.addLayoutChangeListener('home', home, replaced);
  service.addLayoutChangeListener('home', home, handler);

  // Time 1 is older than the cached layout and brings no request. The next document lies a second
  // ahead of now, so edition 2 is fetched.
  await announce(1);
  await announce(Date.now() + 1000);

  expect(handler.mock.calls).toEqual([[{ edition: 2 }]]);
  expect(replaced).not.toHaveBeenCalled();
});

test('a short store number and a short refresh interval are refused', async () => {
  const service = new LayoutConfigService({ findClient: jest.fn(), createClient: jest.fn() });

  await expect(service.fetchLayout({ ...home, storeNumber: '100' })).rejects.toThrow(
    'Store number should be',
  );
  // 600,000 is below the minimum of 900,000. The refusal stores no settings, which is why the
  // valid fetch below fails as well.
  await expect(
    service.initialize({ baseURL: 'https://a.example', forceRefreshInterval: 600_000 }),
  ).rejects.toThrow('A valid force refresh interval');
  await expect(service.fetchLayout(home)).rejects.toThrow('The network instance has not been initialized.');
});
