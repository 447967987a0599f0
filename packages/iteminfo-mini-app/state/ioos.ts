import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import type { OutSignal } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import { type User, withError } from './lookup';

export const IoosTypes = actionTypes(
  'RESET_IOOS',
  'PUT_IOOS_REQUEST',
  'PUT_IOOS_SUCCESS',
  'PUT_IOOS_FAILURE',
);

export const IoosActions = {
  resetIoos: defineAction(IoosTypes.RESET_IOOS),
  IoosRequest: defineAction(IoosTypes.PUT_IOOS_REQUEST, (user: User, payload: OutSignal) => ({
    user,
    payload,
  })),
  IoosSuccess: defineAction(IoosTypes.PUT_IOOS_SUCCESS, (response: object) => ({ response })),
  IoosFailure: defineAction(IoosTypes.PUT_IOOS_FAILURE, withError),
};

/** What became of the signal "item out of stock". */
export interface IoosState {
  readonly success: boolean;
  readonly error: false | SeError;
  readonly response: object;
}

const initialIoos: IoosState = { success: false, error: false, response: {} };

export function ioosReducer(state = initialIoos, action: ActionOf<typeof IoosActions>): IoosState {
  switch (action.type) {
    case IoosTypes.RESET_IOOS:
    case IoosTypes.PUT_IOOS_REQUEST:
      // A record of its own for each out, so that an answer can tell whether its out still has the screen.
      return { ...initialIoos };
    case IoosTypes.PUT_IOOS_SUCCESS:
      return { ...state, success: true, error: false, response: action.response };
    case IoosTypes.PUT_IOOS_FAILURE:
      return { ...state, success: false, error: action.error, response: {} };
    default:
      return state;
  }
}
