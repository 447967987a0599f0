/*
 * Drives the impersonation screen by typing and pressing, then reads the outcome from the store,
 * the fake server and the fake device storage. A test opens the screen with `openAs`, becomes the
 * associate with `start` and leaves with `exit`. The store is shared, so each test begins with a
 * sign-out, and the directory answers with `jane` unless the test replaces that answer before it
 * starts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getOriginalUserId, getStore, getUser, ssoActions } from '@velmora/global-store';
import { decideLeaving, deliver } from '@velmora/global-store/outbox';
import { storage } from '@velmora/platform/storage';
import { aUser, fakeDevice, fakeServer, fakeSignOn } from '@velmora/platform/testing';
import { ClockAppSelectors } from '@velmora/time-clock-mini-app/data';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { ImpersonationScreen } from './screens/ImpersonationScreen';
import { restoreImpersonation } from './stored';

const LOOKUP = '/Read-Orchestrator/';

const support = aUser({
  userId: 'sortiz',
  qin: '9',
  siteId: '9000',
  memberOf: ['support'],
  preferredFullName: 'Sal Ortiz',
  enabledFeatures: ['a', 'b'],
});
/**
 * The directory gives numbers where the user record holds text: `qin` 1234567 becomes '1234567',
 * division 28 becomes '28' and punch type 5 becomes '05'.
 */
const jane = {
  qin: 1234567,
  userId: 'jdoe.s01234',
  displayName: 'Jane Doe',
  facilityDivNumber: 28,
  punch: { clockStatus: '1', lastPunchType: 5 },
};

const state = () => getStore().getState();
/**
 * The asynchronous `act` lets the promises set off by the press settle before the test goes on.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const directoryAnswers = (associate: object | null) =>
  fakeServer.answer(LOOKUP, { data: { getAssociateById: associate } });

const openAs = (user = support) =>
  renderMiniApp(ImpersonationScreen, { user, config: { core: { impersonatorGroups: ['support'] } } });

/**
 * The site pads a user id that has no suffix: 'jdoe' at '1234' becomes 'jdoe.s01234'.
 */
async function start(userId = 'jdoe') {
  fireEvent.changeText(screen.getByLabelText('User ID'), userId);
  fireEvent.changeText(screen.getByLabelText('Site ID'), '1234');
  await press('Start impersonation');
}

/**
 * The first press only opens the dialog; the second confirms it.
 */
async function exit() {
  await press('Exit impersonation');
  await press('Exit');
}

beforeEach(() => {
  jest.useFakeTimers();
  ssoActions.signOutSuccess();
  directoryAnswers(jane);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('support becomes the associate, and themselves again', async () => {
  await openAs();
  await start();

  // The enabled features are still those of the support user, as the directory's answer has none.
  expect(getUser(state())).toMatchObject({
    userId: 'jdoe.s01234',
    qin: '1234567',
    siteId: '1234',
    division: '28',
    preferredFullName: 'NOT_FOUND',
    enabledFeatures: ['a', 'b'],
  });
  expect(getOriginalUserId(state())).toBe('sortiz');
  expect(state().clockStatus.data).toEqual({ clockStatus: '1' });
  expect(state().timeClock?.punch).toMatchObject({ lastPunchType: '05', lastUpdateSource: 'MervaneApi' });

  await exit();

  expect(state().user).toMatchObject({ data: support, impersonated: false });
  expect(state().impersonation).toEqual({ impersonator: null, impersonatee: null });
  expect(state().clockStatus.data).toEqual({ clockStatus: '9' });
  // Nothing may stay in storage, or a later restore would find the impersonation that was left.
  expect(fakeDevice.storage.size).toBe(0);
});

test('support can go back to their own view on a device that has become full', async () => {
  await openAs();
  await start();
  // The space runs out only after the start, which has to store the records itself.
  fakeDevice.storageSpace = 0;
  await exit();

  expect(state().user).toMatchObject({ data: support, impersonated: false });
});

test('both changes of view wait for what is on its way, unless its sender stays or goes at once', async () => {
  // Puts something on its way that arrives only when the returned function is called. The delivery
  // is not awaited, as it could not end before that.
  async function send() {
    let arrive = () => {};
    const sent = new Promise<void>(resolve => (arrive = resolve));
    void deliver({ about: 'punch', name: 'your punch', send: () => sent, tell: 'not sent' });
    return () => act(async () => arrive());
  }
  // Answers the question whether to leave with something still on its way: false stays, true goes
  // at once.
  const decide = (decision: boolean) => act(async () => void getStore().dispatch(decideLeaving(decision)));
  const isImpersonated = () => state().user.impersonated;

  await openAs();
  const arrive = await send();
  await start();
  expect(isImpersonated()).toBe(false);
  // Choosing to stay is no failure, so the warning must not show.
  await decide(false);
  expect([isImpersonated(), screen.queryByText(/unable to impersonate/)]).toEqual([false, null]);

  // The first delivery is still on its way, so this start waits too, and its arrival lets it
  // through without a decision.
  await press('Start impersonation');
  expect(isImpersonated()).toBe(false);
  await arrive();
  expect(isImpersonated()).toBe(true);

  // This delivery never arrives, so only the decision can end the wait.
  await send();
  await exit();
  expect(isImpersonated()).toBe(true);
  await decide(true);
  expect(isImpersonated()).toBe(false);
});

// The suffix is added only where it is missing, so 'jdoe.s00100' keeps its own site although the
// form says 1234. The last id is made of query syntax and has to travel as a variable.
test.each([
  ['jdoe', 'jdoe.s01234'],
  ['jdoe.s00100', 'jdoe.s00100'],
  ['") { qin } #', '") { qin } #.s01234'],
])('%s is looked up as %s, outside the query text', async (typed, id) => {
  await openAs();
  await start(typed);

  // Matching against a list of one also proves that a single request went out, under the support
  // user's own token.
  expect(fakeServer.requests(LOOKUP)).toMatchObject([
    {
      headers: { authorization: 'Bearer token-of-sortiz' },
      body: { variables: { id }, query: expect.not.stringContaining(typed) },
    },
  ]);
});

test('someone outside the groups gets no form', async () => {
  await openAs(aUser({ memberOf: ['associates'] }));

  expect(screen.getByText(/not allowed/)).toBeOnTheScreen();
  expect(screen.queryByText('Start impersonation')).toBeNull();
});

test('empty fields are marked, and nothing is sent', async () => {
  await openAs();
  await press('Start impersonation');

  expect(screen.getByText('Invalid User ID')).toBeOnTheScreen();
  expect(screen.getByText('Invalid Site ID')).toBeOnTheScreen();
  expect(fakeServer.requests()).toEqual([]);

  // The field ends up as empty as before, but the change alone clears its mark; the other field
  // was not touched and keeps its own.
  fireEvent.changeText(screen.getByLabelText('User ID'), 'j');
  fireEvent.changeText(screen.getByLabelText('User ID'), '');
  expect(screen.queryByText('Invalid User ID')).toBeNull();
  expect(screen.getByText('Invalid Site ID')).toBeOnTheScreen();
});

test('an associate without a punch need not clock', async () => {
  directoryAnswers({ ...jane, punch: null });
  await openAs();
  await start();

  expect(state().clockStatus.data).toEqual({ clockStatus: 'NOT_REQUIRED' });
});

// All three failures end in the same warning. The storage failure comes after a good answer, so it
// shows that the view does not change unless the records could be stored.
test.each([
  ['nobody is found', () => directoryAnswers(null)],
  ['the directory fails', () => fakeServer.fail(LOOKUP)],
  ['nothing can be stored', () => jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('disk full'))],
])('when %s, the warning stays until an input changes', async (_, arrange) => {
  arrange();
  await openAs();
  await start();
  expect(screen.getByText(/unable to impersonate/)).toBeOnTheScreen();
  expect(state().user.impersonated).toBe(false);

  fireEvent.changeText(screen.getByLabelText('User ID'), 'other');

  expect(screen.queryByText(/unable to impersonate/)).toBeNull();
});

test('an answer that comes after the device changed hands starts nothing', async () => {
  // The answer is a function that runs when the request comes in, so the user changes between
  // question and answer.
  fakeServer.answer(LOOKUP, () => {
    ssoActions.signOutSuccess();
    ssoActions.signInSuccess(aUser());
    return { data: { getAssociateById: jane } };
  });
  await openAs();
  await start();

  expect(state().user).toMatchObject({ data: aUser(), impersonated: false });
  expect(fakeDevice.storage.size).toBe(0);
});

test('leaving after the own session has ended signs out', async () => {
  await openAs();
  await start();
  // With no session of their own left, there is nobody to go back to, and the user becomes null.
  fakeSignOn.user = undefined;

  await exit();

  expect(getUser(state())).toBeNull();
});

test('location checks are on again after a sign-out, and off again when the impersonation is restored', async () => {
  await openAs();
  // The switch stands on at first, so this press disables the checks.
  await press('Allow geo validation on clocking');
  await start();
  screen.unmount();

  ssoActions.signOutSuccess();
  expect(ClockAppSelectors.getGeoValidationDisabled(state())).toBe(false);

  // The sign-out leaves the stored impersonation in place, so the restore brings back the
  // associate and the disabled checks with it.
  expect(await restoreImpersonation()).toBe('restored');
  expect(getUser(state())?.userId).toBe('jdoe.s01234');
  expect(ClockAppSelectors.getGeoValidationDisabled(state())).toBe(true);
});

test('location checks are on again for someone who takes over without a sign-out', async () => {
  await openAs();
  await press('Allow geo validation on clocking');
  await start();

  // No sign-out comes between, so the change of user alone has to reset the setting.
  await act(async () => ssoActions.signInSuccess(aUser()));

  expect(ClockAppSelectors.getGeoValidationDisabled(state())).toBe(false);
});

test('the next support user on the device is never taken for the one who signed out while impersonating', async () => {
  await openAs();
  await start();
  act(() => signInAs({ ...support, userId: 'tlee' }));
  const signedIn = new Set<string | undefined>();
  // Every state on the way is recorded, since a wrong original user could show briefly and be gone
  // by the end.
  const stopWatching = getStore().subscribe(() => signedIn.add(getOriginalUserId(state())));

  await start();
  stopWatching();

  // This proves that the watcher saw something; with an empty set the next check would pass for no
  // reason.
  expect(signedIn).toContain('tlee');
  expect(signedIn).not.toContain('sortiz');
});

test.each(['', '{broken', '{"impersonator":null}'])(
  'nothing is restored beside the impersonator entry %p',
  async entry => {
    // The associate's record is whole in each case. Without a usable impersonator there would be
    // no own view to return to, so nobody is signed in.
    fakeDevice.storage.set('impersonation', JSON.stringify(aUser()));
    fakeDevice.storage.set('impersonation-reducer', entry);

    expect(await restoreImpersonation()).toBe('incomplete');
    expect(getUser(state())).toBeNull();
  },
);
