// These two are crossed, and the services know them so.
export const HXR_ORDER_SUMMARY_STORE = 'hxrPickStoreSummary';
export const HXR_PICK_SUMMARY_STORE = 'hxrOrdersStoreSummary';
export const SALES_SUMMARY_STORE = 'getSalesSummaryStore';
export const TRUCK_FREIGHT_SUMMARY_STORE = 'getTruckFreightSummaryStore';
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

const ofStore = (basePathKey: string, summary: string) => ({
  basePathKey,
  path: `v1/${summary}/countries/{countryCd}/stores/{storeNbr}`,
});

/** The cards' requests by their entity keys. */
export const requestEntities = {
  [HXR_ORDER_SUMMARY_STORE]: ofStore('inventory', 'hexroute/summary/order'),
  [HXR_PICK_SUMMARY_STORE]: ofStore('inventory', 'hexroute/summary/pick'),
  [SALES_SUMMARY_STORE]: ofStore('sales', 'sales/summary'),
  [TRUCK_FREIGHT_SUMMARY_STORE]: ofStore('truck-freight', 'truck-freight/summary'),
  [FPP_BAKERY_SUMMARY_STORE]: ofStore('fresh', 'fresh-production-plan/summary/bakery'),
  [FPP_DELI_SUMMARY_STORE]: ofStore('fresh', 'fresh-production-plan/summary/deli'),
  [PRE_SUB_SUMMARY_STORE]: ofStore('inventory', 'pre-sub/summary'),
  [BQM_SUMMARY_STORE]: ofStore('markdown', 'zephmark/summary'),
  [ZRA_SUMMARY_STORE]: ofStore('inventory', 'stockwarden/summary'),
  [FTP_SUMMARY_STORE]: ofStore('inventory', 'first-time-pick/summary'),
  [MODULARS_SUMMARY_STORE]: ofStore('inventory', 'ready-modulars/summary'),
  [CUSTOMER_EXPERIENCE_SUMMARY_STORE]: ofStore('customerexperience', 'customer-experience/summary'),
  [ZOSH_OT_SUMMARY_STORE]: ofStore('schedule', 'zosh-and-overtime/summary'),
  [ACTUAL_TO_DEMAND_SUMMARY_STORE]: ofStore('schedule', 'actual-to-demand/summary'),
  [AVERAGE_RESPONSE_TIME_SUMMARY_STORE]: ofStore('inventory', 'average-response-time/summary'),
  [VANTRA_SUMMARY_STORE]: ofStore('inventory', 'vantra/summary'),
  [NTC_SUMMARY_STORE]: ofStore('customerexperience', 'notes-to-the-chair/summary'),
};

export type EntityKey = keyof typeof requestEntities;
