import { getStore, ssoActions } from '@velmora/global-store';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { InboxStorage } from './inboxStorage';

const KEY = 'inboxMiniAppDrafts';
const held = () => JSON.parse(fakeDevice.storage.get(KEY) ?? 'null');

beforeEach(() => {
  getStore();
  ssoActions.signInSuccess(aUser());
});
afterEach(() => {
  InboxStorage.setImpersonatedMode(false);
  ssoActions.signOutSuccess();
});

test.each([
  [{ a: 1, b: 1 }, { b: 2 }, { a: 1, b: 1 }, { a: 1, b: 2 }],
  [[1], [2], [2, 1], [1, 2]],
  ['one', 'two', 'twoone', 'onetwo'],
  [1, 2, 3, 3],
  [0, [2], [2], [2]],
  [undefined, [2], [2], [2]],
])('%j merged with %j is %j, and appended %j', async (stored, value, merged, appended) => {
  for (const [isAppended, expected] of [[false, merged] as const, [true, appended] as const]) {
    if (stored !== undefined) fakeDevice.storage.set(KEY, JSON.stringify(stored));
    else await InboxStorage.remove(KEY);
    await InboxStorage.merge(KEY, value, isAppended);
    expect(held()).toEqual(expected);
  }
});

test('values of two kinds are not merged, nor put into one list', async () => {
  await InboxStorage.append(KEY, 'one');
  await InboxStorage.append(KEY, 'two', true);
  await InboxStorage.append(KEY, 3);
  await expect(InboxStorage.merge(KEY, { a: 1 })).rejects.toThrow('Value is required!');
  expect(held()).toEqual(['two', 'one']);
});

test('clearing leaves what the device keeps for others', async () => {
  fakeDevice.storage.set('settings', '"kept"');
  await InboxStorage.set(KEY, ['one']);
  expect(await InboxStorage.getAll()).toMatchObject({ [KEY]: ['one'] });
  await InboxStorage.removeAll(['settings']);
  await InboxStorage.clear();
  expect([...fakeDevice.storage.keys()]).toEqual(['settings']);
});

test('an inbox that is only viewed reads as empty and keeps nothing', async () => {
  await InboxStorage.set(KEY, ['one']);
  InboxStorage.setImpersonatedMode(true);
  expect([await InboxStorage.get(KEY), await InboxStorage.set(KEY, ['two'])]).toEqual([{}, {}]);
  expect(held()).toEqual(['one']);
});
