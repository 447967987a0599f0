/*
 * Finds out which configured survey to offer the user. Surveys are tried one after another in the
 * given order: first the job code test, then the service's status, which getSurveyStatus reduces
 * to NEW or TAKEN. The search stops at the first NEW one. Pop-up records are pruned along the way,
 * both in this search and in resetPoppedUpSurveys, so that a taken survey can pop up again later.
 */
import { moment } from '@velmora/dates';
import { rememberUser } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { GET_SURVEY_SAYS_STATUS_FAILURE, GET_SURVEY_SAYS_STATUS_SUCCESS } from '../../services/events';
import { logError, logInfo } from '../../services/reporting';
import type { SurveySaysSurveyConfig } from '../../state/config';
import { getSurveySaysStatus, type SurveySaysStatusRecord } from '../surveySaysApi';
import { checkSurveySaysAvailableForJobCode } from './jobCodes';
import { forgetPopup, readPopupRecords } from './popupRecords';

/** A survey that has ended counts as taken. */
export const SurveySaysStatus = { NEW: 'NEW', TAKEN: 'TAKEN' } as const;
export type SurveySaysStatus = keyof typeof SurveySaysStatus;

export interface SurveySaysCheckResult {
  readonly status: SurveySaysStatus;
  readonly surveyId: string;
}

const DAY_MS = 86_400_000;
const DEFAULT_SPACING_DAYS = 14;

export function getSurveyStatus(
  record: SurveySaysStatusRecord,
  { numberOfDaysBetweenSurvays }: Pick<SurveySaysSurveyConfig, 'numberOfDaysBetweenSurvays'>,
): SurveySaysStatus {
  if (record.status === 'inactive') return 'TAKEN';
  // A date that cannot be parsed gives NaN, which carries through to the comparison below and
  // makes the survey count as taken.
  const times = entriesOf(record.submissions).map(({ submitted_on }) => moment(submitted_on).valueOf());
  if (!times.length) return 'NEW';
  // Counts from the latest submission, in rounded days. With a spacing of 14, 14.4 days round to
  // 14 and the survey is still taken, while 14.5 round to 15 and it is new. A submission dated
  // ahead of the device's clock counts by its distance.
  const days = Math.round(Math.abs(Date.now() - Math.max(...times)) / DAY_MS);
  return days > (numberOfDaysBetweenSurvays || DEFAULT_SPACING_DAYS) ? 'NEW' : 'TAKEN';
}

/**
 * A failed status request is logged and gives undefined, so the loop in
 * checkAvailableOpinaraSurvey moves on to the next survey.
 */
async function checkSurvey(survey: SurveySaysSurveyConfig): Promise<SurveySaysCheckResult | undefined> {
  try {
    const record = await getSurveySaysStatus(survey.surveyId);
    return { status: getSurveyStatus(record, survey), surveyId: record.survey_id };
  } catch (error) {
    logError(GET_SURVEY_SAYS_STATUS_FAILURE, error, { surveyId: survey.surveyId });
    return undefined;
  }
}

/** The first survey that is open to the user, else the last that they have taken. */
export async function checkAvailableOpinaraSurvey(
  surveys: readonly SurveySaysSurveyConfig[],
  enableJobCodeTargeting: boolean,
) {
  // Must run before the first await, as it fixes the user that the later isSameUser calls compare
  // with.
  const isSameUser = rememberUser();
  let taken: SurveySaysCheckResult | undefined;

  for (const survey of surveys) {
    // With targeting off the list is empty, which checkSurveySaysAvailableForJobCode takes as open
    // to everyone.
    const jobCodes = enableJobCodeTargeting ? entriesOf(survey.jobCodes) : [];
    const isForUser = await checkSurveySaysAvailableForJobCode(jobCodes);
    const found = isForUser && isSameUser() ? await checkSurvey(survey) : undefined;
    // The user may have changed during either await, so the whole result is dropped, including a
    // taken survey found earlier.
    if (!isSameUser()) return undefined;

    if (found?.status === 'NEW') {
      logInfo(GET_SURVEY_SAYS_STATUS_SUCCESS, { surveyId: survey.surveyId });
      return found;
    }
    if (found) {
      // Without its record, filterPoppedUpSurvey lets the survey through again.
      await forgetPopup(found.surveyId);
      taken = found;
    }
  }
  return taken;
}

/** Forgets the pop-ups of surveys that were taken since, so that they can pop up when they open again. */
export async function resetPoppedUpSurveys(surveys: readonly SurveySaysSurveyConfig[]) {
  const records = await readPopupRecords();
  for (const survey of surveys) {
    // Surveys without a pop-up record cost no request.
    if (!records[survey.surveyId]) continue;
    // When the status cannot be fetched the record stays, so the survey does not pop up again
    // because of a network failure.
    const record = await getSurveySaysStatus(survey.surveyId).catch(() => undefined);
    if (record && getSurveyStatus(record, survey) === 'TAKEN') await forgetPopup(survey.surveyId);
  }
}
