/*
 * Shows how StoreConfigService asks for a store's record, what it keeps and what it refuses. A
 * fake server counts the requests, so a missing request is the sign that the stored record was
 * used.
 */
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { StoreConfigService } from './StoreConfig';

/**
 * Initializes twice on purpose. The requests below still go to the first address with its timeout,
 * so the second call changes nothing.
 */
function openService() {
  const service = new StoreConfigService();
  service.initialize({ baseURL: 'https://first.example', timeout: 5000 });
  service.initialize({ baseURL: 'https://second.example' });
  return service;
}

// The leading zero has to survive: "0100" must not become 100 in the path.
test('a store is fetched once under its number as written, unless forced', async () => {
  fakeServer.answer('/store/0100', { country: 'US' });
  const service = openService();

  await service.get('0100');
  expect(await service.get('0100')).toEqual({ country: 'US' });
  // One request after two calls, so the second was answered from the device. Forcing then makes it
  // two.
  expect(fakeServer.requests()).toMatchObject([
    { url: 'https://first.example/storeConfigs/v2/store/0100', timeout: 5000 },
  ]);

  await service.get('0100', true);
  expect(fakeServer.requests()).toHaveLength(2);
});

test('a typed store number cannot lead to another path', async () => {
  await openService().get('1/../../admin?x=');

  // The slashes, the question mark and the equals sign are encoded, which keeps the whole input a
  // single part of the path. The dots stay, but mean nothing without their slashes.
  expect(fakeServer.requests()[0]?.url).toMatch(/\/store\/1%2F\.\.%2F\.\.%2Fadmin%3Fx%3D$/);
});

// The welcome page arrives as a successful answer, yet is treated like the failures because it is
// no record.
test.each([
  ['no content', fakeServer.reply(204)],
  ['a server error', fakeServer.reply(500)],
  ['a time-out', fakeServer.reply('timeout')],
  ["a guest Wi-Fi's welcome page", '<h1>Accept our terms</h1>'],
])('%s gives an empty record that is not remembered', async (_, answer) => {
  fakeServer.answer('/store/100', answer);

  expect(await openService().get('100')).toEqual({});
  // With nothing stored, a passing fault cannot hide the store's real record later.
  expect(fakeDevice.storage.size).toBe(0);
});

test('the service refuses bad settings, and cannot be used without any', async () => {
  const service = new StoreConfigService();

  // Bad settings throw at once, whereas get without settings gives a rejected promise, hence the
  // two ways of expecting.
  expect(() => service.initialize({})).toThrow('A valid base url is not provided.');
  expect(() => service.initialize({ baseURL: 'https://a.example', timeout: 0 })).toThrow('valid timeout');
  await expect(service.get('100')).rejects.toThrow('The network instance is not initialized.');
});
