import { ApprovalsReducer } from './approvals';
import { DepartmentSummaryReducer } from './departmentSummaries';
import { TypeSummaryReducer } from './typeSummaries';
import { UserAuthorizationReducer } from './userAuthorization';

export const reducers = {
  typeSummaries: TypeSummaryReducer,
  departmentSummaries: DepartmentSummaryReducer,
  approvals: ApprovalsReducer,
  userAuthorization: UserAuthorizationReducer,
};

export type ApprovalsState = { readonly [Key in keyof typeof reducers]: ReturnType<(typeof reducers)[Key]> };

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly managerApprovals?: ApprovalsState;
  }
}
