const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;
const HEARTBEAT_MS = 30_000;

export interface Connection {
  /** Sends the greeting anew, because it has changed. */
  greetAgain(): void;
  close(): void;
}

interface Conversation {
  /** With "http" or "https", like every other address. */
  readonly url: string;
  /** What the server is told first on every new socket. Secrets go here, never into the address. */
  greeting(): object;
  onMessage(message: object): void;
}

function parse(text: unknown): unknown {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
}

/** A WebSocket of JSON records that comes back by itself. The server answers the text "ping" with "pong". */
export function keepConnected({ url, greeting, onMessage }: Conversation): Connection {
  let socket: WebSocket;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;

  function send(text: string) {
    if (socket.readyState === WebSocket.OPEN) socket.send(text);
  }

  const greet = () => send(JSON.stringify(greeting()));

  // Wi-Fi that fades out closes nothing: only silence tells that the socket is dead.
  function watchForSilence() {
    clearTimeout(timer);
    timer = setTimeout(() => {
      send('ping');
      timer = setTimeout(reconnect, HEARTBEAT_MS);
    }, HEARTBEAT_MS);
  }

  function connect() {
    socket = new WebSocket(url.replace(/^http/, 'ws'));
    socket.onopen = greet;
    socket.onclose = reconnect;
    socket.onmessage = ({ data }) => {
      failures = 0;
      watchForSilence();
      const message = parse(data);
      if (message && typeof message === 'object') onMessage(message);
    };
    watchForSilence();
  }

  function close() {
    clearTimeout(timer);
    socket.onopen = socket.onclose = socket.onmessage = null;
    socket.close();
  }

  function reconnect() {
    close();
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** failures++, LONGEST_PAUSE_MS);
    // A whole store loses its Wi-Fi at once, and should not come back in the same instant.
    timer = setTimeout(connect, pause * (0.5 + Math.random() / 2));
  }

  connect();
  return { greetAgain: greet, close };
}
