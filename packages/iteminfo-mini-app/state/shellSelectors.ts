/*
 * Reads what the surrounding app knows, such as the user, site, network and remote configuration,
 * and derives the user's rights from it. Missing parts of the global state get a fallback, so
 * callers need no checks of their own. A right is decided by looking up the configured policy and
 * permission in the stored RBAC data.
 */
import {
  type GlobalState,
  getIsImpersonated,
  getUser,
  getUserDomain,
  remoteSection,
  type StoreConfiguration,
} from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType } from '@velmora/network';
import { RBAC_APP_ID_PROD } from '../constants/settings';
import type { User } from './lookup';

/**
 * Shared constants keep the fallback's reference stable; a new object on each read would look like
 * a change to memoised selectors.
 */
const NOBODY: User = {};
const NO_SITE: Partial<StoreConfiguration> = {};

export const userSelector = (state: GlobalState): User => getUser(state) ?? NOBODY;
export const isImpersonatedSelector = getIsImpersonated;
export const siteSelector = (state: GlobalState) => state.site.data ?? NO_SITE;
export const storeTimeZoneSelector = (state: GlobalState) => siteSelector(state).timeZone?.timeZoneId ?? null;
export const connectivitySelector = (state: GlobalState) => state.settings?.cellularData.connectivity ?? true;
export const envSelector = (state: GlobalState) => state.envConfig?.env ?? 'dev';

/** Outside the store network the device counts as a personal one, which scans with its camera. */
export const isByodSelector = (state: GlobalState) =>
  KVNetworkSelectors.getNetworkType(state) === NetworkType.external;

/**
 * `rbacAllows` builds the names of the `rbac` keys from a right, so the three keys of each right
 * must keep their pattern.
 */
export const appConfigSelector = remoteSection('itemInfo', {
  enableInventory: true,
  enableCheckNearbyStores: true,
  enableCounts: true,
  enableItemOutOfStock: true,
  enableViewAllLocations: true,
  enableEditShelfCap: true,
  enableAlerts: true,
  enableItemAttributes: true,
  enableReplenishment: true,
  enableSalesCard: true,
  enableSalesCardViewDetails: true,
  enableHistory: true,
  enablePrint: true,
  enableAlertAnnualEvents: false,
  enableStoreMap: true,
  enableProfitMargin: true,
  infoLevelLogs: true,
  cameraRange: 'fullRange',
  rbacManualOrderPolicyId: RBAC_APP_ID_PROD,
  rbacManualOrderPolicyName: '/place_manual_orders',
  rbacDefaultManualOrder: false,
  rbacProfitMarginPolicyId: RBAC_APP_ID_PROD,
  rbacProfitMarginPolicyName: '/show_profit_margin',
  rbacDefaultProfitMargin: false,
  homeOfficeElevatedPrivileges: true,
});

/**
 * For "ProfitMargin" it takes the policy under `rbacProfitMarginPolicyId` and in it the permission
 * named by `rbacProfitMarginPolicyName`. A missing policy or permission grants nothing by itself.
 * The default grants the right whatever the permission says, but only when it is exactly `true`.
 */
const rbacAllows = (right: 'ProfitMargin' | 'ManualOrder') => (state: GlobalState) => {
  const config = appConfigSelector(state);
  const policy = state.rbac?.data[config[`rbac${right}PolicyId`]];
  const permission = policy?.permissions.find(({ rn }) => rn === config[`rbac${right}PolicyName`]);
  return permission?.a === 'ALLOW' || config[`rbacDefault${right}`] === true;
};

export const rbacAllowProfitMargin = rbacAllows('ProfitMargin');
export const rbacAllowManualOrder = rbacAllows('ManualOrder');

export const isHomeOfficeSelector = (state: GlobalState) =>
  appConfigSelector(state).homeOfficeElevatedPrivileges && getUserDomain(state) === 'homeoffice';

/**
 * The switch comes first: when it is off, home office users do not see the margin either.
 */
export const showProfitMarginSelector = (state: GlobalState) =>
  appConfigSelector(state).enableProfitMargin &&
  (rbacAllowProfitMargin(state) || isHomeOfficeSelector(state));
