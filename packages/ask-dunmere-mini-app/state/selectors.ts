/*
 * Reads from the global store what the assistant needs to know about the user, the site and the
 * side menu. The small selectors answer single questions, such as whether item information is
 * offered, and `getConverseUser` gathers the user, site, token and device into the one object that
 * goes with a question.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import {
  createSelector,
  DC_DOMAIN,
  type GlobalState,
  getAuthToken,
  getClockStatusData,
  getDeviceType,
  getIsClockedIn,
  getIsImpersonated,
  getSiteConfigAddress,
  getSiteConfigState,
  getUser,
  getUserDomain,
  getUserName,
  getUserSiteWithDc,
} from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { entriesOf } from '@velmora/platform/http';
import { getLanguage } from '@velmora/texts';

export const getIsStoreUser = (state: GlobalState) => getUserDomain(state) === 'store';
export const getIsHomeofficeUser = (state: GlobalState) => getUserDomain(state) === 'homeoffice';

/** By the assistant's rule, as `getUserSiteWithDc` has it. */
export const WORKING_SITE_DOMAINS: readonly string[] = ['dc', DC_DOMAIN];
/**
 * A user without a domain is looked up as an empty string, which is not in the list, so the answer
 * is false.
 */
export const getIsWorkingSiteDomain = (state: GlobalState) =>
  WORKING_SITE_DOMAINS.includes(getUserDomain(state) ?? '');

export const getViewingSite = getUserSiteWithDc;

/** The store's postal code, as it ends a sentence. */
export const getPlaceName = (state: GlobalState) =>
  getSiteConfigAddress(state)?.postalCode || 'your location';

export const getDeviceInfoState = (state: GlobalState) => state.deviceInfo;

/**
 * Memoised on `globalNavs`, so the entries are worked out again only when that part of the menu
 * configuration changes.
 */
export const getNavConfigGlobalNavs = createSelector(
  [(state: GlobalState) => state.navConfig?.data?.globalNavs],
  entriesOf<GlobalNavMenuItem>,
);
export const findItemInfoNav = (entry: GlobalNavMenuItem) => entry.action?.value === 'itemInfo';
export const getItemInfoGlobalNav = (state: GlobalState) =>
  getNavConfigGlobalNavs(state).find(findItemInfoNav);

/** Item information is offered exactly when the side menu offers it. */
export function getItemInfoEnabled(state: GlobalState) {
  // No entry, or a disabled one, gives false. An enabled entry with `clockCheckRequired` gives
  // true only while the user is clocked in; without that flag the clock does not matter.
  const entry = getItemInfoGlobalNav(state);
  return !!entry?.enabled && (!entry.clockCheckRequired || getIsClockedIn(state));
}

/** "EN" or "ES". */
export const getConverseLanguage = (language = getLanguage()) => language.replace(/-.*/, '').toUpperCase();

export const getClockStatus = (state: GlobalState) => getClockStatusData(state)?.clockStatus;

/** Who asks, as every question tells the service. */
export const getConverseUser = createSelector(
  [
    getUser,
    getUserName,
    getUserSiteWithDc,
    getAuthToken,
    getIsImpersonated,
    getSiteConfigState,
    getClockStatus,
    getDeviceType,
  ],
  (user, displayName, siteId, token, impersonated, state, clockStatus, deviceType) => {
    // Takes the full name and the memberships out of what is sent. Without a user, `fields` is
    // empty and `mailId` undefined, but the object is still built. `fields` is spread first below,
    // so the values set after it win over user fields of the same name.
    const { fullName: _fullName, memberOf: _memberOf, ...fields } = user ?? {};
    return {
      ...fields,
      siteId,
      additional: { mailId: fields.emailId, displayName },
      clockStatus,
      state,
      token,
      impersonated,
      isPingFedToken: true,
      appVersion: device.appVersion,
      deviceType,
      appId: device.bundleId,
    };
  },
);

export type ConverseUser = ReturnType<typeof getConverseUser>;
