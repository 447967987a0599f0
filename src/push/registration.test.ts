/*
 * Runs the push sagas on the real store against fake push, sign-on and device, and checks who is
 * registered after sign-ins, sign-outs, failures and late answers. The tests share one store and
 * the single charge made in `beforeAll`, and a sign-out follows each of them. Time is faked, so
 * nothing moves on until `pass` is awaited.
 */
import { getStore, StartupActionCreators } from '@velmora/global-store';
import { aUser, fakeDevice, fakePush, fakeSignOn } from '@velmora/platform/testing';
import { KVNotification } from '@velmora/push-sdk';
import { connectedSSO } from '@velmora/sso-connector';
import { PermissionActionCreators } from '../permissions/permissionsState';
import { getPelkoState, initNotifications, PelkoActionCreators, pelkoReducer } from '.';

/**
 * The suffix matters: the push profile carries 'ana', while the storage key keeps the full
 * 'ana.s00100'.
 */
const ana = aUser({ userId: 'ana.s00100' });
const ben = aUser({ userId: 'ben.s00100' });
const { dispatch, getState } = getStore();
/**
 * Even with 0 milliseconds this lets pending promises run, which the sagas need to get on after an
 * action.
 */
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

async function signIn(user = ana) {
  fakeSignOn.signIn(user);
  await pass();
}

async function signOut() {
  fakeSignOn.signOut();
  await pass();
}

/** Holds the next registration until the returned function is called. */
function holdRegistration() {
  // Replaced at once, for a promise runs its executor synchronously; the function returned below
  // therefore calls the real resolver.
  let release = () => {};
  // Only the next registration gets the pending promise; later ones get undefined and are not held
  // up.
  fakePush.beforeRegistering = jest.fn().mockReturnValueOnce(
    new Promise<void>(resolve => {
      release = resolve;
    }),
  );
  return () => {
    release();
    return pass();
  };
}

function failRegistrations(times: number) {
  let left = times;
  // Compares before it subtracts: with `times` 2, the first two calls reject and the third yields
  // `false`, which lets the registration through.
  fakePush.beforeRegistering = () => left-- > 0 && Promise.reject(new Error('Network Error'));
}

beforeAll(async () => {
  jest.useFakeTimers();
  initNotifications();
  await connectedSSO.getUser();
  await signIn();
  // Ana is signed in, but the charge still waits for the notification status. Granting it below
  // sets off the charge and then her registration.
  expect(getPelkoState(getState()).charged).toBe(false);
  dispatch(PermissionActionCreators.setNotificationStatus('granted'));
  await pass();
  expect(fakePush.registered?.profile.userId).toBe('ana');
  await signOut();
});
afterEach(signOut);
afterAll(() => jest.useRealTimers());

const { chargeStarted, chargeSuccess, chargeFailure, resetPelkoState } = PelkoActionCreators;

// The first row shows that a reset leaves a running charge untouched; the others replace its
// result.
test.each([
  ['a sign-out', resetPelkoState(), { charging: true, charged: false, chargeError: null }],
  ['success', chargeSuccess(), { charging: false, charged: true, chargeError: null }],
  ['failure', chargeFailure('offline'), { charging: false, charged: false, chargeError: 'offline' }],
])('a running charge after %s', (_, action, charge) => {
  expect(pelkoReducer(pelkoReducer(undefined, chargeStarted()), action)).toMatchObject(charge);
});

// An expected `undefined` means that nobody is registered at all. Fields a row leaves out, such as
// the site '100', come from `aUser`.
test.each([
  [{ userId: 'abc.s123' }, { userId: 'abc', siteId: '100', domain: 'STOREORCLUB', countryCode: 'US' }],
  [
    { userId: 'tom', domain: 'DC', countryCode: 'MX' },
    { userId: 'tom', siteId: '100', domain: 'DC', countryCode: 'MX' },
  ],
  [
    { userType: 'PRE_HIRE', emailId: 'c@mail' },
    { userId: 'c@mail', domain: 'CANDIDATE', countryCode: 'US' },
  ],
  [{ domain: 'distribution center' }, undefined],
  [{ siteId: 'NOT_FOUND' }, undefined],
])('%j is registered as %j', async (fields, profile) => {
  await signIn(aUser(fields));

  expect(fakePush.registered?.profile).toEqual(profile);
});

// Candidates have no user id, so their choices are kept apart by email.
test.each([
  ['associates', ana, ben],
  ['candidates', { userType: 'PRE_HIRE', emailId: 'a@mail' }, { userType: 'PRE_HIRE', emailId: 'b@mail' }],
])('each of two %s keeps their own choice to opt out', async (_, first, second) => {
  await signIn(first);
  dispatch(PelkoActionCreators.optInRequest(false));
  await pass();
  await signOut();
  expect(fakePush.registered).toBeUndefined();

  await signIn(second);
  // The second person starts opted in and does not inherit the first one's `false`, which must
  // still be found when the first returns.
  expect(fakePush.registered?.optIn).toBe(true);
  await signOut();

  await signIn(first);
  expect(fakePush.registered?.optIn).toBe(false);
});

// Three attempts are made in all: after 2 failures the third succeeds, after 3 none is left. The
// 5000 ms cover the pauses between them.
test.each([
  [2, { profileId: 'profile-of-ana', optInError: false }],
  [3, { profileId: null, optInError: true }],
])('after %i failed attempts the registration ends as %j', async (failures, outcome) => {
  failRegistrations(failures);

  await signIn();
  await pass(5000);

  expect(getPelkoState(getState())).toMatchObject({ ...outcome, optInProgress: false });
});

test('a registration that ends after the sign-out is taken back', async () => {
  const finish = holdRegistration();
  await signIn();
  await signOut();

  // The registration goes through only now, with nobody signed in, and so has to be undone.
  await finish();

  expect(fakePush.registered).toBeUndefined();
  expect(getPelkoState(getState()).profile).toBeNull();
});

test.each([
  ['sign-in', () => {}, () => signIn()],
  ['opt-out', () => signIn(), () => dispatch(PelkoActionCreators.optInRequest(false))],
])('the next person is registered when the former’s %s is answered late', async (_, before, start) => {
  // Runs before the hold is set, so the opt-out row holds up the renewal and not Ana's first
  // registration.
  await before();
  const finish = holdRegistration();
  await start();
  await signOut();
  await signIn(ben);

  await finish();

  expect(fakePush.registered).toMatchObject({ profile: { userId: 'ben' }, optIn: true });
  expect(fakePush.authToken).toBe('token-of-ben.s00100');
  // Ben's entry must say 'true' even in the row where Ana's late answer carries an opt-out.
  expect(fakeDevice.storage.get('ben.s00100_pelko_opt_in')).toBe('true');
});

test('a slow answer to the sign-out does not wipe the next person’s profile', async () => {
  await signIn();
  jest
    .spyOn(KVNotification, 'unregister')
    .mockImplementationOnce(() => new Promise(end => setTimeout(end, 5000)));
  // The sign-out is still waiting for the platform when Ben signs in; its answer comes 5000 ms
  // later and must leave his profile alone.
  await signOut();

  await signIn(ben);
  await pass(5000);

  expect(getPelkoState(getState()).profileId).toBe('profile-of-ben');
});

test('a sign-out also ends a registration whose renewal failed', async () => {
  await signIn();
  failRegistrations(3);
  dispatch(PelkoActionCreators.optInRequest(false));
  // The failed renewal has emptied `profile` in the store while the first registration still
  // stands, so the sign-out cannot go by the store's profile alone.
  await pass(5000);

  await signOut();

  expect(fakePush.registered).toBeUndefined();
});

// `heard` lists the expected calls with their arguments: one call with the notification, or none.
test.each([
  ['is replayed once, when the mini apps are there', () => {}, [[{ title: 'Shift changed' }]]],
  ['is not replayed to the next person', () => signOut().then(() => signIn(ben)), []],
])('the notification that opened the app %s', async (_, meanwhile, heard) => {
  await signIn();
  // Delivered before `inbox` listens, so it can reach it only through the replay.
  fakePush.deliver('onBackgroundNotification', { title: 'Shift changed' });
  await meanwhile();
  const inbox = jest.fn(() => true);
  const subscription = KVNotification.addListener('onBackgroundNotification', inbox);
  await pass();

  dispatch(StartupActionCreators.miniAppNavStackLoaded());
  // The second signal must find the kept notification already cleared, or `inbox` would hear it
  // twice.
  dispatch(StartupActionCreators.miniAppNavStackLoaded());

  subscription.remove();
  expect(inbox.mock.calls).toEqual(heard);
});
