import type { Transport, WireRequest } from './types';

/** `Response.text()` takes every answer for UTF-8, and some services still send Latin-1. */
async function readText(response: Response) {
  const charset = /charset="?([\w-]+)/i.exec(response.headers.get('content-type') ?? '')?.[1];
  return new TextDecoder(charset).decode(await response.arrayBuffer());
}

const read = (response: Response, type: WireRequest['responseType']) =>
  type === 'text' ? readText(response) : type === 'blob' ? response.blob() : response.arrayBuffer();

export const transport: Transport = {
  async send({ method, url, headers, body, timeout, responseType, signal: given }) {
    // `AbortSignal.timeout` and `AbortSignal.any` are missing in the browsers of older tablets.
    const ending = new AbortController();
    const end = () => ending.abort();
    let isTimeOver = false;
    const timer = setTimeout(() => {
      isTimeOver = true;
      end();
    }, timeout);
    given?.addEventListener('abort', end);
    if (given?.aborted) end();
    try {
      const response = await fetch(url, {
        method,
        headers,
        body: method === 'GET' ? undefined : (body as BodyInit | undefined),
        // Many addresses are the same for everybody: a kept answer would be the former person's. And a browser that
        // may keep answers makes a request wait while another to the same address hangs.
        cache: 'no-store',
        signal: ending.signal,
      });
      return {
        status: response.status,
        statusText: response.statusText,
        headers: Object.fromEntries(response.headers),
        body: await read(response, responseType),
      };
    } catch {
      return isTimeOver ? 'timeout' : 'unreachable';
    } finally {
      clearTimeout(timer);
      given?.removeEventListener('abort', end);
    }
  },
};
