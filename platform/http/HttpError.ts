import { concealSecrets } from './headers';
import type { HttpResponse, RequestConfig } from './types';

type FailureCode = number | 'ECONNABORTED' | 'ERR_NETWORK' | 'ERR_CANCELED';

export class HttpError<Data = unknown> extends Error {
  /** The back end's own name of the error, when it sent one. */
  override name = 'HttpError';
  /** The status; without an answer, why there is none. */
  readonly code: FailureCode;
  readonly config: RequestConfig;
  /** Only when the server answered. */
  response?: HttpResponse<Data>;
  /** The answer's body before it was parsed. */
  request?: { readonly status: number; readonly response: unknown; readonly responseText: string };

  constructor(message: string, code: FailureCode, config: RequestConfig) {
    super(message);
    this.code = code;
    this.config = concealSecrets(config);
  }
}

export const isHttpError = <Data = unknown>(error: unknown): error is HttpError<Data> =>
  error instanceof HttpError;

/** True for a request that was never sent, or was given up on its way. */
export const isCancel = (error: unknown) => isHttpError(error) && error.code === 'ERR_CANCELED';

/** True when the server may have got the request, but nothing came back. */
export const isUnanswered = (error: unknown) => isHttpError(error) && !error.response && !isCancel(error);

export const givenUp = (request: RequestConfig) =>
  new HttpError('Request cancelled: nobody waits for it any longer', 'ERR_CANCELED', request);

export function errorForStatus(response: HttpResponse, rawBody: unknown) {
  const { status, data, config } = response;
  const error = new HttpError(`Request failed with status code ${status}`, status, config);
  const name = (data as { name?: unknown } | null | undefined)?.name;
  if (typeof name === 'string') error.name = name;
  error.response = response;
  error.request = { status, response: rawBody, responseText: typeof rawBody === 'string' ? rawBody : '' };
  return error;
}
