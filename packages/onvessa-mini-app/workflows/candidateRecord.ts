import { type FunctionAction, getStore, latestOnly } from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { logger } from '../services/reporting';
import { isCurrent, type Session } from '../services/session';
import { VelmoraApi } from '../services/VelmoraApi';
import { type Candidate, CandidateActions, getCandidateData } from '../state/candidate';

export const changeCandidate =
  (fields: Candidate): FunctionAction =>
  (dispatch, getState) =>
    void dispatch(CandidateActions.candidateUpdate({ ...getCandidateData(getState()), ...fields }));

const startReload = latestOnly();

/** After a push, so that the card behind its pop-up does not go on showing the former date. */
export async function reloadOrientation(session: Session) {
  const { dispatch, getState } = getStore();
  const { isLatest } = startReload();
  try {
    const { candidateId } = getCandidateData(getState());
    const { candidateStatus, orientationDate, message } = await VelmoraApi.getCandidateByID(
      session,
      candidateId,
    );
    // Of two changes in a row, the answer to the first may come last.
    if (isCurrent(session) && isLatest())
      dispatch(changeCandidate({ candidateStatus, orientationDate, message }));
  } catch (error) {
    logger.warn('The orientation could not be reloaded', describeFailure(error));
  }
}
