import type { Transport } from './types';

const { transport } = jest.requireActual<{ transport: Transport }>('./transport');

test('on a phone, a request that is given up leaves the line', async () => {
  const onLine = new Set<object>();
  class OpenRequest {
    onabort = () => {};
    open() {}
    setRequestHeader() {}
    send() {
      onLine.add(this);
    }
    abort() {
      onLine.delete(this);
      this.onabort();
    }
  }
  globalThis.XMLHttpRequest = OpenRequest as never;
  const giving = new AbortController();
  const request = { method: 'GET', url: 'https://items.test', headers: {}, body: undefined, timeout: 1000 };
  const answer = transport.send({ ...request, responseType: 'text', signal: giving.signal });
  expect(onLine.size).toBe(1);
  giving.abort();

  expect(await answer).toBe('unreachable');
  expect(onLine.size).toBe(0);
});

test.each([
  ['is given up', 10, 'unreachable'],
  ['takes too long', 5000, 'timeout'],
])('in a browser of an older tablet, a request that %s leaves the line', async (_, giveUpAfter, outcome) => {
  const { any, timeout } = AbortSignal;
  Object.assign(AbortSignal, { any: undefined, timeout: undefined });
  const { fetch } = globalThis;
  const onLine = new Set<unknown>();
  globalThis.fetch = (_address, options) =>
    new Promise((_resolve, reject) => {
      onLine.add(options);
      options?.signal?.addEventListener('abort', () => reject(onLine.delete(options)));
    });
  const giving = new AbortController();
  const browser = jest.requireActual<{ transport: Transport }>('./transport.web').transport;
  const request = { method: 'GET', url: 'https://items.test', headers: {}, body: undefined, timeout: 50 };
  const answer = browser.send({ ...request, responseType: 'text', signal: giving.signal });
  expect(onLine.size).toBe(1);
  const timer = setTimeout(() => giving.abort(), giveUpAfter);

  expect(await answer).toBe(outcome);
  expect(onLine.size).toBe(0);
  clearTimeout(timer);
  globalThis.fetch = fetch;
  Object.assign(AbortSignal, { any, timeout });
});
