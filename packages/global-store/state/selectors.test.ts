/*
 * Drives the real store by its actions and checks the selectors and the name helpers on the
 * resulting state. All tests share one store, so what sign-out does not reset, such as the site's
 * configuration, stays for the tests that follow.
 */
import {
  type GlobalState,
  getIsClockedIn,
  getOriginalSite,
  getPasscodeKey,
  getShouldPromptForSite,
  getStore,
  getUserSite,
  getUserSiteWithDc,
  type SSOUser,
  ssoActions,
  storeConfigActions,
  UserUtils,
} from '..';

const { getState } = getStore();

afterEach(() => void ssoActions.signOutSuccess());

// In the second row the domain matches in lower case, so '6094' counts and the store number is not
// looked at. In the third 'NOT_FOUND' is returned as the site, but is not a valid one, so the
// number is asked for. A pre-hire has no site and is still not asked.
test.each<[SSOUser, string | undefined, boolean]>([
  [{ domain: 'store', siteId: '100', workingSite: '6094' }, '100', false],
  [{ domain: 'Distribution Center', siteId: 'NOT_FOUND', workingSite: '6094' }, '6094', false],
  [{ domain: 'store', siteId: 'NOT_FOUND' }, 'NOT_FOUND', true],
  [{ userType: 'pre_hire' }, undefined, false],
])('%j works at %s and is asked for a store number: %s', (user, site, asked) => {
  ssoActions.signInSuccess(user);
  expect([getUserSite(getState()), getShouldPromptForSite(getState())]).toEqual([site, asked]);
});

test('the domain "dc" has a working site only for those who ask by that rule', () => {
  ssoActions.signInSuccess({ domain: 'DC', siteId: '100', workingSite: '6094' });
  expect([getUserSite(getState()), getUserSiteWithDc(getState())]).toEqual(['100', '6094']);
});

test("while impersonating, the PIN and the site stay the support user's", () => {
  ssoActions.startImpersonation({ userId: 'viewed', siteId: '100' });
  const impersonation = { impersonator: { userId: 'support', siteId: '9000' }, impersonatee: null };
  // Laid over the state by hand, because `startImpersonation` fills only the `user` slice.
  const state: GlobalState = { ...getState(), impersonation };

  expect([getPasscodeKey(state), getOriginalSite(state), getUserSite(state)]).toEqual([
    'support_passcode',
    '9000',
    '100',
  ]);
});

test("sign-out forgets the person, the token and the clock status, and keeps the store's configuration", () => {
  ssoActions.signInSuccess({ userId: 'ana' });
  ssoActions.tokenRefreshSuccess({ accessToken: 'secret', lastRefreshTime: 1 });
  ssoActions.clockCheckSuccess({ clockStatus: '2' });
  storeConfigActions.storeConfigSuccess({ country: 'US' });
  expect(getIsClockedIn(getState())).toBe(false);

  ssoActions.signOutSuccess();

  const { user, auth, site } = getState();
  expect([user.data, auth.data, site.data]).toEqual([null, null, { country: 'US' }]);
  // Without data the status is undefined, which is not '2'.
  expect(getIsClockedIn(getState())).toBe(true);
});

// Expected are the full name, the first name and the initials. 'NOT_FOUND' is no full name, so the
// two parts are joined instead.
test.each<[SSOUser | null, string[]]>([
  [{ preferredFullName: 'ANA O’NEIL-REYES - areyes.s00100' }, ['Ana O’Neil-Reyes', 'Ana', 'AO']],
  [
    { preferredFullName: 'NOT_FOUND', preferredFirstName: 'Jo', preferredLastName: 'de la Cruz' },
    ['Jo de la Cruz', 'Jo', 'JC'],
  ],
  [{ displayName: 'Madison' }, ['Madison', '', 'M']],
  [null, ['', '', '']],
])('%j is shown as %j', (user, shown) => {
  const { getNameFromUser, getFirstNameFromUser, getInitialsFromUser } = UserUtils;
  expect([getNameFromUser(user), getFirstNameFromUser(user), getInitialsFromUser(user)]).toEqual(shown);
});
