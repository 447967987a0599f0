import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';

export interface Request {
  readonly method: string;
  /** Without the query, and without the prefix of the store network. */
  readonly path: string;
  /** The path's ":name" segments, decoded. */
  readonly params: Readonly<Record<string, string>>;
  readonly query: Readonly<Record<string, string>>;
  /** By lower-case name. */
  readonly headers: Readonly<Record<string, string | undefined>>;
  /** Parsed when it is JSON or a form, the bytes of a multipart form, else the text. */
  readonly body: unknown;
  /** The body as it came. */
  readonly text: string;
  /** The gateway's address as the caller wrote it. */
  readonly origin: string;
  /** Whether it came to the store network's address. */
  readonly internal: boolean;
}

/** An answer other than JSON with status 200. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: string | Buffer = '',
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}

  static json = (status: number, value: unknown) =>
    new Reply(status, JSON.stringify(value), { 'content-type': 'application/json' });

  static html = (page: string, status = 200) =>
    new Reply(status, page, { 'content-type': 'text/html; charset=utf-8' });

  static redirect = (location: string) => new Reply(302, '', { location });
}

/** Thrown by a service that will not do what it is asked. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

const INTERNAL = /^\/internal(\/|$)/;

function parseBody(bytes: Buffer, { 'content-type': type = '' }: IncomingHttpHeaders): unknown {
  if (type.includes('multipart/')) return bytes;
  const text = bytes.toString();
  if (!text) return undefined;
  if (type.includes('x-www-form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  if (!type.includes('json')) return text;
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'The body is not JSON');
  }
}

export function toRequest(incoming: IncomingMessage, bytes: Buffer = Buffer.alloc(0)): Request {
  const origin = `http://${incoming.headers.host}`;
  const address = origin + incoming.url;
  if (!URL.canParse(address)) throw new Refusal(400, 'That is no address');
  const { pathname, searchParams } = new URL(address);
  return {
    method: incoming.method ?? 'GET',
    path: pathname.replace(/^\/internal\//, '/'),
    params: {},
    query: Object.fromEntries(searchParams),
    headers: incoming.headers as Request['headers'],
    body: parseBody(bytes, incoming.headers),
    text: bytes.toString(),
    origin,
    internal: INTERNAL.test(pathname),
  };
}
