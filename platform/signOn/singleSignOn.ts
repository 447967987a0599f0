import { uuid } from '../random';
import { setting } from '../settings';
import { getFreshAccessToken, renewIfDue, requireSession } from './accessToken';
import { announce } from './events';
import { discoverEndpoints } from './provider';
import { endSession, followOtherTabs, readSession, startSession, updateSession } from './session';
import { openSignInWindow } from './signInWindow';
import { askForSite } from './sitePrompt';
import type { SignInWindow, SingleSignOn, SSOEnvironment } from './types';

// A launch that restores an impersonation sets none of these, and must still be able to sign the next person in.
let environment: SSOEnvironment | undefined;
let redirectUri = `${setting('urlScheme', 'velmora')}://SSOLogin`;
let candidatesSupported = true;

/** The window of the latest press. An earlier sign-in gives way to it without a word. */
let latestWindow: SignInWindow | undefined;

async function signInThrough(window: SignInWindow, asCandidate: boolean) {
  const [endpoints, { beginAuthorization }] = await Promise.all([discoverEndpoints(), import('./authorize')]);
  if (window !== latestWindow) return;
  const authorization = beginAuthorization(endpoints, window.redirectUri, asCandidate);
  const returnUrl = await window.show(authorization.url);
  window.close();
  // Worded so that the app takes it for "nobody signed in" and stays on its sign-in screen.
  if (!returnUrl) throw new Error('No user signed in: the sign-in window was closed');

  try {
    const { user, tokens } = await authorization.complete(returnUrl);
    if (window === latestWindow) await startSession({ id: uuid(), user, tokens, endpoints, environment });
  } catch (error) {
    if (window === latestWindow)
      announce({ action: 'ssoErrorMessage', error, stacktrace: (error as Error).stack });
  }
}

async function signIn(asCandidate: boolean) {
  if (asCandidate && !candidatesSupported) throw new Error('Candidate sign-in is switched off');
  latestWindow?.close();
  const window = openSignInWindow(redirectUri);
  latestWindow = window;
  try {
    await signInThrough(window, asCandidate);
  } catch (error) {
    window.close();
    if (window === latestWindow) throw error;
  }
}

export const KVSingleSignOn: SingleSignOn = {
  async getUser() {
    // A session that cannot be read back is of no use: the person signs in anew, which replaces it.
    await readSession().catch(error => Promise.reject(new Error(`Get user failed: ${error?.name}`)));
    await followOtherTabs();
    const session = await requireSession();
    renewIfDue(session);
    return session.user;
  },

  signIn: () => signIn(false),
  preHireSignIn: () => signIn(true),
  signOut: () => endSession(),
  getFreshAccessToken,

  async setEnv(chosen) {
    environment = chosen;
    const session = await readSession().catch(() => null);
    if (session?.environment && session.environment !== chosen) await endSession(session.id);
  },

  async setRedirectUri(uri) {
    redirectUri = uri;
  },

  setShouldSupportPreHireAuthentication(supported) {
    candidatesSupported = supported;
  },

  async promptUserForSite() {
    const asked = await requireSession();
    const siteId = await askForSite();
    // Perhaps a newer session, but only of the same person.
    const { id, user } = await requireSession();
    if (user.userId !== asked.user.userId) throw new Error('No user signed in');
    // Asked once a sign-in, not at every launch.
    if (!Number(user.siteId)) await updateSession(id, { user: { ...user, siteId } });
    // The caller announces this person anew, which would bring them back after a sign-out.
    if ((await readSession())?.id !== id) throw new Error('No user signed in');
    return siteId;
  },
};
