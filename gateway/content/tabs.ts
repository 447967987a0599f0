import { SERVICES } from '../desk';

const METRICS_FAMILIES = [
  'customerexperience',
  'multi-instance',
  'fresh',
  'inventory',
  'markdown',
  'sales',
  'schedule',
  'truck-freight',
];

/** Without a `layout`, the app's own applies. */
export const home = (_request: unknown, origin: string) => ({
  showHeaderGreetings: true,
  externalRouteConfig: { anniversary: `${origin}${SERVICES}/velmora/zelq-anniversary/v1/` },
});

export const metrics = (_request: unknown, origin: string) => ({
  externalRouteConfig: Object.fromEntries(
    METRICS_FAMILIES.map(family => [family, `${origin}${SERVICES}/metrics/${family}/v1`]),
  ),
  timeRangeConfig: {
    getSalesSummaryStore: 'tdy',
    customerExperienceSummaryStore: 'qtd',
    zoshOvertimeSummaryStore: 'wtd',
    actualToDemandSummaryStore: 'mtd',
  },
});

export const inbox = { localCacheInterval: 21, timeSheetEditCacheInterval: 180 };
