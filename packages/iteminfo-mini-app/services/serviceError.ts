/*
 * Sorts a failed request into one of two kinds of `SeError`: a fault of the connection, read from
 * the error's code or message, or a fault of the back end, looked up by the error's name.
 * `parseError` tries the connection first and falls back to the back end, so it gives an `SeError`
 * for null or a bare string too.
 */
import { BackendErrorCodes, NetworkErrorCodes, SeError } from '@velmora/platform/http';

const fieldOf = (error: unknown, field: 'name' | 'message' | 'code') => {
  const value = (error as Record<string, unknown> | null | undefined)?.[field];
  return typeof value === 'string' ? value : '';
};

function clientError(error: unknown) {
  // The code also tells of a guest Wi-Fi's log-in page, which the message does not call a network's fault.
  const message = fieldOf(error, 'code') === 'ERR_NETWORK' ? 'network' : fieldOf(error, 'message');
  // The first match decides, and its case counts below: "Network Error" gives `networkError`,
  // while "NETWORK" fails both tests and ends as `unknownError`.
  const word = /timeout|network/i.exec(message)?.[0];
  if (!word) return undefined;
  if (/^[Tt]imeout$/.test(word))
    return new SeError('Network error', NetworkErrorCodes.timeoutError).setIsClientError();
  if (/^[Nn]etwork$/.test(word))
    return new SeError('Network error', NetworkErrorCodes.networkError).setIsClientError();
  return new SeError('Request failed', NetworkErrorCodes.unknownError).setIsClientError();
}

const backEndError = (error: unknown) =>
  new SeError('Request failed', BackendErrorCodes[fieldOf(error, 'name')] ?? null);

export const serviceError = {
  clientError,
  backEndError,
  parseError: (error: unknown) => clientError(error) ?? backEndError(error),
};

export const isItemNotFound = (error: SeError) => error.errorMap === BackendErrorCodes.SL300;
export const isUnsupportedBarcode = (error: SeError) => error.errorMap === BackendErrorCodes.UL100;
