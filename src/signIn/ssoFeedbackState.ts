/*
 * Keeps the one flag by which an error report is acknowledged. Until initSsoFeedback has added the
 * reducer, getFeedbackToast reads the initial state and returns false.
 */
import { type ActionOf, addReducerIfAbsent, defineActions, type GlobalState } from '@velmora/global-store';

export interface SsoFeedbackState {
  /** The sign-in screen thanks the person for an error report. */
  readonly errorReportingToast: boolean;
}

/**
 * Optional, since the store has no such slice before initSsoFeedback has run.
 */
declare module '@velmora/global-store' {
  interface GlobalState {
    readonly ssoFeedback?: SsoFeedbackState;
  }
}

export const { types: SsoFeedbackTypes, creators: SsoFeedbackActionCreators } = defineActions(
  'core/ssoFeedback/',
  {
    showErrorReportingToast: (payload: { readonly toastFlag: boolean }) => ({ payload }),
  },
);

const INITIAL_STATE: SsoFeedbackState = { errorReportingToast: false };

/**
 * An action of another type returns the same object, so nothing that selects from this slice sees
 * a change.
 */
const ssoFeedbackReducer = (
  state = INITIAL_STATE,
  action: ActionOf<typeof SsoFeedbackActionCreators>,
): SsoFeedbackState =>
  action.type === SsoFeedbackTypes.SHOW_ERROR_REPORTING_TOAST
    ? { errorReportingToast: action.payload.toastFlag }
    : state;

export function initSsoFeedback() {
  addReducerIfAbsent('ssoFeedback', ssoFeedbackReducer);
}

/**
 * Falls back to the shared constant, not to a new object, so repeated reads give the same
 * reference.
 */
const getSsoFeedbackState = (state: GlobalState) => state.ssoFeedback ?? INITIAL_STATE;
export const getFeedbackToast = (state: GlobalState) => getSsoFeedbackState(state).errorReportingToast;
