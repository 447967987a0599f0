import {
  type ActionOf,
  defineActions,
  type GlobalState,
  getSiteConfigData,
  noFields,
} from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';

export const Status = {
  idle: 'idle',
  loading: 'loading',
  succeeded: 'succeeded',
  failed: 'failed',
  logout: 'logout',
} as const;
export type Status = (typeof Status)[keyof typeof Status];

export const ENGLISH = 1;
export const SPANISH = 2;

/** The onboarding service's record. It holds pay and e-mail: never log it. */
export interface Candidate {
  readonly candidateId?: number | string;
  readonly applicantId?: number | string;
  readonly qinNbr?: string;
  readonly candidateStatus?: string;
  readonly orientationDate?: string | null;
  readonly siteId?: number | string;
  readonly preferredLanguage?: number;
  /** The welcome screen comes before the home. */
  readonly displayConfetti?: boolean;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly preferredName?: string | null;
  readonly jobTitle?: string;
  readonly totalPay?: number | string;
  readonly emailAddress?: string;
  readonly vestSize?: string | null;
  /** "Not Found" when the service has nothing on the candidate. */
  readonly message?: string;
}

export interface CandidateState {
  readonly status: Status;
  readonly candidateData: Candidate | null;
  readonly error: string | null;
}

export const { types: CandidateTypes, creators: CandidateActions } = defineActions('onvessaMini/candidate/', {
  candidateRequest: noFields,
  candidateSuccess: (candidateData: Candidate) => ({ candidateData }),
  candidateUpdate: (candidateData: Candidate) => ({ candidateData }),
  candidateFailure: (error: string) => ({ error }),
  candidateLogout: noFields,
  candidateReset: noFields,
});

const INITIAL_STATE: CandidateState = { status: 'idle', candidateData: null, error: null };

export function CandidateReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof CandidateActions>,
): CandidateState {
  switch (action.type) {
    case CandidateTypes.CANDIDATE_REQUEST:
      return { ...state, status: 'loading', error: null };
    case CandidateTypes.CANDIDATE_SUCCESS:
      return { status: 'succeeded', error: null, candidateData: action.candidateData };
    case CandidateTypes.CANDIDATE_UPDATE:
      return { ...state, candidateData: action.candidateData };
    case CandidateTypes.CANDIDATE_FAILURE:
      return { ...state, status: 'failed', error: action.error };
    case CandidateTypes.CANDIDATE_LOGOUT:
      return { ...INITIAL_STATE, status: 'logout' };
    default:
      return state;
  }
}

const NOBODY: Candidate = {};

const getCandidate = (state: GlobalState) => state[REDUX_STORE_KEY]?.candidate ?? INITIAL_STATE;
/** The record of the store that the shell has loaded. */
const getSiteData = (state: GlobalState) => getSiteConfigData(state) ?? null;

export const CandidateSelectors = { getCandidate, getSiteData };

export const getCandidateData = (state: GlobalState) => getCandidate(state).candidateData ?? NOBODY;
export const getIsCandidate = (state: GlobalState) => getCandidate(state).status === 'succeeded';

export const displayNameOf = ({ preferredName, firstName }: Candidate) => preferredName || firstName || '';
