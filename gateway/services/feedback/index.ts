import type { Desk } from '../../desk';
import { addFeedbackApi } from './feedbackApi';
import { addSurveyTaker } from './surveyTaker';

/** The feedback service and the survey-taking service. What people sent stays here for tests to read. */
export const addFeedback = (desk: Desk) => ({ ...addFeedbackApi(desk), ...addSurveyTaker(desk) });
