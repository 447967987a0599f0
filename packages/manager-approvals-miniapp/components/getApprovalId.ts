import { APPROVE, APROBAR, DENY, RECHAZAR } from '../constants';
import { type Texts, textFor } from '../texts';

const CHOICES = new Map([
  [APPROVE as string, APPROVE],
  [APROBAR, APPROVE],
  [DENY, DENY],
  [RECHAZAR, DENY],
]);

/** The choice that a label stands for, in either language. */
export const getApprovalId = (label: string) => CHOICES.get(label);

/** The choice that an offered action stands for. One that we do not know stands for itself. */
export const choiceOfAction = (t: Texts, action: string) =>
  getApprovalId(textFor(t, action.toLowerCase()) ?? '') ?? action;
