/*
 * Tracks the sending of a count: submitting, accepted, failed, or held up by an earlier count. It
 * is cleared apart from the lookups: after a success `useCountFlow` clears those at once, but this
 * state only 3 seconds later.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { CountQuantities } from '../services/records';

const PREFIX = 'countsComponent/countWorkOrder/';

const { types, creators } = defineActions(PREFIX, {
  // The quantities lie flat beside the GTIN in the action, as in `{ gtin, newOnHand: 13,
  // originalOnHand: 16, ... }`.
  countSubmitRequest: (gtin: string, quantities: CountQuantities) => ({ gtin, ...quantities }),
  countSubmitSuccess: (response: unknown) => ({ response }),
  countSubmitFailure: (error: string) => ({ error }),
  /** An earlier count of the item is still being processed, or waits for a manager's approval. */
  countSubmitFailureByPendingMA: (error: string) => ({ error }),
  countSubmitClear: noFields,
});

export { creators as CountWorkOrderActions, types as CountWorkOrderTypes };

const INITIAL_STATE = {
  countSubmitting: false,
  countSubmissionError: false,
  countSubmissionErrorMsg: '',
  countSubmissionErrorByPendingMA: false,
  countSubmissionSuccess: false,
  countSubmissionResponse: null as unknown,
};

export function CountWorkOrderReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof creators>,
): typeof INITIAL_STATE {
  switch (action.type) {
    case types.COUNT_SUBMIT_REQUEST:
      // Wipes the last error as well, so a second attempt starts without the message of the first.
      return { ...INITIAL_STATE, countSubmitting: true };
    case types.COUNT_SUBMIT_SUCCESS:
      return { ...INITIAL_STATE, countSubmissionSuccess: true, countSubmissionResponse: action.response };
    case types.COUNT_SUBMIT_FAILURE:
      return { ...INITIAL_STATE, countSubmissionError: true, countSubmissionErrorMsg: action.error };
    case creators.countSubmitFailureByPendingMA.type:
      // `countSubmissionError` stays false here, which keeps the two kinds of failure apart; they
      // share only the message field.
      return {
        ...INITIAL_STATE,
        countSubmissionErrorByPendingMA: true,
        countSubmissionErrorMsg: action.error,
      };
    case types.COUNT_SUBMIT_CLEAR:
      return INITIAL_STATE;
    default:
      return state;
  }
}
