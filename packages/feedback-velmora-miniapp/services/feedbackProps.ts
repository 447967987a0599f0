import { setting } from '@velmora/env';
import {
  createSelector,
  type GlobalState,
  getCountryCode,
  getUser,
  useSelector,
} from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { SERVICES_URL } from './client';

/** Who is asking. It goes with every request to the feedback service. */
export interface FeedbackProps {
  readonly appId: string;
  readonly countryCode: string;
  /** The base address of the service. */
  readonly environment: string;
  readonly languageCode: string;
  readonly storeNumber: number;
  readonly userId: string;
  readonly version: string;
}

const APP_ID = setting('feedbackProductId', '1c3e5a7c-9a1c-4a3e-b5c7-e9a1c3e5a7c9');
const BASE_URL = `${SERVICES_URL}/qlvt/feedback-api/v1`;

/** "ES" for "es-MX". */
const toLanguageCode = (_: GlobalState, language: string) => language.slice(0, 2).toUpperCase();

const getVersion = (state: GlobalState) => state.versions.data?.[0]?.version ?? '';

export const getFeedbackProps = createSelector(
  [getUser, toLanguageCode, getVersion],
  (user, languageCode, version): FeedbackProps => ({
    appId: APP_ID,
    countryCode: getCountryCode(user),
    environment: BASE_URL,
    languageCode,
    storeNumber: Number.parseInt(user?.siteId ?? '', 10) || 0,
    userId: user?.userId ?? '',
    version,
  }),
);

export function useGetFeedbackProps() {
  const language = useLanguage();
  return useSelector(state => getFeedbackProps(state, language));
}
