/*
 * Tests stored values on a fake device: unusable texts, simultaneous updates and a full storage.
 */
import { fakeDevice } from '../testing';
import { bestEffortStorage, storedJson } from '.';

test.each(['{"cut off', 'null', '{"a":1}', ''])('a list stored as %j counts as absent', async text => {
  fakeDevice.storage.set('seen', text);

  expect(await storedJson<number[]>('seen', []).update(seen => [...seen, 1])).toEqual([1]);
});

test('updates made at the same time all count', async () => {
  // Three separate `storedJson` objects share one queue by key. Without it, each could read the
  // empty list and the last write would win.
  await Promise.all([1, 2, 3].map(id => storedJson<number[]>('seen', []).update(seen => [...seen, id])));

  expect(fakeDevice.storage.get('seen')).toBe('[1,2,3]');
});

test('on a device that has become full, nobody gets back what they have replaced', async () => {
  await bestEffortStorage.setItem('printer', 'first');
  fakeDevice.storageSpace = 0;

  expect(await bestEffortStorage.setItem('printer', 'second')).toBe(false);
  expect(await bestEffortStorage.getItem('printer')).toBe('second');
  expect(await bestEffortStorage.removeItem('printer')).toBe(false);
  // The device still has "first"; the refused removal is remembered as null, which differs from
  // undefined, "nothing refused".
  expect(await bestEffortStorage.getItem('printer')).toBeNull();
});
