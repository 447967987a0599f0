import { givenUp, HttpError } from './HttpError';
import { mergeHeaders } from './headers';
import { Interceptors } from './Interceptors';
import { networkAdapter } from './networkAdapter';
import { withRetries } from './retries';
import type { ClientConfig, HttpHeaders, HttpResponse, RequestConfig, RequestOptions } from './types';

let requestsCancelled = false;

function layOver<Over extends ClientConfig | RequestOptions>(base: ClientConfig, over: Over) {
  const given = Object.fromEntries(Object.entries(over).filter(([, value]) => value !== undefined));
  const merged = { ...base, ...given, headers: mergeHeaders(base.headers, over.headers) };
  return merged as Over & { headers: HttpHeaders };
}

/** `Result` is for clients whose response interceptors give something other than the response. */
export class HttpClient {
  /** Refuses every request until `resumeRequests`. One that has left is not broken off: it may be a punch. */
  static cancelRequests() {
    requestsCancelled = true;
  }

  static resumeRequests() {
    requestsCancelled = false;
  }

  readonly service = {
    interceptors: {
      request: new Interceptors<RequestConfig, RequestConfig>(),
      response: new Interceptors<HttpResponse, unknown>(),
    },
  };

  /** The named clones, one registry for a client and all its clones. */
  readonly clonedInstanceMap: Map<string, HttpClient>;

  private own: ClientConfig;
  private readonly parent?: HttpClient;

  constructor(config: ClientConfig = {}, parent?: HttpClient) {
    this.own = config;
    this.parent = parent;
    this.clonedInstanceMap = parent?.clonedInstanceMap ?? new Map();
  }

  /** A clone looks at its parent each time, so one made before the start-up set the hook has it too. */
  get config(): Readonly<ClientConfig & { headers: HttpHeaders }> {
    return layOver(this.parent?.config ?? {}, this.own);
  }

  /** Adds and overwrites, headers one by one; never removes. */
  mergeConfig(fields: ClientConfig) {
    this.own = layOver(this.own, fields);
  }

  setConfig(fields: ClientConfig) {
    this.mergeConfig(fields);
  }

  /** Under a name that is held already, gives that client back as it is. */
  clone(config: ClientConfig, name: string): HttpClient {
    const clone = this.clonedInstanceMap.get(name) ?? new HttpClient(config, this);
    this.clonedInstanceMap.set(name, clone);
    return clone;
  }

  /** Forgets the name; whoever holds the clone can go on using it. */
  removeInstance(name: string) {
    this.clonedInstanceMap.delete(name);
  }

  get<Data = unknown, Result = HttpResponse<Data>>(url: string, options?: RequestOptions) {
    return this.makeRequest<Data, Result>({ ...options, url, method: 'get' });
  }

  post<Data = unknown, Result = HttpResponse<Data>>(url: string, options?: RequestOptions) {
    return this.makeRequest<Data, Result>({ ...options, url, method: 'post' });
  }

  put<Data = unknown, Result = HttpResponse<Data>>(url: string, options?: RequestOptions) {
    return this.makeRequest<Data, Result>({ ...options, url, method: 'put' });
  }

  /** Also takes the `config` of a failure, to send that request again. */
  makeRequest<Data = unknown, Result = HttpResponse<Data>>(options: RequestOptions) {
    const { refreshTokenCallback: _hook, essential: _essential, ...defaults } = this.config;
    const { url = '', method = 'get', metadata = { httpMetric: {} } } = options;
    const given = { ...layOver(defaults, options), url, method: method.toLowerCase(), metadata };

    const { interceptors } = this.service;
    const response = interceptors.request
      .run(Promise.resolve(given))
      .then(request => withRetries(request, () => this.send(request)));
    return interceptors.response.run(response) as Promise<Result>;
  }

  private async send(request: RequestConfig) {
    this.refuseIfCancelled(request);
    const copy = { ...request, headers: mergeHeaders(request.headers) };
    const completed = (await this.config.refreshTokenCallback?.(copy)) ?? copy;
    this.refuseIfCancelled(completed);
    return (completed.adapter ?? networkAdapter)(completed);
  }

  private refuseIfCancelled({ cancelToken, ...request }: RequestConfig) {
    if (cancelToken) throw new HttpError(cancelToken.reason.message, 'ERR_CANCELED', request);
    if (request.signal?.aborted) throw givenUp(request);
    if (requestsCancelled && !this.config.essential)
      throw new HttpError('Request cancelled: use of the network is switched off', 'ERR_CANCELED', request);
  }
}

/** Its requests, and those of its clones, carry the signed-in user's token and wait while there is none. */
export const defaultHttpClient = new HttpClient();

/** No token, no waiting for a user, no data saver: for probes and for the platform's own small calls. */
export const plainHttpClient = new HttpClient({ essential: true });
