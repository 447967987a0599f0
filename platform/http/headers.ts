import type { HttpHeaders, RequestConfig } from './types';

const SECRET_HEADER = /authorization|cookie|jwt|secret|signature|api.?key|token$/i;

/** Lays later headers over earlier ones, concealed ones included. */
export function mergeHeaders(...layers: readonly (HttpHeaders | undefined)[]): HttpHeaders {
  const byName = new Map<string, [string, HttpHeaders[string]]>();
  for (const layer of layers) {
    for (const name of Object.getOwnPropertyNames(layer ?? {})) {
      byName.set(name.toLowerCase(), [name, layer?.[name]]);
    }
  }
  return Object.fromEntries(byName.values());
}

/** Responses and failures get logged whole. Their secret headers can be read by name, but are never listed. */
export function concealSecrets(request: RequestConfig): RequestConfig {
  const headers = mergeHeaders(request.headers);
  for (const name of Object.keys(headers)) {
    if (SECRET_HEADER.test(name)) Object.defineProperty(headers, name, { enumerable: false });
  }
  return { ...request, headers };
}
