import { address, getSharedConfig } from '@velmora/env';
import { getSiteConfigData, getStore, getUser, getUserSite } from '@velmora/global-store';
import { serviceClient } from '@velmora/network';
import { cacheStore, responseCache } from '@velmora/network/responseCache';
import { getRouteConfig } from '../appConfig';
import { ANALYTICS_LOG_KEY, logGeneralError, logServiceError } from '../reporting';
import type { Celebrations } from './types';

/** Milliseconds that an answer would be kept whose caching headers are not read. Those of this service are. */
export const CACHE_MAX_AGE = 86_400_000;

// An answer is kept under its address, which names the user: nobody gets another's.
const HomeApiCache = responseCache({ store: cacheStore('home_axios_cache'), freshness: 'headers' });

const BaseHomeApi = serviceClient(ANALYTICS_LOG_KEY, () => ({
  adapter: HomeApiCache,
  timeout: 10_000,
  headers: {
    'kv_consumer.id': getSharedConfig()?.appConsumerId,
    'cache-control': 'no-cache',
    ping_token_idp: 'yes',
  },
}));

function getFullUrlForRoute(key: 'anniversary') {
  const remote = getRouteConfig(getStore().getState())?.[key];
  if (remote) return remote;
  logGeneralError(`Unable to load getBaseUrlForRoute with key ${key}, falling back to default value.`);
  return `${address('externalGateway')}/api-proxy/service/velmora/zelq-anniversary/v1/`;
}

/** The birthdays and anniversaries of the current user's store. */
export async function fetchCelebrationData() {
  const state = getStore().getState();
  const params = {
    storeNbr: getUserSite(state),
    domain: getUser(state)?.domain,
    userId: getUser(state)?.fullyQualifiedUserID,
    siteTimeZone: getSiteConfigData(state)?.timeZone?.timeZoneId,
  };
  try {
    const { data } = await BaseHomeApi.get<Celebrations | null>('anniversaries/homescreen', {
      baseURL: getFullUrlForRoute('anniversary'),
      params,
      analytics: { key: 'home_anniversary' },
    });
    if (!data?.homeCardData || typeof data.homeCardData !== 'object')
      throw new Error('The service sent no celebrations');
    return data;
  } catch (error) {
    logServiceError('use Async Anniversary service failure', error);
    throw error;
  }
}
