/*
 * Describes the requests of the package: for each entity key its path, query parameters, event
 * prefix and base path key. ofStore builds the entries for store summaries, and the configuration
 * request is merged in from its own module. The hooks pass an entity key together with the default
 * export to doAsyncGET. Some keys are also those of the time range table, so changing a string
 * here changes which remote range applies.
 */
import { configApi } from './configEntity';
import type { MetricsApi, RequestEntity } from './metricsApi';

export { LAYOUT_AND_DEPARTMENTS } from './configEntity';
// These two are crossed, and the services know them so.
export const HXR_ORDER_SUMMARY_STORE = 'hxrPickStoreSummary';
/**
 * Despite its string, this key leads to 'hexroute/summary/pick'. Code that uses the constants gets
 * the right path; code that goes by the strings has to keep the crossing in mind.
 */
export const HXR_PICK_SUMMARY_STORE = 'hxrOrdersStoreSummary';
export const SALES_SUMMARY_STORE = 'getSalesSummaryStore';
export const TRUCK_FREIGHT_SUMMARY_STORE = 'getTruckFreightSummaryStore';
/**
 * Bakery and deli have the same base path key and the event prefix 'fpp', so the prefix alone does
 * not tell their events apart.
 */
export const FPP_BAKERY_SUMMARY_STORE = 'fppBakerySummaryStore';
export const FPP_DELI_SUMMARY_STORE = 'fppDeliSummaryStore';
export const PRE_SUB_SUMMARY_STORE = 'getPreSubSummaryStore';
export const BQM_SUMMARY_STORE = 'bqmSummaryStore';
export const ZRA_SUMMARY_STORE = 'zraSummaryStore';
export const FTP_SUMMARY_STORE = 'ftpSummaryStore';
export const MODULARS_SUMMARY_STORE = 'modularsSummaryStore';
export const CUSTOMER_EXPERIENCE_SUMMARY_STORE = 'customerExperienceSummaryStore';
export const ZOSH_OT_SUMMARY_STORE = 'zoshOvertimeSummaryStore';
export const ACTUAL_TO_DEMAND_SUMMARY_STORE = 'actualToDemandSummaryStore';
export const AVERAGE_RESPONSE_TIME_SUMMARY_STORE = 'avgResponseTimeSummaryStore';
export const VANTRA_SUMMARY_STORE = 'vantraSummaryStore';
export const NTC_SUMMARY_STORE = 'ntcSummaryStore';

/**
 * Fills in what the store summaries have in common; the braces in the path stay as placeholders
 * for the path values of each request. With 'sales/summary', country US and store 100, the path
 * becomes v1/sales/summary/countries/US/stores/100. Parameters beyond the departments and the time
 * range, such as 'timezone', are named at the end.
 */
const ofStore = (
  basePathKey: string,
  eventPrefix: string,
  summary: string,
  ...moreQueryParams: string[]
): RequestEntity => ({
  path: `v1/${summary}/countries/{countryCd}/stores/{storeNbr}`,
  queryParams: ['departmentNumbers', 'timeRange', ...moreQueryParams],
  eventPrefix,
  method: 'GET',
  basePathKey,
});

/** Every request by its entity key. */
const requestEntities = {
  ...configApi.requestEntities,
  [HXR_ORDER_SUMMARY_STORE]: ofStore('inventory', 'hxr_order', 'hexroute/summary/order'),
  [HXR_PICK_SUMMARY_STORE]: ofStore('inventory', 'hxr_pick', 'hexroute/summary/pick'),
  [SALES_SUMMARY_STORE]: ofStore('sales', 'sales', 'sales/summary'),
  [TRUCK_FREIGHT_SUMMARY_STORE]: ofStore('truck-freight', 'freight', 'truck-freight/summary'),
  [FPP_BAKERY_SUMMARY_STORE]: ofStore('fresh', 'fpp', 'fresh-production-plan/summary/bakery', 'timezone'),
  [FPP_DELI_SUMMARY_STORE]: ofStore('fresh', 'fpp', 'fresh-production-plan/summary/deli', 'timezone'),
  [PRE_SUB_SUMMARY_STORE]: ofStore('inventory', 'preSub', 'pre-sub/summary'),
  [BQM_SUMMARY_STORE]: ofStore('markdown', 'bqm', 'zephmark/summary'),
  [ZRA_SUMMARY_STORE]: ofStore('inventory', 'zra', 'stockwarden/summary'),
  [FTP_SUMMARY_STORE]: ofStore('inventory', 'ftp', 'first-time-pick/summary'),
  [MODULARS_SUMMARY_STORE]: ofStore('inventory', 'modulars', 'ready-modulars/summary', 'timezone'),
  [CUSTOMER_EXPERIENCE_SUMMARY_STORE]: ofStore(
    'customerexperience',
    'custExp',
    'customer-experience/summary',
    'timezone',
  ),
  [ZOSH_OT_SUMMARY_STORE]: ofStore('schedule', 'zoshOT', 'zosh-and-overtime/summary'),
  [ACTUAL_TO_DEMAND_SUMMARY_STORE]: ofStore('schedule', 'actDemand', 'actual-to-demand/summary'),
  [AVERAGE_RESPONSE_TIME_SUMMARY_STORE]: ofStore('inventory', 'avgResponse', 'average-response-time/summary'),
  [VANTRA_SUMMARY_STORE]: ofStore('inventory', 'vantra', 'vantra/summary'),
  [NTC_SUMMARY_STORE]: ofStore('customerexperience', 'ntc', 'notes-to-the-chair/summary'),
};

/**
 * Derived from the table, so a new entry widens the type by itself and a key without an entry does
 * not compile.
 */
export type EntityKey = keyof typeof requestEntities;

/**
 * "satisfies" checks the shape against MetricsApi but keeps the exact keys in the type.
 */
export default { apiInstance: configApi.apiInstance, requestEntities } satisfies MetricsApi;
