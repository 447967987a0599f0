import {
  createSelector,
  type GlobalState,
  getAuthToken,
  getClockStatusData,
  getIsImpersonated,
  getOriginalUser,
  getOriginalUserName,
  remoteSection,
} from '@velmora/global-store';
import { AssociatePayTypes, ClockStatusEnum, ImPresenceEnum } from '../shared/constants';
import { formatUserId } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { getServiceAccountUsers } from './remoteConfig';

// All that the walkie-talkie reads of the shell's state.

export { getConnectivity } from '@velmora/settings-mini-app';

export const isImpersonationMode = getIsImpersonated;
export const getAuthState = (state: GlobalState) => state.auth.data;
export const getUserToken = getAuthToken;
export const getClockStatus = (state: GlobalState) => getClockStatusData(state)?.clockStatus;
export const getEnvironment = (state: GlobalState) => state.envConfig?.env;
export const getConsumerId = (state: GlobalState) => state.envConfig?.consumerId ?? '';
export const getAppConfigActivated = (state: GlobalState) => state.appConfig.loaded;
export const getSettingsData = (state: GlobalState) => state.settings;
export const getSettingsConfigData = remoteSection('settings', { enableDataSaver: false });
export const isDataSaverEnabled = (state: GlobalState) => !!getSettingsConfigData(state).enableDataSaver;

/** Whoever signed in, with the base id: support staff talk as themselves, not as the associate they view. */
export const getUserData = createSelector([getOriginalUser], user =>
  user ? { ...user, userId: formatUserId(user.userId) || (user.userId ?? '') } : undefined,
);
export const getUserMailId = (state: GlobalState) => getUserData(state)?.emailId;
export const getUserSite = (state: GlobalState) => getUserData(state)?.siteId;
/** Also while viewing somebody of another store: talks stay in the own one. */
export const getViewingSite = getUserSite;

export const getUser = createSelector([getUserData, getOriginalUserName], (user, displayName) =>
  user ? { ...user, siteId: user.siteId ?? '', displayName } : undefined,
);

/** For workflows that run only while somebody is signed in. */
export function getSignedInUser(state: GlobalState) {
  const user = getUser(state);
  if (!user) throw new Error('Nobody is signed in');
  return user;
}

/** Talks stay within a store. Somebody of the home office may have none. */
export const hasStoreNumber = (state: GlobalState) => /^\d+$/.test(getUserSite(state) ?? '');

export const isServiceAccount = (state: GlobalState) =>
  getServiceAccountUsers(state).includes(getUser(state)?.userId.toLowerCase() ?? '');

export const getUserCountryCode = (state: GlobalState) =>
  isServiceAccount(state) ? 'US' : (getUser(state)?.countryCode ?? '');

export const isSalaried = (state: GlobalState) =>
  getUser(state)?.employeeType?.toUpperCase() === AssociatePayTypes.salary;

/** While impersonating, the clock status is somebody else's. */
const goesByTheClock = (state: GlobalState) =>
  !isServiceAccount(state) && !isSalaried(state) && !isImpersonationMode(state);

/** Nothing loads and nothing is heard. */
export const isOffTheClock = (state: GlobalState) =>
  Number(getClockStatus(state)) === ClockStatusEnum.clockedOut && goesByTheClock(state);

export const isClockStatusMissing = (state: GlobalState) => !getClockStatus(state) && goesByTheClock(state);

/** The user's own entry, for as long as the roster has none. */
export const getAssociateModel = createSelector(
  [getUser],
  (user): PttAssociate => ({
    userId: user?.userId ?? '',
    qin: user?.qin ? Number(user.qin) : undefined,
    clockedIn: true,
    isAtMeal: false,
    isInRoster: false,
    isSpeaking: false,
    essentialData: {
      fullName: user?.displayName,
      jobDesc: user?.fullTimePartTime,
      imStatus: ImPresenceEnum.Online,
    },
    groups: [],
    schedStartTime: '',
    schedEndTime: '',
    punch: { clockStatus: ClockStatusEnum.clockedIn, lastPunchType: null },
  }),
);
