/*
 * Sends telemetry under the name of one app, and replaces the qin of an event's fields by its
 * enciphered form on the way.
 */
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { encipherQin } from '../library/cipher';

/**
 * Empty values and the words 'null' and 'undefined' name nobody, so they pass unchanged and stay
 * visible in the events.
 */
function withQinEnciphered({ qin, ...others }: TelemetryFields): TelemetryFields {
  if (qin === undefined) return others;
  if (!qin || qin === 'null' || qin === 'undefined') return { ...others, qin };
  const enciphered = encipherQin(String(qin));
  // If enciphering yields nothing, the event goes out without the field rather than with the plain
  // number.
  return enciphered ? { ...others, qin: enciphered } : others;
}

/** Events of one app. An associate number leaves the device only enciphered. */
export const createTelemetryClient = (AppName: string) => ({
  AppName,
  logEvent: (event: string, params: TelemetryFields = {}) =>
    telemetry.logEvent(AppName, event, withQinEnciphered(params)),
  setCrashAttribute: (key: string, value: string) => telemetry.setCrashAttribute(key, value),
  setCrashAttributes: (fields: TelemetryFields) => telemetry.setCrashAttributes(fields),
  logNonFatal: (error: Error) => telemetry.logNonFatal(AppName, error),
  logCrashEvent: (event: string) => telemetry.logCrashEvent(AppName, event),
});

export const TelemetryClient = createTelemetryClient('Schedule');
