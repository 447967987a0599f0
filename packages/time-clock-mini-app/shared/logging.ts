import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { DefaultLogger, describeFailure, ELevel } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';

const KV_CONFIG_APP_NAME = 'TimeClockMiniApp';
const ANALYTICS_APP_NAME = 'ymk';

const logger = DefaultLogger.clone({}, { id: 'time-clock-mini-app' });
logger.setLogLevel({ defaultLevel: ELevel.INFO, overrides: [] });

/** A report that cannot be made must never cost anyone a punch. */
function report(write: () => void) {
  try {
    write();
  } catch (error) {
    console.debug('The time clock could not report', error);
  }
}

const sendAt = (level: ELevel) => (message: string, fields?: object) =>
  report(() => logger[level](message, fields));

export const sendDebug = sendAt(ELevel.DEBUG);
export const sendInfo = sendAt(ELevel.INFO);
export const sendWarn = sendAt(ELevel.WARN);
export const sendError = sendAt(ELevel.ERROR);

/** What stands in a log in place of an associate number. */
export const hashQin = (qin: string) => bytesToHex(sha256(utf8ToBytes(qin)));

export function sendApiSuccess(event: string, fields: object, code?: number) {
  sendInfo(event, { ...fields, responseCode: code || 200 });
}

/** The status that a failure's message ends with, for those who hold no more than the message. */
export const getApiStatusCode = (text?: string | null) =>
  text?.split('uest failed with status code ')[1] || null;

export function sendApiFailureError(event: string, error: unknown, message: string) {
  const { message: reason, status } = describeFailure(error);
  const { stack, name } = (error ?? {}) as Partial<Error>;
  sendError(event, {
    message,
    ...(status ? { responseCode: status } : { errReason: reason }),
    stack,
    code: name,
  });
}

/** Whether a failed request brought a body from the server. */
export const isApiResponseError = (error: unknown): error is { request: { response: string } } =>
  !!(error as { request?: { response?: unknown } } | null | undefined)?.request?.response;

/** Analytics take flat values only: a record or a list goes as its JSON text. */
export function sendEvent(eventName: string, parameters: object = {}) {
  report(() => {
    const flat = Object.entries(parameters).map(([name, value]) => [
      name,
      value && typeof value === 'object' ? JSON.stringify(value) : value,
    ]);
    telemetry.logEvent(ANALYTICS_APP_NAME, eventName, Object.fromEntries(flat));
  });
}

export function sendNonFatalLogs(message: string) {
  report(() => telemetry.logNonFatal(KV_CONFIG_APP_NAME, new Error(message)));
}
