/*
 * Finds the time range that a summary is asked for. The remote app configuration comes first and
 * the table below is the fallback, whose use is logged from an effect and not while rendering.
 */
import { useSelector } from '@velmora/global-store';
import { useEffect, useState } from 'react';
import {
  ACTUAL_TO_DEMAND_SUMMARY_STORE,
  CUSTOMER_EXPERIENCE_SUMMARY_STORE,
  type EntityKey,
  SALES_SUMMARY_STORE,
  ZOSH_OT_SUMMARY_STORE,
} from '../services/entities';
import { logGeneralError } from '../services/reporting';
import { GlobalSelectors, type MetricsAppConfig } from '../state/globalSelectors';

const timeRangeConfig = {
  [SALES_SUMMARY_STORE]: 'tdy',
  [CUSTOMER_EXPERIENCE_SUMMARY_STORE]: 'qtd',
  [ZOSH_OT_SUMMARY_STORE]: 'wtd',
  [ACTUAL_TO_DEMAND_SUMMARY_STORE]: 'mtd',
};

/** Taken once, when the card first shows. */
function useAppConfig<Key extends keyof MetricsAppConfig>(
  key: Key,
  defaultValue: NonNullable<MetricsAppConfig[Key]>,
) {
  // The selector runs on each render, but useState keeps only its first answer. Configuration that
  // arrives later counts from the next mount.
  const [remote] = useState(useSelector(GlobalSelectors.getMetricsAppConfig)[key]);
  useEffect(() => {
    if (remote) return;
    const text = `Failed to load appConfig with key ${key}, falling back to default value.`;
    logGeneralError(text, undefined, { key, defaultValue });
  }, [remote, key, defaultValue]);
  return remote ?? defaultValue;
}

/**
 * A remote table replaces the default as a whole, without merging. A key missing from the table in
 * use gives undefined.
 */
export const useTimeRangeConfig = (entityKey: EntityKey) =>
  useAppConfig('timeRangeConfig', timeRangeConfig)[entityKey];
