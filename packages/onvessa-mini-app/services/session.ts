import { getStore } from '@velmora/global-store';
import { CandidateActions } from '../state/candidate';
import { removeRefreshToken } from './refreshToken';

/** One candidate's time with the onboarding service. Whatever waited asks `isCurrent` before it goes on. */
export interface Session {
  readonly emailId?: string;
  token?: string;
  refreshing?: Promise<void>;
  /** Removed when the session ends. */
  readonly subscriptions: { remove(): void }[];
}

let current: Session | undefined;

export const getSession = () => current;
export const isCurrent = (session?: Session): session is Session => !!session && session === current;

/** Leaves nothing of the candidate on the device: no token, no record, no claim on pushes. */
export function endSession() {
  const ended = current;
  current = undefined;
  void removeRefreshToken();
  if (!ended) return;
  for (const subscription of ended.subscriptions) subscription.remove();
  getStore().dispatch(CandidateActions.candidateReset());
}

export function beginSession(emailId?: string): Session {
  endSession();
  current = { emailId, subscriptions: [] };
  return current;
}
