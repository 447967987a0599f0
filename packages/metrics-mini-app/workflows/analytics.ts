import { defineActions, type PlainAction } from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import type { TelemetryFields } from '@velmora/platform/telemetry';
import { REDUX_ACTION_NAMESPACE } from '../constants';
import { logEvent } from '../services/reporting';

export const { types: AnalyticsTypes, creators: AnalyticsActions } = defineActions(
  `${REDUX_ACTION_NAMESPACE}/analytics/`,
  { logEvent: (event: string, params?: TelemetryFields) => ({ event, params }) },
);

// Function actions come by as well, and have no type.
const actionPatternCreator = (suffix: string) => (action: Partial<PlainAction>) =>
  !!action.type?.endsWith(suffix);

/** "metrics/SALES_SUMMARY_READ_REQUEST" and "req" give "sales_summary_req". */
function getAnalyticsEventNameFromActionType(type: string, suffix: string) {
  const [entity = ''] = type.slice(type.indexOf('/') + 1).split('_READ_');
  return `${entity.trim().toLowerCase()}_${suffix}`;
}

const onRESTEntityReadRequest = (action: PlainAction) =>
  logEvent(getAnalyticsEventNameFromActionType(action.type, 'req'), { ...action });

const onRESTEntityReadSuccess = ({ type }: PlainAction) =>
  logEvent(getAnalyticsEventNameFromActionType(type, 'suc'));

const onRESTEntityReadFailure = ({ type, errorMsg }: PlainAction & { readonly errorMsg?: string }) =>
  logEvent(getAnalyticsEventNameFromActionType(type, 'err'), { errorMsg });

export const AnalyticsSagas = [
  takeEvery(AnalyticsActions.logEvent, ({ event, params }) => logEvent(event, params)),
  takeEvery(actionPatternCreator('_READ_REQUEST'), onRESTEntityReadRequest),
  takeEvery(actionPatternCreator('_READ_SUCCESS'), onRESTEntityReadSuccess),
  takeEvery(actionPatternCreator('_READ_FAILURE'), onRESTEntityReadFailure),
];
