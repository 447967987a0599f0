/*
 * Turns the candidate service's endpoints into typed calls and checks its answers before the app
 * relies on them. The log-in comes first, as it puts the tokens into the session; the other calls
 * go through `requestAs`, which signs them and renews an expired token. An answer without the
 * expected content throws, even when its status reports success.
 */
import { isRecord, path, textOf } from '@velmora/platform/http';
import type { Candidate } from '../state/candidate';
import {
  client,
  determineBaseUrl,
  getApiRefreshToken,
  getBaseURL,
  keepTokens,
  requestAs,
  setBaseURL,
  setToken,
  type Tokens,
} from './client';
import { logger } from './reporting';
import type { Session } from './session';

type Id = Candidate['candidateId'];

/**
 * These fields are turned into texts, so a numeric job title 17 becomes '17'. Those not listed,
 * such as `candidateId` and `preferredLanguage`, keep the kind the service sent.
 */
const SHOWN = [
  'candidateStatus',
  'orientationDate',
  'siteId',
  'firstName',
  'lastName',
  'preferredName',
  'jobTitle',
  'totalPay',
  'emailAddress',
  'vestSize',
  'message',
] as const satisfies (keyof Candidate)[];

/** The screens can rely on texts, whatever the service has put in their place. */
const readCandidate = (record: Readonly<Record<string, unknown>>): Candidate => ({
  ...record,
  ...Object.fromEntries(SHOWN.map(field => [field, textOf(record[field])])),
});

/** The service confirms a save with a body: an empty answer is no success. */
async function save(session: Session, method: string, url: string, data: object) {
  const response = await requestAs(session, { method, url, data });
  if (!response.data) throw new Error('The answer is empty');
  return response.data;
}

export const VelmoraApi = {
  getBaseURL,
  setBaseURL,
  determineBaseUrl,
  setToken,
  getApiRefreshToken,

  /** Gives the session its tokens, and resolves to the candidate's id. */
  async validateCandidateLogin(session: Session, applicantId?: string) {
    const { status, data } = await client.post<Tokens & { data?: Candidate }>('validatelogin', {
      data: { emailAddress: session.emailId, applicantId },
    });
    const candidateId = data?.data?.candidateId;
    // The answer itself stays out of the log, as it contains the tokens.
    logger.info('validate login', { status, candidateId });
    // An id of 0 passes, since just null and undefined are refused. The check comes before
    // `keepTokens`, so a failed log-in leaves no tokens behind.
    if (candidateId == null) throw new Error('The answer names no candidate');
    keepTokens(session, data);
    return candidateId;
  },

  async getCandidateByID(session: Session, candidateId: Id) {
    const { status, data } = await requestAs<{ data?: unknown }>(session, {
      method: 'get',
      url: path`candidate/${candidateId}`,
    });
    logger.info('candidate Data', { status, candidateId });
    const record = data?.data;
    if (!isRecord(record) || Object.keys(record).length === 0)
      throw new Error('The answer holds no candidate record');
    return readCandidate(record);
  },

  postCustomizedGear: (
    session: Session,
    { candidateId }: Candidate,
    gear: Pick<Candidate, 'vestSize' | 'preferredName'>,
  ) => save(session, 'post', path`candidate/${candidateId}`, gear),

  // The defaults replace undefined but not null.
  postFeedback: (
    session: Session,
    { applicantId = 0, qinNbr = '' }: Candidate,
    ratingValue: number,
    comments: string,
  ) => save(session, 'put', 'feedback', { ratingValue, comments, applicantId, qinNbr }),

  postSelectedLanguage: (
    session: Session,
    { applicantId = 0, candidateId = 0 }: Candidate,
    preferredLanguage: number,
  ) => save(session, 'put', path`language/${candidateId}`, { applicantId, preferredLanguage }),
};
