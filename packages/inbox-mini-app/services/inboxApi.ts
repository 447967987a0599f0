import { moment } from '@velmora/dates';
import { env, forEnvironment, setting } from '@velmora/env';
import { getSiteConfigAddress, getStore, getUser } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import { recordOf } from '@velmora/platform/http';
import { logger } from './reporting';

const TEST_IDS = {
  consumerId: '7e9a1c3e-5a7c-4e2a-8fa7-d9f1b3d5f7b9',
  appUUID: '0e2a4c6e-8c0e-4d5f-b7a9-c1e3a5c7e9a1',
};

const tier = forEnvironment({
  dev: { ...TEST_IDS, version: 'v1' },
  stage: { ...TEST_IDS, version: 'v0' },
  prod: {
    consumerId: 'b2e4a6c8-e0a2-4f4c-a1b9-c3e5a7c9e1a3',
    appUUID: '5b8d2e4f-6a1c-4d3e-9f7a-2b4c6d8e0f1a',
    version: 'v1',
  },
});

const MESSAGES = 'inbox/v1/messages';

const getState = () => getStore().getState();

function getBaseBffURL() {
  const isInternal = KVNetworkSelectors.getNetworkType(getState()) === NetworkType.internal;
  const gateway = isInternal ? env.internalBffUrl : env.externalBffUrl;
  return `${gateway}/api-proxy/service/store/systems-inbox/${tier.version}/`;
}

const client = serviceClient('inbox-miniApp', () => {
  const { userId, siteId = '', workingSite } = getUser(getState()) ?? {};
  return {
    baseURL: getBaseBffURL(),
    timeout: 50_000,
    headers: {
      'kv_consumer.id': setting('inboxConsumerId', tier.consumerId),
      'x-appuuid': setting('inboxAppUUID', tier.appUUID),
      'X-appid': 'com.miniapp',
      'X-userid': userId,
      'X-storenumber': Number.isNaN(Number.parseInt(siteId, 10)) ? workingSite : siteId,
    },
  };
});

function associateHeaders() {
  const user = getUser(getState());
  return {
    // The store's record may have failed to load, or not exist.
    'X-countrycode': getSiteConfigAddress(getState())?.countryCode ?? user?.countryCode,
    qinNbr: user?.qin,
    employeeType: user?.employeeType,
  };
}

const withoutStoreSuffix = (userId?: string) => userId?.replace(/\.s\d+/, '');

export const toServiceTimestamp = (time: string) =>
  moment(new Date(time)).utc().format('YYYY-MM-DD[T]HH:mm:ss.SSS');

/** The answer of each source by its name. With `since`, only newer messages come. */
export async function fetchMessages(since?: string) {
  const { userId, siteId, workingSite } = getUser(getState()) ?? {};
  const headers = { ...associateHeaders(), 'X-userid': withoutStoreSuffix(userId) };
  logger.debug('Get Notification Data', { siteId, countryCode: headers['X-countrycode'], workingSite });
  const { data } = await client.get<Readonly<Record<string, unknown>> | undefined>(MESSAGES, {
    params: { from_time: since && toServiceTimestamp(since) },
    headers,
  });
  return recordOf(data) ?? {};
}

export async function fetchCount() {
  const headers = { 'X-countrycode': getUser(getState())?.countryCode };
  const { data } = await client.get<{ count?: unknown } | null>(`${MESSAGES}/count`, { headers });
  return typeof data?.count === 'number' ? data.count : undefined;
}

export interface MessageStateUpdate {
  readonly createTs: string;
  readonly messageId: string | number;
  readonly readInd?: true;
  readonly deleteInd?: true;
}

export const UpdateMessageState = (updates: readonly MessageStateUpdate[]) =>
  client.put(MESSAGES, { headers: associateHeaders(), data: updates });
