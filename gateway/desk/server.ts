/*
 * Puts a desk on a real HTTP and WebSocket port. For a request, `respond` asks `outcomeOf`, which
 * records it and lets the faults wrap `serve`; the result is a reply or `DROPPED`, and thrown
 * errors become replies on the way out. Upgrades take a separate path through `connect`, which
 * neither records them nor applies faults. The faults and the recorded requests belong to one
 * started server and are reached through the object it returns.
 */
import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { WebSocketServer } from 'ws';
import type { Desk } from './desk';
import { createFaults, DROPPED, type Matcher, matches, type Outcome } from './faults';
import { serveFile } from './files';
import { Refusal, Reply, type Request, toRequest } from './messages';

export interface ServerOptions {
  /** Any free one, when none is given. */
  readonly port?: number;
  readonly host?: string;
  /** The exported browser app, to serve on the same address. */
  readonly webFolder?: string;
}

const MOST_REMEMBERED = 5000;

/**
 * Only a `Refusal` tells the caller its message; other errors go to the console and leave as a
 * bare 500.
 */
function replyTo(error: unknown) {
  if (error instanceof Refusal) return Reply.json(error.status, { error: error.message });
  console.error('A gateway service failed', error);
  return Reply.json(500, { error: 'The service failed' });
}

// "*" would leave out the authorization header, so the names asked for are echoed.
const crossOriginHeaders = ({ headers }: IncomingMessage) => ({
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-allow-headers': headers['access-control-request-headers'] ?? '',
});

export async function startServer(desk: Desk, { port = 0, host = '127.0.0.1', webFolder }: ServerOptions) {
  const faults = createFaults();
  const received: Request[] = [];

  async function serve(request: Request): Promise<Outcome> {
    // Checked inside `serve`, so the request is already recorded and a fault may have answered
    // first.
    if (request.internal && !desk.wifi.store) throw new Refusal(404, 'Not on a store network');
    const reply = (await desk.serve(request)) ?? (webFolder && (await serveFile(webFolder, request)));
    return reply || Reply.json(404, { error: `Nothing answers ${request.method} ${request.path}` });
  }

  async function outcomeOf(incoming: IncomingMessage) {
    // Preflights are answered before the recording and the faults, so they never show up in
    // `requests`.
    if (incoming.method === 'OPTIONS') return new Reply(204);
    const request = toRequest(incoming, await buffer(incoming));
    // `push` returns the new length, so the 5001st request pushes out the oldest and 5000 stay.
    if (received.push(request) > MOST_REMEMBERED) received.shift();
    return faults.applyTo(request, () => serve(request));
  }

  async function respond(incoming: IncomingMessage, response: ServerResponse) {
    const outcome = await outcomeOf(incoming).catch(replyTo);
    if (outcome === DROPPED) {
      // After a first byte, a browser does not quietly send the request again on a new connection.
      response.writeHead(200, { 'content-length': '2' }).write(' ', () => response.destroy());
      return;
    }
    // Later spreads win, so a file's own `cache-control` replaces `no-store`.
    response.writeHead(outcome.status, {
      'cache-control': 'no-store',
      ...crossOriginHeaders(incoming),
      ...outcome.headers,
    });
    response.end(outcome.body);
  }

  const sockets = new WebSocketServer({ noServer: true });
  const server = createServer((incoming, response) => void respond(incoming, response));
  function connect(incoming: IncomingMessage, connection: Duplex, head: Buffer) {
    const request = toRequest(incoming);
    const handler = desk.socketHandlerFor(request);
    if (!handler) throw new Refusal(404, `No socket answers ${request.path}`);
    sockets.handleUpgrade(incoming, connection, head, socket => {
      // Without a listener, an `error` event would be thrown and could end the process.
      socket.on('error', () => socket.terminate());
      handler(socket, request);
    });
  }
  server.on('upgrade', (incoming, connection, head) => {
    try {
      connect(incoming, connection, head);
    } catch {
      connection.destroy();
    }
  });
  // With port 0 the system picks the port, so the address can be read only after this. A port
  // already in use rejects here.
  await once(server.listen(port, host), 'listening');

  const dropSockets = () => {
    for (const socket of sockets.clients) socket.terminate();
  };

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    faults,
    /** What has come in so far, oldest first. */
    requests: (matcher: Matcher = '') => received.filter(request => matches(matcher, request)),
    dropSockets,
    async close() {
      // `closeAllConnections` leaves upgraded sockets alone, yet the server's `close` event waits
      // for them, so they are dropped first. The wait for that event is set up before the
      // connections are cut, so it cannot be missed.
      dropSockets();
      const closed = once(server.close(), 'close');
      server.closeAllConnections();
      await closed;
    },
  };
}
