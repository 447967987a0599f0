/*
 * Fetches screen layouts, caches each under its parameters and fetches it again when a watched
 * document turns out to be newer. `initialize` stores the settings and then opens the live
 * collection, whose options may have to be requested with those settings. Results from the
 * collection pass through `__handleChanges` into a forced `fetchLayout`. A listener added before
 * the collection is open watches nothing, so `initialize` should be awaited first.
 */
import { device } from '@velmora/platform/device';
import { defaultHttpClient, recordOf } from '@velmora/platform/http';
import { ageOf } from '@velmora/platform/storage';
import {
  APPLICATION_JSON,
  checkBaseUrl,
  checkRefreshInterval,
  checkTexts,
  checkTimeout,
  DEFAULT_FORCE_REFRESH_INTERVAL,
  DEFAULT_TIMEOUT,
  type RefreshingServiceSettings,
} from '../checks';
import { ExpiringCache } from '../ExpiringCache';
import {
  type DocumentDatabase,
  databaseWithoutCollections,
  type LayoutDocument,
  type LiveCollection,
} from './documentDatabase';
import {
  __getStorageKey,
  __validateParams,
  type LayoutParams,
  layoutPath,
  layoutQuery,
} from './layoutParams';

const MIN_ALLOWED_FORCE_REFRESH_INTERVAL = 900_000;
const APP_ON_BOARDING_CONFIG_STORAGE_KEY = 'appOnBoardingConfig';
const LAYOUT_COLLECTION_NAME = 'layout';
const DATABASE_CLIENT_NAME = 'config-components';

/**
 * The wrapper keeps a hit recognizable even when `data` itself is null or otherwise falsy.
 */
interface CachedLayout {
  readonly data: unknown;
  readonly lastUpdateTime: number;
}

type LayoutHandler = (layout: unknown) => unknown;

const readCache = (params: LayoutParams) => ExpiringCache.get<CachedLayout>(__getStorageKey(params));

/** Screen layouts that the server defines. */
export class LayoutConfigService {
  private settings?: RefreshingServiceSettings;
  private collection?: LiveCollection;
  /**
   * The unsubscribe function of each listener key, with at most one watch per key.
   */
  private readonly subscriptions = new Map<string, () => void>();
  private readonly database: DocumentDatabase;

  constructor(database: DocumentDatabase) {
    this.database = database;
  }

  async initialize({
    baseURL = '',
    timeout = DEFAULT_TIMEOUT,
    forceRefreshInterval = DEFAULT_FORCE_REFRESH_INTERVAL,
    headers = {},
  }: Partial<RefreshingServiceSettings>) {
    if (this.__isNetworkInstanceInitialized()) return;
    checkBaseUrl(baseURL);
    checkTimeout(timeout);
    checkRefreshInterval(forceRefreshInterval, MIN_ALLOWED_FORCE_REFRESH_INTERVAL);
    // Must come before the collection is opened, because `request` throws without settings. It
    // also means that a second call returns at once, even while the collection is still opening.
    this.settings = { baseURL, timeout, forceRefreshInterval, headers };
    // Layouts can be fetched without the collection; only their changes go unnoticed.
    this.collection = await this.openCollection().catch(() => undefined);
  }

  /** Whether `initialize` has been called. */
  __isNetworkInstanceInitialized() {
    return !!this.settings;
  }

  /** Null when the server has no such layout. A failed request is the caller's to handle. */
  async fetchLayout(params: LayoutParams, force = false): Promise<unknown> {
    __validateParams(params);
    const cached = await readCache(params);
    // Before `initialize` the default interval applies, so a cached layout can be served without
    // settings.
    const interval = this.settings?.forceRefreshInterval ?? DEFAULT_FORCE_REFRESH_INTERVAL;
    if (cached && !force && ageOf(cached.lastUpdateTime) < interval) return cached.data;

    const { status, data } = await this.request<unknown>(layoutPath(params));
    // The cached layout is neither returned nor overwritten here, so it stays available to later
    // calls while it is fresh.
    if (status !== 200) return null;
    await ExpiringCache.set(__getStorageKey(params), { data, lastUpdateTime: Date.now() });
    return data;
  }

  addLayoutChangeListener(key: string, params: LayoutParams, handler: LayoutHandler = () => true) {
    checkTexts([[key, 'Key should be a valid non-empty string.']]);
    __validateParams(params);
    if (typeof handler !== 'function') throw new Error('Handler provided is not a valid function.');
    // The old watch has to end first, since storing the new function would lose the only means of
    // stopping it. Coming after the checks, this leaves the existing listener in place when the
    // arguments are invalid.
    this.removeLayoutChangeListener(key);

    const unsubscribe = this.collection?.watch(layoutQuery(params), documents => {
      // After a failed fetch the cached layout is still the older one, so the next result tries again.
      this.__handleChanges(documents, params, handler).catch(() => undefined);
    });
    // Without a collection there is no unsubscribe function and nothing to remember.
    if (unsubscribe) this.subscriptions.set(key, unsubscribe);
  }

  removeLayoutChangeListener(key: string) {
    // An unknown key is harmless: nothing is called and nothing is deleted.
    this.subscriptions.get(key)?.();
    this.subscriptions.delete(key);
  }

  private async __handleChanges(
    documents: readonly LayoutDocument[],
    params: LayoutParams,
    handler: LayoutHandler,
  ) {
    const cached = await readCache(params);
    // Without a cached layout any result leads to a fetch, even an empty one. Otherwise a document
    // must be strictly newer: for a layout saved at 1000, an update at 1000 is ignored and one at
    // 1001 is not.
    if (cached && !documents.some(document => document.lastUpdateTime > cached.lastUpdateTime)) return;
    // The handler receives null when the server answers with a status other than 200.
    handler(await this.fetchLayout(params, true));
  }

  private async openCollection() {
    // An existing client is reused, and the options are fetched only to create one. The two fixed
    // flags follow the spread, so they win over options of the same name.
    const client =
      this.database.findClient(DATABASE_CLIENT_NAME) ??
      this.database.createClient(DATABASE_CLIENT_NAME, {
        ...(await this.__fetchAppOnBoardingConfig()),
        automaticDataCollection: false,
        automaticResourceManagement: true,
      });
    return client.collection(LAYOUT_COLLECTION_NAME);
  }

  private async __fetchAppOnBoardingConfig() {
    const cached = await ExpiringCache.get<object>(APP_ON_BOARDING_CONFIG_STORAGE_KEY);
    if (cached) return cached;

    const { bundleId, os } = device;
    const { status, data } = await this.request<object | undefined>(
      `/appManagement/getAppConfig?bundleId=${bundleId}&packageName=${bundleId}&platform=${os}`,
    );
    // Thrown before anything is cached. `initialize` catches it and carries on without a
    // collection.
    if (status !== 200) throw new Error(`The database options were answered with status ${status}.`);
    const options = recordOf(data) ?? {};
    await ExpiringCache.set(APP_ON_BOARDING_CONFIG_STORAGE_KEY, options);
    return options;
  }

  private request<Body>(path: string) {
    if (!this.settings) throw new Error('The network instance has not been initialized.');
    const { baseURL, timeout, headers } = this.settings;
    // Paths passed in begin with a slash, as none is added here. `Accept` comes last, so
    // configured headers of that name cannot replace it.
    return defaultHttpClient.get<Body>(baseURL + path, {
      timeout,
      headers: { ...headers, Accept: APPLICATION_JSON },
    });
  }
}

export const LayoutConfig = new LayoutConfigService(databaseWithoutCollections);
