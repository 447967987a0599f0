import { type FunctionAction, getIsImpersonated, getUser, ssoActions } from '@velmora/global-store';
import { finishSendings } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { navigate } from '@velmora/shared-navigation';
import { connectedSSO } from '@velmora/sso-connector';
import { ClockAppActions, PunchActions } from '@velmora/time-clock-mini-app/data';
import { logEvent, logger } from '../services/reporting';
import { clearImpersonation } from '../services/storedImpersonation';
import { setImpersonateeData, setImpersonatorData } from '../state/impersonation';

const UNDETERMINED = '9';

export const exitImpersonation =
  (domain: string): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (!(await finishSendings('otherView'))) return;
      // A disk that is full refuses even this. Then the next launch brings the view back, which can be left again.
      await clearImpersonation().catch(error =>
        logger.error('The impersonation could not be removed', { message: errorMessage(error) }),
      );
      // A sign-out got there first: what follows would be done to the next person.
      if (!getIsImpersonated(getState())) return;
      logEvent('impersonation_stopped', getUser(getState())?.employeeType, domain);
      logger.debug('impersonation data successfully removed from localStorage', {});

      ssoActions.clockCheckSuccess({ clockStatus: UNDETERMINED });
      dispatch(ClockAppActions.setDisableGeoValidation(false));
      dispatch(PunchActions.setLastPunchType(null, null));
      dispatch(PunchActions.setLastPunchTime(null));

      await connectedSSO.getUser();
      // The support user's own session is over, so there is nobody to go back to.
      if (getIsImpersonated(getState())) return await connectedSSO.signOut('MainActivity', false);

      dispatch(setImpersonateeData(null));
      dispatch(setImpersonatorData(null));
      navigate('home');
    } catch (error) {
      logger.error('error while exiting from impersonation mode', { message: errorMessage(error) });
    }
  };
