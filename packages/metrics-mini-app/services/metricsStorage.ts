/*
 * Keeps the metrics answers and the last layout configuration in one device store. Reads and
 * writes of the configuration go through `metricsStorage`, which is also given the way to clear
 * that store.
 */
import { personalStorage } from '@velmora/global-store/personalStorage';
import { cacheStore } from '@velmora/network/responseCache';

const CACHE_NAME = 'metrics_axios_cache';
export const METRICS_CONFIG_CACHE_KEY = 'metricsConfig';
export const METRICS_API_ROUTE_KEY = 'metricsOrchestration';

export interface MetricsLayoutConfig {
  /** Rows of cells, or their JSON text. */
  readonly layoutConfig?: unknown;
  readonly departmentTeam?: string;
}

/** The services' answers, and beside them the last configuration. */
export const DeviceStorageStore = cacheStore(CACHE_NAME);

/**
 * `clear` can be handed over without its object because it uses no `this`. It takes the answers
 * and the configuration together.
 */
const metricsStorage = personalStorage('metrics', DeviceStorageStore.clear);

export const { claim: claimMetricsStorage, clear: clearMetricsStorage } = metricsStorage;

const openConfig = metricsStorage.value(
  () => DeviceStorageStore.getItem<MetricsLayoutConfig>(METRICS_CONFIG_CACHE_KEY),
  config => DeviceStorageStore.setItem(METRICS_CONFIG_CACHE_KEY, config),
);

export const readStoredConfig = () => openConfig().read();
export const storeConfig = (config: MetricsLayoutConfig) => openConfig().write(config);
