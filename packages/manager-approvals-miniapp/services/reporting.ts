/*
 * Marks log lines with this module's id and sends its events under one shared analytics key.
 */
import { DefaultLogger } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALYTICS_LOG_KEY } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'manager-approvals-miniapp' });

export const logEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(ANALYTICS_LOG_KEY, name, params);
