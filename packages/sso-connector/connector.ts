import { ssoActions } from '@velmora/global-store';
import { KVSingleSignOn, type SSOEnvironment, type SSOUser } from '@velmora/platform/signOn';
import { getFreshAccessToken } from './accessToken';
import { initPingFedAuthEventHandlers, needNotClock, reportClockStatus } from './eventHandlers';

/** The outcome arrives as an action, never as a failure of the call. */
async function whileSigningIn(step: () => Promise<unknown>) {
  ssoActions.signInProgress();
  await step().catch(ssoActions.signInError);
}

async function announceUser() {
  const user = await KVSingleSignOn.getUser();
  ssoActions.signInSuccess(user);
  // For others the status has aged since the sign-in, and the time clock asks for a new one.
  if (needNotClock(user)) reportClockStatus(user);
}

/** Every call installs one more set of event handlers: use `connectedSSO`. */
export function connectPingFedSSO() {
  initPingFedAuthEventHandlers();
  return {
    getUser: () => whileSigningIn(announceUser),
    signIn: (hostScreen: string) => whileSigningIn(() => KVSingleSignOn.signIn(hostScreen)),
    preHireSignIn: (hostScreen: string) => whileSigningIn(() => KVSingleSignOn.preHireSignIn(hostScreen)),

    async signOut(hostScreen: string, everywhere: boolean) {
      ssoActions.signOutProgress();
      await KVSingleSignOn.signOut(hostScreen, everywhere).then(
        ssoActions.signOutSuccess,
        ssoActions.signOutError,
      );
    },

    getFreshAccessToken,
    setEnv: (environment: SSOEnvironment) => KVSingleSignOn.setEnv(environment),
    setRedirectUri: (uri: string) => KVSingleSignOn.setRedirectUri(uri),
    setShouldSupportPreHireAuthentication: (supported: boolean) =>
      KVSingleSignOn.setShouldSupportPreHireAuthentication(supported),

    async promptUserForSite(user: SSOUser | null) {
      const siteId = String(await KVSingleSignOn.promptUserForSite());
      ssoActions.signInSuccess({ ...user, siteId });
      return siteId;
    },
  };
}

export type SSOConnector = ReturnType<typeof connectPingFedSSO>;

/** The app's one connector. */
export const connectedSSO = connectPingFedSSO();
