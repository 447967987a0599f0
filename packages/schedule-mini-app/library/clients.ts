/*
 * Builds the clients for the scheduling service and the roster, both wrapped so that a failed
 * request is logged and then thrown on to the caller. A request is completed with its method and
 * URL, may be rerouted, and only then goes out, so the log names the address that was really
 * called. Associate numbers are enciphered before they are logged.
 */
import { getImpersonator, getStore, getUserId } from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { type ServiceClient, serviceClient } from '@velmora/network';
import { isHttpError, type RequestOptions } from '@velmora/platform/http';
import { encipherQin } from './cipher';
import { getConfig, isReviewAccount, logger } from './config';

const TIMEOUT_MS = 30_000;
const LOGGED_BODY_LENGTH = 1000;
const JSON_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };

/**
 * Associate numbers have nine digits, whether they stand in a path, a header or an answer. The pattern does without
 * looking behind: a browser that cannot do that refuses the whole file.
 */
const conceal = (text: string) =>
  text.replace(
    /(qin\/|(?:^|[^\d.])(?=\d{9}(?!\d)))(\d{9})/g,
    (_, before, qin) => before + (encipherQin(qin) ?? ''),
  );

function logFailure(error: unknown, { method, url, headers }: RequestOptions) {
  try {
    const { message, ...outcome } = describeFailure(error ?? { message: 'error object empty' });
    const body = isHttpError(error) && error.response ? JSON.stringify(error.response.data ?? '') : undefined;
    // The body is cut only after the numbers in it are concealed. Cut first, a number at the edge
    // could lose digits, no longer match the pattern and be logged in the clear.
    logger.error('Scheduling Network Error', {
      ...outcome,
      message: conceal(message),
      request: conceal(`${method} ${url}`),
      response: body ? conceal(body).slice(0, LOGGED_BODY_LENGTH) : null,
      qin: headers?.qin ? encipherQin(String(headers.qin)) : undefined,
    });
  } catch {
    // The caller must get the request's failure, not the log's.
  }
}

/** The client with a failure log. `route` may send each request elsewhere. */
function logging(client: ServiceClient, route = (request: RequestOptions) => request) {
  const withMethod =
    (method: string) =>
    async <Data>(url: string, options?: RequestOptions) => {
      const request = route({ ...options, url, method });
      try {
        // Without the await, a rejection would pass this try block by and never be logged.
        return await client.request<Data>(request);
      } catch (error) {
        logFailure(error, request);
        throw error;
      }
    };
  return { get: withMethod('get'), post: withMethod('post') };
}

function mockSwitch(request: RequestOptions): RequestOptions {
  // The state is read for each request, so a change of user or of the mock setting counts from the
  // next one on.
  const state = getStore().getState();
  const isMock =
    isReviewAccount(getUserId(state)) ||
    isReviewAccount(getImpersonator(state)?.userId) ||
    state.schedule?.impersonation.mock;
  if (!isMock) return request;
  // "/api/shifts" becomes "/api/mock/shifts". A URL that does not begin with "/api/" keeps its
  // path and changes only its base.
  return { ...request, baseURL: getConfig().mockApi, url: request.url?.replace(/^\/api\//i, '/api/mock/') };
}

export const schedulingClient = logging(
  serviceClient('wfm-miniApp', () => {
    // The order decides: configured headers replace the JSON ones of the same name, but not the
    // three that follow.
    const { api, consumerId, auxConsumer, headers } = getConfig();
    return {
      baseURL: api,
      timeout: TIMEOUT_MS,
      headers: {
        ...JSON_HEADERS,
        ...headers,
        'KRV-API-KEY': consumerId,
        'kv_consumer.id': auxConsumer,
        'Cache-Control': 'no-store',
      },
    };
  }),
  mockSwitch,
);

/**
 * No route is given here, so the mock switch does not apply to the roster.
 */
export const rosterClient = logging(
  serviceClient('roster', () => ({
    timeout: TIMEOUT_MS,
    headers: {
      ...JSON_HEADERS,
      'kv_consumer.id': getStore().getState().envConfig?.consumerId,
      ping_token_idp: 'yes',
      'cache-control': 'no-cache',
    },
  })),
);
