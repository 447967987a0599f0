import { signOutForSure } from '@velmora/sso-connector';
import { Activity } from '../enumerations';
import { logger } from './reporting';
import { endSession } from './session';

export function candidateLogout() {
  logger.info('candidate logging out', {});
  endSession();
  void signOutForSure(Activity.MAIN_ACTIVITY);
}
