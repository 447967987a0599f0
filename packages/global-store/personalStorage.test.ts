/*
 * Checks that what the device keeps for one person is never shown to the next, also after an
 * unheard sign-out, a failed deletion or on a full device. Each test starts with Ana signed in and
 * her note stored; then the user, the free space or the other tab changes, and the note is read
 * through the storage under test.
 */
import { storedJson } from '@velmora/platform/storage';
import { aUser, fakeDevice, fakeSignOn } from '@velmora/platform/testing';
import { type SSOUser, ssoActions } from '.';
import { personalStorage } from './personalStorage';
import { restartStore } from './testing';

const note = storedJson('note', '');
/**
 * A mock around the real deletion, so that a test can make a single one fail or act in the middle
 * of it.
 */
const clearNote = jest.fn(note.remove);
const notes = personalStorage('notes', clearNote);
const readNote = () => notes.open()(note.read);

const ana = aUser();
const ben = aUser({ userId: 'bokafor.s00100', qin: '210000102' });

/** Nobody hears of whoever was there before. */
function startAs(user: SSOUser) {
  restartStore();
  ssoActions.signInSuccess(user);
}

beforeEach(async () => {
  startAs(ana);
  await notes.open()(() => note.write("Ana's"));
});

test.each([
  ['Ana again', () => startAs({ ...ana }), "Ana's"],
  ['someone else', () => startAs(ben), ''],
  ['Ana at another store', () => startAs({ ...ana, siteId: '200' }), ''],
  ['support staff who view someone', () => ssoActions.startImpersonation(ben), ''],
])('%s, after a sign-out that nobody heard, finds %j', async (_who, arrive, found) => {
  arrive();
  expect(await readNote()).toBe(found);
});

test.each([
  ['a sign-out', notes.clear],
  ['the next claim', readNote],
])('what %s failed to delete is not shown either', async (_when, clear) => {
  startAs(ben);
  // The noted owner is removed before this deletion fails, so the next read finds none and empties
  // the storage again.
  clearNote.mockRejectedValueOnce(new Error('The device is busy'));
  await expect(clear()).rejects.toThrow('busy');

  expect(await readNote()).toBe('');
});

test('whoever signs in while the device is full can use it, and keeps what there is room for later', async () => {
  fakeDevice.storageSpace = 1;
  startAs(ben);
  expect(await readNote()).toBe('');

  fakeDevice.storageSpace = 1000;
  await notes.open()(() => note.write("Ben's"));
  expect(await readNote()).toBe("Ben's");
  // Ben is now known by the owner noted on the device, which found room at the write above.
  startAs({ ...ben });
  expect(await readNote()).toBe("Ben's");
  startAs(ana);
  expect(await readNote()).toBe('');
});

test('what is kept on a full device for someone who leaves meanwhile is not taken for the next one’s', async () => {
  startAs(ben);
  fakeDevice.storageSpace = 20;
  // Ana arrives in the middle of Ben's claim. The claim remembered its user before the deletion,
  // so it does not pass to her, and her read empties the storage again.
  clearNote.mockImplementationOnce(async () => {
    await note.remove();
    ssoActions.signInSuccess(ana);
  });
  await notes.open()(() => note.write("Ben's"));

  expect(await readNote()).toBe('');
});

test('a value that finds no room is held for its owner until it is cleared', async () => {
  const open = notes.value(note.read, note.write);
  fakeDevice.storageSpace = 50;
  await open().write('x'.repeat(50));
  // Comes from memory, where the failed write left it; `clear` has to drop that copy too.
  expect(await open().read()).toHaveLength(50);

  await notes.clear();
  expect(await open().read()).toBe('');
});

test('a browser tab whose person has gone leaves alone what is the next one’s, who signed in in another', async () => {
  // The owner's key is the storage's name with "Owner" added, so this plants another owner for
  // `notes` to find.
  const inBensTab = jest.requireActual('@velmora/platform/storage').storedJson('notesOwner', '');
  await inBensTab.write('ben');
  fakeSignOn.heldByOtherTab = true;

  expect(await readNote()).toBeUndefined();
  await notes.clear();

  expect(await note.read()).toBe("Ana's");
  expect(await inBensTab.read()).toBe('ben');
});

test('whoever has gone writes nothing into the storage of the next', async () => {
  // The owner is fixed when the storage is opened, not when a job runs, so this one stays Ana's
  // and runs nothing for Ben.
  const inAnasStorage = notes.open();
  ssoActions.signInSuccess(ben);
  await readNote();

  expect(await inAnasStorage(() => note.write('Late').then(() => true))).toBeUndefined();
  expect(await readNote()).toBe('');
});
