/*
 * Gathers the package's reads of user, clock, version and settings state in one object, largely by
 * passing on selectors of the store and of AppConfigSelectors. The rules it adds itself are
 * fallbacks for missing data and a stricter test for being clocked in.
 */
import {
  type GlobalState,
  getClockStatusData,
  getConnectivity,
  getIsClockedOut,
  getIsImpersonated,
  getUser,
  NOT_FOUND,
} from '@velmora/global-store';
import { AppConfigSelectors } from './appConfigSelectors';

export const isNotFound = (value: unknown) => value === NOT_FOUND;

/** What this package reads of state that it does not own, by its own rules. */
export const GlobalSelectors = {
  getUserData: getUser,
  getIsImpersonated,
  getDomain: (state: GlobalState) => getUser(state)?.domain || '',
  /** Here an unknown status is none. */
  getIsClockedIn(state: GlobalState) {
    // Missing data and NOT_FOUND are ruled out first, so false here does not mean that
    // getIsClockedOut is true.
    const data = getClockStatusData(state);
    return !!data && !isNotFound(data.clockStatus) && !getIsClockedOut(state);
  },
  getLocaleState: AppConfigSelectors.getLocaleState,
  getLanguage: AppConfigSelectors.getLanguage,
  getEnvState: AppConfigSelectors.getEnvState,
  // Reads the first entry alone; a missing or empty list gives an empty string.
  getVersion: (state: GlobalState) => state.versions.data?.[0]?.version ?? '',
  getAppConfigState: AppConfigSelectors.getAppConfigState,
  getDLXFeedbackConfig: AppConfigSelectors.getFeedbackConfig,
  getEnableJobCodeTargeting: AppConfigSelectors.getEnableJobCodeTargeting,
  getConnectivity,
  // Undefined while there are no settings, which is not the same as a stored false.
  getDataSaverOptIn: (state: GlobalState) => state.settings?.cellularData.dataSaverOptIn,
};
