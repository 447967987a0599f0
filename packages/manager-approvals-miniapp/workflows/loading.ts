/*
 * Loads the type summaries, department summaries and approvals, and starts the saga that submits
 * the choices. Each request action leads to a handler that fetches through `fetchLogged` and
 * dispatches either a success with the data or a failure with a translated text. `fetchLogged`
 * never passes a fetch error on: it logs it and returns undefined, which is the handlers' only
 * sign of failure.
 */
import { getUser, type SSOUser, takeLeadingPerUser, whileSameUser } from '@velmora/global-store';
import { call, put, select, takeLatest } from '@velmora/global-store/effects';
import { errorMessage } from '@velmora/logger';
import { ApprovalsApi } from '../services/ApprovalsApi';
import { logger } from '../services/reporting';
import { ApprovalsActions } from '../state/approvals';
import { DepartmentSummaryActions } from '../state/departmentSummaries';
import { TypeSummaryActions } from '../state/typeSummaries';
import { t } from '../texts';
import { onUpdateManagerApprovalsRequest } from './completion';

/** Asks for the current user's store, and logs how it went. A failure gives nothing. */
function* fetchLogged<Data>(
  name: string,
  failureMessage: string,
  more: object,
  fetchData: (user: SSOUser) => Promise<Data>,
) {
  const user = yield* select(getUser);
  // Nothing is logged without a user, but the handlers still dispatch a failure, so a request
  // doesn't stay in the fetching state.
  if (!user) return undefined;
  // `more` carries what narrows the request, such as the work type, so that all log entries of one
  // fetch show the same fields.
  const fields = { message: 'Req Params', siteId: user.siteId, countryCode: user.countryCode, ...more };
  logger.info(`Fetch ${name} Request`, fields);
  try {
    const data = (yield* call(fetchData, user)) as Data;
    logger.info(`Fetch ${name} - Success`, fields);
    return data;
  } catch (error) {
    // The error's text takes the place of 'Req Params' here.
    logger.error(failureMessage, { ...fields, message: errorMessage(error) });
    return undefined;
  }
}

function* onTypeSummariesRequest() {
  const summaries = yield* fetchLogged(
    'Type Summary',
    'Error fetching type summary data',
    {},
    ApprovalsApi.fetchTypeSummary,
  );
  // An empty list is truthy and therefore a success; only undefined leads to the failure.
  if (summaries) yield* put(TypeSummaryActions.typeSummarySuccess(summaries));
  else yield* put(TypeSummaryActions.typeSummaryFailure(t('applicationErrors.typeSummaryError')));
}

function* onDepartmentSummariesRequest({
  subWorkType,
}: ReturnType<typeof DepartmentSummaryActions.departmentSummaryRequest>) {
  // The fetch needs the work type besides the user, so a closure adds it; the type summaries need
  // the user alone and pass their function directly.
  const summaries = yield* fetchLogged(
    'Department Summary',
    'Error fetching Department Summary Data',
    { subWorkType },
    user => ApprovalsApi.fetchDepartmentSummary(subWorkType, user),
  );
  if (summaries) yield* put(DepartmentSummaryActions.departmentSummarySuccess(summaries));
  else yield* put(DepartmentSummaryActions.departmentSummaryFailure(t('applicationErrors.deptSummaryError')));
}

function* onManagerApprovalsRequest({
  subWorkType,
  department,
}: ReturnType<typeof ApprovalsActions.approvalsRequest>) {
  const approvals = yield* fetchLogged(
    'Approvals',
    'Error fetching Approvals Data',
    { department, subWorkType },
    user => ApprovalsApi.fetchApprovals(user, department, subWorkType),
  );
  if (approvals) yield* put(ApprovalsActions.approvalsSuccess(approvals));
  else yield* put(ApprovalsActions.approvalsFailure(t('applicationErrors.approvalsError')));
}

export function* TypeSummarySagas() {
  yield* takeLatest(TypeSummaryActions.typeSummaryRequest, whileSameUser(onTypeSummariesRequest));
}

export function* DepartmentSummarySagas() {
  yield* takeLatest(
    DepartmentSummaryActions.departmentSummaryRequest,
    whileSameUser(onDepartmentSummariesRequest),
  );
}

export function* ApprovalsSagas() {
  // When another department is requested before the first has answered, `takeLatest` cancels the
  // first handler, so its late answer can't replace the newer list.
  yield* takeLatest(ApprovalsActions.approvalsRequest, whileSameUser(onManagerApprovalsRequest));
  // A double tap on "Submit" must not send the first batch twice.
  yield* takeLeadingPerUser(ApprovalsActions.updateApprovalsRequest, onUpdateManagerApprovalsRequest);
}
