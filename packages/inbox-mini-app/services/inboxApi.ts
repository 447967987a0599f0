/*
 * Talks to the inbox service: reads the messages and their count, and sends changes of their
 * state. One client supplies the address and the common headers from the current user and network,
 * and each call adds its own. Answers are only checked for their outer shape here, so callers get
 * a record or a number but must judge the content themselves.
 */
import { moment } from '@velmora/dates';
import { env, forEnvironment, setting } from '@velmora/env';
import { getSiteConfigAddress, getStore, getUser } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import { recordOf } from '@velmora/platform/http';
import { logger } from './reporting';

const SERVICE = '/api-proxy/service/store/systems-inbox/v1';
const TEST_IDS = {
  inboxConsumerId: '7e9a1c3e-5a7c-4e2a-8fa7-d9f1b3d5f7b9',
  inboxAppUUID: '0e2a4c6e-8c0e-4d5f-b7a9-c1e3a5c7e9a1',
};

const { inboxService, inboxConsumerId, inboxAppUUID } = forEnvironment({
  dev: { ...TEST_IDS, inboxService: SERVICE },
  stage: { ...TEST_IDS, inboxService: '/api-proxy/service/store/systems-inbox/v0' },
  prod: {
    inboxConsumerId: 'b2e4a6c8-e0a2-4f4c-a1b9-c3e5a7c9e1a3',
    inboxAppUUID: '5b8d2e4f-6a1c-4d3e-9f7a-2b4c6d8e0f1a',
    inboxService: SERVICE,
  },
});

const MESSAGES = 'inbox/v1/messages';

const getState = () => getStore().getState();

function getBaseBffURL() {
  // The base ends in a slash and the message path begins without one, so joining them gives
  // exactly one.
  const isInternal = KVNetworkSelectors.getNetworkType(getState()) === NetworkType.internal;
  return `${isInternal ? env.internalBffUrl : env.externalBffUrl}${inboxService}/`;
}

/**
 * The options are a function, so user and network are read when it runs and not when the module
 * loads, when nobody may be signed in.
 */
const client = serviceClient('inbox-miniApp', () => {
  // A siteId that does not begin with a number gives way to workingSite, as does a missing one.
  // "0123" parses and is sent unchanged, with its zero.
  const { userId, siteId = '', workingSite } = getUser(getState()) ?? {};
  return {
    baseURL: getBaseBffURL(),
    timeout: 50_000,
    headers: {
      'kv_consumer.id': setting('inboxConsumerId', inboxConsumerId),
      'x-appuuid': setting('inboxAppUUID', inboxAppUUID),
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

/**
 * Turns "ann.s0042" into "ann". The list is asked for with this short id, in place of the full one
 * among the client's headers.
 */
const withoutStoreSuffix = (userId?: string) => userId?.replace(/\.s\d+/, '');

/**
 * Converts to UTC and leaves out the zone: 12:00 at +02:00 becomes 10:00:00.000. An offset in the
 * input is therefore honoured, not dropped.
 */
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
  // An answer that is no record gives an empty object, in which no source has answered.
  return recordOf(data) ?? {};
}

export async function fetchCount() {
  const headers = { 'X-countrycode': getUser(getState())?.countryCode };
  const { data } = await client.get<{ count?: unknown } | null>(`${MESSAGES}/count`, { headers });
  // A count of 0 is kept. Anything but a number, such as "3" or no body at all, gives undefined,
  // which callers can tell from zero.
  return typeof data?.count === 'number' ? data.count : undefined;
}

/**
 * The marks can only be set, as their type allows no false. The id keeps the type it came with,
 * number or string.
 */
export interface MessageStateUpdate {
  readonly createTs: string;
  readonly messageId: string | number;
  readonly readInd?: true;
  readonly deleteInd?: true;
}

/**
 * Sends all changes in one request, with the array itself as the body.
 */
export const UpdateMessageState = (updates: readonly MessageStateUpdate[]) =>
  client.put(MESSAGES, { headers: associateHeaders(), data: updates });
