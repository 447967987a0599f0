/*
 * Talks to the survey-taking service: it reads a user's status for a survey, reads the survey
 * itself, and submits the answers. The two reads check that the id they depend on is present and
 * throw if it is not, so callers get a usable record or a rejection. Submitting reports its own
 * outcome, while the reads leave reporting to their callers.
 */
import { address } from '@velmora/env';
import { path } from '@velmora/platform/http';
import { client, expectStatus } from '../services/client';
import * as Events from '../services/events';
import { reported } from '../services/reporting';

/**
 * Ends in exactly one slash whether or not the configured address has one, since the paths below
 * are appended without a leading slash.
 */
const BASE_URL = address('surveyTakingService', '/surveys/').replace(/\/?$/, '/');

export interface SurveySaysStatusRecord {
  readonly survey_id: string;
  readonly status?: string;
  /** The user's own. */
  readonly submissions?: readonly { readonly submitted_on: string }[];
}

export interface SurveySaysSurveyRecord {
  readonly id: string;
  readonly modified_on: string;
  /** The service writes each field of a question with "#" in front. */
  readonly questions?: readonly Readonly<Record<`#${string}`, unknown>>[];
}

export interface SurveySaysResponse {
  readonly answers: Readonly<Record<string, unknown>>;
  readonly modified_on: string;
  readonly spent_time: number;
  readonly survey_id: string;
}

export async function getSurveySaysStatus(surveyId: string) {
  const request = client.get<SurveySaysStatusRecord>(BASE_URL + path`api/surveytaker/${surveyId}/status`);
  const record = await expectStatus(200, request);
  // checkSurvey passes this id on as the id of the survey it found.
  if (!record?.survey_id) throw new Error('The answer holds no status');
  return record;
}

export async function getSurveySaysSurvey(surveyId: string) {
  const url = BASE_URL + path`api/surveytaker/${surveyId}`;
  const { data } = await client.get<{ message?: { survey?: SurveySaysSurveyRecord } } | undefined>(url);
  // If a level of the answer is missing, the result is undefined and ends in the same error as a
  // survey without an id.
  const survey = data?.message?.survey;
  // Without its id the answers could be typed, but never sent.
  if (!survey?.id) throw new Error('The answer holds no survey');
  return survey;
}

/**
 * The report's fields carry the survey id but not the answers.
 */
export const saveSurveySaysResponse = (data: SurveySaysResponse) =>
  reported(expectStatus(200, client.post(`${BASE_URL}api/survey/submit?_format=json`, { data })), {
    success: Events.SUBMIT_SURVEY_SAYS_SURVEY_SUCCESS,
    failure: Events.SUBMIT_SURVEY_SAYS_SURVEY_FAILURE,
    fields: { surveyId: data.survey_id },
    counted: true,
  });
