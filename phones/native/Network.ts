import { once, setMaxListeners } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { WebSocket } from 'ws';

/** How emulators and simulators call the machine that they run on (platform/settings). */
const THIS_MACHINE = /^(10\.0\.2\.2|localhost):4600$/;

interface Call {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array;
}

/** Reaches the gateway of the walk, and nothing else. */
export class Network {
  private readonly end = new AbortController();

  constructor(private readonly gatewayUrl: string) {
    setMaxListeners(0, this.end.signal);
  }

  private find(address: string) {
    const { protocol, host, pathname, search } = new URL(address);
    if (!THIS_MACHINE.test(host)) throw new Error(`Unable to resolve host ${host}`);
    return { host, url: protocol + this.gatewayUrl.replace(/^http:/, '') + pathname + search };
  }

  async send({ url: address, headers, body, method }: Call) {
    const { host, url } = this.find(address);
    const outgoing = request(url, { method, headers: { ...headers, host }, signal: this.end.signal });
    outgoing.end(body);
    try {
      const [incoming] = (await once(outgoing, 'response')) as [IncomingMessage];
      return {
        status: incoming.statusCode ?? 0,
        headers: incoming.headers as Readonly<Record<string, string>>,
        body: Buffer.concat(await incoming.toArray()),
      };
    } catch (error) {
      // When the walk is over, nobody is there to hear of it.
      if (this.end.signal.aborted) return new Promise<never>(() => {});
      throw error;
    }
  }

  openSocket(address: string) {
    const { host, url } = this.find(address);
    const socket = new WebSocket(url, { headers: { host } });
    this.end.signal.addEventListener('abort', () => socket.terminate());
    return socket;
  }

  close() {
    this.end.abort();
  }
}
