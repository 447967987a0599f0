import {
  type GlobalState,
  getClockStatusData,
  getUser,
  getUserCountryCode,
  remoteSection,
} from '@velmora/global-store';

type Table = Readonly<Record<string, string | undefined>>;

export interface MetricsAppConfig {
  /** Base addresses by route key. */
  readonly externalRouteConfig?: Table;
  /** "tdy", "wtd", "mtd" or "qtd" by entity key. */
  readonly timeRangeConfig?: Table;
}

const getMetricsAppConfig = remoteSection<MetricsAppConfig>('metrics', {});

export const GlobalSelectors = {
  getMetricsAppConfig,
  getRouteConfig: getMetricsAppConfig.at('externalRouteConfig'),
  getCountryCode: getUserCountryCode,
  getEmployeeType: (state: GlobalState) => getUser(state)?.employeeType,
  getClockStatus: (state: GlobalState) => getClockStatusData(state)?.clockStatus,
};
