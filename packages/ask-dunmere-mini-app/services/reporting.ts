import { DefaultLogger } from '@velmora/logger';
import type { HttpError } from '@velmora/platform/http';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALTYICS_LOG_KEY } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'AskDunmere-mini-app' });

export const logTelemtetryEvent = (event: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALTYICS_LOG_KEY, event, params);

const UNKNOWN = 'UNKNOWN';

// A question's body carries the user's access token.
const withoutToken = (body: unknown) =>
  JSON.stringify(body, (key, value) => (key === 'token' ? undefined : value));

export const logServiceError = (message: string, error?: Partial<HttpError>, extra: object = {}) =>
  logger.error(message, {
    name: error?.name ?? UNKNOWN,
    message: error?.message ?? UNKNOWN,
    url: error?.config?.url ?? UNKNOWN,
    method: error?.config?.method ?? UNKNOWN,
    payload: withoutToken(error?.config?.data) ?? UNKNOWN,
    response: error?.request?.responseText || UNKNOWN,
    responseCode: error?.response?.status ?? UNKNOWN,
    ...extra,
  });

export function logGeneralError(text: string, error: unknown, extra: object = {}) {
  const { name, stack, message } = (error ?? {}) as Partial<Error>;
  logger.error(text, { name, stack, message, ...extra });
}
