/*
 * Holds the parsed policies and the flags about loading them in the `rbac` slice of the global
 * store. Importing the module has side effects: it registers the reducer and a saga that listens
 * for sign-outs. At a sign-out the saga empties the policies and may also clear the stored token.
 */
import { type ActionOf, ActionTypes, addSagas, defineActions, reducerManager } from '@velmora/global-store';
import { call, put, takeEvery } from '@velmora/global-store/effects';
import { isHeldByOtherTab } from '@velmora/platform/signOn';
import { SecretExpiringCache } from '../ExpiringCache';
import type { Policies } from './parsePolicies';

export const TOKEN_STORAGE_KEY = 'storage-pvqPolicies';

export interface RbacState {
  readonly data: Policies;
  readonly loaded: boolean;
  readonly error: boolean;
  readonly fetchingPolicy: boolean;
  /** The policies come from a token that has run out, because no new one could be had. */
  readonly policyExpired: boolean;
}

/**
 * Optional, because the slice is absent until this module has been loaded and has added its
 * reducer.
 */
declare module '@velmora/global-store' {
  interface GlobalState {
    readonly rbac?: RbacState;
  }
}

const flag = (payload: boolean) => ({ payload });

export const { types: RbacTypes, creators: RbacActionCreators } = defineActions('', {
  updatePolicy: (payload: Policies) => ({ payload }),
  resetPolicy: () => ({ payload: null }),
  policyLoaded: flag,
  policyError: flag,
  policyFetching: flag,
  policyExpired: flag,
});

const INITIAL_STATE: RbacState = {
  data: {},
  loaded: false,
  error: false,
  fetchingPolicy: false,
  policyExpired: false,
};

function rbacReducer(state = INITIAL_STATE, action: ActionOf<typeof RbacActionCreators>): RbacState {
  switch (action.type) {
    case RbacTypes.UPDATE_POLICY:
      // Merges by application id: an application in the payload replaces its former policy whole,
      // and the others stay. Policies of another user therefore remain unless a reset comes first.
      return { ...state, data: { ...state.data, ...action.payload } };
    case RbacTypes.RESET_POLICY:
      // Empties the policies alone; the four flags keep their values.
      return { ...state, data: {} };
    case RbacTypes.POLICY_LOADED:
      return { ...state, loaded: action.payload };
    case RbacTypes.POLICY_ERROR:
      return { ...state, error: action.payload };
    case RbacTypes.POLICY_FETCHING:
      return { ...state, fetchingPolicy: action.payload };
    case RbacTypes.POLICY_EXPIRED:
      return { ...state, policyExpired: action.payload };
    default:
      return state;
  }
}

reducerManager.addReducer('rbac', rbacReducer);

// Not left to `useRbacConfig`: its screen is gone at a sign-out, or was never shown.
addSagas(function* () {
  yield* takeEvery(ActionTypes.SIGN_OUT_SUCCESS, function* () {
    yield* put(RbacActionCreators.resetPolicy());
    // The slice is already empty by now, whether or not the stored token is kept.
    if (!(yield* call(isHeldByOtherTab))) yield* call(() => SecretExpiringCache.clear(TOKEN_STORAGE_KEY));
  });
});
