/*
 * Runs the cache as the adapter of a real service client against a fake server and a fake device.
 * Counting requests shows whether an answer came from the device, and the store's keys show what
 * was kept. Covered are freshness, failures, clearing, secrets and the limit, and at the end the
 * encoding of path values.
 */
import { path } from '@velmora/platform/http';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { serviceClient, toResult } from '..';
import { cacheStore, responseCache } from '.';

const store = cacheStore('test_cache', ['secret']);

const clientWith = (settings: Omit<Parameters<typeof responseCache>[0], 'store'>) =>
  serviceClient('cached', () => ({
    baseURL: 'https://service.example',
    adapter: responseCache({ store, ...settings }),
  }));

// "private" names no age, so the answer is kept without an end. "no-store" is not kept at all.
// Without either header the answer expires at the moment it came, so it is stale at once.
test.each([
  [{ 'cache-control': 'max-age=60' }, 1],
  [{ 'cache-control': 'private' }, 1],
  [{ 'cache-control': 'no-store' }, 2],
  [{ expires: 'Fri, 01 Jan 2100 00:00:00 GMT' }, 1],
  [{}, 2],
])('asked twice, an answer with the headers %j is fetched %i times', async (headers, times) => {
  const client = clientWith({ freshness: 'headers' });
  fakeServer.answer('/sales', fakeServer.reply(200, { total: 5 }, headers));

  await client.get('/sales');

  expect((await client.get('/sales')).data).toEqual({ total: 5 });
  expect(fakeServer.requests()).toHaveLength(times);
});

test("an answer that came while the device's clock was ahead is fetched again", async () => {
  const client = clientWith({ freshness: 60_000 });
  fakeServer.answer('/sales', { total: 5 });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * 60 * 60_000);
  await client.get('/sales', { cache: { key: 'sales' } });
  // The record now lies three hours in the future. A plain subtraction would give a negative age,
  // below the 60 seconds allowed, and it would pass as fresh.
  clock.mockRestore();
  await client.get('/sales', { cache: { key: 'sales' } });

  expect(fakeServer.requests()).toHaveLength(2);
});

test("a guest Wi-Fi's page is a failure, for which a stale answer stands in unless it is ignored", async () => {
  // With a freshness of 0 an answer is stored but stale at once, so each call goes to the server
  // and the stored one serves only after a failure.
  const client = clientWith({ freshness: 0, readOnError: () => true });
  fakeServer.answer('/welcome', { text: 'Hello' });
  await client.post('/welcome', { cache: { key: 'welcome' } });
  fakeServer.answer('/welcome', '\n<!doctype html><h1>Accept our terms</h1>');

  expect((await client.post('/welcome', { cache: { key: 'welcome' } })).data).toEqual({ text: 'Hello' });
  // `ignoreCache` leaves the stored answer unread, so nothing can stand in for the failure.
  const ignoring = client.post('/welcome', { cache: { key: 'welcome', ignoreCache: true } });
  expect(await toResult(ignoring)).toMatchObject({ ok: false });
});

test('an answer that was asked for before a clear is not stored, and a secret never lies in the open', async () => {
  const client = clientWith({ freshness: 60_000 });
  fakeServer.answer('/token', { token: 'abc' });
  await client.get('/token', { cache: { key: 'secret' } });
  expect([fakeDevice.storage.size, fakeDevice.secrets.size]).toEqual([0, 1]);

  // The clear falls between the request and its answer, so the adapter sees it and skips the
  // write.
  fakeServer.answer('/mine', () => store.clear().then(() => ({ owner: 'Ana' })));
  await client.get('/mine', { cache: { key: 'mine' } });

  // Held secrets are listed too, so the token from above must be gone as well.
  expect(await store.getAllCacheKeys()).toEqual([]);
});

test('at the limit, the answer that expires first makes way and other records stay', async () => {
  const client = clientWith({ freshness: 1, limit: 3 });
  fakeServer.answer('/', {});
  // Has no `expires`, so it counts towards the limit but is never a candidate for removal.
  await store.setItem('layout', { cards: [] });

  // One after the other, as each request must see the records before it. At "third" the store
  // holds 3 of 3, so one answer goes: "short", with 30 seconds the first to expire.
  for (const [key, maxAge] of Object.entries({ long: 90_000, short: 30_000, third: 60_000 }))
    await client.get('/', { cache: { key, maxAge } });

  expect(await store.getAllCacheKeys()).toEqual(['test_cache_layout', 'test_cache_long', 'test_cache_third']);
});

test('however many people and places a device has seen, the latest answers stay', async () => {
  const client = clientWith({ freshness: 60_000 });
  fakeServer.answer('/', {});
  for (let person = 0; person < 200; person++)
    await store.setItem(`of_${person}`, { expires: person + 1, data: { status: 200 } });

  await client.get('/', { cache: { key: 'latest' } });
  const keys = await store.getAllCacheKeys();

  // The default limit is 30. From 200 records the adapter removes 171, which leaves 29 and room
  // for the latest.
  expect(keys.length).toBeLessThan(50);
  expect(keys).toEqual(expect.arrayContaining(['test_cache_latest', 'test_cache_of_199']));
});

test.each(['../admin', '..', 'a?b=1#c'])('the scanned text %j stays within its segment', async scanned => {
  await toResult(clientWith({ freshness: 0 }).get(path`/items/${scanned}/stock`));

  // `URL` resolves dot segments and splits off query and fragment, so a text that broke out would
  // show here: a bare ".." would give "/stock".
  expect(new URL(fakeServer.requests()[0]?.url ?? '').pathname).toMatch(/^\/items\/[^/]+\/stock$/);
});
