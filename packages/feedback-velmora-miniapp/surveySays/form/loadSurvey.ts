import * as Events from '../../services/events';
import { reported } from '../../services/reporting';
import { getSurveySaysSurvey } from '../surveySaysApi';
import { surveySaysMapper } from './survey';

/** A survey that arrives but cannot be shown is logged as a failure too. */
export async function loadSurvey(surveyId: string, hiddenAnswers?: string) {
  if (!surveyId) throw new Error('Survey id cannot be empty');
  const survey = getSurveySaysSurvey(surveyId).then(record => surveySaysMapper(record, hiddenAnswers));
  return reported(survey, {
    success: Events.GET_SURVEY_SAYS_SURVEY_SUCCESS,
    failure: Events.GET_SURVEY_SAYS_SURVEY_FAILURE,
    fields: { surveyId },
  });
}
