/*
 * Talks to the shelf availability services on behalf of a signed-in user. The network type picks
 * the internal or external gateway as base URL, and the user's country and site become part of
 * most paths. A visit runs through the session calls in order: the start gives the id that scans,
 * updates and completion must then send. The summary, item lookup and usage metric need no
 * session.
 */
import { address, env, isProduction, setting } from '@velmora/env';
import { getStore, type SSOUser } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import { device } from '@velmora/platform/device';
import { isRecord, isRecordList, path } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import type { ItemRecord, OutsSummary, ScanItemInfo } from './records';

const INTERNAL_GATEWAY = address('cloudIvxGatewayInternal', '/internal/inventory');
const EXTERNAL_GATEWAY = `${env.externalBffUrl}/api-proxy/service/ivx/cloud-ivx-gateway/v1`;
const CONSUMER_ID = setting(
  'shelfAvailabilityConsumerId',
  isProduction() ? '2f4b6d8f-0b2d-4f2c-b6e8-d0a2c4e6a8c0' : 'd5b7f9d1-b3f5-4e0a-94c6-a8e0c2a4c6e8',
);

const BaseVelmoraApi = serviceClient('shelf-availability', () => ({
  baseURL:
    KVNetworkSelectors.getNetworkType(getStore().getState()) === NetworkType.internal
      ? INTERNAL_GATEWAY
      : EXTERNAL_GATEWAY,
  timeout: 10_000,
  headers: {
    'content-type': 'application/json',
    accept: 'application/json',
    'kv_sec.key_version': '1',
    'kv_consumer.id': CONSUMER_ID,
  },
}));

const storeOf = ({ countryCode, siteId }: SSOUser) => path`/countries/${countryCode}/stores/${siteId}`;
/**
 * For country US and site 100, the call `scans` goes to
 * `/shelfAvailability/sa/api/v1/countries/US/stores/100/scans`.
 */
const sessionUrl = (user: SSOUser, call: string) => `/shelfAvailability/sa/api/v1${storeOf(user)}/${call}`;
/**
 * Sent beside `data` when a session starts and when an item is scanned; the other calls leave it
 * out.
 */
const params = { timezone: 'UTC' };

export const VelmoraApi = {
  /** Gives the id that the server chose, which is not the one sent. */
  async postStartSession(user: SSOUser) {
    const { data } = await BaseVelmoraApi.post<{ data?: { sessionId?: string } }>(
      sessionUrl(user, 'startSession'),
      {
        params,
        data: { sessionId: uuid(), user: user.userId },
      },
    );
    // Later calls cannot name their session without an id, so an answer with a missing or empty
    // one rejects here.
    if (!data?.data?.sessionId) throw new Error('The answer holds no session id');
    return data.data.sessionId;
  },

  postScanItem: (user: SSOUser, sessionId: string, item: ScanItemInfo) =>
    BaseVelmoraApi.post(sessionUrl(user, 'scans'), {
      params,
      data: { scanItemsInfo: [item], sessionId, user: user.userId },
    }),

  // Picks the two fields that tell the service which item is meant; the rest of the item stays
  // behind.
  postUpdateScans: (user: SSOUser, sessionId: string, { replenishmentGroupNumber, gtin }: ScanItemInfo) =>
    BaseVelmoraApi.post(sessionUrl(user, 'updateScans'), {
      data: { sessionId, replenishmentGroupNumber, gtin },
    }),

  /** Gives the session's status. */
  async postCompleteSession(user: SSOUser, sessionId: string, totalItemScanned: number) {
    const { data } = await BaseVelmoraApi.post<{ data?: { status?: string } }>(
      sessionUrl(user, 'completeSession'),
      {
        data: { sessionId, totalItemScanned },
      },
    );
    // Undefined when the answer carries no status, so the caller has to treat that as a case of
    // its own.
    return data?.data?.status;
  },

  async getOutsSummaryByWeek(user: SSOUser) {
    const { data } = await BaseVelmoraApi.get<OutsSummary>(sessionUrl(user, 'outsSummaryByWeek'));
    // A missing or null department list is legal and is checked as an empty one; a list of the
    // wrong shape rejects.
    if (!isRecord(data) || !isRecordList(data.departments ?? [])) throw new Error('The answer is no summary');
    return data;
  },

  getQorvAPQ: async (user: SSOUser, itemIdentifier: string) =>
    (
      await BaseVelmoraApi.get<ItemRecord>(
        `/intelligentQorv/shelfAvailability${storeOf(user)}${path`/itemIdentifiers/${itemIdentifier}`}`,
      )
    ).data,

  // Each call makes an event with its own id and the current time in milliseconds, so calling
  // twice reports two uses.
  postAppUsageMetrics: ({ countryCode, siteId }: SSOUser) =>
    BaseVelmoraApi.post('/appUsageMetrics', {
      data: [
        {
          event_id: uuid(),
          metric_name: 'shelfavailability_app_usage',
          value: 1,
          dimensions: { countryCode, storeNumber: siteId, velmora: 1, source: device.bundleId },
          timestamp_ms: Date.now(),
        },
      ],
    }),
};
