/*
 * Gathers the reads of global state that this mini app makes, most of them through
 * `GlobalSelectors`. The domain decides which site counts as the user's, and that site flows on
 * into `getConverseUser`, which joins user, site, clock status, token and device into one object.
 * Many selectors give a plain default for absent state, while others pass undefined on.
 */
import {
  createSelector,
  type GlobalState,
  getAuthToken,
  getClockStatusData,
  getConnectivity,
  getDeviceInfo,
  getIsImpersonated,
  getSiteConfigAddress,
  getSiteConfigData,
  getSiteConfigLocation,
  getSiteConfigState,
  getUser,
  getUserEmailId,
  getUserSiteId,
  getUserWorkingSite,
  remoteSection,
} from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType } from '@velmora/network';
import { getLanguage } from '@velmora/texts';
import { UserDomain } from '../constants';

export { getConnectivity, getUserSiteId, getUserWorkingSite };

/** Only this one counts here, and not the longer name that the rest of the app knows. */
export const DC_DOMAIN = 'dc';
export const WORKING_SITE_DOMAINS: readonly string[] = [DC_DOMAIN];

/**
 * Upper case is the form compared with `UserDomain`; the check for working sites lowers it again
 * to match its own list.
 */
const getUserDomain = (state: GlobalState) => getUser(state)?.domain?.toUpperCase();

/**
 * A user without a domain becomes '', which is not in the list, so the ordinary site id is used.
 */
export const getIsWorkingSiteDomain = (state: GlobalState) =>
  WORKING_SITE_DOMAINS.includes(getUserDomain(state)?.toLowerCase() ?? '');

export const getUserSite = (state: GlobalState) =>
  getIsWorkingSiteDomain(state) ? getUserWorkingSite(state) : getUserSiteId(state);

export const getImpersonated = (state: GlobalState) => getIsImpersonated(state) ?? false;

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/**
 * At most two words are kept: 'REYES ana maria' becomes 'Reyes Ana'. With nobody signed in the
 * result is '', not undefined.
 */
const getDisplayName = (state: GlobalState) =>
  (getUser(state)?.displayName ?? '').split(' ').slice(0, 2).map(capitalised).join(' ');

const getClockStatus = (state: GlobalState) => getClockStatusData(state)?.clockStatus;

/**
 * Memoised: the same object comes back until one of the inputs changes, so readers that compare by
 * reference see no false change. Whatever the result uses from state must therefore be listed as
 * an input.
 */
const getConverseUser = createSelector(
  [
    getUser,
    getUserSite,
    getDisplayName,
    getClockStatus,
    getSiteConfigState,
    getAuthToken,
    getImpersonated,
    getDeviceInfo,
  ],
  (user, siteId, displayName, clockStatus, state, token, impersonated, deviceInfo) => {
    // The full name and group memberships are left out of the result. With no user the other
    // fields are still built.
    const { fullName: _fullName, memberOf: _memberOf, ...fields } = user ?? {};
    // The spread has to come first: the site chosen by domain then replaces the user's own
    // `siteId`.
    return {
      ...fields,
      siteId,
      additional: { mailId: fields.emailId, displayName },
      clockStatus,
      state,
      token,
      impersonated,
      isPingFedToken: true,
      appVersion: deviceInfo?.appVersion,
      appId: deviceInfo?.bundleId,
    };
  },
);

interface KvConfigState {
  readonly kvConfig?: { readonly kvConfigActivated?: boolean };
}

/** All that this mini app may read of state that it does not own, by its own rules. */
export const GlobalSelectors = {
  getUser,
  getUserImpersonated: getIsImpersonated,
  getImpersonated,
  getUserToken: getAuthToken,
  getUserMailId: getUserEmailId,
  getUserSiteId,
  getUserWorkingSite,
  getUserDomain,
  getIsWorkingSiteDomain,
  getUserSite,
  getViewingSite: getUserSite,
  getIsStoreUser: (state: GlobalState) => getUserDomain(state) === UserDomain.store,
  getIsHomeofficeUser: (state: GlobalState) => getUserDomain(state) === UserDomain.homeoffice,
  getDisplayName,
  getDisplayFirstName: (state: GlobalState) => getDisplayName(state).split(' ')[0],
  getConverseUser,
  getEnvironment: (state: GlobalState) => state.envConfig?.env,
  getConsumerId: (state: GlobalState) => state.envConfig?.consumerId,
  /** Outside the store network the device is taken to be a person's own, with a camera and no scanner. */
  getIsByod: (state: GlobalState) => KVNetworkSelectors.getNetworkType(state) === NetworkType.external,
  getSiteData: getSiteConfigData,
  getSiteLocation: getSiteConfigLocation,
  getSiteAddress: getSiteConfigAddress,
  getClockStatusData,
  getClockStatus,
  /** Here an unknown status is none. */
  getIsClockedIn: (state: GlobalState) => getClockStatus(state) === '1',
  getKvConfigActivated: (state: GlobalState & KvConfigState) => state.kvConfig?.kvConfigActivated ?? false,
  getAppConfigLoaded: (state: GlobalState) => state.appConfig.loaded ?? false,
  getShelfAvailabilityAppConfig: remoteSection('shelfAvailability', {}),
  getLanguage,
  // Ignores the state passed in and asks the texts module: 'es-MX' gives 'ES'. With `||` an empty
  // language also falls back to 'EN'.
  getConverseLanguage: () => getLanguage().split('-')[0]?.toUpperCase() || 'EN',
  getConnectivity,
};
