/*
 * Ties each screen name to its parameters, so that navigating without a required `subWorkType`
 * fails type checking.
 */
import type { StackScreenProps } from '@react-navigation/stack';

export type ApprovalsRoutes = {
  typeSummary: undefined;
  departmentSummary: { subWorkType: string };
  approvals: { subWorkType: string; department?: number };
  reviewApprovals: { subWorkType: string };
};

export type ScreenProps<Name extends keyof ApprovalsRoutes> = StackScreenProps<ApprovalsRoutes, Name>;
