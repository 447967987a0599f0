/** Names are compared without regard to case. A header without a value is not sent. */
export type HttpHeaders = Record<string, string | number | boolean | null | undefined>;

/** Completes a request just before each sending. The client waits for it however long. */
export type RefreshTokenCallback = (request: RequestConfig) => RequestConfig | Promise<RequestConfig>;

/** Answers a request. A response cache is one, with `networkAdapter` behind it. */
export type HttpAdapter = (request: RequestConfig) => Promise<HttpResponse>;

export type BodyTransform = (data: unknown, headers: HttpHeaders) => unknown;

/** What a client sets for all its requests, and a request for itself. */
interface SharedOptions {
  baseURL?: string;
  headers?: HttpHeaders;
  /** Milliseconds from the sending; 30 seconds unless set. */
  timeout?: number;
  /** Without it a request is sent once, whatever happens: a punch must not go out twice. */
  retry?: boolean;
  /** Repeats after the first sending; 3 unless set. */
  retryCount?: number;
  retryDelay?: number;
  /** When set, only these statuses are repeated; otherwise every 5xx, and whatever got no answer. */
  retryErrorCodes?: readonly number[];
  adapter?: HttpAdapter;
}

export interface ClientConfig extends SharedOptions {
  refreshTokenCallback?: RefreshTokenCallback;
  /** Keeps sending between `cancelRequests` and `resumeRequests`. */
  essential?: boolean;
}

export interface RequestOptions extends SharedOptions {
  /** A path below `baseURL`, or a whole address. */
  url?: string;
  method?: string;
  params?: Readonly<Record<string, string | number | boolean | null | undefined>>;
  /** Texts, forms and bytes are sent as they are, anything else as JSON. */
  data?: unknown;
  /** Takes the place of the JSON encoding. */
  transformRequest?: BodyTransform | readonly BodyTransform[];
  responseType?: 'json' | 'text' | 'arraybuffer' | 'blob';
  /** With it the request is not sent, and fails with the message. */
  cancelToken?: { readonly reason: { readonly message: string } };
  /** Gives the request up when it aborts, also on its way: for lookups, never for a punch. */
  signal?: AbortSignal;
  /** One record for all the sendings of a request. */
  metadata?: { readonly httpMetric: { _httpResponseCode?: number } };
  /** Further options travel untouched to interceptors and the adapter. */
  [option: string]: unknown;
}

export interface RequestConfig extends RequestOptions {
  url: string;
  /** In lower case. */
  method: string;
  headers: HttpHeaders;
  metadata: NonNullable<RequestOptions['metadata']>;
}

export interface HttpResponse<Data = unknown> {
  readonly status: number;
  readonly statusText: string;
  readonly data: Data;
  /** Names in lower case. */
  readonly headers: Readonly<Record<string, string>>;
  readonly config: RequestConfig;
}

export interface WireRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
  readonly timeout: number;
  readonly responseType: 'text' | 'arraybuffer' | 'blob';
  readonly signal?: AbortSignal;
}

export interface WireResponse {
  readonly status: number;
  readonly statusText: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
}

export interface Transport {
  send(request: WireRequest): Promise<WireResponse | 'timeout' | 'unreachable'>;
}
