/*
 * Gathers the selectors through which the time clock reads the user, site, settings and schedule.
 * Some are passed on from the global store under other names, others pick one field. Those that
 * pick use optional chaining, so they give undefined while their part of the state is absent.
 */
import {
  type GlobalState,
  getAuthToken,
  getClockStatusData,
  getIsImpersonated,
  getSiteConfig,
  getSiteConfigData,
  getUser,
  getUserCountryCode,
  getUserSiteId,
} from '@velmora/global-store';

/**
 * Splits at single spaces, so a double space counts as an empty part: "Ana  Reyes" gives "Ana ".
 */
export const getDisplayName = (state: GlobalState) =>
  getUser(state)?.displayName?.split(' ').slice(0, 2).join(' ');

/**
 * An empty part adds nothing, so "Ana " gives "A".
 */
export const getInitials = (state: GlobalState) =>
  getDisplayName(state)
    ?.split(' ')
    .map(([initial = '']) => initial)
    .join('')
    .toUpperCase();

/** All that the time clock reads of state that it does not own. */
export const GlobalSelectors = {
  getUser,
  getImpersonated: getIsImpersonated,
  getUserToken: getAuthToken,
  getQin: (state: GlobalState) => getUser(state)?.qin,
  getSiteId: getUserSiteId,
  getBirthDate: (state: GlobalState) => getUser(state)?.dateOfBirth,
  getPayType: (state: GlobalState) => getUser(state)?.employeeType,
  getDisplayName,
  getUserCountryCode,
  getTimeZoneId: (state: GlobalState) => getSiteConfigData(state)?.timeZone?.timeZoneId,
  getSiteData: getSiteConfig,
  getClockStatus: (state: GlobalState) => getClockStatusData(state)?.clockStatus,
  getEnvironment: (state: GlobalState) => state.envConfig?.env,
  getConsumerId: (state: GlobalState) => state.envConfig?.consumerId,
  getSchedule: (state: GlobalState) => state.schedule?.schedule.known,
  getHapticsState: (state: GlobalState) => state.settings?.timeclock.hapticsOn,
  getConnectivity: (state: GlobalState) => state.settings?.cellularData.connectivity,
};
