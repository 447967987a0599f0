/*
 * Binds the mini app's error loggers to one logger id and its events to one telemetry key, so
 * callers pass neither.
 */
import { DefaultLogger, errorLogs } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALTYICS_LOG_KEY } from '../constants';

export const { logGeneralError, logServiceError } = errorLogs(
  DefaultLogger.clone({}, { id: 'shelfavailability-mini-app' }),
);

export const logEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALTYICS_LOG_KEY, name, params);
