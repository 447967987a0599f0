/*
 * Turns each log call into one record, stamped with the current time, and adds it to an outbox
 * bound for the telemetry collector. The setters send nothing: they change the user id, user
 * properties and crash attributes held in this module, which later records pick up. Crash
 * attributes go only with non-fatal errors and crash events.
 */
import { createOutbox } from '../outbox';
import { toJson } from '../outbox/toJson';
import { address } from '../settings';
import type { Telemetry, TelemetryFields } from './types';

const outbox = createOutbox(() => `${address('telemetryCollector')}/telemetry`);

let userId: string | undefined;
const userProperties: Record<string, string> = {};
const crashAttributes: Record<string, string> = {};

/**
 * For null, typeof also gives 'object', so the second check sends it to String: null becomes
 * "null" and 5 becomes "5", while a list goes to toJson.
 */
const asText = (value: unknown) => (typeof value === 'object' && value ? toJson(value) : String(value));

function asTexts(fields: TelemetryFields = {}) {
  // Dropping undefined means that setting a property to undefined keeps its earlier value, whereas
  // null overwrites it with the text "null".
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  return Object.fromEntries(given.map(([key, value]) => [key, asText(value)]));
}

const record = (kind: string, facts: object) =>
  outbox.add({ kind, time: new Date().toISOString(), userId, userProperties, ...facts });

export const telemetry: Telemetry = {
  logEvent: (appName, name, params) => record('event', { appName, name, params: asTexts(params) }),
  logScreenView: name => record('screenView', { name }),
  logNonFatal: (appName, { message, stack }) =>
    record('nonFatal', { appName, message, stack, crashAttributes }),
  logCrashEvent: (appName, name) => record('crashEvent', { appName, name, crashAttributes }),
  setUserId(id) {
    userId = id;
  },
  setUserProperty: (key, value) => telemetry.setUserProperties({ [key]: value }),
  setUserProperties: fields => void Object.assign(userProperties, asTexts(fields)),
  setCrashAttribute: (key, value) => telemetry.setCrashAttributes({ [key]: value }),
  setCrashAttributes: fields => void Object.assign(crashAttributes, asTexts(fields)),
};
