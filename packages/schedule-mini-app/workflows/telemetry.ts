import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { encipherQin } from '../library/cipher';

const AppName = 'Schedule';

function withQinEnciphered({ qin, ...others }: TelemetryFields): TelemetryFields {
  if (qin === undefined) return others;
  if (!qin || qin === 'null' || qin === 'undefined') return { ...others, qin };
  const enciphered = encipherQin(String(qin));
  return enciphered ? { ...others, qin: enciphered } : others;
}

export const TelemetryClient = {
  AppName,
  logEvent: (event: string, params: TelemetryFields = {}) =>
    telemetry.logEvent(AppName, event, withQinEnciphered(params)),
  setCrashAttribute: (key: string, value: string) => telemetry.setCrashAttribute(key, value),
  setCrashAttributes: (fields: TelemetryFields) => telemetry.setCrashAttributes(fields),
  logNonFatal: (error: Error) => telemetry.logNonFatal(AppName, error),
  logCrashEvent: (event: string) => telemetry.logCrashEvent(AppName, event),
};
