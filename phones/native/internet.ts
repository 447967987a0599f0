/*
 * Connects the app's ways of reaching the internet to one `Network`. XMLHttpRequest and sockets
 * get their answers as engine events that carry an id, whereas `fetch` gets them in a response
 * object that the request fills. Pages to sign in don't touch the network: they are handed to
 * `showSignIn` together with the way back into the app. The two systems differ in who picks a
 * request's id and in how the browser returns.
 */
import type { WebSocket } from 'ws';
import type { System } from '../offers';
import type { Engine } from './Engine';
import { SharedObject } from './expoObjects';
import type { Fakes } from './Guard';
import type { Network } from './Network';

type HeaderPairs = readonly (readonly [string, string])[];

interface Query {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly data: { readonly string?: string };
  /** "base64" for an answer that is no text. */
  readonly responseType: string;
}

/** The requests of XMLHttpRequest. */
function requests(engine: Engine, system: System, network: Network) {
  // Reports one request in a fixed order: status and headers, then the whole body in one piece,
  // then completion. A network failure skips the first two and completes with the error's text
  // where a success has null.
  async function send(id: number, { data, responseType, ...query }: Query) {
    try {
      const { status, headers, body } = await network.send({ ...query, body: data.string });
      engine.emit('didReceiveNetworkResponse', [id, status, headers, query.url]);
      // Bytes that aren't valid UTF-8 wouldn't survive as text, so "base64" encodes them; every
      // other response type is read as UTF-8.
      engine.emit('didReceiveNetworkData', [
        id,
        body.toString(responseType === 'base64' ? 'base64' : 'utf8'),
      ]);
      engine.emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      engine.emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }

  let lastId = 0;
  // iOS numbers the requests itself, from 1. The id is told before sending, so the app can match
  // the first event to its request.
  const sendOnIos = (query: Query, tellId: (id: number) => void) => {
    tellId(++lastId);
    void send(lastId, query);
  };
  // On Android the app brings the id, and headers come as pairs. Of two pairs with exactly the
  // same name, the last one stays.
  const sendOnAndroid = (
    method: string,
    url: string,
    id: number,
    headers: HeaderPairs,
    data: Query['data'],
    responseType: string,
  ) => void send(id, { method, url, headers: Object.fromEntries(headers), data, responseType });
  return { sendRequest: system === 'ios' ? sendOnIos : sendOnAndroid };
}

function sockets(engine: Engine, network: Network) {
  const open = new Map<number, WebSocket>();
  return {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const socket = network.openSocket(url);
      open.set(id, socket);
      socket.on('open', () => engine.emit('websocketOpen', { id, protocol: socket.protocol }));
      socket.on('message', data => engine.emit('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('error', ({ message }) => engine.emit('websocketFailed', { id, message }));
      socket.on('close', (code, reason) => engine.emit('websocketClosed', { id, code, reason: `${reason}` }));
    },
    // An id that was never connected is passed over without an error.
    send: (text: string, id: number) => open.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
  };
}

/** The requests of `fetch`. */
function fetches(network: Network) {
  class NativeResponse extends SharedObject {
    status = 0;
    url = '';
    _rawHeaders: HeaderPairs = [];
    body = '';

    text() {
      return this.body;
    }
  }

  class NativeRequest extends SharedObject {
    /**
     * The response exists before the request starts, and `start` fills that same object. Until
     * then it has status 0 and an empty body.
     */
    constructor(private readonly response: NativeResponse) {
      super();
    }

    async start(url: string, { method, headers }: { method: string; headers: HeaderPairs }) {
      // Here a network failure rejects the promise of `start`; no event tells of it.
      const answer = await network.send({ method, url, headers: Object.fromEntries(headers) });
      const { status, body } = answer;
      Object.assign(this.response, {
        status,
        url,
        body: `${body}`,
        _rawHeaders: Object.entries(answer.headers),
      });
    }
  }

  return { NativeResponse, NativeRequest };
}

/** A page that the app has opened in the browser, for a person to sign in there. */
export interface SignInPage {
  readonly url: string;
  /** Follows the link that leads back to the app. */
  leave(link: string): void;
}

/**
 * On Android the call answers "opened" straight away and the link arrives later as a `url` event.
 * On iOS the promise stays open until the page is left, and its result carries the link.
 */
function browser(engine: Engine, show: (page: SignInPage) => void) {
  return {
    /** Android's: the app goes to the background, and the link brings it back. */
    openBrowserAsync(url: string) {
      // The move comes before `show`, so that even a page left at once ends with the app active.
      engine.moveTo('background');
      const leave = (link: string) => {
        // The link is told while the app is still in the background, and only then does the app
        // become active.
        engine.emit('url', { url: link });
        engine.moveTo('active');
      };
      show({ url, leave });
      return { type: 'opened' };
    },

    /** iOS's: the page opens inside the app. */
    openAuthSessionAsync: (url: string) =>
      new Promise(resolve => show({ url, leave: link => resolve({ type: 'success', url: link }) })),
  };
}

export const internetFakes = (
  engine: Engine,
  system: System,
  network: Network,
  showSignIn: (page: SignInPage) => void,
): Fakes => ({
  ExpoFetchModule: fetches(network),
  ExpoWebBrowser: browser(engine, showSignIn),
  Networking: requests(engine, system, network),
  WebSocketModule: sockets(engine, network),
});
