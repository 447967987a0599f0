/*
 * Delivers the navigation menu for a set of parameters, from the device while it is fresh and
 * otherwise from the server, and fetches it again when a change is reported. `fetchConfig` checks
 * and describes the parameters, and `load` then chooses between the cache, a download and the
 * stale entry. The description is kept in `latestRequest`, on which listeners and change reports
 * depend. So `initialize` must precede a download, and `fetchConfig` must precede `addListener`.
 */
import { DefaultLogger, describeError, errorMessage } from '@velmora/logger';
import { HttpClient, type RefreshTokenCallback, recordOf } from '@velmora/platform/http';
import { AppConfig, type ConfigChange } from '@velmora/platform/remoteConfig';
import { ageOf } from '@velmora/platform/storage';
import {
  checkBaseUrl,
  checkRefreshInterval,
  checkTimeout,
  DEFAULT_FORCE_REFRESH_INTERVAL,
  DEFAULT_TIMEOUT,
  type RefreshingServiceSettings,
} from '../checks';
import { ExpiringCache } from '../ExpiringCache';
import {
  __isCacheValid,
  __isValidScopeLevel,
  __validateParams,
  describeRequest,
  type MenuRequest,
  type RequestDetails,
  SERVICE_NAME,
} from './menuRequest';
import type { GlobalNavConfiguration, GlobalNavParams } from './types';

const MIN_ALLOWED_FORCE_REFRESH_INTERVAL = 300_000;
const GLOBAL_NAV_LOG_ID = 'GlobalNav';
const GLOBAL_NAV_SUBSCRIPTION_KEY = 'GLOBAL_NAV';
/**
 * Retries come on top of the first request: a server that keeps answering with a retry code is
 * asked at about 0, 15 and 30 seconds.
 */
const RETRY_COUNT = 2;
const RETRY_DELAY = 15_000;
const RETRY_CODE = [503, 520, 521];
const PAUSE_BETWEEN_CHANGES_MS = 120_000;

const logger = DefaultLogger.clone({}, { id: GLOBAL_NAV_LOG_ID });

/**
 * `details` records which request the menu answered, so the entry can be judged fresh for one
 * request and stale for another.
 */
interface CachedMenu {
  readonly data: GlobalNavConfiguration;
  readonly details: RequestDetails;
  readonly lastUpdateTime: number;
}

type MenuListener = (menu: GlobalNavConfiguration) => unknown;

interface Connection extends RefreshingServiceSettings {
  readonly client: HttpClient;
}

/**
 * The key is the same for all users and parameters, so a new menu replaces the previous one,
 * whoever that was for.
 */
const readCache = () => ExpiringCache.get<CachedMenu>(SERVICE_NAME);

export class GlobalNavConfigService {
  private connection?: Connection;
  private latestRequest?: MenuRequest;
  /**
   * Time in milliseconds before which reported changes are ignored. Zero lets the first one
   * through.
   */
  private deafUntil = 0;

  async initialize({
    baseURL = '',
    timeout = DEFAULT_TIMEOUT,
    forceRefreshInterval = DEFAULT_FORCE_REFRESH_INTERVAL,
    refreshTokenCallback,
    headers = {},
  }: Partial<RefreshingServiceSettings & { refreshTokenCallback: RefreshTokenCallback }>) {
    if (this.__isNetworkInstanceInitialized()) return;
    checkBaseUrl(baseURL, logger, 'GlobalNav');
    checkTimeout(timeout, logger);
    checkRefreshInterval(forceRefreshInterval, MIN_ALLOWED_FORCE_REFRESH_INTERVAL, logger);
    if (typeof refreshTokenCallback !== 'function') {
      throw new Error('RefreshTokenCallback provided is not a valid function.');
    }
    const client = new HttpClient({ baseURL, timeout, refreshTokenCallback });
    // Assigned last, so a failed check leaves the service uninitialized and `initialize` can be
    // called again.
    this.connection = { baseURL, timeout, forceRefreshInterval, headers, client };
  }

  /** Whether `initialize` has been called. */
  __isNetworkInstanceInitialized() {
    return !!this.connection;
  }

  /** Throws only for invalid parameters. When the server has no menu, the last one on this device stands in. */
  async fetchConfig(params: GlobalNavParams, force = false): Promise<GlobalNavConfiguration> {
    __validateParams(params);
    // Set after validation, so refused parameters never replace a good request, and before
    // loading, so a refresh still under way can notice a change of user.
    this.latestRequest = describeRequest(params);
    return this.load(this.latestRequest, force);
  }

  /** Listens for changes to the menu that was last fetched, in place of any earlier listener. */
  addListener(listener: MenuListener = () => true) {
    try {
      if (!this.latestRequest) throw new Error('No menu has been fetched yet.');
      // The subscription keeps the scope and parameters of this moment, whereas the handler reads
      // `latestRequest` anew for each change.
      AppConfig.addAppConfigListener(GLOBAL_NAV_SUBSCRIPTION_KEY, this.latestRequest.subscription, change =>
        this.__handleChanges(change, listener),
      );
    } catch (error) {
      logger.error('Unable to add Listener : ', describeError(error));
      throw error;
    }
  }

  removeListener() {
    AppConfig.removeAppConfigListener(GLOBAL_NAV_SUBSCRIPTION_KEY);
  }

  private async load(request: MenuRequest, force: boolean) {
    // Read even when forced, because the entry is also the fallback. If the download yields
    // nothing, the cached menu is returned whatever its age or request, and `{}` if there is none.
    const cached = await readCache();
    if (cached && !force && this.isFresh(cached, request)) return cached.data;
    return (await this.download(request)) ?? cached?.data ?? {};
  }

  private isFresh({ details, lastUpdateTime }: CachedMenu, request: MenuRequest) {
    // The default applies before `initialize`, so a cached menu can be served without a
    // connection.
    const interval = this.connection?.forceRefreshInterval ?? DEFAULT_FORCE_REFRESH_INTERVAL;
    return __isCacheValid(details, request.details) && ageOf(lastUpdateTime) < interval;
  }

  /**
   * Every failure, a missing connection included, becomes undefined, which is the signal for
   * `load` to fall back.
   */
  private async download({ userId, path, headers, details, logFields }: MenuRequest) {
    try {
      if (!this.connection) throw new Error('The network instance is not initialized.');
      // The headers given to `initialize` are spread last and win over a request header spelled
      // the same way.
      const response = await this.connection.client.get<GlobalNavConfiguration | undefined>(path, {
        headers: { ...headers, ...this.connection.headers },
        retry: true,
        retryCount: RETRY_COUNT,
        retryDelay: RETRY_DELAY,
        retryErrorCodes: RETRY_CODE,
      });
      if (response.status === 200) {
        const data = recordOf(response.data) ?? {};
        // The time of arrival serves twice: for the age in `isFresh` and as the mark against which
        // reported changes are compared.
        await ExpiringCache.set(SERVICE_NAME, { data, details, lastUpdateTime: Date.now() });
        logger.info('Fetched Navigation sucessfully', { ...logFields, userId });
        return data;
      }
      logger.warn('No content for given configuration', { ...logFields, userId });
    } catch (error) {
      logger.error('Unable to get Navigation', { ...logFields, message: errorMessage(error) });
    }
    return undefined;
  }

  private __handleChanges(change: ConfigChange, listener: MenuListener) {
    if (Date.now() < this.deafUntil) return;
    // Set before the asynchronous work starts, so a burst of reports leads to one refresh. A
    // report accepted at time 0 blocks others until 120,000 ms have passed.
    this.deafUntil = Date.now() + PAUSE_BETWEEN_CHANGES_MS;
    // Nobody awaits this promise, so errors end here, such as the one thrown for an empty list of
    // scopes.
    this.__handleChangesWithWait(change, listener).catch(error =>
      logger.error('Error fetching nav config for realtime update ', describeError(error)),
    );
  }

  private async __handleChangesWithWait(change: ConfigChange, listener: MenuListener) {
    const cached = await readCache();
    const request = this.latestRequest;
    // A change counts only if it is no older than the cached menu, that menu answers the latest
    // request, and the scope is covered. With a menu saved at 5000, a change at 4999 is ignored
    // and one at 5000 is taken.
    const isNews =
      cached &&
      request &&
      change.changeUpdateTime >= cached.lastUpdateTime &&
      __isCacheValid(cached.details, request.details) &&
      __isValidScopeLevel(request.details.scope, change.scopeChanges);
    if (!isNews) {
      logger.debug('Changes already handled for global navigation.');
      return;
    }
    // Forced, since the cached menu may still be fresh by age although the server has a newer one.
    const menu = await this.load(request, true);
    // Someone else may have taken the device meanwhile.
    if (this.latestRequest?.userId === request.userId) listener(menu);
  }
}

export const GlobalNavConfig = new GlobalNavConfigService();
