/*
 * Checks that work begun for one user has no effect after the session changes, whether it is a
 * function action or a workflow. Each kind waits for `slowService` and then sends 'answered',
 * which the personal slice `answers` counts, so its number tells whether a late answer got
 * through. The slice and the root workflow are registered once; before each test the store
 * restarts and `ana` signs in.
 */
import { aUser } from '@velmora/platform/testing';
import {
  addReducerIfAbsent,
  addSagas,
  forCurrentUser,
  getStore,
  latestOnly,
  type PlainAction,
  resetOnUserChange,
  ssoActions,
  takeLeadingPerUser,
  whileSameUser,
} from '.';
import { restartStore } from './testing';
import { call, put, takeEvery } from './workflows/effects';

declare module '.' {
  interface GlobalState {
    readonly answers?: number;
  }
}

const ana = aUser();
const ben = aUser({ userId: 'bokafor.s00100', qin: '210000102' });
const { dispatch, getState } = getStore();

let waiting: (() => void)[] = [];
const slowService = () => new Promise<void>(resolve => waiting.push(resolve));

async function answerAll() {
  // Resolving only queues what follows; the timeout lets those steps run before the test looks at
  // the state.
  for (const answer of waiting) answer();
  await new Promise(resolve => setTimeout(resolve, 0));
}

function* load() {
  yield* call(slowService);
  yield* put({ type: 'answered' });
}

addReducerIfAbsent(
  'answers',
  resetOnUserChange((count: number = 0, { type }: PlainAction) => count + Number(type === 'answered')),
);
addSagas(function* () {
  yield* takeEvery('every', whileSameUser(load));
  yield* takeLeadingPerUser('leading', load);
});

const thunk = forCurrentUser(async guarded => {
  await slowService();
  guarded(inner => inner({ type: 'answered' }));
});

beforeEach(() => {
  waiting = [];
  // The restart must come first, as it also puts the user slice back to its start.
  restartStore();
  ssoActions.signInSuccess(ana);
});

describe.each([
  ['a function action', () => void dispatch(thunk)],
  ['a workflow', () => dispatch({ type: 'every' })],
  ['a leading workflow', () => dispatch({ type: 'leading' })],
])('the late answer of %s', (_kind, ask) => {
  // The session number decides, not the identity: going from `ana` to `ben` and back raises it
  // twice, so her earlier answer is dropped although she is signed in again.
  test.each([
    ['counts after a repeated sign-in', 1, () => ssoActions.signInSuccess({ ...ana })],
    ['is dropped after a sign-out', 0, () => ssoActions.signOutSuccess()],
    ['is dropped once the person is only viewed', 0, () => ssoActions.startImpersonation(ana)],
    ['is dropped when they left and came back', 0, () => [ben, ana].map(ssoActions.signInSuccess)],
  ])('%s', async (_outcome, answers, meanwhile) => {
    ask();
    meanwhile();
    await answerAll();
    expect(getState().answers).toBe(answers);
  });
});

test("a run under way holds up its own user's triggers, not the next one's", async () => {
  dispatch({ type: 'leading' });
  dispatch({ type: 'leading' });
  expect(waiting).toHaveLength(1);

  ssoActions.signInSuccess(ben);
  dispatch({ type: 'leading' });
  // Both answers arrive here, but the run for `ana` was cancelled when `ben` signed in, so only
  // his is counted.
  await answerAll();

  expect(getState().answers).toBe(1);
});

test('a personal slice outlives a repeated sign-in, and not a change of user', () => {
  dispatch({ type: 'answered' });
  ssoActions.signInSuccess({ ...ana });
  expect(getState().answers).toBe(1);

  ssoActions.signInSuccess(ben);
  expect(getState().answers).toBe(0);
});

test('only the answer to the latest question counts, and only for whoever asked', () => {
  const startQuestion = latestOnly();
  const first = startQuestion();
  const second = startQuestion();
  expect([first.isLatest(), second.isLatest()]).toEqual([false, true]);
  expect([first.signal.aborted, second.signal.aborted]).toEqual([true, false]);

  ssoActions.signInSuccess(ben);
  // Nothing has aborted the second question; it stops counting because the session it remembered
  // is over.
  expect(second.isLatest()).toBe(false);
  expect(startQuestion().isLatest()).toBe(true);
});
