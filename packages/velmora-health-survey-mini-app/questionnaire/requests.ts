/*
 * Fetches the questionnaire for the user's store, and posts the answers to it. Both requests build
 * their address from the user and environment in the global store. Posting also puts the scored
 * summary into the health slice, where the summary page finds it, so the caller needs only to know
 * whether the promise resolved.
 */
import { type FunctionAction, forCurrentUser, type GlobalState, getUser } from '@velmora/global-store';
import { entriesOf, path, recordOf } from '@velmora/platform/http';
import { getENV, getSiteFromRedux, httpClient, version1Url } from '../services/client';
import { sendAnswers } from '../services/sendAnswers';
import { logSubmission } from '../services/TelemetryClient';
import { getRiskAssessment, setRiskAssessmentAction } from '../state/assessment';
import type { RiskAssessmentSummary } from '../state/types';
import { t } from '../texts';
import type { Answers, Questionnaire } from './rules';

/** The store has no questionnaire. */
export const NO_SURVEY = 'NO_SURVEY';

/**
 * Throws before any request is made if the user is incomplete. The id is required here although it
 * is not part of the address.
 */
function locationUrl(state: GlobalState) {
  const storeNumber = getSiteFromRedux(getUser(state));
  if (!storeNumber || !getUser(state)?.qin) throw new Error('The user has no store number or no id');
  return version1Url(getENV(state)) + path`/locations/${storeNumber}`;
}

export const getSurvey =
  (language: string): FunctionAction<Promise<Questionnaire | typeof NO_SURVEY>> =>
  async (_, getState) => {
    // Only Spanish is asked for by name; for any other language the parameter is left out.
    const params = language === 'es' ? { language: 'es_us' } : undefined;
    const url = `${locationUrl(getState())}/questionnaires`;
    const survey = recordOf((await httpClient.get<Questionnaire | undefined>(url, { params })).data);
    if (!survey) return NO_SURVEY;
    // A questionnaire without a sequence would show no questions at all, so it counts as a failed
    // load, unlike NO_SURVEY, which is an ordinary result.
    if (!entriesOf(survey.sequence).length) throw new Error('The questionnaire has no questions');
    // The rules spread both lists, so they must be arrays even if the service left one out.
    return {
      ...survey,
      baseQuestions: entriesOf(survey.baseQuestions),
      followupQuestions: entriesOf(survey.followupQuestions),
    };
  };

/** Has the answers scored, and keeps the result. Answers to questions that are hidden again go along. */
export const postSurvey = (questionnaireId: string, answers: Answers, tellHere: (text: string) => void) =>
  forCurrentUser(async (dispatch, getState) => {
    const user = getUser(getState());
    // The map becomes a list with its keys untouched: 7 => ["yes"] gives { id: 7, values: ["yes"]
    // }, where an object would have turned the 7 into text. The associate comes from the
    // assessment loaded before and is undefined if there was none.
    const data = {
      associate: getRiskAssessment(getState()).associate,
      storeNumber: getSiteFromRedux(user),
      questionnaireId,
      questions: Array.from(answers, ([id, values]) => ({ id, values })),
      division: user?.division || '1',
      country: 'US',
      source: 'VA@DU',
    };
    try {
      // Rejects unless the answers arrived, so neither the success event nor the new summary can
      // follow a failed delivery.
      const answer = await sendAnswers(
        async () =>
          httpClient.post<RiskAssessmentSummary>(`${locationUrl(getState())}/riskassessments`, { data }),
        t('covidQuestionnaire.error_submitting_survey'),
        tellHere,
      );
      const summary = recordOf(answer.data);
      logSubmission('SurveySubmitted', user, {
        riskLevel: String(summary?.lastAssessment?.riskLevel),
      });
      dispatch(setRiskAssessmentAction(summary));
    } catch (error) {
      logSubmission('SurveySubmitError', user);
      // Thrown on after logging, because the form learns of the failure only from the rejection.
      throw error;
    }
  });
