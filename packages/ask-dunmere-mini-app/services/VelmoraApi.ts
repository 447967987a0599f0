/*
 * Describes the assistant's service calls and hands them to one shared `send`, which finds the
 * address, applies the cache, tests the answer and logs refusals. An operation supplies only what
 * differs: parameters, a body from the payload builders, a cache key or a test of its own. A cache
 * key makes an answer one that is kept on the device, and `analytics` names the log entry of a
 * refusal.
 */
import { toResult } from '@velmora/network';
import { capture } from '@velmora/platform/capture';
import { isRecord, path } from '@velmora/platform/http';
import type { ItemAvailability, ItemPage, NearbyStore } from '../model/items';
import { readMessages, type ServiceAnswer } from '../model/messages';
import type { ModPrinter, ModPrintRequest } from '../model/modulars';
import { getNearyStoresCacheKey, getStoreMapCacheKey, getSttCacheKey, getWelcomeCacheKey } from './cache';
import { getHeaders, removeAuthHeaders, send } from './client';
import {
  buildConversePayload,
  buildDirectPayload,
  buildFeedbackBody,
  type DirectRequest,
  type FeedbackRecord,
  type Question,
} from './payloads';

/** The maps service sends a page with these words in place of the map of a store that is being rebuilt. */
export const REMODEL_NOTICE = 'Pardon the dust';

const POST = { method: 'post' };

/** One operation for each route. None rejects: each gives `ok` and the response, or `originalError`. */
export const VelmoraApi = {
  getHeaders,

  // Has no `analytics`, so `send` itself logs nothing when this call is refused.
  converseRequest: (question: Question) =>
    send<ServiceAnswer>('assistant/converse', { ...POST, ...buildConversePayload(question) }),

  getItemInventory: (storeNbr: number | string, upc?: string) =>
    send<ItemAvailability>('item/nearby', {
      params: { storeNbr, upcNumber: upc },
      analytics: { key: 'item_inventory', params: { upc } },
      isUsable: isRecord,
    }),

  getModPrinters: (storeNbr?: string) =>
    send<{ printerInfoList?: readonly ModPrinter[] }>('tavfold/printers', {
      params: { storeNbr },
      analytics: { key: 'mod_printers' },
    }),

  // The route's address already covers '/item-lookup', so only the rest is appended:
  // '/item-lookup?page=2' gives the suffix '?page=2'.
  getMoreItems: (nextPage: string) =>
    send<ItemPage | undefined>('item-lookup', {
      suffix: nextPage.replace('/item-lookup', ''),
      analytics: { key: 'item_lookup' },
    }),

  getNearbyStores: (longitude: number, latitude: number, radius = 50) =>
    send<{ nearbyStoresList: readonly NearbyStore[] }>('stores/nearby', {
      params: { longitude, latitude, radius },
      cacheKey: getNearyStoresCacheKey(longitude, latitude),
      analytics: { key: 'nearby_stores' },
      // The optional chaining lets a null body fail the test like any other wrong answer, without
      // an exception from the test itself.
      isUsable: data => Array.isArray(data?.nearbyStoresList),
    }),

  /** The query comes ready-made from an earlier answer. */
  getSchedule: <Data = ServiceAnswer>({ metadata: { query } }: Pick<Question, 'metadata'>) =>
    send<Data>('schedule', {
      suffix: query,
      analytics: { key: 'schedule', params: { query } },
      isUsable: isRecord,
    }),

  // The `path` tag escapes the number, so '../100?' stays one segment, '..%2F100%3F'. The page is
  // asked for as text because the test below searches it as a string.
  getStoreMap: async (storeNbr: string) =>
    send<string>('storeMap', {
      suffix: path`/${storeNbr}`,
      responseType: 'text',
      transformRequest: removeAuthHeaders,
      cacheKey: getStoreMapCacheKey(storeNbr),
      analytics: { key: 'store_map' },
      // A guest Wi-Fi's log-in page must not be kept for a week as the map.
      isUsable: page => page.includes('map-container') || page.includes(REMODEL_NOTICE),
    }),

  getSTTCredentials: () =>
    send('assistant/stt-credentials', {
      cacheKey: getSttCacheKey(),
      analytics: { key: 'stt_credentials' },
      isUsable: isRecord,
    }),

  postFeedback: (record: FeedbackRecord) =>
    send('feedback', { ...POST, data: buildFeedbackBody(record), analytics: { key: 'feedback' } }),

  // The record travels as one JSON field beside the file, and buildFeedbackBody leaves the image's
  // address out of it. Sending waits until the file is attached; if attaching fails, toResult
  // turns the error into a failed result, so the caller still meets no rejection.
  postFeedbackWithImage(record: FeedbackRecord & { readonly image: string }) {
    const data = new FormData();
    data.append('feedback', JSON.stringify(buildFeedbackBody(record)));
    return capture.attach(data, 'file', record.image, 'screenshot.jpg').then(
      () => send('feedbackWithImage', { ...POST, data, analytics: { key: 'feedback_with_image' } }),
      error => toResult(Promise.reject(error)),
    );
  },

  // Allows 30 seconds, where the client's default is 10.
  printModItem: (data: ModPrintRequest) =>
    send('tavfold/print', { ...POST, data, timeout: 30_000, analytics: { key: 'print_modular' } }),

  // The code goes out both as the entity `number`, in a list of one string, and within the scan's
  // metadata. An empty `modular` becomes undefined, the same as a missing one.
  scan: ({ user, metadata: { scan } }: Pick<Question, 'user' | 'metadata'>) =>
    send<ServiceAnswer>('scan', {
      ...POST,
      ...buildDirectPayload({ user, metadata: { scan }, entities: { number: [String(scan?.value)] } }),
      params: { modularUpc: scan?.modular || undefined },
      analytics: { key: 'scan', params: { value: scan?.value, type: scan?.type } },
    }),

  // User and language are both in the cache key, so a change of either does not bring up the
  // greeting kept for the other.
  welcome: (request: DirectRequest & { readonly language: string }) =>
    send<ServiceAnswer>('welcome', {
      ...POST,
      ...buildDirectPayload(request),
      cacheKey: getWelcomeCacheKey(request.user.userId, request.language),
      analytics: { key: 'welcome' },
      isUsable: answer => Array.isArray(readMessages(answer)?.[0]?.suggestions),
    }),
};
