/*
 * Gives the package one logger and one way to send telemetry events, each under the same log key.
 * Service errors are put into words here before they are logged.
 */
import { DefaultLogger, errorLogs, errorMessage } from '@velmora/logger';
import { type HttpResponse, isHttpError } from '@velmora/platform/http';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALYTICS_LOG_KEY } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'Metrics-mini-app' });

export const { logGeneralError, logServiceError } = errorLogs(logger);

export function logServiceErrorOnFailure(error: unknown, entityKey: string) {
  const response = isHttpError<{ message?: string } | null>(error) ? error.response : undefined;
  // The service's own message comes first. "Closed" for "sales" logs "Closed - sales"; without a
  // message or status text it is "sales - " and the error's text.
  const reason = response?.data?.message || response?.statusText;
  logServiceError(reason ? `${reason} - ${entityKey}` : `${entityKey} - ${errorMessage(error)}`, error);
}

export const logEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALYTICS_LOG_KEY, name, params);

export const logKVTelemetryTouchCardEvent = (name: string) => logEvent(`${name}_touched`);

/** An answer without an address was no request of ours. */
export function logKVTelemetryApiEvent(reply: Partial<HttpResponse>, eventName: string) {
  const url = reply.config?.url;
  if (url) logEvent(eventName, { url });
}
