import type { RequestConfig } from '@velmora/platform/http';
import { connectedSSO } from '@velmora/sso-connector';
import { authorized } from './completeRequest';

interface ParkedRequest {
  readonly request: RequestConfig;
  readonly release: (request: RequestConfig) => void;
}

const queue: ParkedRequest[] = [];

export const enqueue = (entry: ParkedRequest) => queue.push(entry);

/** Lets the parked requests go, in order and with one token. When none can be had, they stay parked. */
export async function flushQueue() {
  if (queue.length === 0) return;
  const token = await connectedSSO.getFreshAccessToken();
  for (const { request, release } of queue.splice(0)) release(authorized(request, token));
}
