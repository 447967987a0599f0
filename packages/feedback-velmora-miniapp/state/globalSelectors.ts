import {
  type GlobalState,
  getAppConfigState,
  getClockStatusData,
  getConnectivity,
  getIsClockedOut,
  getIsImpersonated,
  getUser,
  NOT_FOUND,
} from '@velmora/global-store';
import { getLanguage } from '@velmora/texts';
import { getFeedbackConfig } from './config';

export const isNotFound = (value: unknown) => value === NOT_FOUND;

/** "ES" for "es-MX". */
export const toLanguageCode = (language: string) => language.slice(0, 2).toUpperCase() || 'EN';

/** What this package reads of state that it does not own, by its own rules. */
export const GlobalSelectors = {
  getUserData: getUser,
  getIsImpersonated,
  getDomain: (state: GlobalState) => getUser(state)?.domain || '',
  /** Here an unknown status is none. */
  getIsClockedIn(state: GlobalState) {
    const data = getClockStatusData(state);
    return !!data && !isNotFound(data.clockStatus) && !getIsClockedOut(state);
  },
  getLocaleState: (state: GlobalState) => state.locale,
  /** That of the texts: nobody need have chosen one. */
  getLanguage: (_?: GlobalState) => toLanguageCode(getLanguage()),
  getEnvState: (state: GlobalState) => state.envConfig,
  getVersion: (state: GlobalState) => state.versions.data?.[0]?.version ?? '',
  getAppConfigState,
  getDLXFeedbackConfig: getFeedbackConfig,
  getEnableJobCodeTargeting: getFeedbackConfig.at('enableJobCodeTargeting'),
  getConnectivity,
  getDataSaverOptIn: (state: GlobalState) => state.settings?.cellularData.dataSaverOptIn,
};
