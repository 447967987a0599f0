/*
 * Answers whether somebody is signed in: either id of the user is enough, and a failed check
 * counts as nobody.
 */
import { errorMessage } from '@velmora/logger';
import { KVSingleSignOn } from '@velmora/platform/signOn';

/** Asks the sign-on module itself, and dispatches nothing. */
export async function isUserAvailable() {
  try {
    const user = await KVSingleSignOn.getUser();
    return !!(user?.userId || user?.emailId);
  } catch (error) {
    if (!/no user signed in/i.test(errorMessage(error))) console.warn('error while checking for user', error);
    return false;
  }
}
