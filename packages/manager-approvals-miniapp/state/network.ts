/*
 * Keeps the service's address, which is null until the first update and is then replaced by each
 * later one. Other actions return the same state object.
 */
import { type ActionOf, defineActions } from '@velmora/global-store';

export const { types: NetworkTypes, creators: NetworkActions } = defineActions('managerApprovals/network/', {
  updateManagerApprovalsOrchUrl: (url: string) => ({ url }),
});

/** The service's address on the present network. */
const INITIAL_STATE = { managerApprovalsOrchUrl: null as string | null };

export const NetworkReducer = (
  state = INITIAL_STATE,
  action: ActionOf<typeof NetworkActions>,
): Readonly<typeof INITIAL_STATE> =>
  action.type === NetworkTypes.UPDATE_MANAGER_APPROVALS_ORCH_URL
    ? { managerApprovalsOrchUrl: action.url }
    : state;
