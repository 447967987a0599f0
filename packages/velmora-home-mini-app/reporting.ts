/*
 * Binds error logging and telemetry to the home app; pressing "covid_banner" is logged under
 * "home" as "covid_banner_clicked".
 */
import { DefaultLogger, errorLogs } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';

export const ANALYTICS_LOG_KEY = 'home';

const logger = DefaultLogger.clone({}, { id: 'Home-mini-app' });

export const { logGeneralError, logServiceError } = errorLogs(logger);

export const logKVTelemetryTouchComponentEvent = (name: string) =>
  telemetry.logEvent(ANALYTICS_LOG_KEY, `${name}_clicked`);
