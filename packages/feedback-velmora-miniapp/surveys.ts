import { type GlobalState, getAppConfigData, getStore } from '@velmora/global-store';
import { storage } from '@velmora/platform/storage';
import { navigate } from '@velmora/shared-navigation';

interface FeedbackConfig {
  readonly enableSurveySaysSurveys?: boolean;
  readonly opinaraSurveys?: readonly { readonly surveyId: string }[];
  readonly surveyDelayTimeSeconds?: number;
}

declare module '@velmora/global-store' {
  interface AppConfigSections {
    readonly feedback?: FeedbackConfig;
  }
}

const SURVEY_POPUPS = 'feedback/SURVEY_POPUPS';

/** When each survey was offered on this device, by its id. */
type PopupRecords = Readonly<Record<string, string>>;

const readPopupRecords = () =>
  storage
    .getItem(SURVEY_POPUPS)
    .then((text): PopupRecords => ({ ...JSON.parse(text ?? '{}') }))
    .catch((): PopupRecords => ({}));

export const getFeedbackConfig = (state: GlobalState) => getAppConfigData(state)?.feedback;

/** Offers the first configured survey that has not popped up on this device. */
export async function checkAndShowAvailableSurveyAction() {
  const offered = await readPopupRecords();
  const config = getFeedbackConfig(getStore().getState());
  if (!config?.enableSurveySaysSurveys) return;

  const surveyId = config.opinaraSurveys?.find(survey => !offered[survey.surveyId])?.surveyId;
  if (!surveyId) return;
  navigate('SurveySaysDialog', { status: 'NEW', surveyId });
  await storage.setItem(SURVEY_POPUPS, JSON.stringify({ ...offered, [surveyId]: new Date().toISOString() }));
}
