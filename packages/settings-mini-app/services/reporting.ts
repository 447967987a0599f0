import { DefaultLogger } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { APP_NAME } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'settings-mini-app' });

export const logEvent = (name: string, params?: TelemetryFields) =>
  telemetry.logEvent(APP_NAME, name, params);

export const onOrOff = (on: boolean) => (on ? 'on' : 'off');
