import type { Transport } from './types';

function readHeaders(lines: string) {
  const pairs = lines.split(/\r?\n/).flatMap(line => {
    const colon = line.indexOf(':');
    return colon > 0 ? [[line.slice(0, colon).toLowerCase(), line.slice(colon + 1).trim()] as const] : [];
  });
  return Object.fromEntries(pairs);
}

// Not fetch: on phones only XMLHttpRequest uploads a file by its address.
export const transport: Transport = {
  send: ({ method, url, headers, body, timeout, responseType }) =>
    new Promise(resolve => {
      const xhr = new XMLHttpRequest();
      xhr.open(method, url);
      // On phones it would by itself send the cookies that a service has set for the person before.
      xhr.withCredentials = false;
      xhr.timeout = timeout;
      xhr.responseType = responseType;
      for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
      xhr.onload = () =>
        resolve({
          status: xhr.status,
          statusText: xhr.statusText ?? '',
          headers: readHeaders(xhr.getAllResponseHeaders() ?? ''),
          body: xhr.response,
        });
      xhr.ontimeout = () => resolve('timeout');
      xhr.onerror = xhr.onabort = () => resolve('unreachable');
      xhr.send(body as XMLHttpRequestBodyInit | undefined);
    }),
};
