import { type HttpAdapter, HttpError, networkAdapter } from '@velmora/platform/http';

/** Sends a request. A guest Wi-Fi answers everything with its log-in page and status 200: that is a failure. */
export const serviceAdapter: HttpAdapter = async request => {
  const response = await networkAdapter(request);
  const { responseType = 'json' } = request;
  if (responseType === 'json' && typeof response.data === 'string' && /^\s*</.test(response.data))
    throw new HttpError('A web page came in place of the answer', 'ERR_NETWORK', request);
  return response;
};
