/*
 * Drives the real global store in tests while the server, the device, push messages and the clock
 * are faked. A test file calls timeClockForEachTest once to register its hooks, then signs a user
 * in, moves time with pass and reads state through selectors. The helpers that change something
 * and return a promise end in pass, which also lets pending promises finish, so they must be
 * awaited. They depend on the fake timers that the hooks install.
 */
import { act } from '@testing-library/react-native';
import {
  type AppConfigSections,
  appConfigActions,
  type FunctionAction,
  type GlobalState,
  getStore,
  ssoActions,
  storeConfigActions,
} from '@velmora/global-store';
import { aUser, fakeDevice, fakePush, fakeServer } from '@velmora/platform/testing';
import type { StorePunch } from '../services/wireFormats';
import { initStartupSaga } from '../startup/startupSagas';
import { addReducersToStore } from '../state/timeClockState';

export const MINUTE = 60_000;
export const ana = aUser();
/**
 * Differs from the first user in id, QIN and display name, so state kept for one can be told from
 * state kept for the other.
 */
export const ben = aUser({ userId: 'bokafor.s00100', qin: '210000102', displayName: 'Ben Okafor' });

/** A time of day at the store, on the day on which these tests play. */
export const at = (time: string) => Date.parse(`2027-03-02T${time}-06:00`);

export const read = <Value>(selector: (state: GlobalState) => Value) => selector(getStore().getState());
export const run = <Result>(action: FunctionAction<Result>) => getStore().dispatch(action);

/** Lets time go by, and whatever has been answered arrive. */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

export async function leaveAppFor(milliseconds: number) {
  // The move to the background comes before time passes, so timers that fire meanwhile see the app
  // as away. The last pass, of 0 ms, lets work started by the return finish.
  act(() => fakeDevice.moveTo('background'));
  await pass(milliseconds);
  act(() => fakeDevice.moveTo('active'));
  await pass();
}

export const configure = (timeClock: AppConfigSections['timeClock']) =>
  appConfigActions.appConfigFetchSuccess({ timeClock });

export async function signIn(user = ana) {
  // void makes the callback return undefined. act treats a returned promise as asynchronous work,
  // which would then have to be awaited.
  act(() => void ssoActions.signInSuccess(user));
  await pass();
}

export async function signOut() {
  act(() => void ssoActions.signOutSuccess());
  await pass();
}

/**
 * Wraps the punch in the nesting of a GraphQL-style answer. The time has no offset: '13:00'
 * becomes '2027-03-02 13:00:00'. The punch type is a number here, but a string in pushStatus.
 */
export const storePunch = (clockStatus: string, lastPunchType: number, time: string, day = '2027-03-02') => {
  const punch: StorePunch = { clockStatus, lastPunchType, lastPunchTime: `${day} ${time}:00` };
  return { data: { getAssociateById: { storePunch: punch } } };
};

/**
 * Without a lastPunchType, or with an empty one, the key is left out of the message altogether
 * instead of being sent as undefined.
 */
export const pushStatus = (clockStatus: string, lastPunchType?: string, category = 'YMK-ClockStatus') =>
  act(() =>
    fakePush.deliver('onContentAvailableNotification', {
      customData: { category, clockStatus, ...(lastPunchType && { lastPunchType }) },
    }),
  );

/** Requests wait until the test gives the answer. */
export function answerLater(path: string | RegExp) {
  // Belongs to one call of answerLater, so two delayed paths do not release each other's requests.
  const waiting: ((answer: unknown) => void)[] = [];
  fakeServer.answer(path, () => new Promise(resolve => waiting.push(resolve)));
  return async (answer: unknown) => {
    // splice(0) empties the list while handing over its contents, so a request is resolved once.
    // Requests that arrive later wait for the next call, and a call with nothing waiting just lets
    // time settle.
    for (const resolve of waiting.splice(0)) resolve(answer);
    await pass();
  };
}

/** For a test file: the real state and workflows, at 13:00 in a store in Chicago's zone, with nobody signed in. */
export function timeClockForEachTest() {
  beforeAll(() => {
    // The reducers go in before the startup saga, so workflows find their state in place. Both are
    // done once per file, which means the store lives on from test to test.
    addReducersToStore();
    initStartupSaga();
  });
  beforeEach(() => {
    // Comes first because the server time below is read from Date.now(), which now follows the
    // fake clock. It is read per request, so after pass(5 * MINUTE) the server answers 13:05.
    jest.useFakeTimers({ now: at('13:00') });
    configure({});
    storeConfigActions.storeConfigSuccess({ timeZone: { timeZoneId: 'America/Chicago' } });
    fakeServer.answer('korvani-time', () => ({ utcDate: Date.now() }));
  });
  afterEach(async () => {
    // Must run before the real timers return, since signOut waits through pass, which advances the
    // fake ones. It also keeps a signed-in user from carrying over into the next test.
    await signOut();
    jest.useRealTimers();
  });
}
