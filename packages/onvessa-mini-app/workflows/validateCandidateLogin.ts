import { type FunctionAction, hasValidValue, type SSOUser, ssoActions } from '@velmora/global-store';
import { describeFailure, errorMessage } from '@velmora/logger';
import { alerts } from '@velmora/platform/alerts';
import { changeLanguage } from '@velmora/texts';
import { logger } from '../services/reporting';
import { beginSession, isCurrent } from '../services/session';
import { candidateLogout } from '../services/signOut';
import { VelmoraApi } from '../services/VelmoraApi';
import { CandidateActions, ENGLISH } from '../state/candidate';
import { t } from '../texts';
import { addNotificationListener } from './notifications';

/** Logs the signed-in candidate in to the onboarding service and loads their record, or signs them out. */
export const validateCandidateLogin =
  (user: SSOUser): FunctionAction<Promise<void>> =>
  async dispatch => {
    const session = beginSession(user.emailId);
    dispatch(CandidateActions.candidateRequest());
    try {
      const applicantId = [user.employeeId, user.employeeID].find(hasValidValue);
      const candidateId = await VelmoraApi.validateCandidateLogin(session, applicantId);
      const candidate = await VelmoraApi.getCandidateByID(session, candidateId);
      if (candidate.message === 'Not Found') throw new Error(candidate.message);
      if (!isCurrent(session)) return;
      await changeLanguage(candidate.preferredLanguage === ENGLISH ? 'en-US' : 'es-MX');
      if (!isCurrent(session)) return;

      if (candidate.siteId) {
        // This makes the shell load the store's name and address.
        ssoActions.signInProgress();
        ssoActions.signInSuccess({ ...user, siteId: String(candidate.siteId) });
      }
      addNotificationListener(session);
      dispatch(CandidateActions.candidateSuccess(candidate));
    } catch (error) {
      if (!isCurrent(session)) return;
      logger.error('candidate Failure', { ...describeFailure(error), originalError: errorMessage(error) });
      dispatch(CandidateActions.candidateFailure(errorMessage(error)));
      alerts.alert('', t('common.signInFailed'));
      candidateLogout();
    }
  };
