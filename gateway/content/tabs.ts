/*
 * Configures the home, metrics and inbox tabs. Home and metrics are functions because their
 * service addresses start with the origin they are given, whereas the inbox is a constant.
 */
import { SERVICES } from '../desk';

/**
 * Each name serves as both key and path segment: "sales" leads to
 * `/api-proxy/service/metrics/sales/v1` at the origin. Renaming one changes both.
 */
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

export const home = (_request: unknown, origin: string) => ({
  // The clock comes before the cards that load later, so that none moves "Clock in" from under a finger.
  layout: [
    'GreetingRow',
    'DateRow',
    'TimeClockCard',
    'HealthCard',
    'CovidBanner',
    'ScheduleCard',
    'CellularDataSaver',
    'SurveySaysCard',
    'MetricsHomeScreen',
    'CelebrationCard',
  ].map(component => [{ component }]),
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
