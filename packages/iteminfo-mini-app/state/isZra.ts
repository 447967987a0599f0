/*
 * Defines the actions and the reducer for one remote check. A reset and a request both put back
 * the empty state, so an earlier answer is not on show while the next check runs, and the answer
 * or the failure then replaces the whole state. No flag marks a running check: `data` and `status`
 * are null both before a request and during it.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import type { ZraCheck } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import { type User, withError } from './lookup';

export const IsZraTypes = actionTypes(
  'RESET_IS_ZRA',
  'POST_IS_ZRA_REQUEST',
  'POST_IS_ZRA_SUCCESS',
  'POST_IS_ZRA_FAILURE',
);

/** Whether ZRA, the ordering system, manages the item's department. */
export interface IsZraState {
  /** Only `false` means that it does not. */
  readonly data: unknown;
  readonly status: number | null;
  readonly error?: SeError;
  readonly isZraError?: boolean;
}

export const IsZraActions = {
  resetIsZra: defineAction(IsZraTypes.RESET_IS_ZRA),
  IsZraRequest: defineAction(IsZraTypes.POST_IS_ZRA_REQUEST, (user: User, payload: ZraCheck) => ({
    user,
    payload,
  })),
  IsZraSuccess: defineAction(
    IsZraTypes.POST_IS_ZRA_SUCCESS,
    (response: Pick<IsZraState, 'data' | 'status'>) => ({
      response,
    }),
  ),
  IsZraFailure: defineAction(IsZraTypes.POST_IS_ZRA_FAILURE, withError),
};

const initialIsZra: IsZraState = { data: null, status: null };

export function isZraReducer(state = initialIsZra, action: ActionOf<typeof IsZraActions>): IsZraState {
  switch (action.type) {
    case IsZraTypes.RESET_IS_ZRA:
    case IsZraTypes.POST_IS_ZRA_REQUEST:
      return initialIsZra;
    case IsZraTypes.POST_IS_ZRA_SUCCESS:
      return { data: action.response.data, status: action.response.status };
    case IsZraTypes.POST_IS_ZRA_FAILURE:
      // A failure leaves `data` at null, which is not `false`, so it does not read as a department
      // outside the system.
      return { ...initialIsZra, error: action.error, isZraError: true };
    default:
      return state;
  }
}
