import type { Desk } from '../../desk';
import { createAssessments } from './assessments';
import { addQuestionnaire } from './questionnaire';
import { addWorkflow } from './workflow';

/** The health self-assessment in both versions. Either shows the result of the other. */
export function addHealth(desk: Desk) {
  const assessments = createAssessments(desk);
  addQuestionnaire(assessments);
  addWorkflow(assessments);
  return { assessments: assessments.all };
}
