/*
 * Checks `HttpClient` against a fake server that records what reaches it: merged configuration,
 * repeats, failures, the token hook and cancelling. Most tests set up an answer or a failure, send
 * through a new client, then look at both the outcome and the recorded requests.
 */
import { inspect } from 'node:util';
import { fakeServer } from '../testing';
import {
  HttpClient,
  type HttpError,
  isCancel,
  plainHttpClient,
  type RequestConfig,
  type RequestOptions,
} from '.';

const baseURL = 'https://service.test/v1/';

/**
 * Plays the token hook. The word "hush" marks what must never show up in a log.
 */
const withToken = (request: RequestConfig) => ({
  ...request,
  headers: { ...request.headers, authorization: 'Bearer hush' },
});

/**
 * Turns the rejection into a value, so that a test can look into the error.
 */
const failureOf = (call: Promise<unknown>) => call.catch(error => error) as Promise<HttpError>;

// The switch is shared by all clients, so a test that broke off halfway would leave later ones
// refused.
afterEach(HttpClient.resumeRequests);

// The clone's header replaces its parent's although the case differs, while `kept` and the timeout
// are inherited. The address already has a query, so `at` is joined with "&", and the undefined
// parameter is dropped.
test('a request goes out with its client’s configuration under its own', async () => {
  const parent = new HttpClient({ headers: { 'KV_CONSUMER.ID': 'core', kept: 'yes' }, timeout: 5000 });
  const client = parent.clone({ baseURL, headers: { 'kv_consumer.id': 'clock' } }, 'clock');
  fakeServer.answer('/punch', { id: 7 });

  const response = await client.post('/punch?v=2', {
    data: { type: 1 },
    params: { at: 'a&b', none: undefined },
  });

  expect(response).toMatchObject({ status: 200, data: { id: 7 } });
  expect(fakeServer.requests()).toMatchObject([
    {
      method: 'POST',
      url: 'https://service.test/v1/punch?v=2&at=a%26b',
      body: { type: 1 },
      timeout: 5000,
      headers: { 'kv_consumer.id': 'clock', kept: 'yes', 'content-type': 'application/json' },
    },
  ]);
  // A name in use gives back the same client. Forgetting it through the clone works for the parent
  // too, because they share one registry.
  expect(parent.clone({}, 'clock')).toBe(client);
  client.removeInstance('clock');
  expect(parent.clone({}, 'clock')).not.toBe(client);
});

// Each row holds the options, the failure and the expected number of sends. A count alone repeats
// nothing without `retry`. With it, three repeats are the default, so a 503 is sent 1 + 3 = 4
// times. A 429 is repeated only when listed.
test.each<[RequestOptions, number | 'timeout', number]>([
  [{}, 503, 1],
  [{}, 'timeout', 1],
  [{ retryCount: 2 }, 503, 1],
  [{ retry: true }, 503, 4],
  [{ retry: true, retryCount: 1 }, 'timeout', 2],
  [{ retry: true }, 429, 1],
  [{ retry: true, retryErrorCodes: [429] }, 429, 4],
  [{ retry: true, retryErrorCodes: [503] }, 500, 1],
])(
  'with %j, a request that meets %s is sent %i times, each through the hook',
  async (options, failure, times) => {
    const refreshTokenCallback = jest.fn(withToken);
    fakeServer.fail('', failure);

    await expect(
      new HttpClient({ refreshTokenCallback, retryDelay: 0 }).post('/punch', options),
    ).rejects.toThrow();

    expect(fakeServer.requests()).toHaveLength(times);
    expect(refreshTokenCallback).toHaveBeenCalledTimes(times);
  },
);

// The secret is in both the hook's header and the client's own. JSON and `inspect` are both
// searched, at full depth, since loggers may use either.
test('a failure tells all about the answer, and can be logged whole without giving a secret away', async () => {
  fakeServer.fail('', 404, { name: 'SL300' });
  const client = new HttpClient({ refreshTokenCallback: withToken, headers: { 'X-API-Key': 'hush' } });

  const error = await failureOf(client.get('/item', { analytics: 'scan' }));

  expect(error).toMatchObject({
    name: 'SL300',
    message: 'Request failed with status code 404',
    code: 404,
    response: { status: 404, data: { name: 'SL300' } },
    request: { response: '{"name":"SL300"}' },
    config: { analytics: 'scan', metadata: { httpMetric: { _httpResponseCode: 404 } } },
  });
  expect(JSON.stringify(error) + inspect(error, { depth: null })).not.toContain('hush');
});

test('a failure’s request can be sent again, through the same handlers and with its own key', async () => {
  const client = new HttpClient({ baseURL });
  client.service.interceptors.response.use(
    ({ data }) => ({ ok: true, data }),
    originalError => ({ ok: false, originalError }),
  );
  // The transform would show a body sent from already transformed data: the second request must
  // carry "<a>", not "<<a>>".
  const options = { data: 'a', headers: { apiKey: 'key' }, transformRequest: (data: unknown) => `<${data}>` };
  const { originalError } = await client.put<never, { originalError: HttpError }>('/count', options);
  fakeServer.answer('', 'done');

  expect(await client.makeRequest(originalError.config)).toEqual({ ok: true, data: 'done' });
  expect(fakeServer.requests()[1]).toMatchObject({ method: 'PUT', body: '<a>', headers: { apikey: 'key' } });
});

// The interceptor replaces all headers and sets an old token under another case. The hook runs
// later, in `send`, so its token wins, and the number 1 goes out as text.
test('the hook has the last word, after the package’s interceptors', async () => {
  const client = new HttpClient({ refreshTokenCallback: withToken });
  client.service.interceptors.request.use(async request => ({
    ...request,
    headers: { Authorization: 'old', own: 1 },
  }));

  await failureOf(client.get('/'));

  expect(fakeServer.requests()[0]?.headers).toMatchObject({ authorization: 'Bearer hush', own: '1' });
});

// The first call is aborted while the server answers, and must not be repeated despite `retry`.
// The second starts with an aborted signal and must fail before it leaves, so the server sees one
// request in all.
test('a request that is given up on its way is not repeated', async () => {
  const giving = new AbortController();
  fakeServer.answer('', () => {
    giving.abort();
    return fakeServer.reply('unreachable');
  });
  const client = new HttpClient({ retry: true, retryDelay: 0 });

  expect(isCancel(await failureOf(client.get('/item', { signal: giving.signal })))).toBe(true);
  expect(isCancel(await failureOf(client.get('/item', { signal: giving.signal })))).toBe(true);
  expect(fakeServer.requests()).toHaveLength(1);
});

test('the data saver refuses requests at once, but not the platform’s own', async () => {
  // This hook never answers, so the test would hang if the refusal came only after it.
  const waitsForEver = new HttpClient({ refreshTokenCallback: () => new Promise(() => {}), retry: true });
  fakeServer.answer('', {});
  HttpClient.cancelRequests();

  await expect(waitsForEver.get('/refused')).rejects.toThrow('Request cancelled');
  await plainHttpClient.get('/probe');
  HttpClient.resumeRequests();
  await new HttpClient().get('/resumed');

  expect(fakeServer.requests().map(({ url }) => url)).toEqual(['/probe', '/resumed']);
});
