import { Platform } from 'react-native';
import type { Transport } from './types';

/**
 * Many addresses are the same for everybody: an answer that the phone had kept would be the former person's.
 * On iOS, React Native goes past the system's cache only for a request with a tag. This one matches no answer.
 */
const PAST_THE_CACHE = Platform.select({
  ios: { 'cache-control': 'no-store', 'if-none-match': '"none"' },
  default: { 'cache-control': 'no-store' },
});

function readHeaders(lines: string) {
  const pairs = lines.split(/\r?\n/).flatMap(line => {
    const colon = line.indexOf(':');
    return colon > 0 ? [[line.slice(0, colon).toLowerCase(), line.slice(colon + 1).trim()] as const] : [];
  });
  return Object.fromEntries(pairs);
}

// Not fetch: only XMLHttpRequest uploads a file by its address.
export const transport: Transport = {
  send: ({ method, url, headers, body, timeout, responseType, signal }) =>
    new Promise(resolve => {
      const xhr = new XMLHttpRequest();
      xhr.open(method, url);
      // It would by itself send the cookies that a service has set for the person before.
      xhr.withCredentials = false;
      xhr.timeout = timeout;
      xhr.responseType = responseType;
      const allHeaders = method === 'GET' ? { ...PAST_THE_CACHE, ...headers } : headers;
      for (const [name, value] of Object.entries(allHeaders)) xhr.setRequestHeader(name, value);
      xhr.onload = () =>
        resolve({
          status: xhr.status,
          statusText: xhr.statusText ?? '',
          headers: readHeaders(xhr.getAllResponseHeaders() ?? ''),
          body: xhr.response,
        });
      xhr.ontimeout = () => resolve('timeout');
      xhr.onerror = xhr.onabort = () => resolve('unreachable');
      signal?.addEventListener('abort', () => xhr.abort());
      xhr.send(body as XMLHttpRequestBodyInit | undefined);
    }),
};
