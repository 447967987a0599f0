import { randomUUID } from 'node:crypto';
import { type Person, people } from './company';
import { createGateway, type Gateway, type GatewayOptions } from './createGateway';

export interface Call {
  readonly method?: string;
  readonly as?: Person;
  readonly body?: unknown;
  /** Over the app's own; without a value a header is left out. */
  readonly headers?: Readonly<Record<string, string | undefined>>;
}

/** For a test file: a fresh gateway for each test, and a way to call it as the app would. */
export function gatewayForEachTest(options?: GatewayOptions) {
  let gateway: Gateway;
  beforeEach(async () => {
    gateway = await createGateway(options);
  });
  afterEach(() => gateway.close());

  async function call(
    path: string,
    { as = people.hourly, body, method = body ? 'POST' : 'GET', headers }: Call = {},
  ) {
    const allHeaders = Object.entries({
      authorization: `Bearer ${gateway.tokens.issue(as)}`,
      'content-type': 'application/json',
      TokenApplied: String(Date.now()),
      'KV_QOS.CORRELATION_ID': `US-100-${randomUUID()}`,
      'KV_CONSUMER.ID': randomUUID(),
      SourceClient: 'VELMORA',
      ...headers,
    });
    const response = await fetch(gateway.url + path, {
      method,
      headers: allHeaders.filter(([, value]) => value !== undefined),
      body: JSON.stringify(body),
    });
    const isJson = response.headers.get('content-type')?.includes('json');
    return { status: response.status, body: isJson ? await response.json() : await response.text() };
  }

  return { gateway: () => gateway, call };
}
