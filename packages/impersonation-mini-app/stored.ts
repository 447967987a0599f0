// The entry point of the start-up: it loads the rest of the package only when there is something to restore.
import { errorMessage } from '@velmora/logger';
import { logger } from './services/reporting';
import { readImpersonatedUser, readSession } from './services/storedImpersonation';

export { clearImpersonation } from './services/storedImpersonation';

/**
 * Puts back the impersonation that was running when the app last ended. "incomplete" means that the device
 * no longer knows who was really signed in; nothing is restored then.
 */
export async function restoreImpersonation(): Promise<'none' | 'restored' | 'incomplete'> {
  const record = await readImpersonatedUser();
  if (!record) return 'none';
  const session = await readSession();
  if (!session) return 'incomplete';

  const { clockStatus, ...user } = record;
  const { announceImpersonation } = await import('./workflows/announceImpersonation');
  announceImpersonation(user, clockStatus, session);
  return 'restored';
}

export async function checkImpersonationEnabled() {
  try {
    return (await restoreImpersonation()) === 'restored';
  } catch (error) {
    logger.error('error while starting impersonation', { message: errorMessage(error) });
    return false;
  }
}
