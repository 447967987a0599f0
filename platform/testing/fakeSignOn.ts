import { announce } from '../signOn/events';
import { askForSite, withdrawSitePrompt } from '../signOn/sitePrompt';
import type { SingleSignOn, SSOUser } from '../signOn/types';

export { ssoEventEmitter } from '../signOn/events';
export { sitePrompt } from '../signOn/sitePrompt';

export const aUser = (fields: SSOUser = {}): SSOUser => ({
  userId: 'areyes.s00100',
  emailId: 'areyes@korvani.example',
  qin: '210000101',
  siteId: '100',
  countryCode: 'US',
  domain: 'store',
  userType: 'ASSOCIATE',
  employeeType: 'H',
  displayName: 'Ana Reyes',
  ...fields,
});

const factorySettings = () => ({
  /** Whose session the device holds. Set it to play a launch with a remembered user. */
  user: undefined as SSOUser | undefined,
  /** Who signs in when the app opens the provider's page. Without one, the page stays open. */
  userAtProvider: undefined as SSOUser | undefined,
  /** Typed at once when the app asks for a store number. Without one, the question stays open. */
  storeNumber: undefined as string | number | undefined,
  /** Somebody has signed in in another tab of the browser. */
  heldByOtherTab: false,
});

/** The sign-on of a unit test. The token is "token-of-" and the user's id. */
export const fakeSignOn = {
  ...factorySettings(),
  announce,

  signIn(user = aUser()) {
    fakeSignOn.user = user;
    announce({ ...user, action: 'ssoAuthSuccess' });
  },

  signOut() {
    fakeSignOn.user = undefined;
    withdrawSitePrompt();
    announce({ action: 'ssoUserSignedOut' });
  },

  reset() {
    Object.assign(fakeSignOn, factorySettings());
  },
};

export const isHeldByOtherTab = async () => fakeSignOn.heldByOtherTab;

async function getUser() {
  if (!fakeSignOn.user) throw new Error('No user signed in');
  return fakeSignOn.user;
}

async function signIn() {
  if (fakeSignOn.userAtProvider) fakeSignOn.signIn(fakeSignOn.userAtProvider);
}

export const KVSingleSignOn: SingleSignOn = {
  getUser,
  signIn,
  preHireSignIn: signIn,
  signOut: async () => fakeSignOn.signOut(),
  getFreshAccessToken: () => getUser().then(user => `token-of-${user.userId ?? user.emailId}`),
  async setEnv() {},
  async setRedirectUri() {},
  setShouldSupportPreHireAuthentication() {},
  promptUserForSite: async () => fakeSignOn.storeNumber ?? askForSite(),
};
