/*
 * Keeps the last assessment in a slice of the global store, for both versions of the service.
 * Importing this module registers the reducer, and a change of user resets it.
 */
import { addReducerIfAbsent, defineAction, type GlobalState, resetOnUserChange } from '@velmora/global-store';
import type { RiskAssessmentSummary } from './types';

const REDUX_KEY = 'healthSurvey';
const SET_RISK_ASSESSMENT_SUMMARY = 'SET_RISK_ASSESSMENT_SUMMARY';

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly healthSurvey?: RiskAssessmentSummary;
  }
}

export const setRiskAssessmentAction = defineAction(
  SET_RISK_ASSESSMENT_SUMMARY,
  (summary?: RiskAssessmentSummary | null) => ({ summary }),
);

/**
 * One shared object, so that an empty slice is the same object on every read: loadLastAssessment
 * compares by identity to see whether the slice changed meanwhile.
 */
const NONE: RiskAssessmentSummary = {};

const riskAssessmentReducer = (state = NONE, action: ReturnType<typeof setRiskAssessmentAction>) =>
  action.type === SET_RISK_ASSESSMENT_SUMMARY ? (action.summary ?? NONE) : state;

addReducerIfAbsent(REDUX_KEY, resetOnUserChange(riskAssessmentReducer));

export const getRiskAssessment = (state: GlobalState) => state.healthSurvey ?? NONE;
