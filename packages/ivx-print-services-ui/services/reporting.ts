/*
 * Writes the print log and telemetry, and brings failures of any shape into one error type. A
 * caught failure goes through `serviceError.parseError` first and then to
 * `printLoggingService.error`, which logs chosen fields of the result.
 */
import { DefaultLogger } from '@velmora/logger';
import { BackendErrorCodes, NetworkErrorCodes, SeError } from '@velmora/platform/http';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';

const logger = DefaultLogger.clone({}, { id: 'print' });

export const printLoggingService = {
  info: (message: string, payload: object) => logger.info(message, { payload: JSON.stringify(payload) }),

  // Without `rawError`, which holds the request with its headers.
  error: (message: string, error: Partial<SeError> = {}) =>
    logger.error(message, {
      error: JSON.stringify({
        name: error.name,
        errorMap: error.errorMap,
        isClientError: error.isClientError,
      }),
      message: error.message || 'message is missing',
    }),
};

/**
 * Expects the single word that `parseError` cut out; a whole message would not match these
 * anchored patterns.
 */
function clientErrorText(word: string) {
  if (/^[Tt]imeout$/.test(word)) return NetworkErrorCodes.timeoutError;
  return /^[Nn]etwork$/.test(word) ? NetworkErrorCodes.networkError : NetworkErrorCodes.unknownError;
}

export const serviceError = {
  parseError(failure: unknown) {
    // A null or undefined failure is read as an empty object, so this cannot throw on it.
    const {
      message,
      code,
      name = '',
    } = (failure ?? {}) as { message?: string; code?: unknown; name?: string };
    // Looked for before the code, so a message such as 'Network Error' makes a client error even
    // if a code of 400 or more comes with it.
    const word = message?.match(/timeout|network/i)?.[0];
    if (word) return new SeError(clientErrorText(word), clientErrorText(word)).setIsClientError();
    // A code that is missing or not numeric becomes NaN, which fails this comparison and goes on
    // to the last case.
    if (Number(code) >= 400)
      return new SeError(BackendErrorCodes[name] ?? message ?? '', BackendErrorCodes[name]);
    // Keeps the raw failure for callers; the log leaves it out.
    return new SeError(message ?? JSON.stringify(failure)).setRawError(failure);
  },
};

export const TelemetryConstants = {
  PRINT_OPENED: 'opened',
  PRINT_CLOSED: 'closed',
  LABEL_SELECTED: 'label_selected',
  LABEL_UPDATED: 'label_updated',
  MAC_SCANNED_BUTTON_CLICKED: 'mac_scan_clicked',
  MAC_ADDRESS_EDITED: 'mac_address_edited',
  PRINT_SUBMITTED: 'print_submit',
  PRINT_SUCCESS: 'print_success',
  PRINT_FAILED: 'print_failed',
} as const;

export const telemetryService = {
  event: (name: string, params: TelemetryFields) => telemetry.logEvent('print', name, { ...params }),
};
