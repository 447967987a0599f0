import type { FunctionAction, PlainAction } from '@velmora/global-store';
import { deliver, type Sending } from '@velmora/global-store/outbox';
import { describeFailure, errorMessage } from '@velmora/logger';
import { logEvent, logger } from '../services/reporting';
import { getSession, isCurrent, type Session } from '../services/session';
import { VelmoraApi } from '../services/VelmoraApi';
import { type Candidate, getCandidateData } from '../state/candidate';
import { CustomizeGearActions, FeedbackActions, LanguageToggleActions } from '../state/saves';
import { t } from '../texts';
import { changeCandidate } from './candidateRecord';

interface Save extends Partial<Pick<Sending<unknown>, 'tell' | 'replacedByNext'>> {
  readonly about: 'feedback' | 'gear' | 'language';
  readonly send: (session: Session, candidate: Candidate) => Promise<unknown>;
  readonly request: () => PlainAction;
  readonly success: (reply: unknown) => PlainAction;
  readonly failure: (error: string) => PlainAction;
  /** What it changes in the candidate's record. */
  readonly fields?: Candidate;
  readonly logs: readonly [success: string, failure: string];
  readonly report: (status: 'success' | 'failed', candidate: Candidate) => void;
}

/**
 * Resolves to whether the service has saved it, or to nothing when a failure has been told above another screen.
 * An answer for a candidate who has left changes nothing.
 */
const save =
  (change: Save): FunctionAction<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    let outcome: boolean | undefined;
    const tellHere = () => {
      outcome = false;
    };
    const { about, fields, logs, report, tell = t('profileData.apiError') } = change;
    const session = getSession();
    const candidate = getCandidateData(getState());
    if (!session) return false;

    async function send(session: Session) {
      try {
        const reply = await change.send(session, candidate);
        if (!isCurrent(session)) return;
        logger.info(logs[0], { candidateId: candidate.candidateId });
        if (fields) dispatch(changeCandidate(fields));
        dispatch(change.success(reply));
        report('success', candidate);
      } catch (error) {
        if (isCurrent(session)) {
          logger.error(logs[1], describeFailure(error));
          dispatch(change.failure(errorMessage(error)));
          report('failed', candidate);
        }
        throw error;
      }
    }

    dispatch(change.request());
    const { replacedByNext } = change;
    const name = t(`outbox.${about}`);
    const delivery = await deliver({
      about,
      name,
      send: () => send(session),
      tell,
      tellHere,
      replacedByNext,
    });
    return delivery ? true : outcome;
  };

export const updateLanguageToggleData = (preferredLanguage: number) =>
  save({
    about: 'language',
    replacedByNext: true,
    // The app speaks it all the same.
    tell: async () => {},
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
    about: 'feedback',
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
    about: 'gear',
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
