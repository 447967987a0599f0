import { addressOf, type HttpAdapter, type HttpResponse, type RequestConfig } from '@velmora/platform/http';
import { ageOf } from '@velmora/platform/storage';
import { serviceAdapter } from '../services/serviceAdapter';
import type { CacheStore } from './cacheStore';

/** What a request says under its option `cache`. */
export interface CacheOptions {
  readonly key?: string;
  readonly maxAge?: number;
  /** The stored answer is not read; the new one is still stored. */
  readonly ignoreCache?: boolean;
  /** An answer that fails this test counts as a failed request, and so never replaces the stored one. */
  isUsable?(data: unknown): boolean;
}

interface CacheSettings {
  readonly store: CacheStore;
  /**
   * "headers": every GET is kept under its address, for as long as the answer's caching headers say.
   * A number: only requests with a `cache.key` are kept, for their `cache.maxAge` or else this many milliseconds.
   */
  readonly freshness: 'headers' | number;
  /** Whether a stored answer, however old, stands in for this failure. Without it, stale answers are removed. */
  readonly readOnError?: (error: unknown) => boolean;
  /** The most entries, whoever they are for. The answers that expire first make way; the store's other records never do. */
  readonly limit?: number;
}

interface Entry {
  /** In milliseconds since the epoch; 0 is never. */
  readonly expires?: number;
  readonly storedAt?: number;
  readonly data?: Omit<HttpResponse, 'config'>;
}

const isFresh = ({ expires, storedAt = 0 }: Entry) => !expires || ageOf(storedAt) < expires - storedAt;

/** Nothing when the answer may not be kept. */
function expiryByHeaders({ 'cache-control': control, expires }: HttpResponse['headers']) {
  if (!control) return Date.parse(expires ?? '') || Date.now();
  if (/no-cache|no-store/i.test(control)) return undefined;
  const seconds = /max-age=(\d+)/i.exec(control)?.[1];
  return seconds ? Date.now() + Number(seconds) * 1000 : 0;
}

async function makeSpace(store: CacheStore, limit: number, forKey: string) {
  const surplus = (await store.length()) - limit;
  if (surplus < 0 || (surplus === 0 && (await store.getItem(forKey)))) return;
  const answers: { readonly key: string; readonly end: number }[] = [];
  await store.iterate<Entry>(({ expires }, key) => {
    if (typeof expires === 'number') answers.push({ key, end: expires || Number.MAX_VALUE });
  });
  answers.sort((one, other) => one.end - other.end);
  await Promise.all(answers.slice(0, surplus + 1).map(({ key }) => store.removeItem(key)));
}

/** An `adapter` for a service client that answers from the device where it can. */
export function responseCache({ store, freshness, readOnError, limit = 30 }: CacheSettings): HttpAdapter {
  function keyOf(request: RequestConfig, { key }: CacheOptions) {
    if (freshness === 'headers') return request.method === 'get' ? addressOf(request) : undefined;
    return ['get', 'post'].includes(request.method) ? key : undefined;
  }

  return async request => {
    const options = (request.cache ?? {}) as CacheOptions;
    const key = keyOf(request, options);
    if (key === undefined) return serviceAdapter(request);

    // A cache is cleared when the user changes: what was asked before must not come back into it.
    const wasCleared = store.watchClears();
    const entry = options.ignoreCache ? undefined : await store.getItem<Entry>(key).catch(() => undefined);
    const stored = entry?.data?.status ? { ...entry.data, config: request } : undefined;
    if (entry && stored && isFresh(entry)) return stored;
    if (entry && !readOnError) await store.removeItem(key).catch(() => {});

    let response: HttpResponse;
    try {
      response = await serviceAdapter(request);
      if (options.isUsable?.(response.data) === false) throw new Error('The answer makes no sense');
    } catch (error) {
      if (stored && !wasCleared() && readOnError?.(error)) return stored;
      throw error;
    }

    const { config: _config, ...data } = response;
    const expires =
      freshness === 'headers' ? expiryByHeaders(data.headers) : Date.now() + (options.maxAge ?? freshness);
    if (expires === undefined) return response;
    try {
      await makeSpace(store, limit, key);
      if (!wasCleared()) await store.setItem(key, { expires, storedAt: Date.now(), data });
    } catch {
      // Most likely the device is full.
      await store.clear().catch(() => {});
    }
    return response;
  };
}
