/*
 * Runs the check for a pending app survey as a saga. A `checkSurvey` action fetches the list,
 * stores it and opens the dialog if the store then offers a survey; an error ends in
 * `checkSurveyFailure`.
 */
import { whileSameUser } from '@velmora/global-store';
import { call, put, select, takeLatest } from '@velmora/global-store/effects';
import { navigate } from '@velmora/shared-navigation';
import { rememberScreen } from '../services/rememberScreen';
import { SurveyActions, SurveySelectors } from '../state/pendingSurveys';
import { getPendingSurveys } from './appSurveyApi';

/** Opens the feedback dialog when the service holds a survey that the user has not seen, unless they have moved on. */
function* checkPendingSurveys(action: ReturnType<typeof SurveyActions.checkSurvey>) {
  const { apiUri, surveyType, feedbackProps, feedbackMiniAppReferrerBreadCrumbs } = action;
  // Has to be taken before the request, so that the answer can be weighed against the screen the
  // user was on when the check began.
  const isStillHere = rememberScreen();
  try {
    const surveys = yield* call(getPendingSurveys, apiUri, surveyType, feedbackProps);
    if (!surveys.length) return;
    yield* put(SurveyActions.checkSurveySuccess(surveys));
    // Selected only after the `put`, since the offer comes from the stored list.
    if ((yield* select(SurveySelectors.getOfferedSurvey)) && isStillHere())
      navigate('FeedbackDialogScreen', { feedbackMiniAppReferrerBreadCrumbs });
  } catch (error) {
    yield* put(SurveyActions.checkSurveyFailure(error));
  }
}

export function* rootSaga() {
  // `takeLatest` cancels a check that is still running when a new one starts.
  yield* takeLatest(SurveyActions.checkSurvey, whileSameUser(checkPendingSurveys));
}
