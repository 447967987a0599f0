/*
 * Gathers the module's reducers under the keys that its selectors read.
 */
import { ApprovalsReducer } from './approvals';
import { DepartmentSummaryReducer } from './departmentSummaries';
import { NetworkReducer } from './network';
import { TypeSummaryReducer } from './typeSummaries';
import { UserAuthorizationReducer } from './userAuthorization';

export const reducers = {
  typeSummaries: TypeSummaryReducer,
  departmentSummaries: DepartmentSummaryReducer,
  approvals: ApprovalsReducer,
  network: NetworkReducer,
  userAuthorization: UserAuthorizationReducer,
};

/**
 * Derived from the reducers, so a new one is typed without further work.
 */
export type ApprovalsState = { readonly [Key in keyof typeof reducers]: ReturnType<(typeof reducers)[Key]> };

declare module '@velmora/global-store' {
  // Optional, so readers need a fallback while the section is absent.
  interface GlobalState {
    readonly managerApprovals?: ApprovalsState;
  }
}
