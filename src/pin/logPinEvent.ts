/*
 * Reports PIN events to telemetry, all of them under `pin_access`.
 */
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';

export const logPinEvent = (event: string, params?: TelemetryFields) =>
  telemetry.logEvent('pin_access', event, params);
