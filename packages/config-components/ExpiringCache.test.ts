/*
 * Pins down when ExpiringCache gives an entry back, when it deletes one, and that a failing
 * storage never reaches the caller. The clock is fake and starts at 1000, which the expiry times
 * below are measured against.
 */
import { storage } from '@velmora/platform/storage';
import { fakeDevice } from '@velmora/platform/testing';
import { ExpiringCache } from './ExpiringCache';

beforeEach(() => jest.useFakeTimers({ now: 1000 }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an entry is good up to its last millisecond, and then leaves the device', async () => {
  // Valid till 1000 + 50 = 1050. At 1050 the entry is still given, at 1051 it is null and removed.
  await ExpiringCache.set('key', {}, 50);

  jest.advanceTimersByTime(50);
  expect(await ExpiringCache.get('key')).toEqual({});
  jest.advanceTimersByTime(1);
  expect(await ExpiringCache.get('key')).toBeNull();
  expect(fakeDevice.storage.has('key')).toBe(false);
});

// A time stored as text is read as a number. "soon" gives NaN, which no comparison passes, so the
// entry counts as expired and is removed. Text that is not JSON throws before the removal and
// therefore stays.
test.each([
  ['{"data":7,"validTill":"2000"}', 7, true],
  ['{"data":7,"validTill":"soon"}', null, false],
  ['not JSON', null, true],
])('the stored text %s reads as %s', async (text, value, stays) => {
  fakeDevice.storage.set('key', text);

  expect(await ExpiringCache.get('key')).toBe(value);
  expect(fakeDevice.storage.has('key')).toBe(stays);
});

test('a broken storage is only a miss', async () => {
  for (const operation of ['getItem', 'setItem', 'removeItem'] as const) {
    jest.spyOn(storage, operation).mockRejectedValue(new Error('Disk full'));
  }
  // Neither call may reject here, or the test would end before its expectation.
  await ExpiringCache.set('key', 7);
  await ExpiringCache.clear('key');

  expect(await ExpiringCache.get('key')).toBeNull();
});
