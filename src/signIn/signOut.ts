import { finishSendings } from '@velmora/global-store/outbox';
import { signOutForSure } from '@velmora/sso-connector';

/** The app's host screen, over which the sign-on component shows its own. */
export const activityName = 'MainActivity';

/** For whoever must not stay in. What they have sent may be lost by it. */
export const signOutAtOnce = () => signOutForSure(activityName);

/** For a person who asks for it. False when the session goes on, also because they stay after all. */
export const signOut = async () => (await finishSendings()) && (await signOutAtOnce());
