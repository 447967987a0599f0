/*
 * Tracks the lookup of surveys that wait for the user. checkSurvey carries the arguments of the
 * request but has no case in the reducer, so a repeated check leaves the last result in place,
 * with loadingSurveys false, until its outcome arrives. Either outcome replaces the state whole,
 * so surveys and an error do not stand side by side.
 */
import { type ActionOf, defineActions, type GlobalState } from '@velmora/global-store';
import type { BreadCrumbs } from '../routes';
import type { FeedbackProps } from '../services/feedbackProps';

export interface PendingSurvey {
  readonly id: string;
  /** "NEW" until the user has been shown it. */
  readonly status: string;
}

export interface SurveyState {
  readonly pendingSurveys?: readonly PendingSurvey[];
  readonly loadingSurveys: boolean;
  readonly error?: unknown;
}

export const { types: SurveyTypes, creators: SurveyActions } = defineActions('feedback/surveys/', {
  checkSurvey: (
    apiUri: string,
    surveyType: string,
    feedbackProps: FeedbackProps,
    feedbackMiniAppReferrerBreadCrumbs?: BreadCrumbs,
  ) => ({ apiUri, surveyType, feedbackProps, feedbackMiniAppReferrerBreadCrumbs }),
  checkSurveySuccess: (pendingSurveys: readonly PendingSurvey[]) => ({ pendingSurveys }),
  checkSurveyFailure: (error: unknown) => ({ error }),
});

/**
 * Loading is true before any check has been dispatched, so missing surveys are not mistaken for
 * the result of a finished check.
 */
const INITIAL_STATE: SurveyState = { loadingSurveys: true };

export function SurveyReducer(state = INITIAL_STATE, action: ActionOf<typeof SurveyActions>): SurveyState {
  switch (action.type) {
    case SurveyTypes.CHECK_SURVEY_SUCCESS:
      return { loadingSurveys: false, pendingSurveys: action.pendingSurveys };
    case SurveyTypes.CHECK_SURVEY_FAILURE:
      // Drops the surveys of an earlier success, so getOfferedSurvey finds nothing after a
      // failure.
      return { loadingSurveys: false, error: action.error };
    default:
      return state;
  }
}

const getPendingSurveys = (state: GlobalState) => state.feedback?.survey.pendingSurveys;

export const SurveySelectors = {
  getPendingSurveys,
  /** The one that the feedback dialog offers. */
  getOfferedSurvey: (state: GlobalState) => getPendingSurveys(state)?.find(({ status }) => status === 'NEW'),
};
