/*
 * Makes the HTTP calls of the app survey: fetching a survey, listing the pending ones,
 * acknowledging one and submitting the answers. Every call passes through `reported` with one
 * event for success and one for failure. Fetched surveys are checked and sorted first, so callers
 * can rely on an id and at least one question.
 */
import { entriesOf, path } from '@velmora/platform/http';
import { client, expectStatus } from '../services/client';
import * as Events from '../services/events';
import type { FeedbackProps } from '../services/feedbackProps';
import { reported } from '../services/reporting';
import type { PendingSurvey } from '../state/pendingSurveys';
import type { FeedbackSurvey, SurveyResponse } from './survey';

async function fetchSurvey(url: string): Promise<FeedbackSurvey> {
  const { data } = await client.get<FeedbackSurvey | undefined>(url);
  // The `map` makes a new array, so the sort in place leaves the received data alone. Questions
  // numbered 2 and 1 come out as 1 and 2.
  const questions = entriesOf(data?.questions)
    .map(question => ({ ...question, translations: entriesOf(question.translations) }))
    .sort((a, b) => a.number - b.number);
  // Throwing makes an unusable answer count as a failure in the reported events too, and callers
  // never get a survey without questions.
  if (!data?.id || !questions.length) throw new Error('The answer holds no survey');
  return { id: data.id, questions };
}

/** The app's current satisfaction survey. The service calls that kind "ASUS". */
export const getAsusSurvey = ({ environment, appId }: FeedbackProps) =>
  reported(fetchSurvey(environment + path`/feedback/api/v2/products/${appId}/asussurvey`), {
    success: Events.GET_ASUS_SURVEY_SUCCESS,
    failure: Events.GET_ASUS_SURVEY_FAILURE,
    fields: { appId },
  });

/**
 * `path` escapes what is put into it, so an id stays one segment of the address: `a/b?c` becomes
 * `a%2Fb%3Fc`. The environment is joined outside the template because its own slashes must
 * survive.
 */
export const getSurveyById = ({ environment, appId }: FeedbackProps, surveyId: string) =>
  reported(fetchSurvey(environment + path`/feedback/api/v2/surveys/${surveyId}`), {
    success: Events.GET_SURVEY_SUCCESS,
    failure: Events.GET_SURVEY_FAILURE,
    fields: { appId, surveyId },
  });

export function getPendingSurveys(base: string, surveyType: string, props: FeedbackProps) {
  const { appId, userId, storeNumber, countryCode, languageCode, version } = props;
  const request = client
    .get<{ surveys?: PendingSurvey[] }>(base + path`/feedback/api/v2/user/${userId}/pendingsurveys`, {
      params: {
        productId: appId,
        storeNbr: storeNumber,
        countryCd: countryCode,
        languageCode,
        version,
        surveyType,
      },
    })
    .then(({ data }) => {
      // Thrown inside the promise that `reported` watches, so an empty body is logged as a failure
      // and not as a user without surveys.
      if (!data) throw new Error('The answer is empty');
      return entriesOf(data.surveys);
    });
  return reported(request, {
    success: Events.GET_PENDING_SURVEY_SUCCESS,
    failure: Events.GET_PENDING_SURVEY_FAILURE,
    fields: { appId, surveyType },
  });
}

/** Tells the service that the user has seen the survey. A failure is only logged: it then pops up once more. */
export function putAcknowledgeSurveys(props: FeedbackProps, surveyId: string) {
  const { environment, appId, userId, storeNumber, countryCode, languageCode, version } = props;
  const request = client.put(environment + path`/feedback/api/v2/user/${userId}/acknowledgedsurveys`, {
    data: { countryCd: countryCode, languageCode, storeNbr: storeNumber, version, surveyIds: [surveyId] },
  });
  // The promise is not returned, so callers cannot wait for it. The empty `catch` keeps a failure
  // from becoming an unhandled rejection.
  reported(expectStatus(200, request), {
    success: Events.ACKNOWLEDGE_SURVEY_SUCCESS,
    failure: Events.ACKNOWLEDGE_SURVEY_FAILURE,
    fields: { appId, surveyId },
  }).catch(() => {});
}

/**
 * Only status 201 counts as success. The promise is returned, so a failure reaches the caller,
 * unlike that of an acknowledgement.
 */
export const submitSurveyResponse = (base: string, data: SurveyResponse) =>
  reported(expectStatus(201, client.post(`${base}/feedback/api/v2/surveys/responses/submit`, { data })), {
    success: Events.SUBMIT_ASUS_SUCCESS,
    failure: Events.SUBMIT_ASUS_FAILURE,
    fields: { surveyId: data.surveyId },
    counted: true,
  });
