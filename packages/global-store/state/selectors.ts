/*
 * Reads single values out of the shared state, the larger selectors being composed of the smaller
 * ones. Two people run through it: the effective user in `state.user.data`, and the original one,
 * who differs from the first only during an impersonation. A mix-up of the two therefore goes
 * unnoticed in ordinary use. Data can be null before a load and after a sign-out, so the selectors
 * chain with `?.` and mostly answer undefined. The text 'NOT_FOUND' also means no value: plain
 * selectors pass it on, and `hasValidValue` turns it down.
 */
import { setting } from '@velmora/env';
import type { CoreAppConfig, GlobalState, SSOUser } from './types';

// Every selector here returns a plain value or a record of the state itself, so none needs memoising.

export const NOT_FOUND = 'NOT_FOUND';
export const DEFAULT_COUNTRY_CODE = 'US';

/**
 * Goes by truthiness: 0, false and '' count as no value too, so it does not suit a number or a
 * switch for which these mean something.
 */
export const hasValidValue = <Value>(value: Value): value is NonNullable<Value> =>
  !!value && value !== NOT_FOUND;
export const userValueDefinedSelector = hasValidValue;

/**
 * undefined, '' and 'NOT_FOUND' all give 'US', so the result does not tell whether the country was
 * known.
 */
export const defaultCountryCode = (countryCode?: string) =>
  hasValidValue(countryCode) ? countryCode : DEFAULT_COUNTRY_CODE;
export const getCountryCode = (user?: SSOUser | null) => defaultCountryCode(user?.countryCode);
/**
 * 'pre_hire' and 'PRE_HIRE' are the same; a missing type is no pre-hire.
 */
export const isPreHire = (userType?: string) => userType?.toUpperCase() === 'PRE_HIRE';

// The effective user: while impersonating, the associate being viewed.
export const getUserState = (state: GlobalState) => state.user;
export const getUser = (state: GlobalState) => state.user.data;
/**
 * The slice is optional, so the count reads 0 until it is there.
 */
export const getUserSession = (state: GlobalState) => state.userSession ?? 0;
export const getFetchingUser = (state: GlobalState) => state.user.fetchingUser;
export const getIsImpersonated = (state: GlobalState) => state.user.impersonated;
export const getUserPresent = (state: GlobalState) => !!getUser(state);
export const getUserId = (state: GlobalState) => getUser(state)?.userId;
export const getUserEmailId = (state: GlobalState) => getUser(state)?.emailId;
export const getUserEmailIdPresent = (state: GlobalState) => hasValidValue(getUserEmailId(state));
/**
 * In lower case, as the texts it is compared with are: 'DC' becomes 'dc'.
 */
export const getUserDomain = (state: GlobalState) => getUser(state)?.domain?.toLowerCase();
export const getUserCountryCode = (state: GlobalState) => getCountryCode(getUser(state));

export function getUserType(state: GlobalState) {
  const user = getUser(state);
  // An empty type counts as an associate too. Without a user the answer is undefined, so that
  // nobody is taken for an associate.
  return user ? user.userType || 'ASSOCIATE' : undefined;
}

export const getIsPreHire = (state: GlobalState) => isPreHire(getUserType(state));
/**
 * Also true when nobody is signed in: no user means no pre-hire and no site.
 */
export const getShouldPromptForSite = (state: GlobalState) =>
  !getIsPreHire(state) && !getUserSitePresent(state);

/**
 * Goes by the store number, not by `getUserSite`: with siteId 'NOT_FOUND' and workingSite '6094'
 * it is true in a distribution center as well, once no sign-in is running.
 */
export const getShouldHideSplashOnAuth = (state: GlobalState) =>
  !getFetchingUser(state) && !(getUserSiteIdPresent(state) && getUserEmailIdPresent(state));

// The original user: the person who signed in.
export const getImpersonationState = (state: GlobalState) => state.impersonation;
export const getImpersonator = (state: GlobalState) => getImpersonationState(state)?.impersonator;

/**
 * The flag and the impersonator live in different slices. If the flag is set and the other slice
 * is not there, the answer is undefined, not the associate being viewed.
 */
export const getOriginalUser = (state: GlobalState) =>
  getIsImpersonated(state) ? getImpersonator(state) : getUser(state);
export const getOriginalUserData = getOriginalUser;

export const getOriginalUserId = (state: GlobalState) =>
  getOriginalUser(state)?.[getIsPreHire(state) ? 'emailId' : 'userId'];
export const getOriginalUserEmployeeType = (state: GlobalState) => getOriginalUser(state)?.employeeType;
export const getOriginalUserCountryCode = (state: GlobalState) => getCountryCode(getOriginalUser(state));
export const getOriginalUserDomain = (state: GlobalState) =>
  getIsPreHire(state) ? 'candidate' : getOriginalUser(state)?.domain?.toLowerCase();

// A person's site. Screens and services ask by different rules, so each rule has a name of its own.
export const DC_DOMAIN = 'distribution center';
/**
 * Entries must be in lower case, since only the domain asked about is converted. A new entry
 * changes `getUserSite` and `getOriginalSite`, and through the latter `getEncryptionKey`.
 */
export const WORKING_SITE_DOMAINS: readonly string[] = [DC_DOMAIN];

/**
 * The default keeps `toLowerCase` from failing on a missing domain, which then counts as a
 * store's.
 */
const isWorkingSiteDomain = (domain = '') => WORKING_SITE_DOMAINS.includes(domain.toLowerCase());

/** In a distribution center the working site, elsewhere the store number. */
export const getSiteOfUser = (user?: SSOUser | null) =>
  isWorkingSiteDomain(user?.domain) ? user?.workingSite : user?.siteId;

export const getIsWorkingSiteDomain = (state: GlobalState) => isWorkingSiteDomain(getUserDomain(state));
export const getUserSite = (state: GlobalState) => getSiteOfUser(getUser(state));
/** The same, but the domain "dc" is a distribution center too. */
export const getUserSiteWithDc = (state: GlobalState) =>
  getUserDomain(state) === 'dc' ? getUserWorkingSite(state) : getUserSite(state);
/** Always the store number. */
export const getUserSiteId = (state: GlobalState) => getUser(state)?.siteId;
export const getUserWorkingSite = (state: GlobalState) => getUser(state)?.workingSite;
/**
 * Follows the domain: in a distribution center a valid store number does not help if the working
 * site is missing. `getUserSiteIdPresent` looks at the store number alone.
 */
export const getUserSitePresent = (state: GlobalState) => hasValidValue(getUserSite(state));
export const getUserSiteIdPresent = (state: GlobalState) => hasValidValue(getUserSiteId(state));
export const getUserWorkingSitePresent = (state: GlobalState) => hasValidValue(getUserWorkingSite(state));

/** `getUserSite` of the person who signed in. */
export const getOriginalSite = (state: GlobalState) =>
  getOriginalIsWorkingSiteDomain(state) ? getOriginalUserWorkingSite(state) : getOriginalUserSiteId(state);
/** `getUserSiteId` of the person who signed in. */
export const getOriginalUserSiteId = (state: GlobalState) => getOriginalUser(state)?.siteId;
export const getOriginalUserWorkingSite = (state: GlobalState) => getOriginalUser(state)?.workingSite;
/**
 * When `getOriginalUserDomain` answers 'candidate', this is false, and `getOriginalSite` gives the
 * store number.
 */
export const getOriginalIsWorkingSiteDomain = (state: GlobalState) =>
  isWorkingSiteDomain(getOriginalUserDomain(state));

/**
 * Needs a signed-in person: without one the text is 'undefined_passcode'. For the userId 'support'
 * it is 'support_passcode'.
 */
export const getPasscodeKey = (state: GlobalState) => `${getOriginalUserId(state)}_passcode`;

/** The key material for pseudonymised ids. The two fixed texts must match whatever reads those ids. */
export function getEncryptionKey(state: GlobalState): string {
  // Comes before the pre-hire case, so the home office wins where both hold. It reads the record's
  // own domain, because `getOriginalUserDomain` would answer 'candidate' for a pre-hire.
  if (getOriginalUser(state)?.domain?.toLowerCase() === 'homeoffice')
    return setting('homeOfficePseudonymKey', '0ff1ce');
  if (getIsPreHire(state)) return setting('preHirePseudonymKey', 'ca9d1da7e');
  // The fallback keeps a missing site from becoming the text 'undefined'.
  return String(getOriginalSite(state) ?? '');
}

export const getAuthToken = (state: GlobalState) => state.auth.data?.accessToken;

export const getClockStatusData = (state: GlobalState) => state.clockStatus.data;
/**
 * Only '2' counts: '1', '9' and a missing status all give false.
 */
export const getIsClockedOut = (state: GlobalState) => getClockStatusData(state)?.clockStatus === '2';
/** An unknown status must not lock anyone out of their tools. */
export const getIsClockedIn = (state: GlobalState) => !getIsClockedOut(state);

export const getAppConfigState = (state: GlobalState) => state.appConfig;
export const getAppConfigError = (state: GlobalState) => state.appConfig.error;
/**
 * Null again after a failed fetch, even if an earlier one had succeeded.
 */
export const getAppConfigData = (state: GlobalState) => state.appConfig.data;
/** True once the remote configuration has either arrived or failed. */
export const getAppConfigLoaded = (state: GlobalState) => state.appConfig.loaded || state.appConfig.error;
export const getCoreAppConfig = (state: GlobalState) => getAppConfigData(state)?.core;
export const getSettingsAppConfig = (state: GlobalState) => getAppConfigData(state)?.settings;

/**
 * The key is fixed when the selector is made, the value is looked up at each call, so a refreshed
 * configuration shows at once. There are no defaults as in `remoteSection`: without the
 * configuration, the section or the key the answer is undefined, and the caller decides what that
 * means.
 */
export const getCoreAppConfigValue =
  <Key extends keyof CoreAppConfig>(key: Key) =>
  (state: GlobalState) =>
    getCoreAppConfig(state)?.[key];

export const getInactivityTime = getCoreAppConfigValue('inactivityTimeMs');
export const getBackgroundIdleTime = getCoreAppConfigValue('backgroundIdleTimeMs');
/**
 * Undefined is not a "no": it says that the configuration has no answer.
 */
export const getPinFeatureEnabled = getCoreAppConfigValue('pinFeatureEnabled');
export const getBiometricsEnabled = getCoreAppConfigValue('biometricsEnabled');
export const getLogLevel = getCoreAppConfigValue('logLevel');

export const getSiteConfig = (state: GlobalState) => state.site;
export const getSiteConfigLoaded = (state: GlobalState) => getSiteConfig(state).loaded;
/**
 * Can be true while `getSiteConfigData` still has a record, because a failed fetch keeps the last
 * one.
 */
export const getSiteConfigError = (state: GlobalState) => getSiteConfig(state).error;
export const getSiteConfigData = (state: GlobalState) => getSiteConfig(state).data;
/**
 * Falls back to '' and not to `DEFAULT_COUNTRY_CODE`, so that an unknown country can be told from
 * 'US'.
 */
export const getSiteConfigCountry = (state: GlobalState) => getSiteConfigData(state)?.country ?? '';
export const getSiteConfigDivision = (state: GlobalState) => getSiteConfigData(state)?.division;
export const getSiteConfigDivisonCode = (state: GlobalState) => getSiteConfigDivision(state)?.code;
export const getSiteConfigAlignment = (state: GlobalState) => getSiteConfigData(state)?.storeAlignment;
export const getSiteConfigMarket = (state: GlobalState) => getSiteConfigAlignment(state)?.market;
/**
 * The service may leave out any level, so each step down has its own `?.`: without a location the
 * address and the state are undefined.
 */
export const getSiteConfigLocation = (state: GlobalState) => getSiteConfigData(state)?.location;
export const getSiteConfigAddress = (state: GlobalState) => getSiteConfigLocation(state)?.address;
export const getSiteConfigState = (state: GlobalState) => getSiteConfigAddress(state)?.state;

/** False while the data saver keeps the app off the network. */
export const getConnectivity = (state: GlobalState) => state.settings?.cellularData.connectivity ?? true;

export const getUpdateChecksState = (state: GlobalState) => state.updateChecks;

/**
 * After a failed fetch this is the error and not null, so a value here does not prove a device
 * record; `getDeviceType` is then undefined.
 */
export const getDeviceInfo = (state: GlobalState) => state.deviceInfo.data;
export const getDeviceType = (state: GlobalState) => getDeviceInfo(state)?.type;
