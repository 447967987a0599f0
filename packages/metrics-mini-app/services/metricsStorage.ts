import { getStore, getUserId } from '@velmora/global-store';
import { cacheStore } from '@velmora/network/responseCache';
import { takeTurns } from '@velmora/platform/turns';

const CACHE_NAME = 'metrics_axios_cache';
const METRICS_CONFIG_CACHE_KEY = 'metricsConfig';
const OWNER_KEY = 'owner';

export interface MetricsLayoutConfig {
  /** Rows of cells, or their JSON text. */
  readonly layoutConfig?: unknown;
  readonly departmentTeam?: string;
}

/** The services' answers, and beside them the last configuration. */
export const DeviceStorageStore = cacheStore(CACHE_NAME);

const inTurn = takeTurns();

export const clearMetricsStorage = () => inTurn(DeviceStorageStore.clear);

/** Empties the storage if it is someone else's: a session may have ended before this package listened. */
async function claim() {
  const userId = getUserId(getStore().getState()) ?? '';
  if ((await DeviceStorageStore.getItem(OWNER_KEY)) === userId) return;
  await DeviceStorageStore.clear();
  await DeviceStorageStore.setItem(OWNER_KEY, userId);
}

export const claimMetricsStorage = () => inTurn(claim);

export const readStoredConfig = () =>
  inTurn(async () => {
    await claim();
    return DeviceStorageStore.getItem<MetricsLayoutConfig>(METRICS_CONFIG_CACHE_KEY);
  });

export const storeConfig = (config: MetricsLayoutConfig) =>
  inTurn(async () => {
    await claim();
    await DeviceStorageStore.setItem(METRICS_CONFIG_CACHE_KEY, config);
  });
