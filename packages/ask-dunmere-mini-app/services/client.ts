import { getSharedConfig } from '@velmora/env';
import { type ServiceResult, serviceClient, toResult } from '@velmora/network';
import { defaultHttpClient, type HttpHeaders, type RequestOptions } from '@velmora/platform/http';
import type { RouteKey } from '../state/routeTables';
import { getCacheConfigForRoute, getUrlForRoute } from './addresses';
import { VelmoraApiCache } from './cache';
import { logServiceError } from './reporting';

const ownHeaders = (): HttpHeaders => ({
  'kv_consumer.id': getSharedConfig()?.appConsumerId,
  'cache-control': 'no-cache',
  ping_token_idp: 'yes',
});

const BaseVelmoraApi = serviceClient('ask-dunmere', () => ({
  headers: ownHeaders(),
  timeout: 10_000,
  adapter: VelmoraApiCache,
}));

/** For a request that something other than our client sends. */
export async function getHeaders() {
  const request = { url: '', method: 'get', headers: ownHeaders(), metadata: { httpMetric: {} } };
  return ((await defaultHttpClient.config.refreshTokenCallback?.(request)) ?? request).headers;
}

/** The maps service is open to anybody, and is no place for anybody's token. */
export function removeAuthHeaders(body: unknown, headers: HttpHeaders) {
  for (const name of Object.getOwnPropertyNames(headers))
    if (/^(authorization|kv_consumer\.id|impersonated_jwt)$/i.test(name)) delete headers[name];
  return body;
}

interface Call<Data> extends RequestOptions {
  /** What follows the route's address. */
  readonly suffix?: string;
  /** With a key the answer is kept on the device, for as long as the route's maximum age says. */
  readonly cacheKey?: string;
  /** A refusal is logged as this key and "_failure". */
  readonly analytics?: { readonly key: string; readonly params?: object };
  /** An answer that fails this test is a failure, and is not kept. */
  readonly isUsable?: (data: Data) => boolean;
}

export async function send<Data = unknown>(
  route: RouteKey,
  { suffix = '', cacheKey, analytics, isUsable, ...options }: Call<Data>,
): Promise<ServiceResult<Data>> {
  async function request() {
    const cache = cacheKey && { key: cacheKey, maxAge: getCacheConfigForRoute(route)?.maxAge, isUsable };
    const response = await BaseVelmoraApi.request<Data>({
      ...options,
      url: getUrlForRoute(route) + suffix,
      cache,
    });
    if (!isUsable || isUsable(response.data)) return response;
    throw new Error('The answer makes no sense');
  }

  const result = await toResult(request());
  if (!result.ok && result.originalError.response && analytics)
    logServiceError(`${analytics.key}_failure`, result.originalError, analytics.params);
  return result;
}

/** For callers that would rather catch a failure than branch on it. */
export async function dataOf<Data>(request: Promise<ServiceResult<Data>>) {
  const result = await request;
  if (!result.ok) throw result.originalError;
  return result.data;
}
