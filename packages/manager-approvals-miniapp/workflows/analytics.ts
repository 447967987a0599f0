/*
 * Turns store actions into telemetry events. One watcher passes the event name and parameters of
 * the explicit log action straight on; the others tie the request, success and failure actions of
 * the summaries and approvals to fixed event names. The workflows therefore only dispatch their
 * actions, and what is logged about them is decided here.
 */
import { type ActionCreator, defineActions } from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import type { TelemetryFields } from '@velmora/platform/telemetry';
import { logEvent } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import { DepartmentSummaryActions } from '../state/departmentSummaries';
import { TypeSummaryActions } from '../state/typeSummaries';

export const { types: AnalyticsTypes, creators: AnalyticsActions } = defineActions(
  'managerApprovals/analytics/',
  { logEvent: (event: string, params?: TelemetryFields) => ({ event, params }) },
);

/**
 * The creator is never called, only read for its type, and `never[]` accepts creators with
 * whatever parameters. A bare type string doesn't tell the watcher the action's shape, hence the
 * casts. Without `paramsOf` the event goes out with no parameters.
 */
const record = <Action extends { type: string }>(
  creator: ActionCreator<never[], Action>,
  event: string,
  paramsOf?: (action: Action) => TelemetryFields | undefined,
) => takeEvery(creator.type as string, action => logEvent(event, paramsOf?.(action as unknown as Action)));

const failure = ({ error }: { error: string }) => ({ error });
/**
 * Three records give { responseArrayLength: 3 }; an empty response gives no parameters at all.
 */
const length = ({ response }: { response: readonly unknown[] }) =>
  response.length ? { responseArrayLength: response.length } : undefined;

export function* AnalyticsSagas() {
  yield* takeEvery(AnalyticsActions.logEvent, ({ event, params }) => logEvent(event, params));

  yield* record(TypeSummaryActions.typeSummaryRequest, 'type_summaries_request');
  yield* record(TypeSummaryActions.typeSummarySuccess, 'type_summaries_success', length);
  yield* record(TypeSummaryActions.typeSummaryFailure, 'type_summaries_failure', failure);

  yield* record(
    DepartmentSummaryActions.departmentSummaryRequest,
    'department_summaries_request',
    ({ subWorkType }) => ({ subWorkType }),
  );
  // A total of zero is left out too, like the length of an empty list.
  yield* record(
    DepartmentSummaryActions.departmentSummarySuccess,
    'department_summaries_success',
    ({ response: { totalCount } }) => (totalCount ? { totalCount } : undefined),
  );
  yield* record(DepartmentSummaryActions.departmentSummaryFailure, 'department_summaries_failure', failure);

  yield* record(ApprovalsActions.approvalsRequest, 'approvals_request', ({ subWorkType, department }) => ({
    subWorkType,
    department,
  }));
  yield* record(ApprovalsActions.approvalsSuccess, 'approvals_success', length);
  yield* record(ApprovalsActions.approvalsFailure, 'approvals_failure', failure);

  // These three events stand for a submission as a whole; the success of a single batch has an
  // action of its own, which isn't recorded.
  yield* record(ApprovalsActions.updateApprovalsRequest, 'update_manager_approvals_request');
  yield* record(ApprovalsActions.updateApprovalsSuccess, 'update_manager_approvals_success');
  yield* record(ApprovalsActions.updateApprovalsFailure, 'update_manager_approvals_failure', failure);
}
