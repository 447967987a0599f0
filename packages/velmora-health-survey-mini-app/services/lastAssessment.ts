import { forCurrentUser, getUser } from '@velmora/global-store';
import { path, recordOf } from '@velmora/platform/http';
import { ConfigKey, getFeatureFlags } from '@velmora/schedule-mini-app/data';
import { getRiskAssessment, setRiskAssessmentAction } from '../state/assessment';
import type { RiskAssessmentSummary } from '../state/types';
import { type ENVS, getENV, getSiteFromRedux, healthServiceUrl, httpClient, version1Url } from './client';

const getLastAssessment = (storeNumber: string, qin: string, env: ENVS) =>
  httpClient.get<RiskAssessmentSummary>(version1Url(env) + path`/locations/${storeNumber}/riskassessments`, {
    params: { qin },
  });

const v2GetLastAssessment = (userId: string, storeNumber: string, env: ENVS) =>
  httpClient.post<RiskAssessmentSummary>(healthServiceUrl(env) + path`/assessments/users/id/${userId}`, {
    data: { storeNumber },
  });

const isV2InForce = () => getFeatureFlags()[ConfigKey.covidV2];

/** Fills the slice, or rejects and leaves it as it was: another card may be showing it. */
export const loadLastAssessment = (isV2: boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    const user = getUser(getState());
    const storeNumber = getSiteFromRedux(user);
    const id = isV2 ? user?.userId : user?.qin;
    if (!storeNumber || !id) throw new Error('The user has no store number or no id');

    const env = getENV(getState());
    const wasV2 = isV2InForce();
    const known = getRiskAssessment(getState());
    const { data } = await (isV2
      ? v2GetLastAssessment(id, storeNumber, env)
      : getLastAssessment(storeNumber, id, env));
    // The flags may arrive meanwhile, and an answer in the former version would read as "never assessed".
    if (wasV2 !== isV2InForce()) return;
    // A slow answer must not put this morning's pass over the "stay at home" that was submitted meanwhile.
    if (known !== getRiskAssessment(getState())) return;
    dispatch(setRiskAssessmentAction(recordOf(data)));
  });
