import { address, getSharedConfig } from '@velmora/env';
import { getStore, getUser, rememberUser, type SSOUser } from '@velmora/global-store';
import { serviceAdapter, serviceClient } from '@velmora/network';
import { responseCache } from '@velmora/network/responseCache';
import { isHttpError, path, type RequestOptions } from '@velmora/platform/http';
import { METRICS_API_SERVICE_KEY } from '../constants';
import { GlobalSelectors } from '../state/globalSelectors';
import { claimMetricsStorage, DeviceStorageStore } from './metricsStorage';
import { logGeneralError, logServiceErrorOnFailure } from './reporting';

export interface RequestEntity {
  readonly entityKey: string;
  /** The service family, each of which has its own address. */
  readonly basePathKey: string;
  /** Each "{name}" in it takes a path value. */
  readonly path: string;
}

export type QueryValues = RequestOptions['params'];
export type PathValues = Readonly<Record<string, string | undefined>>;

function readOnError(error: unknown) {
  const status = (isHttpError(error) && error.response?.status) || 0;
  return status >= 400 && status < 600;
}

const cache = responseCache({ store: DeviceStorageStore, freshness: 'headers', readOnError, limit: 100 });

const client = serviceClient(METRICS_API_SERVICE_KEY, () => ({
  timeout: 30_000,
  headers: {
    'kv_consumer.id': getSharedConfig()?.appConsumerId,
    ping_token_idp: 'yes',
  },
}));

function getMetricsServiceBaseUrl(routeKey: string) {
  const routes = GlobalSelectors.getRouteConfig(getStore().getState());
  if (!routes) {
    logGeneralError(`Unable to load getRouteConfig with key ${routeKey}, falling back to default value.`);
    return `${address('externalGateway')}/api-proxy/service/metrics/${routeKey}/v1`;
  }
  const baseUrl = routes[routeKey];
  if (!baseUrl) throw new Error(`The route table has no address for ${routeKey}`);
  return baseUrl;
}

const asUtf8Bytes = (text: string) => String.fromCharCode(...new TextEncoder().encode(text));

/** The services read one byte a character. Only a text that does not fit that goes as UTF-8. */
function encodeUserInfo(user: SSOUser | null) {
  const text = JSON.stringify({ ...user, memberOf: undefined });
  return btoa(/[\u0100-\uffff]/.test(text) ? asUtf8Bytes(text) : text);
}

/** The body of an entity's answer, from the device while that is fresh. A failure is logged and thrown. */
export async function doAsyncGET<Body>(
  { entityKey, ...entity }: RequestEntity,
  params: QueryValues,
  pathValues: PathValues,
  ignoreCache: boolean,
) {
  const isSameUser = rememberUser();
  try {
    // Figures still come when the storage fails, but pass it by: what it holds may be someone else's.
    const isOwnStorage = await claimMetricsStorage().catch(() => false);
    if (!isSameUser()) return undefined;

    const url = entity.path.replace(/\{(\w+)\}/g, (_, name: string) => path`${pathValues[name]}`);
    const { data } = await client.get<Body | null>(url, {
      baseURL: getMetricsServiceBaseUrl(entity.basePathKey),
      params,
      headers: {
        'x-request-entity-name': entityKey,
        'x-user-info': encodeUserInfo(getUser(getStore().getState())),
      },
      adapter: isOwnStorage ? cache : serviceAdapter,
      cache: { ignoreCache },
    });
    return data ?? undefined;
  } catch (error) {
    logServiceErrorOnFailure(error, entityKey);
    throw error;
  }
}
