/*
 * Holds the state of the remote menu: its actions, the reducer and the selectors that read it. The
 * sagas dispatch the actions, and the reducer turns them into flags for initialization, loading
 * and error beside the menu itself. A menu that was dropped counts as loaded with null data, which
 * tells it apart from one still awaited.
 */
import type { GlobalNavConfiguration, GlobalNavMenuItem, NavConfigState } from '@velmora/config-components';
import {
  type ActionOf,
  createSelector,
  defineActions,
  type GlobalState,
  noFields,
} from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';

const withMenu = (data: GlobalNavConfiguration | null) => ({ data });

export const { types: NavConfigTypes, creators: NavConfigActionCreators } = defineActions('core/navConfig/', {
  initSuccess: noFields,
  initError: noFields,
  refresh: withMenu,
  fetchNavConfig: noFields,
  fetchProgress: noFields,
  fetchSuccess: withMenu,
  fetchError: noFields,
});

/**
 * Loading starts as true, so the time before the first fetch already reads as waiting, not as an
 * empty menu.
 */
const INITIAL_STATE: NavConfigState = {
  initialized: false,
  loaded: false,
  loading: true,
  error: false,
  data: null,
};

export function navConfigReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof NavConfigActionCreators>,
): NavConfigState {
  switch (action.type) {
    case NavConfigTypes.INIT_SUCCESS:
      return { ...state, initialized: true };
    case NavConfigTypes.INIT_ERROR:
      return { ...state, initialized: false };
    // The previous data and error flag stay until the outcome is known.
    case NavConfigTypes.FETCH_PROGRESS:
      return { ...state, loading: true };
    case NavConfigTypes.FETCH_SUCCESS:
    case NavConfigTypes.REFRESH:
      return { ...state, loaded: true, loading: false, error: false, data: action.data };
    // Data is kept, so after a failed refetch an earlier menu is still there although loaded is
    // false.
    case NavConfigTypes.FETCH_ERROR:
      return { ...state, loaded: false, loading: false, error: true };
    default:
      return state;
  }
}

/**
 * Until the reducer has been added the slice is absent, and readers get the initial state instead.
 */
export const getNavConfigState = (state: GlobalState) => state.navConfig ?? INITIAL_STATE;
export const getNavConfigInitialized = (state: GlobalState) => getNavConfigState(state).initialized;
export const getNavConfigData = (state: GlobalState) => getNavConfigState(state).data;

/** The entries of the remote menu, or null while there are none. */
export const getNavConfig = createSelector(getNavConfigData, (menu): readonly GlobalNavMenuItem[] | null => {
  const entries = entriesOf(menu?.globalNavs);
  return entries.length > 0 ? entries : null;
});
