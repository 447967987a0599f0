import { forEnvironment } from '@velmora/env';
import { serviceClient } from '@velmora/network';
import type { HttpHeaders } from '@velmora/platform/http';
import { BYOD_ENV_CONFIGS } from '../constants/settings';
import { APP_KEY } from '../routes';

let headers: HttpHeaders = {
  ping_token_idp: 'yes',
  'cache-control': 'no-cache',
  'Content-type': 'application/json',
  'X-Requested-With': 'XMLHttpRequest',
};

export const itemInfoHttpClient = serviceClient(APP_KEY, () => ({ headers }));

export const getHttpHeaders = () => headers;

/** Adds and overwrites. Nothing is removed: the headers of the external network stay in the store. */
export function setHttpHeaders(more: HttpHeaders) {
  headers = { ...headers, ...more };
}

/** What the gateway asks of a device outside the store network. */
export function byodHeaders(env: string): HttpHeaders {
  const { correlationId, version, consumerId } = forEnvironment(BYOD_ENV_CONFIGS, env);
  return {
    'kv_qos.correlation_id': correlationId,
    'kv_sec.key_version': version,
    'kv_consumer.id': consumerId,
  };
}
