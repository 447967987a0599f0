import {
  type ClientConfig,
  defaultHttpClient,
  HttpClient,
  type HttpError,
  type HttpResponse,
  type RequestOptions,
} from '@velmora/platform/http';
import { serviceAdapter } from './serviceAdapter';

/**
 * The client of one service. Its requests carry the user's token and wait for a sign-in. `getConfig` is asked at
 * each request, so the address and headers may follow the network type, the user or the remote configuration.
 */
export function serviceClient(name: string, getConfig: () => ClientConfig = () => ({})) {
  async function request<Data = unknown>(options: RequestOptions) {
    const named = defaultHttpClient.clone({ adapter: serviceAdapter }, name);
    return new HttpClient(getConfig(), named).makeRequest<Data>(options);
  }

  const withMethod =
    (method: string) =>
    <Data = unknown>(url: string, options?: RequestOptions) =>
      request<Data>({ ...options, url, method });

  return {
    request,
    get: withMethod('get'),
    post: withMethod('post'),
    put: withMethod('put'),
    delete: withMethod('delete'),
  };
}

export type ServiceClient = ReturnType<typeof serviceClient>;

export type ServiceResult<Data = unknown> =
  (HttpResponse<Data> & { readonly ok: true }) | { readonly ok: false; readonly originalError: HttpError };

/** For callers that branch on `ok`. It never rejects. */
export const toResult = <Data>(response: Promise<HttpResponse<Data>>): Promise<ServiceResult<Data>> =>
  response.then(
    answer => ({ ...answer, ok: true }),
    originalError => ({ ok: false, originalError }),
  );
