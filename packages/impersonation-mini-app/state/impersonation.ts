import {
  ActionTypes,
  defineAction,
  type GlobalState,
  getCoreAppConfig,
  getOriginalUserData,
  type ImpersonationState,
  type SharedAction,
  useSelector,
} from '@velmora/global-store';

declare module '@velmora/global-store' {
  interface CoreAppConfig {
    /** The directory groups whose members may view the app as another associate. */
    readonly impersonatorGroups?: readonly string[];
  }
}

const { SET_IMPERSONATOR_DATA, SET_IMPERSONATEE_DATA } = ActionTypes;

export const setImpersonatorData = defineAction(
  SET_IMPERSONATOR_DATA,
  (payload: ImpersonationState['impersonator']) => ({ payload }),
);
export const setImpersonateeData = defineAction(
  SET_IMPERSONATEE_DATA,
  (payload: ImpersonationState['impersonatee']) => ({ payload }),
);

const initial: ImpersonationState = { impersonator: null, impersonatee: null };

export function impersonationReducer(
  state = initial,
  action: ReturnType<typeof setImpersonatorData | typeof setImpersonateeData> | SharedAction,
): ImpersonationState {
  switch (action.type) {
    case SET_IMPERSONATOR_DATA:
      return { ...state, impersonator: action.payload };
    case SET_IMPERSONATEE_DATA:
      return { ...state, impersonatee: action.payload };
    // Left standing, the last impersonator would pass for the signed-in user when the next impersonation starts.
    case ActionTypes.SIGN_OUT_SUCCESS:
    case ActionTypes.SIGN_IN_SUCCESS:
      return initial;
    default:
      return state;
  }
}

function getCanImpersonate(state: GlobalState) {
  const allowed = getCoreAppConfig(state)?.impersonatorGroups;
  const groups = getOriginalUserData(state)?.memberOf;
  // Either may arrive as a text, in which `includes` would also find a part of a name.
  return Array.isArray(allowed) && Array.isArray(groups) && allowed.some(group => groups.includes(group));
}

export const useCanImpersonate = () => useSelector(getCanImpersonate);
