/*
 * Looks up the configuration record of a store, first in the expiring cache and then over HTTP,
 * with one cache entry per store number. A record that the server delivers is written to the cache
 * before it is returned. `initialize` has to run before any lookup that the cache cannot answer,
 * and users of the exported instance share its settings.
 */
import type { StoreConfiguration } from '@velmora/global-store';
import { DefaultLogger, errorMessage } from '@velmora/logger';
import { defaultHttpClient, recordOf } from '@velmora/platform/http';
import {
  APPLICATION_JSON,
  checkBaseUrl,
  checkTimeout,
  DEFAULT_TIMEOUT,
  type ServiceSettings,
} from './checks';
import { ExpiringCache } from './ExpiringCache';

const STORE_CONFIG_LOG_ID = 'StoreConfig';

const logger = DefaultLogger.clone({}, { id: STORE_CONFIG_LOG_ID });

const __getStorageKey = (storeNumber: string) => `storeConfigs-v2-storage-${storeNumber}`;

export class StoreConfigService {
  private settings?: ServiceSettings;

  initialize({ baseURL = '', timeout = DEFAULT_TIMEOUT, headers = {} }: Partial<ServiceSettings>) {
    // The first successful call wins; later settings are ignored without being checked. A call
    // whose checks throw leaves `settings` unset, so it can be repeated.
    if (this.__isNetworkInstanceInitialized()) return;
    checkBaseUrl(baseURL, logger, 'store');
    checkTimeout(timeout, logger);
    this.settings = { baseURL, timeout, headers };
  }

  /** Whether `initialize` has been called. */
  __isNetworkInstanceInitialized() {
    return !!this.settings;
  }

  /** The record of a store, or an empty one when the server has none or cannot be reached. */
  async get(storeNumber: string, force = false): Promise<StoreConfiguration> {
    const key = __getStorageKey(storeNumber);
    const cached = force ? null : await ExpiringCache.get<StoreConfiguration>(key);
    if (cached) return cached;

    // Tested only after the cache, so a cached record is returned even before `initialize`.
    if (!this.settings) {
      logger.error('Initialization is required before fetching the store configs.', {
        message: 'store config is not initialized ',
      });
      throw new Error('The network instance is not initialized.');
    }

    const { baseURL, timeout, headers } = this.settings;
    try {
      // The number may have been typed in.
      const { status, data } = await defaultHttpClient.get<StoreConfiguration | undefined>(
        `${baseURL}/storeConfigs/v2/store/${encodeURIComponent(storeNumber)}`,
        { timeout, headers: { ...headers, Accept: APPLICATION_JSON } },
      );
      if (status === 200) {
        // A 200 answer without a usable record is stored as `{}`. An empty object is truthy, so it
        // counts as a hit above.
        const store = recordOf(data) ?? {};
        await ExpiringCache.set(key, store);
        logger.debug('Successfully fetched store configs.', { storeNumber });
        return store;
      }
      // Any other status ends in an empty record that is not cached, so the next call asks the
      // server again.
      logger.warn('No configs exist for this store.', { storeNumber });
    } catch (error) {
      logger.error('Unable to fetch store configs.', { storeNumber, message: errorMessage(error) });
    }
    return {};
  }
}

export const StoreConfig = new StoreConfigService();
