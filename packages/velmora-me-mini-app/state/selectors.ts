/*
 * Reads from the global store what the profile tab shows, and passes some shared selectors on.
 * Values that the store marks as not valid become undefined, so components need only one check for
 * missing data. The site's phone and address both go through `getSite`, which holds the data back
 * when it belongs to another site than the user's.
 */
import { inLanguage, moment } from '@velmora/dates';
import {
  createSelector,
  type GlobalState,
  getClockStatusData,
  getIsImpersonated,
  getOriginalSite,
  getSiteConfigData,
  getUser,
  getUserDomain,
  hasValidValue,
} from '@velmora/global-store';

export {
  getClockStatusData,
  getIsClockedIn,
  getSiteConfigAddress as getSiteAddress,
  getSiteConfigData as getSiteData,
  getSiteConfigLocation as getSiteLocation,
  getUser,
  getUserDomain,
  getUserEmailId as getUserMailId,
} from '@velmora/global-store';

// At sign-out the user goes a moment before the tab does, so nothing here may count on one.

const valid = (value?: string) => (hasValidValue(value) ? value : undefined);

export const getQinNumber = (state: GlobalState) => valid(getUser(state)?.qin);
export const getUserRole = (state: GlobalState) => valid(getUser(state)?.title);

export const getUserSiteId = (state: GlobalState) => valid(getUser(state)?.siteId);
export const getUserWorkingSite = (state: GlobalState) => valid(getUser(state)?.workingSite);

/** One more than the shell knows. */
const WORKING_SITE_DOMAINS = ['dc', 'distribution center'];
/**
 * A missing domain becomes an empty string, which isn't in the list, so such a user counts by site
 * id.
 */
export const getIsWorkingSiteDomain = (state: GlobalState) =>
  WORKING_SITE_DOMAINS.includes(getUserDomain(state) ?? '');
/**
 * There is no falling back from one to the other: a user of a listed domain without a valid
 * working site has no site at all.
 */
export const getUserSite = (state: GlobalState) =>
  getIsWorkingSiteDomain(state) ? getUserWorkingSite(state) : getUserSiteId(state);

export const getClockStatus = (state: GlobalState) => getClockStatusData(state)?.clockStatus;

export const getHireDate = createSelector(
  (state: GlobalState) => getUser(state)?.hireDate,
  (_: GlobalState, language: string) => language,
  (hireDate = '', language) => {
    // Strict parsing accepts just this format: '20190304' becomes "March 4, 2019" in English,
    // while 'NOT_FOUND' or an empty string gives undefined.
    const date = moment(hireDate, 'YYYYMMDD', true);
    return date.isValid() ? inLanguage(date, language).format('MMMM D, YYYY') : undefined;
  },
);

/** The app knows the store of the person who signed in. They may view the app as someone at another site. */
const getSite = (state: GlobalState) =>
  getIsImpersonated(state) && getOriginalSite(state) !== getUserSite(state)
    ? undefined
    : getSiteConfigData(state);

/**
 * Only the first phone of each contact is looked at, and the first one that isn't empty wins.
 * Contacts that aren't an array count as none.
 */
export const getSitePhone = createSelector(getSite, site => {
  const number = (Array.isArray(site?.contacts) ? site.contacts : [])
    .map(contact => contact?.phones?.[0]?.number)
    .find(Boolean);
  // Turns '4175550100' into '(417) 555-0100'. A number without ten digits in a row stays as it is.
  return number && String(number).replace(/(\d{3})(\d{3})(\d{4})/, '($1) $2-$3');
});

/**
 * Lowers everything after a word's first letter, so 'NORTH MAIN ST' becomes 'North Main St'.
 */
const titleCase = (text: string) =>
  text.replace(/\w\S*/g, word => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());

/**
 * City and state are required, and without either the result is an empty string, which the card
 * treats as no address. The street and postal code are optional; the state keeps its capitals.
 */
export const getSiteAddressString = createSelector(getSite, site => {
  const { addressLine1, city, state, postalCode } = site?.location?.address ?? {};
  if (!city || !state) return '';
  const town = [`${titleCase(city)}, ${state}`, postalCode].filter(Boolean).join(' ');
  return addressLine1 ? `${titleCase(addressLine1)}\n${town}` : town;
});
