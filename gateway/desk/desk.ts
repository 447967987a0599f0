import type { WebSocket } from 'ws';
import type { Store } from '../company';
import { type Admission, admit, type SignedRequest } from './admit';
import { createClock } from './clock';
import { Refusal, Reply, type Request } from './messages';
import { createTokens } from './tokens';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Returns what to answer as JSON, a `Reply`, or nothing for status 204. Throws a `Refusal` to refuse. */
type Handler<Given> = (request: Given) => unknown;

type SocketHandler = (socket: WebSocket, request: Request) => void;

/** Where the company's service gateway keeps its services. */
export const SERVICES = '/api-proxy/service';
export const CORE_SERVICES = `${SERVICES}/store/systems-bff/v1`;

function toPattern(path: string) {
  const literal = path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return new RegExp(`^${literal.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`);
}

function decoded(segments: Record<string, string> = {}) {
  try {
    return Object.fromEntries(
      Object.entries(segments).map(([name, text]) => [name, decodeURIComponent(text)]),
    );
  } catch {
    throw new Refusal(400, 'The path is not properly encoded');
  }
}

/** What every service is given: the way to answer requests, and what all of them share. */
export function createDesk() {
  const routes: { method: Method; pattern: RegExp; handler: Handler<Request> }[] = [];
  const taken = new Set<string>();
  const sockets = new Map<string, SocketHandler>();
  const tokens = createTokens();

  /** A route that anybody may call. */
  function open(method: Method, path: string, handler: Handler<Request>) {
    // The names of its segments do not make a route another one.
    const key = `${method} ${path.replace(/:\w+/g, ':')}`;
    if (taken.has(key)) throw new Error(`${method} ${path} is registered twice`);
    taken.add(key);
    routes.push({ method, pattern: toPattern(path), handler });
  }

  return {
    clock: createClock(),
    tokens,
    /** The store whose Wi-Fi the device is on. Only then does the store network's address answer. */
    wifi: { store: undefined as Store | undefined },
    open,

    /** A route for signed-in people. */
    route(method: Method, path: string, handler: Handler<SignedRequest>, admission: Admission = 'app') {
      open(method, path, request => handler(admit(request, admission, tokens)));
    },

    socket(path: string, handler: SocketHandler) {
      if (sockets.has(path)) throw new Error(`The socket ${path} is registered twice`);
      sockets.set(path, handler);
    },

    socketHandlerFor: (request: Request) => sockets.get(request.path),

    /** The answer of the route that takes the request, if any does. */
    async serve(request: Request): Promise<Reply | undefined> {
      for (const { method, pattern, handler } of routes) {
        const match = method === request.method && pattern.exec(request.path);
        if (!match) continue;
        const answer = await handler({ ...request, params: decoded(match.groups) });
        if (answer instanceof Reply) return answer;
        return answer === undefined ? new Reply(204) : Reply.json(200, answer);
      }
      return undefined;
    },
  };
}

export type Desk = ReturnType<typeof createDesk>;
