import {
  type GlobalState,
  getAuthToken,
  getClockStatusData,
  getUser,
  getUserCountryCode,
  getUserSiteId,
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

interface KvConfigState {
  readonly kvConfig?: { readonly kvConfigActivated?: boolean };
}

export const GlobalSelectors = {
  getUser,
  getUserSite: getUserSiteId,
  getViewingSite: getUserSiteId,
  getMetricsAppConfig,
  getRouteConfig: getMetricsAppConfig.at('externalRouteConfig'),
  getCountryCode: getUserCountryCode,
  getEmployeeType: (state: GlobalState) => getUser(state)?.employeeType,
  getUserToken: getAuthToken,
  /** Whether the remote values of this package may be read. No part of the app says so yet. */
  getKvConfigActivated: (state: GlobalState & KvConfigState) => !!state.kvConfig?.kvConfigActivated,
  getAppConfigLoaded: (state: GlobalState) => !!state.appConfig.loaded,
  getClock: getClockStatusData,
  getClockStatus: (state: GlobalState) => getClockStatusData(state)?.clockStatus,
};
