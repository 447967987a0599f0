import { storedJson } from '@velmora/platform/storage';
import type { SurveySaysSurveyConfig } from '../../state/config';

const SURVEY_POPUPS = 'feedback/SURVEY_POPUPS';

/** When each survey popped up on this device, whoever was signed in. */
type PopupRecords = Readonly<Record<string, string | undefined>>;

const stored = storedJson<PopupRecords>(SURVEY_POPUPS, {});

// A storage that fails only means that a survey may pop up again.
export const readPopupRecords = () => stored.read().catch((): PopupRecords => ({}));

// The check, the pruning and the cards run side by side, so each changes one record and never writes what it read.
const setRecord = (surveyId: string, time: string | undefined) =>
  stored.update(records => ({ ...records, [surveyId]: time })).catch(() => {});

export const recordPopup = (surveyId: string) => setRecord(surveyId, new Date().toISOString());
export const forgetPopup = (surveyId: string) => setRecord(surveyId, undefined);

export async function filterPoppedUpSurvey(surveys: readonly SurveySaysSurveyConfig[]) {
  const records = await readPopupRecords();
  return surveys.filter(({ surveyId }) => !records[surveyId]);
}
