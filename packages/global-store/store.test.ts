/*
 * Exercises the shared store from outside: slices that are added and removed at run time, and
 * workflows that are supervised, retried or made to wait. The store is created once for all these
 * tests and its root workflows cannot be stopped, so each test brings its own workers. Timers are
 * faked, so the pauses are stepped through by hand.
 */
import { fakeDevice } from '@velmora/platform/testing';
import {
  addReducerIfAbsent,
  addSagas,
  createRestartableSaga,
  getStore,
  reducerManager,
  retry,
  waitForInteractionManager,
} from '.';
import { call, takeEvery } from './workflows/effects';

declare module '.' {
  interface GlobalState {
    readonly counter?: number;
  }
}

const counter = (count = 0, action: { type: string }) => (action.type === 'count' ? count + 1 : count);
const { dispatch, getState } = getStore();
const caught = () => fakeDevice.logs.filter(line => line.message === 'Caught exception in saga');

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a slice comes and goes with the next action, and starts afresh when it is added again', () => {
  reducerManager.addReducer('counter', counter);
  // The reducer is registered, but no action has passed yet. `addReducerIfAbsent` asks the
  // registry and not the state, so it already answers false.
  expect(getState().counter).toBeUndefined();
  expect(() => reducerManager.addReducer('counter', counter)).toThrow('existing reducer with key counter');
  expect(addReducerIfAbsent('counter', counter)).toBe(false);
  dispatch({ type: 'count' });
  expect(getState().counter).toBe(1);

  // No action passes between removing and adding. The key is remembered as removed until the next
  // one, so the reducer is handed undefined and not the old 1.
  reducerManager.removeReducer('counter');
  reducerManager.addReducer('counter', counter);
  dispatch({ type: 'other' });
  expect(getState().counter).toBe(0);

  reducerManager.removeReducer('counter');
  expect(() => reducerManager.removeReducer('counter')).toThrow('key that does not exist counter');
  dispatch({ type: 'other' });
  expect(getState()).not.toHaveProperty('counter');
});

test('a watcher whose worker throws hears the very next action', () => {
  const worker = jest.fn(() => {
    throw new Error('broken');
  });
  addSagas(function* () {
    yield* createRestartableSaga(takeEvery('break', worker));
  });

  // Both actions go out in the same turn. A watcher is restarted without a pause, so the second is
  // heard.
  dispatch({ type: 'break' });
  dispatch({ type: 'break' });

  expect(worker).toHaveBeenCalledTimes(2);
  expect(caught().map(line => line.fields?.message)).toEqual(['broken', 'broken']);
});

test.each([
  ['throws', () => JSON.parse('{')],
  ['rejects', () => Promise.reject(new Error('broken'))],
])(
  'a supervised call that %s at once is restarted after a pause instead of freezing the app',
  async (_, fail) => {
    // Two failures, after which the plain mock returns undefined and the supervision ends.
    const work = jest.fn().mockImplementationOnce(fail).mockImplementationOnce(fail);
    addSagas(function* () {
      yield* createRestartableSaga(call(work));
    });

    // A quick failure is followed by a pause of 1000 ms, so the calls fall at about 0, 1000 and
    // 2000 ms. The long second step also shows that a call that succeeded is not repeated.
    await jest.advanceTimersByTimeAsync(500);
    expect(work).toHaveBeenCalledTimes(1);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(work).toHaveBeenCalledTimes(3);
  },
);

test.each([
  [true, 3],
  [false, 1],
])(
  'retry with a test that answers %s calls %i times and then throws the last error',
  async (again, calls) => {
    const work = jest.fn(() => Promise.reject(new Error('busy')));
    let failure: unknown;
    addSagas(function* () {
      try {
        yield* retry(3, 100, () => again, work);
      } catch (error) {
        failure = error;
      }
    });

    // Calls fall at 0, 100 and 200 ms; the last failure is thrown without another pause.
    await jest.advanceTimersByTimeAsync(200);

    expect(work).toHaveBeenCalledTimes(calls);
    expect(failure).toEqual(new Error('busy'));
  },
);

test.each([
  ['when the platform is idle', (callback: IdleRequestCallback) => Number(setTimeout(callback, 300))],
  ['at once where the platform cannot tell', undefined],
])('a workflow that lets interactions end goes on %s', async (_, requestIdleCallback) => {
  // Undefined makes the wait fall back to `setTimeout` without a delay, which is over well before
  // 299 ms.
  Object.assign(globalThis, { requestIdleCallback });
  const goOn = jest.fn();
  addSagas(function* () {
    yield* waitForInteractionManager();
    goOn();
  });

  await jest.advanceTimersByTimeAsync(299);
  expect(goOn).toHaveBeenCalledTimes(requestIdleCallback ? 0 : 1);
  await jest.advanceTimersByTimeAsync(1);
  expect(goOn).toHaveBeenCalledTimes(1);
});
