/*
 * Computes the next value of the slices that `GlobalState` always has. A change makes a new
 * object, and an unknown action returns the old one, so whoever compares by reference sees no
 * change. Progress leaves earlier data in place; what a failure leaves differs: null in `auth` and
 * `appConfig`, the last record in `user` and `site`, the action's payload in the others. Sign-out
 * resets `auth`, `user` and `clockStatus` only.
 */
import { ActionTypes, type SharedAction } from './actions';
import type { FetchedSlice, GlobalState } from './types';

const empty = { loaded: false, error: false, data: null };
/**
 * Spread after the old or initial state, so that it also clears the general error flag of an
 * earlier failure.
 */
const loadedWith = <Data>(data: Data) => ({ loaded: true, error: false, data });

const initialAuth: GlobalState['auth'] = { ...empty, fetchingToken: false, fetchingTokenError: false };

function auth(state = initialAuth, action: SharedAction): GlobalState['auth'] {
  switch (action.type) {
    case ActionTypes.TOKEN_REFRESH_PROGRESS:
      // The old token stays readable while the new one is on its way.
      return { ...state, fetchingToken: true };
    case ActionTypes.TOKEN_REFRESH_SUCCESS:
      // Starting from `initialAuth` lowers both token flags in one go.
      return { ...initialAuth, ...loadedWith(action.payload) };
    case ActionTypes.TOKEN_REFRESH_ERROR:
      // `loaded` stays as it was, so it can be true beside a null token: ask for the data, not for
      // the flag.
      return { ...state, error: true, fetchingToken: false, fetchingTokenError: true, data: null };
    case ActionTypes.SIGN_OUT_SUCCESS:
      return initialAuth;
    default:
      return state;
  }
}

const initialUser: GlobalState['user'] = {
  ...empty,
  fetchingUser: false,
  fetchingUserError: false,
  signingOut: false,
  signOutError: false,
  impersonated: false,
};

function user(state = initialUser, action: SharedAction): GlobalState['user'] {
  switch (action.type) {
    case ActionTypes.SIGN_IN_PROGRESS:
      return { ...state, fetchingUser: true };
    case ActionTypes.SIGN_IN_SUCCESS:
    case ActionTypes.START_IMPERSONATION:
      // The action's type decides `impersonated`, so an ordinary sign-in after an impersonation
      // turns it off again.
      return {
        ...state,
        ...loadedWith(action.payload),
        fetchingUser: false,
        fetchingUserError: false,
        impersonated: action.type === ActionTypes.START_IMPERSONATION,
      };
    case ActionTypes.SIGN_IN_ERROR:
      // The person from before stays in `data`, so `getUserPresent` can be true while `loaded` is
      // false.
      return { ...state, loaded: false, error: true, fetchingUser: false, fetchingUserError: true };
    case ActionTypes.SIGN_OUT_PROGRESS:
      return { ...state, signingOut: true };
    case ActionTypes.SIGN_OUT_ERROR:
      return { ...state, signingOut: false, signOutError: true };
    case ActionTypes.SIGN_OUT_SUCCESS:
      return initialUser;
    default:
      return state;
  }
}

const initialSite: GlobalState['site'] = { ...empty, fetchSiteError: false, fetchingSite: false };

function site(state = initialSite, action: SharedAction): GlobalState['site'] {
  switch (action.type) {
    case ActionTypes.STORE_CONFIG_PROGRESS:
      return { ...state, fetchingSite: true };
    case ActionTypes.STORE_CONFIG_SUCCESS:
      return { ...initialSite, ...loadedWith(action.payload) };
    case ActionTypes.STORE_CONFIG_ERROR:
      return { ...state, error: true, fetchSiteError: true, fetchingSite: false };
    default:
      return state;
  }
}

function clockStatus(
  state: GlobalState['clockStatus'] = empty,
  action: SharedAction,
): GlobalState['clockStatus'] {
  switch (action.type) {
    case ActionTypes.CLOCK_CHECK_PROGRESS:
      // The last status stays in `data`, so somebody clocked out remains so while the check runs.
      return { ...state, loaded: false, error: false };
    case ActionTypes.CLOCK_CHECK_SUCCESS:
      return loadedWith(action.payload);
    case ActionTypes.CLOCK_CHECK_ERROR:
      // The payload's '9' replaces an earlier '2': after a failed check nobody counts as clocked
      // out.
      return { loaded: false, error: true, data: action.payload };
    case ActionTypes.SIGN_OUT_SUCCESS:
      return empty;
    default:
      return state;
  }
}

/**
 * Makes a reducer for slices that differ only in names. 'fetchingLocale' with 'LOCALE_CONFIG'
 * gives the flags `fetchingLocale` and `fetchingLocaleError`, moved by the three LOCALE_CONFIG
 * actions. The caller must pair flag and request correctly.
 */
function fetchedSlice<Flag extends string>(
  flag: Flag,
  request: 'LOCALE_CONFIG' | 'VERSIONS_FETCH' | 'DEVICE_INFO_FETCH',
) {
  type State = FetchedSlice<unknown, Flag>;
  const errorFlag = `${flag}Error`;
  // The cast is needed because TypeScript does not derive the exact flag names from computed keys.
  const initial = { ...empty, [flag]: false, [errorFlag]: false } as State;
  const progress = ActionTypes[`${request}_PROGRESS`];
  const success = ActionTypes[`${request}_SUCCESS`];
  const failure = ActionTypes[`${request}_ERROR`];
  return (state = initial, action: SharedAction): State => {
    switch (action.type) {
      case progress:
        return { ...state, [flag]: true };
      case success:
        return { ...initial, ...loadedWith(action.payload) };
      case failure:
        // Built from `initial`, not from `state`: `loaded` turns false and the record from before
        // is dropped.
        return { ...initial, error: true, [errorFlag]: true, data: action.payload };
      default:
        return state;
    }
  };
}

const initialAppConfig: GlobalState['appConfig'] = {
  ...empty,
  loading: false,
  appConfigInitProgress: false,
  appConfigInitSuccess: false,
};

function appConfig(state = initialAppConfig, action: SharedAction): GlobalState['appConfig'] {
  switch (action.type) {
    case ActionTypes.CONFIG_INIT_PROGRESS:
      return { ...state, appConfigInitProgress: true };
    case ActionTypes.CONFIG_INIT_SUCCESS:
      return { ...state, appConfigInitProgress: false, appConfigInitSuccess: true };
    case ActionTypes.CONFIG_INIT_ERROR:
      return { ...state, appConfigInitProgress: false, appConfigInitSuccess: false };
    case ActionTypes.CONFIG_FETCH_PROGRESS:
      return { ...state, loading: true };
    case ActionTypes.CONFIG_FETCH_SUCCESS:
    case ActionTypes.CONFIG_BACKGROUND_REFRESH:
      // Built from `state`, because starting from the initial value would also reset the init
      // flags.
      return { ...state, ...loadedWith(action.payload), loading: false };
    case ActionTypes.CONFIG_FETCH_ERROR:
      // With null data `remoteSection` falls back to its defaults.
      return { ...state, error: true, loading: false, data: null };
    default:
      return state;
  }
}

/**
 * The keys must be those of `GlobalState`, since the selectors read the slices by them.
 */
export const staticReducers = {
  auth,
  user,
  site,
  clockStatus,
  locale: fetchedSlice('fetchingLocale', 'LOCALE_CONFIG'),
  versions: fetchedSlice('fetchingVersions', 'VERSIONS_FETCH'),
  appConfig,
  deviceInfo: fetchedSlice('fetchingDeviceInfo', 'DEVICE_INFO_FETCH'),
};
