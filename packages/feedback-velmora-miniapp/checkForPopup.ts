import { addSagas, getStore, rememberUser } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { getLanguage } from '@velmora/texts';
import { rootSaga } from './appSurvey/checkPendingSurveys';
import type { BreadCrumbs } from './routes';
import { PENDING_SURVEY_SAGA_FUNCTION_CALLED, SURVEYSAYS_DIALOG_OPENED } from './services/events';
import { getFeedbackProps } from './services/feedbackProps';
import { logInfo, track } from './services/reporting';
import { AppConfigSelectors } from './state/appConfigSelectors';
import { getFeedbackConfig } from './state/config';
import { SurveyActions } from './state/pendingSurveys';
import { checkAvailableOpinaraSurvey, resetPoppedUpSurveys } from './surveySays/offer/availableSurvey';
import { filterPoppedUpSurvey, recordPopup } from './surveySays/offer/popupRecords';

addSagas(rootSaga);

/**
 * Offers the first open survey that has not popped up yet. The app's own survey comes once those are taken.
 * Nothing pops up over another screen that the user has opened meanwhile, perhaps to clock out: it waits for the next
 * check.
 */
export async function checkForPopup(isStillHere: () => boolean, breadCrumbs?: BreadCrumbs) {
  logInfo(PENDING_SURVEY_SAGA_FUNCTION_CALLED);
  const { dispatch, getState } = getStore();
  const isSameUser = rememberUser();
  const config = getFeedbackConfig(getState());

  function checkAppSurvey() {
    if (!config.enableAppInitiatedSurveys) return;
    const feedbackProps = getFeedbackProps(getState(), getLanguage());
    dispatch(SurveyActions.checkSurvey(feedbackProps.environment, 'ASUS', feedbackProps, breadCrumbs));
  }

  if (!config.enableSurveySaysSurveys) return checkAppSurvey();

  const surveys = AppConfigSelectors.getOpinaraSurveys(true)(getState());
  const candidates = await filterPoppedUpSurvey(surveys);
  void resetPoppedUpSurveys(surveys);
  const found = await checkAvailableOpinaraSurvey(candidates, config.enableJobCodeTargeting);
  if (!found || !isSameUser() || !isStillHere()) return;
  if (found.status === 'TAKEN') return checkAppSurvey();

  track(SURVEYSAYS_DIALOG_OPENED, { surveyId: found.surveyId });
  navigate('SurveySaysDialog', { status: 'NEW', surveyId: found.surveyId });
  await recordPopup(found.surveyId);
}
