import { announce } from '../push/events';
import type { PelkoProfile, PushPlatform } from '../push/types';

export { PelkoPushEvents } from '../push/events';

const factorySettings = () => ({
  /** Whose messages the device gets. */
  registered: undefined as { profile: PelkoProfile; optIn: boolean } | undefined,
  authToken: undefined as string | undefined,
  /** Runs before each registration takes effect: it may wait or throw. */
  beforeRegistering: (): unknown => undefined,
});

/** The push platform of a unit test. */
export const fakePush = {
  ...factorySettings(),

  /** Hands the app a message of one of the three kinds. */
  deliver: announce,

  reset() {
    Object.assign(fakePush, factorySettings());
  },
};

async function setAuthToken(token: string) {
  fakePush.authToken = token;
}

export const Pelko: PushPlatform = {
  charge: ({ authToken }) => setAuthToken(authToken),
  setAuthToken,
  async register(profile, optIn = true) {
    await fakePush.beforeRegistering();
    fakePush.registered = { profile, optIn };
    return { ...profile, profileId: `profile-of-${profile.userId}` };
  },
  async unregister() {
    fakePush.registered = undefined;
  },
  async cancelNotifications() {},
  async registerForRemoteNotifications() {},
};
