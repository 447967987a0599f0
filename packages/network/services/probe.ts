/*
 * Decides whether the device is on the internal network by one request of at most a second, which
 * bypasses caches: an answer means internal, and a rejection of any kind, a timeout included,
 * means external.
 */
import { plainHttpClient } from '@velmora/platform/http';
import { NetworkType } from '../state/network';

const PROBE_TIMEOUT_MS = 1000;

let internalUrl = '';

export const getInternalUrl = () => internalUrl;

/** The first address stays. Says whether this one was taken. */
export function setInternalUrl(url: string) {
  if (internalUrl) return false;
  internalUrl = url;
  return true;
}

export async function determineNetworkType(url: string): Promise<NetworkType> {
  try {
    await plainHttpClient.get(url, { timeout: PROBE_TIMEOUT_MS, headers: { 'cache-control': 'no-cache' } });
    return NetworkType.internal;
  } catch {
    return NetworkType.external;
  }
}
