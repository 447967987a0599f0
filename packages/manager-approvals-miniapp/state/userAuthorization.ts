/*
 * Keeps the outcome of the user's authorization check, with its progress and its error. The
 * outcome is null until a first answer, then whatever the success action carries, or false after a
 * failure. A new request leaves the earlier outcome standing until its own answer comes.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';

export const { types: UserAuthorizationTypes, creators: UserAuthorizationActions } = defineActions(
  'managerApprovals/user/',
  {
    userAuthorizationRequest: noFields,
    authorizationSuccess: (response: unknown) => ({ response }),
    authorizationFailure: (error: string) => ({ error }),
    authorizationClear: noFields,
  },
);

const INITIAL_STATE = {
  /** What the service says of the user's job code. It gates nothing: the screens go by the employee type. */
  isUserAuthorized: null as unknown,
  authorizationFetching: false,
  authorizationError: false,
  authorizationErrorMsg: '',
};

export function UserAuthorizationReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof UserAuthorizationActions>,
): Readonly<typeof INITIAL_STATE> {
  switch (action.type) {
    case UserAuthorizationTypes.USER_AUTHORIZATION_REQUEST:
      return { ...state, authorizationFetching: true };
    case UserAuthorizationTypes.AUTHORIZATION_SUCCESS:
      // Starting from the initial state lowers the fetching flag and drops an earlier error in one
      // go.
      return { ...INITIAL_STATE, isUserAuthorized: action.response };
    case UserAuthorizationTypes.AUTHORIZATION_FAILURE:
      return {
        isUserAuthorized: false,
        authorizationFetching: false,
        authorizationError: true,
        authorizationErrorMsg: action.error,
      };
    case UserAuthorizationTypes.AUTHORIZATION_CLEAR:
      // Only the error goes; after a failure the outcome stays false.
      return { ...state, authorizationError: false, authorizationErrorMsg: '' };
    default:
      return state;
  }
}
