import { address } from '../settings';
import type { StoreWifiLocator } from './types';

const TIMEOUT_MS = 2000;

/** Each store's network answers this address with the stores that it serves; no other network knows it. */
export const WifiStoreLocator: StoreWifiLocator = {
  async getStoreIDList() {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), TIMEOUT_MS);
    try {
      const response = await fetch(address('storeWifiLocator', '/internal/store-wifi'), {
        cache: 'no-store',
        signal: abort.signal,
      });
      const storeIds: unknown = response.ok && (await response.json()).storeIds;
      if (!Array.isArray(storeIds)) throw new Error('Not on a store network');
      return storeIds.map(String);
    } finally {
      clearTimeout(timer);
    }
  },
};
