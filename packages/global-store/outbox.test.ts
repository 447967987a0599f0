/*
 * Checks how the outbox queues what people send, where a failure is told, and how leaving the
 * session waits for both. No request goes to a real service: each lands in a shared list with the
 * functions that answer or refuse it, so a test settles them in the order it needs. Time stands
 * still until a test moves it on. The list, the store and the signed-in user are set up anew
 * before each test.
 */
import { aUser } from '@velmora/platform/testing';
import { getStore, ssoActions } from '.';
import {
  decideLeaving,
  deliver,
  finishSendings,
  getLeaving,
  getSendings,
  getUnsent,
  markUnsentRead,
  type Sending,
} from './outbox';
import { restartStore } from './testing';

const { dispatch, getState } = getStore();
/**
 * Even 0 ms gives pending promise callbacks their turn. Without that, a sending just handed over
 * has not left yet, since its start hangs on a promise.
 */
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * Longer than the 1500 ms for which a failure must stay in view on its sender's screen to count as
 * read.
 */
const READ_MS = 2000;

/** What has reached the service, each with the way to answer it. */
let requests: { readonly text: string; readonly answer: () => void; readonly fail: () => void }[] = [];
const request = (text: string) =>
  new Promise<string>((resolve, reject) =>
    requests.push({ text, answer: () => resolve(text), fail: () => reject(new Error('refused')) }),
  );
const reached = () => requests.map(({ text }) => text);
/** What the notice shows. */
const unread = () =>
  getUnsent(getState()).flatMap(({ name, message }) => (message ? `${name}: ${message}` : []));

/**
 * Unless `more` says otherwise, the thing is its own queue and no screen shows the failure, so the
 * notice tells it.
 */
const send = (about: string, text: string, more: Partial<Sending<string>> = {}) =>
  deliver({ about, name: text, send: () => request(text), tell: 'not saved', ...more });

beforeEach(() => {
  jest.useFakeTimers();
  requests = [];
  restartStore();
  ssoActions.signInSuccess(aUser());
});
afterEach(() => void jest.useRealTimers());

test('what is sent about one thing goes out in turn, and holds up nothing else', async () => {
  const first = send('milk', 'milk 1');
  void send('milk', 'milk 2');
  void send('oats', 'oats');
  await settle();
  expect(reached()).toEqual(['milk 1', 'oats']);

  requests[0]?.answer();

  expect(await first).toEqual({ answer: 'milk 1' });
  await settle();
  expect(reached()).toEqual(['milk 1', 'oats', 'milk 2']);
  // Entries keep the order of the calls, not of the requests: "milk 2" was handed over before
  // "oats", though it left after it.
  expect(getSendings(getState()).map(({ name }) => name)).toEqual(['milk 2', 'oats']);
});

test.each([
  ['is told by the notice', {}, ['first: not saved', 'second: not saved']],
  ['is told by the screen that shows it', { shownHere: true }, []],
  ['is told by what people have to close', { tell: async () => {} }, []],
  ['is no loss when the next one replaces it', { replacedByNext: true }, ['second: not saved']],
])('a failure %s, and the next in turn still goes out', async (_, more, expected) => {
  const first = send('milk', 'first', more);
  // Handed over before the first one fails. A later start would clear that failure, as a new try
  // about the same thing does.
  const second = send('milk', 'second', more);
  await settle();

  requests[0]?.fail();
  expect(await first).toBeUndefined();
  // The next in the queue starts after a refusal just as after an answer, but only once the
  // promise callbacks have run.
  await settle();
  requests[1]?.fail();
  await second;
  await settle(READ_MS);

  expect(reached()).toEqual(['first', 'second']);
  expect(unread()).toEqual(expected);
  expect(getSendings(getState())).toEqual([]);
});

test('whoever tries again reads no more of the former try, also when only their screen has shown that', async () => {
  async function tryAgain(end: 'fail' | 'answer', msUntilNext: number, more?: Partial<Sending<string>>) {
    void send('milk', 'milk', more);
    await settle();
    expect(unread()).toEqual([]);
    requests.at(-1)?.[end]();
    await settle(msUntilNext);
  }

  await tryAgain('fail', READ_MS);
  expect(unread()).toEqual(['milk: not saved']);
  // After 300 of the 1500 ms the next try starts, while the outbox still waits to see whether this
  // failure is read. That start drops the failure, so the end of the wait finds nothing left to
  // tell.
  await tryAgain('fail', 300, { shownHere: true });
  await tryAgain('answer', READ_MS);

  expect(unread()).toEqual([]);
  // Also counts failures that have no message yet, which `unread` leaves out, so this proves that
  // none is left.
  expect(await finishSendings()).toBe(true);
});

test.each([
  ['at once is told by the notice', 300, ['milk: not saved']],
  ['after reading is not told again', READ_MS, []],
])('of a failure on the screen, whoever scans the next item %s', async (_, readMs, expected) => {
  let item = 'milk';
  // The function is asked again later: a failure counts as seen only while it still gives the item
  // that was there when the failure came up.
  void send('milk', 'milk', { shownHere: () => item });
  await settle();
  requests[0]?.fail();

  // At 300 ms the change of item falls within the reading time, so the message moves to the
  // notice. At 2000 ms the failure is already marked as read, and the change comes too late to
  // matter.
  await settle(readMs);
  item = 'oats';
  await settle(READ_MS);

  expect(unread()).toEqual(expected);
});

test.each([
  ['fails late', ['answer', 'fail']],
  ['arrives late', ['fail', 'answer']],
] as const)(
  'of two alike that go out side by side, one that arrives is enough, when the first %s',
  async (_, ends) => {
    // Separate queues let both leave at once, while the shared thing makes the second the latest
    // try.
    for (const queue of ['1', '2']) void send('label', 'label', { queue, replacedByNext: true });
    await settle();

    for (const [index, end] of ends.entries()) {
      // Settles the second request first. If that one arrives, the first's late failure is dropped
      // because it is not the latest try; if it fails, it is told, and the first's arrival takes
      // that back.
      requests[1 - index]?.[end]();
      await settle();
    }

    expect(unread()).toEqual([]);
  },
);

test('after a sign-out nothing more leaves, and the next person neither hears of it nor waits for it', async () => {
  const sent = send('milk', 'of Ana', {
    send: async isSameUser => {
      await request('place of Ana');
      return isSameUser() ? request('of Ana') : 'dropped';
    },
  });
  // Waits behind the first one in the same queue, so it has not left when Ana signs out.
  const queued = send('milk', 'queued by Ana');
  await settle();

  ssoActions.signOutSuccess();
  ssoActions.signInSuccess(aUser({ userId: 'ben', qin: '2' }));
  // The same thing as Ana's, yet it leaves at once, because queues are kept by user session.
  void send('milk', 'of Ben');
  await settle();
  expect(reached()).toEqual(['place of Ana', 'of Ben']);

  // Only now does Ana's first request return. Her `send` then learns that the user has changed and
  // makes no second request, and the queued one is refused before its `send` is called.
  requests[0]?.answer();

  expect([await sent, await queued]).toEqual([undefined, undefined]);
  expect(reached()).toEqual(['place of Ana', 'of Ben']);
  expect(unread()).toEqual([]);
  expect(getSendings(getState()).map(({ name }) => name)).toEqual(['of Ben']);
  requests[1]?.answer();
});

describe('a person who asks to sign out', () => {
  const outcome = async (leaving: Promise<boolean>) => {
    await settle();
    // A promise that has already settled wins, as it stands first; otherwise the plain string
    // does.
    return Promise.race([leaving, 'waits']);
  };

  test.each([
    ['leaves when all has arrived, also what was sent meanwhile', ['answer', 'answer'], [], true],
    ['is told what has not arrived', ['answer', 'fail'], ['oats'], 'waits'],
  ] as const)('%s', async (_, ends, lost, expected) => {
    void send('milk', 'milk');
    const leaving = finishSendings();
    // On its own screen, but the open question covers that, so its failure is told without any
    // reading time.
    void send('oats', 'oats', { shownHere: true });
    expect(await outcome(leaving)).toBe('waits');

    ends.forEach((end, index) => void requests[index]?.[end]());

    expect(await outcome(leaving)).toBe(expected);
    expect(getLeaving(getState())?.lost ?? []).toEqual(lost);
  });

  test.each([
    ['leaves at once', () => void dispatch(decideLeaving(true)), true],
    ['stays', () => void dispatch(decideLeaving(false)), false],
    ['is sent out meanwhile, and nobody else is', () => void ssoActions.signOutSuccess(), false],
  ])('%s', async (_, act, expected) => {
    void send('milk', 'milk');
    const leaving = finishSendings();

    // Can follow without a pause, because `finishSendings` opens the question and subscribes
    // before it first gives way.
    act();

    expect(await outcome(leaving)).toBe(expected);
    expect(getLeaving(getState())).toBeUndefined();
  });

  test('is told also what failed before, until they have read it', async () => {
    void send('milk', 'milk');
    await settle();
    requests[0]?.fail();
    await settle();

    expect(await outcome(finishSendings())).toBe('waits');
    expect(getLeaving(getState())?.lost).toEqual(['milk']);

    dispatch(decideLeaving(false));
    // Failures are matched as objects, not by content, so the very ones in the state have to be
    // passed.
    dispatch(markUnsentRead(getUnsent(getState())));
    expect(await outcome(finishSendings())).toBe(true);
  });

  test('reads why after staying, also where the question has covered the screen that shows it', async () => {
    void send('milk', 'milk', { shownHere: true });
    const leaving = finishSendings();
    await settle();
    requests[0]?.fail();
    // Time alone does not make it read: the text went straight to the notice, which keeps it until
    // it is marked.
    await settle(READ_MS);

    dispatch(decideLeaving(false));

    expect(await leaving).toBe(false);
    expect(unread()).toEqual(['milk: not saved']);
  });

  test('does not wait when nothing is on its way', async () => {
    expect(await outcome(finishSendings())).toBe(true);
  });
});
