/*
 * Turns store actions into telemetry events. An action can ask for an event by name, or its type
 * can end in one of the read suffixes, from which the event name is derived. The handlers only log
 * and put no further actions.
 */
import { defineActions, type PlainAction } from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import type { TelemetryFields } from '@velmora/platform/telemetry';
import {
  ANALYTICS_FAILURE_EVENT_SUFFIX,
  ANALYTICS_REQUEST_EVENT_SUFFIX,
  ANALYTICS_SUCCESS_EVENT_SUFFIX,
  READ_FAILURE_SUFFIX,
  READ_REQUEST_SUFFIX,
  READ_SUCCESS_SUFFIX,
  REDUX_ACTION_NAMESPACE,
} from '../constants';
import { logEvent } from '../services/reporting';

export const { types: AnalyticsTypes, creators: AnalyticsActions } = defineActions(
  `${REDUX_ACTION_NAMESPACE}/analytics/`,
  { logEvent: (event: string, params?: TelemetryFields) => ({ event, params }) },
);

// Function actions come by as well, and have no type.
export const actionPatternCreator = (suffix: string) => (action: Partial<PlainAction>) =>
  !!action.type?.endsWith(suffix);

/** "metrics/SALES_SUMMARY_READ_REQUEST" and "req" give "sales_summary_req". */
export function getAnalyticsEventNameFromActionType(type: string, suffix?: string) {
  // Cuts after the first slash, then before "_READ_", which leaves "SALES_SUMMARY" in the example
  // above. Without a slash `indexOf` gives -1, so the slice starts at 0 and keeps the whole type.
  const [entity = ''] = type.slice(type.indexOf('/') + 1).split('_READ_');
  const name = entity.trim().toLowerCase();
  return suffix ? `${name}_${suffix}` : name;
}

export const onLogEvent = ({ event, params }: ReturnType<typeof AnalyticsActions.logEvent>) =>
  logEvent(event, params);

/**
 * The whole action goes along as the event's fields, its type included. A success sends the name
 * alone, a failure only its message.
 */
export const onRESTEntityReadRequest = (action: PlainAction) =>
  logEvent(getAnalyticsEventNameFromActionType(action.type, ANALYTICS_REQUEST_EVENT_SUFFIX), { ...action });

export const onRESTEntityReadSuccess = ({ type }: PlainAction) =>
  logEvent(getAnalyticsEventNameFromActionType(type, ANALYTICS_SUCCESS_EVENT_SUFFIX));

export const onRESTEntityReadFailure = ({ type, errorMsg }: PlainAction & { readonly errorMsg?: string }) =>
  logEvent(getAnalyticsEventNameFromActionType(type, ANALYTICS_FAILURE_EVENT_SUFFIX), { errorMsg });

/**
 * Reads of several entities can overlap, and `takeEvery` handles each action even while others are
 * under way. The patterns look at the ending alone, whatever the namespace.
 */
export const AnalyticsSagas = [
  takeEvery(AnalyticsActions.logEvent, onLogEvent),
  takeEvery(actionPatternCreator(READ_REQUEST_SUFFIX), onRESTEntityReadRequest),
  takeEvery(actionPatternCreator(READ_SUCCESS_SUFFIX), onRESTEntityReadSuccess),
  takeEvery(actionPatternCreator(READ_FAILURE_SUFFIX), onRESTEntityReadFailure),
];
