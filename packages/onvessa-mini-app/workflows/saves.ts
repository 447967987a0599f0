import type { FunctionAction, PlainAction } from '@velmora/global-store';
import { describeFailure, errorMessage } from '@velmora/logger';
import { logEvent, logger } from '../services/reporting';
import { getSession, isCurrent, type Session } from '../services/session';
import { VelmoraApi } from '../services/VelmoraApi';
import { type Candidate, getCandidateData } from '../state/candidate';
import { CustomizeGearActions, FeedbackActions, LanguageToggleActions } from '../state/saves';
import { changeCandidate } from './candidateRecord';

interface Save {
  readonly send: (session: Session, candidate: Candidate) => Promise<unknown>;
  readonly request: () => PlainAction;
  readonly success: (reply: unknown) => PlainAction;
  readonly failure: (error: string) => PlainAction;
  /** What it changes in the candidate's record. */
  readonly fields?: Candidate;
  readonly logs: readonly [success: string, failure: string];
  readonly report: (status: 'success' | 'failed', candidate: Candidate) => void;
}

/** Resolves to whether the service has saved it. An answer for a candidate who has left changes nothing. */
const save =
  ({ send, fields, logs, report, ...actions }: Save): FunctionAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const session = getSession();
    const candidate = getCandidateData(getState());
    if (!session) return false;
    dispatch(actions.request());
    try {
      const reply = await send(session, candidate);
      if (!isCurrent(session)) return false;
      logger.info(logs[0], { candidateId: candidate.candidateId });
      if (fields) dispatch(changeCandidate(fields));
      dispatch(actions.success(reply));
      report('success', candidate);
      return true;
    } catch (error) {
      if (!isCurrent(session)) return false;
      logger.error(logs[1], describeFailure(error));
      dispatch(actions.failure(errorMessage(error)));
      report('failed', candidate);
      return false;
    }
  };

export const updateLanguageToggleData = (preferredLanguage: number) =>
  save({
    request: LanguageToggleActions.LanguageToggleRequest,
    success: LanguageToggleActions.LanguageToggleSuccess,
    failure: LanguageToggleActions.LanguageToggleFailure,
    send: (session, candidate) => VelmoraApi.postSelectedLanguage(session, candidate, preferredLanguage),
    fields: { preferredLanguage },
    logs: ['LanguageToggle success data', 'LanguageToggle failure data'],
    report: (status, { applicantId = 0, candidateId = 0 }) =>
      logEvent('language_update', { applicantId, preferredLanguage, candidateId, status }),
  });

export const updateFeedbackData = (rating: number, comments: string) =>
  save({
    request: FeedbackActions.FeedbackRequest,
    success: FeedbackActions.FeedbackSuccess,
    failure: FeedbackActions.FeedbackFailure,
    send: (session, candidate) => VelmoraApi.postFeedback(session, candidate, rating, comments),
    logs: ['feedback success data', 'feedback failure data'],
    report: status =>
      logEvent(status === 'success' ? 'feedback_submission' : 'feedback_error', { rating, status }),
  });

export const updateCustomizeGearData = (vestSize: Candidate['vestSize'], preferredName: string) =>
  save({
    request: CustomizeGearActions.customizeGearRequest,
    success: CustomizeGearActions.customizeGearSuccess,
    failure: CustomizeGearActions.customizeGearFailure,
    send: (session, candidate) =>
      VelmoraApi.postCustomizedGear(session, candidate, { vestSize, preferredName }),
    fields: { vestSize, preferredName },
    logs: ['CustomizeGear data', 'CustomizeGear failure response'],
    report: status =>
      logEvent(status === 'success' ? 'gear_update' : 'gear_error', {
        vestSize,
        badgeName: preferredName,
        status,
      }),
  });
