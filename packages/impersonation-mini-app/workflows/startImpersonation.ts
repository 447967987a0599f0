import { type FunctionAction, getUser, getUserId, type SSOUser } from '@velmora/global-store';
import { finishSendings } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { navigate } from '@velmora/shared-navigation';
import { ClockAppSelectors, PunchActions, type PunchType } from '@velmora/time-clock-mini-app/data';
import { DOMAINS } from '../constants';
import { fetchAssociate } from '../services/associateLookup';
import { logEvent, logger } from '../services/reporting';
import { clearImpersonation, storeImpersonation } from '../services/storedImpersonation';
import { transformImpersonateeData } from '../services/transformImpersonateeData';
import { announceImpersonation } from './announceImpersonation';

export interface Target {
  readonly userId: string;
  readonly siteId: string;
  readonly domain: string;
}

/** In the directory a store associate's id ends in the site: "jdoe.s01234". */
const directoryId = ({ userId, siteId, domain }: Target) =>
  domain === DOMAINS.store && !userId.includes('.') ? `${userId}.s0${siteId}` : userId;

const asPunchType = (type: string | number) => String(type).padStart(2, '0') as PunchType;

function reportStart({ division, employeeType, siteId }: SSOUser, user: SSOUser) {
  logger.debug('impersonation success', {
    division,
    employeeType,
    siteId,
    impersonatee_division: user.division,
    impersonatee_employeeType: user.employeeType,
    impersonatee_siteId: user.siteId,
  });
  logEvent('impersonation_selected', user.employeeType, user.domain);
}

/** False when it could not begin. Whoever rather stays with what has not arrived has not failed. */
export const startImpersonation =
  (target: Target): FunctionAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const impersonator = getUser(getState());
    const stillSignedIn = () => getUserId(getState()) === impersonator?.userId;
    try {
      const associate = await fetchAssociate(directoryId(target));
      if (!associate?.qin || !impersonator || !stillSignedIn()) {
        logger.debug('mervane did not respond with impersonated user data', {});
        return false;
      }

      if (!(await finishSendings('otherView'))) return true;
      const user = {
        ...transformImpersonateeData(impersonator, associate),
        domain: target.domain,
        siteId: target.siteId,
      };
      const isGeoValidationDisabled = ClockAppSelectors.getGeoValidationDisabled(getState());
      const session = { impersonator, impersonatee: { token: '' }, isGeoValidationDisabled };
      await storeImpersonation(user, session);
      if (!stillSignedIn()) {
        await clearImpersonation();
        return false;
      }

      reportStart(impersonator, user);
      announceImpersonation(user, user.clockStatus, session);
      const lastPunchType = associate.punch?.lastPunchType;
      if (lastPunchType) dispatch(PunchActions.setLastPunchType(asPunchType(lastPunchType), 'MervaneApi'));
      navigate('home');
      return true;
    } catch (error) {
      logger.error('error while fetching impersonated user info from mervane', {
        message: errorMessage(error),
      });
      return false;
    }
  };
