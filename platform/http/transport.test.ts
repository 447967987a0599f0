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
