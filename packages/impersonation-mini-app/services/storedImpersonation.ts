import type { ImpersonationState, SSOUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { storage } from '@velmora/platform/storage';
import { APP_NAME, IMPERSONATION_REDUCER } from '../constants';
import { logger } from './reporting';

export interface ImpersonationSession extends ImpersonationState {
  readonly isGeoValidationDisabled?: boolean;
}

// Not `storedJson`: a corrupt entry is reported, since it decides who the app takes its user for.
const readJson = async <Value>(key: string): Promise<Value | null> =>
  JSON.parse((await storage.getItem(key)) || 'null');

export const readImpersonatedUser = () => readJson<SSOUser>(APP_NAME);

/** Nothing, unless the entry says who the impersonator is. */
export async function readSession() {
  try {
    const session = await readJson<ImpersonationSession>(IMPERSONATION_REDUCER);
    return session?.impersonator?.userId ? session : undefined;
  } catch (error) {
    logger.error('error while parsing local storage impersonationReducer data in case of impersonation', {
      message: errorMessage(error),
    });
    return undefined;
  }
}

// The user's entry is written last and removed first: it never stands without the impersonator's.
export async function storeImpersonation(user: SSOUser, session: ImpersonationSession) {
  await storage.setItem(IMPERSONATION_REDUCER, JSON.stringify(session));
  await storage.setItem(APP_NAME, JSON.stringify(user));
}

export async function clearImpersonation() {
  await storage.removeItem(APP_NAME);
  await storage.removeItem(IMPERSONATION_REDUCER);
}
