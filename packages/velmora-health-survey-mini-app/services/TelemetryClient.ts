/*
 * Logs the outcome of a submission with the user's id and site added. Both go through String, so
 * without a user they read "undefined"; params come last and would replace a field of the same
 * name.
 */
import type { SSOUser } from '@velmora/global-store';
import { createTelemetryClient } from '@velmora/schedule-mini-app/data';
import { getSiteFromRedux } from './client';

type HealthEvent = 'SurveySubmitted' | 'SurveySubmitError' | 'SurveyV2Submitted' | 'QuestionV2SubmitError';

export const TelemetryClient = createTelemetryClient('HealthSurvey');

export const logSubmission = (
  event: HealthEvent,
  user: SSOUser | null,
  params: Readonly<Record<string, string>> = {},
) =>
  TelemetryClient.logEvent(event, {
    qin: String(user?.qin),
    site: String(getSiteFromRedux(user)),
    ...params,
  });
