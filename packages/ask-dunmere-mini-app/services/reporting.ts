/*
 * Gives the mini app a logger of its own and the functions that report events and errors through
 * it and through telemetry.
 */
import { DefaultLogger, errorLogs } from '@velmora/logger';
import type { HttpError } from '@velmora/platform/http';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALTYICS_LOG_KEY } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'AskDunmere-mini-app' });

export const logTelemtetryEvent = (event: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALTYICS_LOG_KEY, event, params);

const logs = errorLogs(logger);

export const { logGeneralError } = logs;

// A question's body carries the user's access token.
const withoutToken = (body: unknown) =>
  JSON.stringify(body, (key, value) => (key === 'token' ? undefined : value));

/**
 * A missing body makes JSON.stringify return undefined, which is logged as 'UNKNOWN'. `extra`
 * comes last, so a `payload` in it would replace this one.
 */
export const logServiceError = (message: string, error?: Partial<HttpError>, extra?: object) =>
  logs.logServiceError(message, error, { payload: withoutToken(error?.config?.data) ?? 'UNKNOWN', ...extra });
