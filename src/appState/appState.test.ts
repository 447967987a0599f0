/*
 * Drives the app-state sagas and the screen tracker with a fake device and a fake sign-on service,
 * and judges them by the user left in the store, the logs and the telemetry. The reducer and the
 * sagas are added once for the whole run, so a test that depends on a user or a route sets it
 * first.
 */
import { getStore, getUserId, ssoActions } from '@velmora/global-store';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { aUser, fakeDevice, fakeSignOn } from '@velmora/platform/testing';
import type { AppStateStatus } from 'react-native';
import { AppStateSelectors, initAppState } from '.';
import { screenTracker } from './screenTracker';

const ana = aUser({ userId: 'ana' });

const signedIn = () => getUserId(getStore().getState());

async function moveTo(state: AppStateStatus) {
  fakeDevice.moveTo(state);
  // Zero milliseconds let the sagas and their promises settle, but not an answer that is due
  // later.
  await jest.advanceTimersByTimeAsync(0);
}

beforeAll(initAppState);
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// In the last row the session is gone too, yet Ana stays: on the login route no check is made.
test.each([
  ['the session holds', 'homeNav.home', ana, 'ana'],
  ['the session has ended', 'homeNav.home', undefined, undefined],
  ['the sign-in screen shows', 'login', undefined, 'ana'],
])('back in the foreground when %s', async (_, route, session, expected) => {
  ssoActions.signInSuccess(ana);
  screenTracker(route);
  await moveTo('background');
  fakeSignOn.user = session;
  await moveTo('active');

  expect(signedIn()).toBe(expected);
});

test('a guest is not sent to the sign-in screen', async () => {
  fakeDevice.storage.set('user_was_present', 'true');
  ssoActions.signOutSuccess();
  screenTracker('OnvessaMiniApp');
  // Leaving without a user removes the mark stored above, so the return has no reason to look for
  // a session.
  await moveTo('inactive');
  await moveTo('active');

  expect(fakeDevice.logs).toEqual([]);
});

test('a late "nobody there" does not sign out the person who came since', async () => {
  ssoActions.signInSuccess(ana);
  screenTracker('homeNav.home');
  jest
    .spyOn(KVSingleSignOn, 'getUser')
    .mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 1000, new Error('Nobody'))));
  await moveTo('background');
  await moveTo('active');
  ssoActions.signInSuccess(aUser({ userId: 'ben' }));
  await jest.advanceTimersByTimeAsync(1000);

  expect(signedIn()).toBe('ben');
});

test('a state that the app does not know changes nothing', async () => {
  await moveTo('background');
  // Were this state stored, it would replace "background" and the selector would turn false.
  await moveTo('hibernating' as AppStateStatus);

  expect(AppStateSelectors.getAppInactive(getStore().getState())).toBe(true);
});

test('a screen is counted once for each visit', () => {
  screenTracker('Settings', 'homeNav.home');
  screenTracker('Settings', 'Settings');
  screenTracker(undefined, 'Settings');

  expect(fakeDevice.telemetry.map(record => record.name)).toEqual(['Settings']);
});
