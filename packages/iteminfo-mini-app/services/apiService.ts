/*
 * Finds the base address of a service, sends the request and logs how it went. The public method
 * guards against a change of user during the address lookup and then hands over to makeTheCall.
 * That returns status and data, or logs the failure and throws the most telling error it has.
 */
import { rememberUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { type HttpHeaders, isHttpError, isRecord, SeError } from '@velmora/platform/http';
import { type Caller, discoveryService } from './discoveryService';
import { getHttpHeaders, itemInfoHttpClient } from './httpClient';
import { itemInfoLoggingService as log } from './loggingService';

export interface ServiceRequest {
  readonly serviceName: string;
  /** Below the service's base address, query included. */
  readonly path?: string;
  readonly method: 'GET' | 'PUT' | 'POST';
  /**
   * Dropped for a GET. Other methods send an empty object when it is missing.
   */
  readonly payload?: object;
  readonly headers?: HttpHeaders;
  readonly signal?: AbortSignal;
}

/** Not found and unsupported barcode: everyday outcomes of a scan. */
const LOOKUP_REFUSALS: readonly unknown[] = ['SL300', 'UL100'];

/**
 * Tested against header names, ignoring case. The word token counts only at the end, so a name
 * like X-Token is dropped and Token-Type stays.
 */
const CREDENTIAL = /authorization|consumer\.id|jwt|token$/i;

const withoutCredentials = (headers: HttpHeaders) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !CREDENTIAL.test(name)));

/**
 * Gives undefined when there was no response, when the body has no error, or when that error is
 * not a record.
 */
function serverErrorOf(failure: unknown) {
  const record = isHttpError<{ error?: unknown } | null>(failure) && failure.response?.data?.error;
  return isRecord(record) ? record : undefined;
}

function logFailure(failure: unknown, facts: object) {
  const record = serverErrorOf(failure);
  const fields = { error: record ?? errorMessage(failure), ...facts };
  // An everyday refusal is logged as info and returns here, which keeps it out of the error log.
  if (LOOKUP_REFUSALS.includes(record?.name)) {
    log.info('Failed to look up item', { message: `Item lookup failed : ${record?.name}`, ...fields });
    return;
  }
  // A server record takes precedence even when it has no code; the client's code is used only
  // without a record.
  const code = record ? record.code : isHttpError(failure) && failure.code;
  log.error('API failed', { message: code ? `Request failed with : ${code}` : 'Request failed', ...fields });
}

async function makeTheCall<Body>(
  baseUrl: string,
  { path = '', method, payload = {}, headers, signal }: ServiceRequest,
) {
  const url = baseUrl + path;
  const startTime = Date.now();
  try {
    const { status, data } = await itemInfoHttpClient.request<Body>({
      url,
      method,
      headers,
      signal,
      data: method === 'GET' ? undefined : payload,
    });
    const currentHeaders = withoutCredentials(getHttpHeaders());
    const response = { status, data };
    log.info('API is loaded', {
      url,
      headers,
      currentHeaders,
      status,
      startTime,
      endTime: Date.now(),
      response,
    });
    return response;
  } catch (failure) {
    // A cancelled call is not logged as a failure, but it still throws, so the caller's await
    // ends.
    if (!signal?.aborted) logFailure(failure, { url, startTime, endTime: Date.now() });
    throw serverErrorOf(failure) ?? failure;
  }
}

export const apiService = {
  /** Fails with the server's error record when it sent one, else with the client's error. */
  async callService<Body>(request: ServiceRequest & Caller) {
    // Must be taken before the await, because the check below compares against the user of this
    // moment.
    const isSameUser = rememberUser();
    const baseUrl = await discoveryService.getBaseUrl(request);
    // The address may have had to be asked for first, and the request would carry the next person's token.
    if (!baseUrl || !isSameUser()) throw new SeError('Request failed!');
    return makeTheCall<Body>(baseUrl, request);
  },
};
