import {
  type Dispatch,
  type FunctionAction,
  type GlobalState,
  getUser,
  hasValidValue,
  type PlainAction,
} from '@velmora/global-store';

export const isUserFieldValid = hasValidValue;

/** Tells one associate at one store from the next. Nothing while nobody is signed in. */
export function getAssociateKey(state: GlobalState) {
  const user = getUser(state);
  return user ? [user.userId, user.qin, user.siteId, state.user.impersonated].join('|') : undefined;
}

/**
 * A function action on behalf of whoever is signed in when it starts. Once that associate has gone, all that
 * it and its steps dispatch is dropped, so a late answer cannot reach the next one's state.
 */
export const forAssociate =
  <Result>(steps: FunctionAction<Promise<Result>>): FunctionAction<Promise<Result>> =>
  (dispatch, getState) => {
    const key = getAssociateKey(getState());
    const guarded = ((action: PlainAction | FunctionAction<unknown>) => {
      if (getAssociateKey(getState()) !== key) return undefined;
      return typeof action === 'function' ? action(guarded, getState) : dispatch(action);
    }) as Dispatch;
    return steps(guarded, getState);
  };
