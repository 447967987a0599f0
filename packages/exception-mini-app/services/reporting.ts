/*
 * Provides the app's logger and two ways to log telemetry events, with or without the session,
 * device and job details from the store.
 */
import { getDeviceType, getStore, getUser } from '@velmora/global-store';
import { DefaultLogger } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { APP_NAME } from '../constants';
import { getSession } from '../state/selectors';

export const exceptionLogger = DefaultLogger.clone({}, { id: 'vantra-mini-app' });

/** An event without the working session's parameters. */
export const logBareEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(APP_NAME, name, params);

export function logEvent(name: string, params?: TelemetryFields) {
  const state = getStore().getState();
  // `params` is spread last, so a caller's own `job_code` wins over the stored one.
  logBareEvent(name, {
    vantra_session_id: getSession(state),
    device_type: getDeviceType(state) ?? '',
    job_code: getUser(state)?.jobCode ?? '',
    ...params,
  });
}
