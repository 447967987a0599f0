import { fakeDevice } from '../testing';
import { storedJson } from '.';

test.each(['{"cut off', 'null', '{"a":1}', ''])('a list stored as %j counts as absent', async text => {
  fakeDevice.storage.set('seen', text);

  expect(await storedJson<number[]>('seen', []).update(seen => [...seen, 1])).toEqual([1]);
});

test('updates made at the same time all count', async () => {
  await Promise.all([1, 2, 3].map(id => storedJson<number[]>('seen', []).update(seen => [...seen, id])));

  expect(fakeDevice.storage.get('seen')).toBe('[1,2,3]');
});
