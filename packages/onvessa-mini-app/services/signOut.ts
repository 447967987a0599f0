import { signOutForSure } from '@velmora/sso-connector';
import { logger } from './reporting';
import { endSession } from './session';

export function candidateLogout() {
  logger.info('candidate logging out', {});
  endSession();
  void signOutForSure('MAIN_ACTIVITY');
}
