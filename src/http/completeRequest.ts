import type { RequestConfig } from '@velmora/platform/http';
import { authHeaders } from './authHeaders';
import { belongsToFormerUser, tagWithOwner } from './requestOwners';

export const cancelled = (request: RequestConfig, message: string): RequestConfig => ({
  ...request,
  cancelToken: { reason: { message } },
});

/** One person's request never leaves under the next person's token, however long it waited. */
export function authorized(request: RequestConfig, token: string): RequestConfig {
  tagWithOwner(request);
  if (belongsToFormerUser(request))
    return cancelled(request, 'Request cancelled. Another user has signed in.');
  return { ...request, headers: { ...request.headers, ...authHeaders(token) } };
}
