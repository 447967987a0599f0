import { errorForStatus, givenUp, HttpError } from './HttpError';
import { concealSecrets, mergeHeaders } from './headers';
import { transport } from './transport';
import type { HttpAdapter, HttpHeaders, RequestConfig } from './types';

const DEFAULT_TIMEOUT_MS = 30_000;

function asTexts(fields: HttpHeaders): Record<string, string> {
  const present = Object.entries(fields).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(present.map(([name, value]) => [name, String(value)]));
}

/** The whole address of a request, with its query. */
export function addressOf({ baseURL, url, params = {} }: Pick<RequestConfig, 'baseURL' | 'url' | 'params'>) {
  const standsAlone = !baseURL || /^[a-z][a-z\d+.-]*:\/\//i.test(url);
  const address = standsAlone
    ? url
    : url
      ? `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`
      : baseURL;
  const query = new URLSearchParams(asTexts(params)).toString();
  return query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address;
}

const isFormOrBytes = (data: unknown) =>
  data instanceof FormData || data instanceof Blob || data instanceof ArrayBuffer || ArrayBuffer.isView(data);

function encode(data: unknown): { body: unknown; type?: string } {
  if (data === undefined || data === null) return { body: undefined };
  if (isFormOrBytes(data)) return { body: data };
  if (data instanceof URLSearchParams) return { body: `${data}`, type: 'application/x-www-form-urlencoded' };
  return { body: typeof data === 'string' ? data : JSON.stringify(data), type: 'application/json' };
}

function bodyAndHeaders({ data, transformRequest = [], headers: given }: RequestConfig) {
  const headers = mergeHeaders(given);
  const transformed = [transformRequest].flat().reduce((body, transform) => transform(body, headers), data);
  const { body, type } = encode(transformed);
  // A form's content type names its boundary, which only the transport knows.
  const forForm = body instanceof FormData ? { 'Content-Type': undefined } : undefined;
  const defaults = { Accept: 'application/json, text/plain, */*', 'Content-Type': type };
  return { body, headers: asTexts(mergeHeaders(defaults, headers, forForm)) };
}

function parseIfJson(body: unknown): unknown {
  try {
    return JSON.parse(body as string);
  } catch {
    return body;
  }
}

/** Sends a request once, and fails unless the status is 2xx. */
export const networkAdapter: HttpAdapter = async request => {
  const { responseType = 'json', timeout = DEFAULT_TIMEOUT_MS, signal } = request;
  const answer = await transport.send({
    method: request.method.toUpperCase(),
    url: addressOf(request),
    timeout,
    responseType: responseType === 'json' ? 'text' : responseType,
    signal,
    ...bodyAndHeaders(request),
  });
  if (signal?.aborted) throw givenUp(request);
  request.metadata.httpMetric._httpResponseCode = typeof answer === 'string' ? undefined : answer.status;
  if (answer === 'timeout') throw new HttpError(`timeout of ${timeout}ms exceeded`, 'ECONNABORTED', request);
  if (answer === 'unreachable') throw new HttpError('Network Error', 'ERR_NETWORK', request);

  const { body, ...head } = answer;
  const data = responseType === 'json' ? parseIfJson(body) : body;
  const response = { ...head, data, config: concealSecrets(request) };
  if (response.status < 200 || response.status >= 300) throw errorForStatus(response, body);
  return response;
};
