/*
 * Fetches the survey one step at a time from the workflow service, which answers each request with
 * what to show next. Starting and proceeding share `next`, going back posts to a sibling address,
 * and both paths run through `requestStep`, which checks the reply and stores a result before the
 * caller gets the step. `v2Proceed` puts `sendAnswers` and the logging around that request, so
 * only answered steps are logged.
 */
import { forCurrentUser, getUser, type SSOUser } from '@velmora/global-store';
import { entriesOf, recordOf } from '@velmora/platform/http';
import { BUILD_ENV, healthServiceUrl, httpClient } from '../services/client';
import { sendAnswers } from '../services/sendAnswers';
import { logSubmission } from '../services/TelemetryClient';
import { setRiskAssessmentAction } from '../state/assessment';
import type { RiskAssessmentSummary, WorkflowMessage } from '../state/types';
import { t } from '../texts';

export const QuestionOptionType = { Normal: 1, NoneOfTheAbove: 2 } as const;

export interface WorkflowOption {
  readonly label: string;
  readonly value: string;
  readonly type: number;
}

export interface WorkflowQuestion {
  readonly questionId: string | number;
  readonly question: string;
  /** "radio", "checkbox" or "date". */
  readonly questionType: string;
  readonly questionOptions?: readonly WorkflowOption[];
}

export interface WorkflowStep {
  readonly processId?: string | number | null;
  readonly introMessage?: readonly WorkflowMessage[];
  readonly questions?: readonly WorkflowQuestion[];
  /** Ends the workflow. */
  readonly userAssessmentResult?: RiskAssessmentSummary;
}

export interface StepAnswer {
  readonly questionId: WorkflowQuestion['questionId'];
  /** The values of the chosen options, or a date as milliseconds since the epoch. */
  readonly answers: readonly string[];
}

/** A result is kept whichever request brings it, and also when the screen has closed meanwhile. */
const requestStep = (direction: 'next' | 'previous', bodyFor: (user: SSOUser | null) => object) =>
  forCurrentUser(async (dispatch, getState): Promise<WorkflowStep> => {
    const url = `${healthServiceUrl(BUILD_ENV)}/workflow/${direction}`;
    const { data } = await httpClient.post<WorkflowStep>(url, { data: bodyFor(getUser(getState())) });
    const step = recordOf(data);
    // One of the three fields is enough. An empty question array passes too, since it is truthy,
    // while an empty object is refused.
    if (!step?.questions && !step?.introMessage && !step?.userAssessmentResult)
      throw new Error('The answer holds no step');
    if (step.userAssessmentResult) dispatch(setRiskAssessmentAction(step.userAssessmentResult));
    return { ...step, questions: step.questions && entriesOf(step.questions) };
  });

const next = (
  processId: WorkflowStep['processId'],
  previousAnswers: readonly StepAnswer[] | null,
  language: string,
) =>
  requestStep('next', user => {
    // This runs while the body is being built, so without a user id and a site nothing is posted
    // and the async function rejects.
    if (!user?.userId || !user.siteId)
      throw new Error(
        `user is missing needed fields to ${previousAnswers ? 'submit question' : 'start survey'}`,
      );
    return {
      userId: user.userId,
      storeNumber: user.siteId,
      processId,
      previousAnswers,
      source: 'velmora',
      language,
    };
  });

/**
 * The null answers mark the first request, and they also choose the "start survey" wording of the
 * error above.
 */
export const v2StartSurvey = (language: string) => next(null, null, language);

export const v2GoBack = (processId: WorkflowStep['processId']) =>
  requestStep('previous', () => ({ processId }));

export const v2Proceed = (
  processId: WorkflowStep['processId'],
  answers: readonly StepAnswer[],
  language: string,
  tellHere: () => void,
) =>
  forCurrentUser(async (dispatch, getState) => {
    // Read before sending, so both log entries name the user who pressed "Next", whatever the
    // store holds once the reply arrives.
    const user = getUser(getState());
    try {
      const step = await sendAnswers(
        () => dispatch(next(processId, answers, language)),
        t('patientPortal.surveyV2.error_submitting_your_assessment'),
        tellHere,
      );
      // Only the step that brings a result counts as a submitted survey; a step with further
      // questions logs nothing.
      if (step.userAssessmentResult) logSubmission('SurveyV2Submitted', user);
      return step;
    } catch (error) {
      logSubmission('QuestionV2SubmitError', user);
      // Thrown again after logging, so that the caller can still leave its loading state.
      throw error;
    }
  });
