import type { Transport, WireRequest } from '../http/types';

export interface ReceivedRequest extends Pick<WireRequest, 'method' | 'url' | 'timeout' | 'signal'> {
  /** By lower-case name. */
  readonly headers: Readonly<Record<string, string | undefined>>;
  /** Parsed when it is JSON. */
  readonly body: unknown;
}

/** A part of the address, or a pattern for it. */
type AddressMatcher = string | RegExp;
/** `operation` is a name in a GraphQL query: the operation's own, or a field's. */
type Matcher =
  AddressMatcher | { readonly url?: AddressMatcher; readonly method?: string; readonly operation?: string };
type Failure = number | 'timeout' | 'unreachable';

class Reply {
  constructor(
    readonly status: Failure,
    readonly body?: unknown,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

let routes: { matcher: Matcher; respond(request: ReceivedRequest): unknown }[] = [];
let received: ReceivedRequest[] = [];

function matches(matcher: Matcher, request: ReceivedRequest): boolean {
  if (typeof matcher === 'string') return request.url.includes(matcher);
  if (matcher instanceof RegExp) return matcher.test(request.url);
  const { url = '', method = request.method, operation } = matcher;
  const query = (request.body as { query?: string } | undefined)?.query ?? '';
  return (
    matches(url, request) &&
    method.toUpperCase() === request.method &&
    (!operation || query.split(/\W+/).includes(operation))
  );
}

/** Everything behind the HTTP clients of a unit test. The latest matching answer wins; without one, no network. */
export const fakeServer = {
  /** With a body, or a function that gives a body or a `reply`, now or later. */
  answer(matcher: Matcher, answer: ((request: ReceivedRequest) => unknown) | object | string | null) {
    routes.unshift({
      matcher,
      respond: request => (typeof answer === 'function' ? answer(request) : answer),
    });
  },

  fail(matcher: Matcher, failure: Failure = 500, body?: unknown) {
    fakeServer.answer(matcher, new Reply(failure, body));
  },

  /** An answer other than status 200, or one with headers, named in lower case. */
  reply: (status: Failure, body?: unknown, headers?: Reply['headers']) => new Reply(status, body, headers),

  /** What has come in so far, oldest first. */
  requests: (matcher: Matcher = '') => received.filter(request => matches(matcher, request)),

  reset() {
    routes = [];
    received = [];
  },
};

function readBody(body: unknown) {
  return typeof body === 'string' && /^[[{]/.test(body) ? JSON.parse(body) : body;
}

export const transport: Transport = {
  async send({ method, url, timeout, headers, body, signal }): ReturnType<Transport['send']> {
    const lowered = Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]);
    const request = {
      method,
      url,
      timeout,
      signal,
      headers: Object.fromEntries(lowered),
      body: readBody(body),
    };
    received.push(request);

    const route = routes.find(({ matcher }) => matches(matcher, request));
    if (!route) return 'unreachable';
    const answer = await route.respond(request);
    const reply = answer instanceof Reply ? answer : new Reply(200, answer);
    if (typeof reply.status === 'string') return reply.status;
    const text = typeof reply.body === 'string' ? reply.body : (JSON.stringify(reply.body) ?? '');
    return { status: reply.status, statusText: '', headers: reply.headers, body: text };
  },
};
