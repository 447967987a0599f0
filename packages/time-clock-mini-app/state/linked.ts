/*
 * Keeps the last answer, status, error and running promise for each call of the linked service,
 * with the associate's user record beside them. A call has a create, a success and a failure
 * action, which `linkedCalls` groups under the call's name. `callByType` turns that table around,
 * so the reducer learns from an action's type which request to change, and `afterStep` then works
 * out the change. Only the user, new employees and a new user record document have cases of their
 * own.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type {
  BalancesNode,
  EligibilityDocument,
  EmployeeDocument,
  LinkedDocument,
  LookupTable,
  QrxDocument,
  RequestsDocument,
} from '../services/linkedFormats';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

/** The associate as the time-and-attendance system knows them. */
export interface LinkedUser {
  readonly birthFullDate?: string;
  readonly isMinor: boolean;
  /** "S" is a store. */
  readonly businessUnit?: string;
  /** "H" and "P" are paid by the hour. */
  readonly payType?: string;
}

/** One call of the service. */
interface LinkedRequest<Data> {
  /** The last good answer. It stays during a new call and after a failure. */
  readonly data: Data | null;
  readonly status: Status;
  /**
   * Stays while a new call loads and goes with a success, so read it together with the status.
   */
  readonly errorMsg: string | null;
  /** While loading: what a second caller waits for, in place of calling again. */
  readonly promise: Promise<unknown> | null;
}

/**
 * What each call answers with. The keys also name the fields of the state and the entries of
 * `linkedCalls`, so a new call needs the same name in all three.
 */
interface Answers {
  readonly qrx: QrxDocument;
  readonly emp: readonly EmployeeDocument[];
  readonly curTor: RequestsDocument;
  readonly pastTor: RequestsDocument;
  readonly torType: LookupTable;
  readonly torReason: LookupTable;
  readonly torStatus: LookupTable;
  readonly torValidateRsn: LookupTable;
  readonly torBalances: LinkedDocument<BalancesNode>;
  /**
   * A submission brings no data back, so only its status tells how it went.
   */
  readonly torSubmit: null;
  /**
   * The qin is held with the answer, so a reader can tell whose eligibility it is.
   */
  readonly isMobileTor: EligibilityDocument & { readonly qin: string };
}

type LinkedState = { readonly [Call in keyof Answers]: LinkedRequest<Answers[Call]> } & {
  readonly user: LinkedUser | null;
};

/**
 * One object shared by all the requests. It must not be mutated, or every idle request would
 * change with it.
 */
const IDLE = { data: null, status: Status.idle, errorMsg: null, promise: null };

const INITIAL_STATE: LinkedState = {
  qrx: IDLE,
  emp: IDLE,
  curTor: IDLE,
  pastTor: IDLE,
  torType: IDLE,
  torReason: IDLE,
  torStatus: IDLE,
  torValidateRsn: IDLE,
  torBalances: IDLE,
  torSubmit: IDLE,
  user: null,
  isMobileTor: IDLE,
};

/**
 * Without a promise the call still counts as loading, but a second caller finds nothing to wait
 * for.
 */
const started = (promise: Promise<unknown> | null = null) => ({ promise });
const failed = (errorMsg: string) => ({ errorMsg });
/**
 * The empty first call lets the name of the call be given explicitly, which fixes the type of the
 * data.
 */
const answered =
  <Call extends keyof Answers>() =>
  (data: Answers[Call]) => ({ data });

/**
 * The steps are told apart by their fields: `promise` for a create, `errorMsg` for a failure,
 * `data` or nothing for a success. A step with another field name would be handled as a success.
 */
export const { types: LinkedTypes, creators: LinkedActions } = defineActions('tor/linked/', {
  linkedQrxReqCreate: started,
  linkedQrxReqSuccess: answered<'qrx'>(),
  linkedQrxReqFailure: failed,
  linkedEmpReqCreate: started,
  linkedEmpReqSuccess: answered<'emp'>(),
  linkedEmpReqFailure: failed,
  linkedCurTorReqCreate: started,
  linkedCurTorReqSuccess: answered<'curTor'>(),
  linkedCurTorReqFailure: failed,
  linkedPastTorReqCreate: started,
  linkedPastTorReqSuccess: answered<'pastTor'>(),
  linkedPastTorReqFailure: failed,
  linkedTorTypeReqCreate: started,
  linkedTorTypeReqSuccess: answered<'torType'>(),
  linkedTorTypeReqFailure: failed,
  linkedTorReasonReqCreate: started,
  linkedTorReasonReqSuccess: answered<'torReason'>(),
  linkedTorReasonReqFailure: failed,
  linkedTorStatusReqCreate: started,
  linkedTorStatusReqSuccess: answered<'torStatus'>(),
  linkedTorStatusReqFailure: failed,
  linkedTorValidateRsnReqCreate: started,
  linkedTorValidateRsnReqSuccess: answered<'torValidateRsn'>(),
  linkedTorValidateRsnReqFailure: failed,
  linkedTorBalancesReqCreate: started,
  linkedTorBalancesReqSuccess: answered<'torBalances'>(),
  linkedTorBalancesReqFailure: failed,
  linkedTorSubmitReqCreate: started,
  linkedTorSubmitReqSuccess: noFields,
  linkedTorSubmitReqFailure: failed,
  linkedIsMobileTorCreate: started,
  linkedIsMobileTorSuccess: answered<'isMobileTor'>(),
  linkedIsMobileTorFailure: failed,
  setLinkedUser: (user: LinkedUser | null) => ({ user }),
});

const A = LinkedActions;

/**
 * The three type parameters keep the argument types of each creator, so callers of `linkedCalls`
 * are still checked.
 */
const stepsOf = <Create, Success, Failure>(create: Create, success: Success, failure: Failure) => ({
  create,
  success,
  failure,
});

/** The three actions of each call. */
export const linkedCalls = {
  qrx: stepsOf(A.linkedQrxReqCreate, A.linkedQrxReqSuccess, A.linkedQrxReqFailure),
  emp: stepsOf(A.linkedEmpReqCreate, A.linkedEmpReqSuccess, A.linkedEmpReqFailure),
  curTor: stepsOf(A.linkedCurTorReqCreate, A.linkedCurTorReqSuccess, A.linkedCurTorReqFailure),
  pastTor: stepsOf(A.linkedPastTorReqCreate, A.linkedPastTorReqSuccess, A.linkedPastTorReqFailure),
  torType: stepsOf(A.linkedTorTypeReqCreate, A.linkedTorTypeReqSuccess, A.linkedTorTypeReqFailure),
  torReason: stepsOf(A.linkedTorReasonReqCreate, A.linkedTorReasonReqSuccess, A.linkedTorReasonReqFailure),
  torStatus: stepsOf(A.linkedTorStatusReqCreate, A.linkedTorStatusReqSuccess, A.linkedTorStatusReqFailure),
  torValidateRsn: stepsOf(
    A.linkedTorValidateRsnReqCreate,
    A.linkedTorValidateRsnReqSuccess,
    A.linkedTorValidateRsnReqFailure,
  ),
  torBalances: stepsOf(
    A.linkedTorBalancesReqCreate,
    A.linkedTorBalancesReqSuccess,
    A.linkedTorBalancesReqFailure,
  ),
  torSubmit: stepsOf(A.linkedTorSubmitReqCreate, A.linkedTorSubmitReqSuccess, A.linkedTorSubmitReqFailure),
  isMobileTor: stepsOf(A.linkedIsMobileTorCreate, A.linkedIsMobileTorSuccess, A.linkedIsMobileTorFailure),
};

/**
 * Maps the types of all three steps to one name, such as that of `linkedQrxReqCreate` to "qrx". An
 * action of a call that is not in `linkedCalls` changes nothing, unless the reducer has a case for
 * it.
 */
const callByType = new Map<string, keyof Answers>(
  Object.entries(linkedCalls).flatMap(([call, steps]) =>
    Object.values(steps).map(({ type }) => [type, call as keyof Answers] as const),
  ),
);

type LinkedAction = ActionOf<typeof LinkedActions>;

/**
 * Builds on the idle request, so a success also clears the old error and the promise.
 */
const withAnswer = <Data>(data: Data) => ({ ...IDLE, data, status: Status.succeeded });

/**
 * Tests whether a field is present, not its value: a create with a null promise is still a create.
 */
function afterStep(request: LinkedRequest<unknown>, action: LinkedAction): LinkedRequest<unknown> {
  if ('promise' in action) return { ...request, status: Status.loading, promise: action.promise };
  if ('errorMsg' in action)
    return { ...request, status: Status.failed, errorMsg: action.errorMsg, promise: null };
  // The submission's success carries no data, so null is stored for it.
  return withAnswer('data' in action ? action.data : null);
}

/**
 * Undefined when there is no document, no graph or an empty one. Only the first entry of the graph
 * counts.
 */
export const ownerOf = (qrx: QrxDocument | null) => qrx?.['@graph']?.[0]?.qrxName;

export function LinkedReducer(state = INITIAL_STATE, action: LinkedAction): LinkedState {
  switch (action.type) {
    case LinkedTypes.SET_LINKED_USER:
      return { ...state, user: action.user };
    case LinkedTypes.LINKED_EMP_REQ_SUCCESS:
      // Employees add up: with two held, an answer of three leaves five. Nobody is filtered out,
      // so asking twice for the same person holds them twice.
      return { ...state, emp: withAnswer([...(state.emp.data ?? []), ...action.data]) };
    case LinkedTypes.LINKED_QRX_REQ_SUCCESS: {
      // The schedule can show another associate. Their requests must never fall back on the last one's.
      const isAnother = ownerOf(action.data) !== ownerOf(state.qrx.data);
      // From one owner to another, both request lists go back to idle, with their data and
      // promises. For the same owner `isAnother` is false, and spreading false adds nothing.
      return { ...state, qrx: withAnswer(action.data), ...(isAnother && { curTor: IDLE, pastTor: IDLE }) };
    }
    default: {
      const call = callByType.get(action.type);
      // For an unknown type the same object is returned, so nothing appears to have changed.
      return call ? { ...state, [call]: afterStep(state[call], action) } : state;
    }
  }
}

const field = fieldSelectors('linked', INITIAL_STATE);

export const LinkedSelectors = {
  getQrxReq: field('qrx'),
  getEmpReq: field('emp'),
  getTorCurReq: field('curTor'),
  getTorPastReq: field('pastTor'),
  getTorTypeReq: field('torType'),
  getTorReasonReq: field('torReason'),
  getTorStatusReq: field('torStatus'),
  getTorValidateRsnReq: field('torValidateRsn'),
  getTorBalancesReq: field('torBalances'),
  getTorSubmitStatus: (state: GlobalState) => field('torSubmit')(state).status,
  getYmkLinkedUser: field('user'),
  getIsMobileTorEligible: field('isMobileTor'),
};

/** The held user record, only if it is this associate's. */
export function getQrxOf(state: GlobalState, qin: string | undefined) {
  const { data } = LinkedSelectors.getQrxReq(state);
  // The test of `qin` comes first because an undefined one would otherwise match a document that
  // names no owner.
  return qin && ownerOf(data) === qin ? data : null;
}
