/*
 * Runs InboxStorage, and the message cache behind openInboxStorage, on a fake device, and checks
 * both what the calls return and the raw JSON text left in the device's storage. Each test begins
 * signed in as a user for whom the storage has already been used once. It ends with that user
 * signed out and the impersonation flag off, since the flag belongs to the module and would carry
 * over into the next test.
 */
import { getStore, ssoActions } from '@velmora/global-store';
import { storage } from '@velmora/platform/storage';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { openInboxStorage } from './inboxCache';
import { InboxStorage } from './inboxStorage';

const KEY = 'drafts';
const ENTRY = 'inboxMiniApp/drafts';
/**
 * An absent entry reads as null, since the fallback text is parsed like any other.
 */
const held = () => JSON.parse(fakeDevice.storage.get(ENTRY) ?? 'null');

beforeEach(async () => {
  getStore();
  ssoActions.signInSuccess(aUser());
  // From now on it is theirs.
  await InboxStorage.keys();
});
afterEach(() => {
  InboxStorage.setImpersonatedMode(false);
  ssoActions.signOutSuccess();
});

// Merging puts the new value first unless it is appended: [1] with [2] gives [2,1], or [1,2] when
// appended. Numbers are added up, and a stored 0 counts as nothing stored.
test.each([
  [{ a: 1, b: 1 }, { b: 2 }, { a: 1, b: 1 }, { a: 1, b: 2 }],
  [[1], [2], [2, 1], [1, 2]],
  ['one', 'two', 'twoone', 'onetwo'],
  [1, 2, 3, 3],
  [0, [2], [2], [2]],
  [undefined, [2], [2], [2]],
])('%j merged with %j is %j, and appended %j', async (stored, value, merged, appended) => {
  // The stored value is written anew for both rounds, because the first merge has already changed
  // it.
  for (const [isAppended, expected] of [[false, merged] as const, [true, appended] as const]) {
    if (stored !== undefined) fakeDevice.storage.set(ENTRY, JSON.stringify(stored));
    else await InboxStorage.remove(KEY);
    await InboxStorage.merge(KEY, value, isAppended);
    expect(held()).toEqual(expected);
  }
});

test('values of two kinds are not merged, nor put into one list', async () => {
  await InboxStorage.append(KEY, 'one');
  await InboxStorage.append(KEY, 'two', true);
  // A number does not match the strings in the list, so the append resolves without changing it.
  await InboxStorage.append(KEY, 3);
  await expect(InboxStorage.merge(KEY, { a: 1 })).rejects.toThrow('Value is required!');
  expect(held()).toEqual(['two', 'one']);
});

test('all that was set is listed and removed, and what the device keeps for others stays', async () => {
  // The same name is used on purpose for a foreign entry and an inbox key; the prefix on the
  // inbox's entry keeps them apart.
  fakeDevice.storage.set('settings', '"kept"');
  await InboxStorage.set('settings', ['mine']);
  await InboxStorage.set('inboxMiniApp', { a: 1 });
  await InboxStorage.set(KEY, ['one']);
  await InboxStorage.set('more', 'two');
  expect(await InboxStorage.getAll()).toEqual({
    settings: ['mine'],
    inboxMiniApp: { a: 1 },
    [KEY]: ['one'],
    more: 'two',
  });

  await InboxStorage.remove('settings');
  await InboxStorage.removeAll([KEY]);
  expect(await InboxStorage.keys()).toEqual(['inboxMiniApp', 'more']);
  await InboxStorage.clear();
  expect(await InboxStorage.keys()).toEqual([]);
  expect(fakeDevice.storage.get('settings')).toBe('"kept"');
});

test('the next person finds nothing of it', async () => {
  await InboxStorage.set(KEY, ['one']);
  ssoActions.signInSuccess(aUser({ userId: 'next', qin: '2' }));

  expect([await InboxStorage.keys(), await InboxStorage.get(KEY)]).toEqual([[], {}]);
  // Looks at the raw texts as well, so that a value which is merely hidden from the next user
  // would still fail.
  expect([...fakeDevice.storage.values()].join()).not.toContain('one');
});

test('an inbox that is only viewed reads as empty and keeps nothing', async () => {
  await InboxStorage.set(KEY, ['one']);
  InboxStorage.setImpersonatedMode(true);
  expect([await InboxStorage.get(KEY), await InboxStorage.set(KEY, ['two'])]).toEqual([{}, {}]);
  expect(held()).toEqual(['one']);
});

test('messages that cannot be read just now stay', async () => {
  const message = { component: 'TorWidget', metaData: { alertId: 'a', createTs: '2027-03-02T09:00:00Z' } };
  await openInboxStorage().update(() => ({ a: [message] }));
  const { getItem } = storage;
  // Reads of the message entry fail, while other entries still go through the real getItem.
  const reading = jest.spyOn(storage, 'getItem').mockImplementation(async key => {
    if (key === 'inboxMiniApp') throw new Error('database is locked');
    return getItem(key);
  });
  // The update resolves although the read failed. Had it gone on from an empty cache and stored
  // that, the message would be gone below.
  await openInboxStorage().update(cache => cache);
  reading.mockRestore();

  expect(await openInboxStorage().read()).toEqual({ a: [message] });
});

test('of years of messages the newest are kept, as many as every phone can read back', async () => {
  // A hundred messages with 10,000 characters of text each come to over a million characters. Only
  // the two ends are checked, 2049 and 1950, so the exact limit is left open.
  const message = (year: number) => ({
    component: 'DefaultNotificationTile',
    metaData: { alertId: `a-${year}`, createTs: `${year}-01-01T00:00:00Z`, alertText: 'x'.repeat(10_000) },
  });
  const years = Array.from({ length: 100 }, (_, index) => 1950 + index);
  await openInboxStorage().update(() =>
    Object.fromEntries(years.map(year => [`a-${year}`, [message(year)] as const])),
  );

  const kept = Object.keys(await openInboxStorage().read());
  expect(kept).toContain('a-2049');
  expect(kept).not.toContain('a-1950');
});
