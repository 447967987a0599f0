import { DefaultLogger, errorLogs } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALTYICS_LOG_KEY } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'Onvessa-mini-app' });

export const { logGeneralError } = errorLogs(logger);

export const logEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALTYICS_LOG_KEY, name, params);
