import { APPROVE, DENY } from '../constants';

/** The choice that an offered action stands for. One that we do not know stands for itself. */
export const getApprovalId = (action: string) =>
  [APPROVE, DENY].find(choice => choice.toLowerCase() === action.toLowerCase()) ?? action;
