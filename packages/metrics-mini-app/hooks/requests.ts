/*
 * Makes the hooks that each fetch one summary of the user's store. The factory storeRequest takes
 * an entity key and returns a hook that reads country, store and departments from the global
 * store, builds the query and hands both to useMetricsFetch. What a hook sends is fixed when the
 * module loads, so the hooks take no arguments. The type argument names the body a caller expects;
 * nothing here checks it at run time.
 */
import { useSelector } from '@velmora/global-store';
import type * as Answer from '../services/answers';
import * as Entity from '../services/entities';
import { GlobalSelectors } from '../state/globalSelectors';
import { MetricsConfigSelectors } from '../state/metricsConfig';
import { useMetricsFetch } from './useMetricsFetch';
import { useTimeRangeConfig } from './useTimeRangeConfig';

/**
 * An empty list joins to an empty string and so becomes undefined, the same as no list at all,
 * while [3, 9] becomes '3,9'.
 */
const useDepartmentNumbers = () =>
  useSelector(MetricsConfigSelectors.getDepartmentNumbers)?.join(',') || undefined;

/** The hook of one summary of the user's store: what it sends beside the time range, and whose time range that is. */
function storeRequest<Body>(
  entityKey: Entity.EntityKey,
  sends?: 'departments' | 'timezone',
  timeRangeKey = entityKey,
) {
  return function useStoreRequest() {
    const countryCd = useSelector(GlobalSelectors.getCountryCode);
    const storeNbr = useSelector(GlobalSelectors.getUserSite);
    const departmentNumbers = useDepartmentNumbers();
    // Spreading false or undefined adds nothing, so a hook made without "sends" has timeRange
    // alone in its query. The departments are selected above in any case and left out only here.
    const query = {
      timeRange: useTimeRangeConfig(timeRangeKey),
      ...(sends === 'departments' && { departmentNumbers }),
      ...(sends === 'timezone' && { timezone: Intl.DateTimeFormat().resolvedOptions().timeZone }),
    };
    return useMetricsFetch<Body>(entityKey, query, { countryCd, storeNbr });
  };
}

export const useSalesSummaryStoreRequest = storeRequest<Answer.Sales>(
  Entity.SALES_SUMMARY_STORE,
  'departments',
);
export const useTruckFreightSummaryStoreRequest = storeRequest<Answer.Freight[]>(
  Entity.TRUCK_FREIGHT_SUMMARY_STORE,
);
export const usePreSubSummaryStoreRequest = storeRequest<Answer.PreSub>(
  Entity.PRE_SUB_SUMMARY_STORE,
  'departments',
);
export const useFtpSummaryStoreRequest = storeRequest<Answer.FirstTimePick>(
  Entity.FTP_SUMMARY_STORE,
  'departments',
);
export const useBqmSummaryStoreRequest = storeRequest<Answer.Bqm>(Entity.BQM_SUMMARY_STORE, 'departments');
export const useModularsSummaryStoreRequest = storeRequest<Answer.Modulars>(
  Entity.MODULARS_SUMMARY_STORE,
  'departments',
);
export const useZraSummaryStoreRequest = storeRequest<Answer.Zra>(Entity.ZRA_SUMMARY_STORE, 'departments');
/**
 * Follows the time range of the sales summary, 'tdy' by default, and sends the device's timezone
 * instead of the departments.
 */
export const useFppDeliSummaryStoreRequest = storeRequest<Answer.Deli>(
  Entity.FPP_DELI_SUMMARY_STORE,
  'timezone',
  Entity.SALES_SUMMARY_STORE,
);
export const useFppBakerySummaryStoreRequest = storeRequest<Answer.Bakery>(
  Entity.FPP_BAKERY_SUMMARY_STORE,
  'timezone',
  Entity.SALES_SUMMARY_STORE,
);
export const useCustomerExperienceSummaryStoreRequest = storeRequest<Answer.CustomerExperience>(
  Entity.CUSTOMER_EXPERIENCE_SUMMARY_STORE,
);
export const useZoshOvertimeSummaryStoreRequest = storeRequest<Answer.ZoshOvertime>(
  Entity.ZOSH_OT_SUMMARY_STORE,
);
export const useActualToDemandSummaryStoreRequest = storeRequest<Answer.ActualToDemand>(
  Entity.ACTUAL_TO_DEMAND_SUMMARY_STORE,
);
export const useVantraSummaryStoreRequest = storeRequest<Answer.Vantra>(
  Entity.VANTRA_SUMMARY_STORE,
  'departments',
);
/**
 * Shares the range of the actual-to-demand summary, which is 'mtd' unless the remote configuration
 * replaces it.
 */
export const useAvgResponseTimeStoreRequest = storeRequest<Answer.ResponseTime>(
  Entity.AVERAGE_RESPONSE_TIME_SUMMARY_STORE,
  'departments',
  Entity.ACTUAL_TO_DEMAND_SUMMARY_STORE,
);
export const useNtcSummaryStoreRequest = storeRequest<Answer.Ntc>(Entity.NTC_SUMMARY_STORE, 'departments');
/**
 * Takes its range from FTP_SUMMARY_STORE, as the picks below do. That key has no built-in default,
 * so timeRange is undefined until the remote configuration names one.
 */
export const useHxrOrdersSummaryStoreRequest = storeRequest<Answer.HxrOrders>(
  Entity.HXR_ORDER_SUMMARY_STORE,
  'departments',
  Entity.FTP_SUMMARY_STORE,
);
export const useHxrPicksSummaryStoreRequest = storeRequest<Answer.HxrPicks>(
  Entity.HXR_PICK_SUMMARY_STORE,
  'departments',
  Entity.FTP_SUMMARY_STORE,
);
