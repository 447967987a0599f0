import { signOutForSure } from '@velmora/sso-connector';

/** The app's host screen, over which the sign-on component shows its own. */
export const activityName = 'MainActivity';

export const signOut = () => signOutForSure(activityName);
