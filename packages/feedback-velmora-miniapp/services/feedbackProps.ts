/*
 * Gathers the details that requests to the feedback service need, from the user in the store, the
 * build's environment, the language and the app version. A plain function builds the object, a
 * selector feeds it from the state, and a hook adds the current language for components.
 */
import { env, setting } from '@velmora/env';
import {
  createSelector,
  type GlobalState,
  getCountryCode,
  type SSOUser,
  useSelector,
} from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { toLanguageCode } from '../state/appConfigSelectors';
import { GlobalSelectors } from '../state/globalSelectors';
import { getEnv } from './environments';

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

/**
 * Works without a user too: the store number is then 0 and the user id empty. A `siteId` of
 * "00123" gives 123, and one that does not start with a number gives 0.
 */
export const getFeedbackBaseInterface = (
  user: SSOUser | null,
  environment: string,
  languageCode: string,
  version: string,
): FeedbackProps => ({
  appId: APP_ID,
  countryCode: getCountryCode(user),
  environment,
  languageCode,
  storeNumber: Number.parseInt(user?.siteId ?? '', 10) || 0,
  userId: user?.userId ?? '',
  version,
});

/**
 * The inputs must stay in the order of the parameters of `getFeedbackBaseInterface`. Three of them
 * are strings, so the compiler would not notice if they were swapped.
 */
export const getFeedbackProps = createSelector(
  [
    GlobalSelectors.getUserData,
    () => getEnv(env.env),
    (_: GlobalState, language: string) => toLanguageCode(language),
    GlobalSelectors.getVersion,
  ],
  getFeedbackBaseInterface,
);

export function useGetFeedbackProps() {
  const language = useLanguage();
  return useSelector(state => getFeedbackProps(state, language));
}
