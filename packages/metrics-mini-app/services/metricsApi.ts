import { address, getSharedConfig } from '@velmora/env';
import { getStore, getUser, rememberUser, type SSOUser } from '@velmora/global-store';
import { type ServiceClient, serviceAdapter, serviceClient } from '@velmora/network';
import type { CacheOptions } from '@velmora/network/responseCache';
import { type HttpResponse, path, type RequestOptions } from '@velmora/platform/http';
import { METRICS_API_SERVICE_KEY } from '../constants';
import { GlobalSelectors } from '../state/globalSelectors';
import { cache, ignoreCache, isLocal } from './metricsCache';
import { claimMetricsStorage } from './metricsStorage';
import { logGeneralError, logServiceErrorOnFailure } from './reporting';

type RequestSettings = RequestOptions & { readonly cache?: CacheOptions };

export interface RequestEntity {
  /** Each "{name}" in it takes a path value. */
  readonly path: string;
  /** The query values that it takes. */
  readonly queryParams: readonly string[];
  /** Begins the names of its telemetry events. */
  readonly eventPrefix: string;
  readonly method: 'GET';
  /** The service family, each of which has its own address. */
  readonly basePathKey: string;
  /** What the caller's own settings do not say. */
  readonly settings?: RequestSettings;
}

export interface MetricsApi {
  readonly apiInstance: ServiceClient;
  readonly requestEntities: Readonly<Record<string, RequestEntity>>;
}

export type QueryValues = RequestOptions['params'];
export type PathValues = Readonly<Record<string, string | undefined>>;

export const apiInstance = serviceClient(METRICS_API_SERVICE_KEY, () => ({
  timeout: 30_000,
  headers: {
    'kv_consumer.id': getSharedConfig()?.appConsumerId,
    ping_token_idp: 'yes',
  },
}));

const getDefaultBaseUrl = (routeKey: string) =>
  isLocal
    ? 'http://127.0.0.1:3001/'
    : `${address('externalGateway')}/api-proxy/service/metrics/${routeKey}/v1`;

export function getMetricsServiceBaseUrl(routeKey: string) {
  const routes = GlobalSelectors.getRouteConfig(getStore().getState());
  if (!routes || isLocal) {
    logGeneralError(`Unable to load getRouteConfig with key ${routeKey}, falling back to default value.`);
    return getDefaultBaseUrl(routeKey);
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

/** For the body alone. */
export const getResponseData = <Body>({ data }: HttpResponse<Body | null>) => data ?? undefined;

/**
 * An entity's answer, from the device while that is fresh, or what `transform` makes of it. A failure is logged and
 * thrown. Nothing for someone who has left meanwhile.
 */
export async function doAsyncGET<Body, Result = HttpResponse<Body>>(
  api: MetricsApi,
  entityKey: string,
  params: QueryValues,
  pathValues: PathValues,
  transform = (reply: HttpResponse<Body>) => reply as Result,
  settings: RequestSettings = {},
) {
  const entity = api.requestEntities[entityKey];
  if (!entity) throw new Error(`doAsyncGET: RequestEntityKey ${entityKey} does not exist`);

  const isSameUser = rememberUser();
  try {
    // Figures still come when the storage fails, but pass it by: what it holds may be someone else's.
    const isOwnStorage = await claimMetricsStorage().catch(() => false);
    if (!isSameUser()) return undefined;

    const given = { ...entity.settings, ...settings };
    const url = entity.path.replace(/\{(\w+)\}/g, (_, name: string) => path`${pathValues[name]}`);
    const reply = await api.apiInstance.get<Body>(url, {
      baseURL: getMetricsServiceBaseUrl(entity.basePathKey),
      adapter: isOwnStorage ? cache : serviceAdapter,
      ...given,
      params,
      headers: {
        ...settings.headers,
        ...entity.settings?.headers,
        'x-request-entity-name': entityKey,
        'x-user-info': encodeUserInfo(getUser(getStore().getState())),
      },
      cache: { ...given.cache, ignoreCache: ignoreCache || given.cache?.ignoreCache },
    });
    return transform(reply);
  } catch (error) {
    logServiceErrorOnFailure(error, entityKey);
    throw error;
  }
}
