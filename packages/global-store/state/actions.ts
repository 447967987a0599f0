/*
 * Names the actions that change the shared state and makes their creators, one record of creators
 * for each area. A request usually has three of them: progress, then success or error. A creator
 * takes its type from `ActionTypes` and its payload from a small helper, so the reducers can
 * switch on `type` and find the matching `payload`. `SharedAction` is derived from the creator
 * records, so a creator added to one of them reaches the reducers' types by itself.
 */
import { type ActionOf, defineAction } from '../defineActions';
import type {
  AppConfigSections,
  ClockStatusRecord,
  DeviceRecord,
  LanguageRecord,
  SSOUser,
  StoreConfiguration,
  TokenRecord,
  VersionSection,
} from './types';

/**
 * `as const` keeps each value a literal type; as plain strings they could not tell the reducers
 * which payload belongs to which action. The key names matter too: `fetchedSlice` builds them from
 * a stem, such as 'LOCALE_CONFIG' with _PROGRESS, _SUCCESS and _ERROR.
 */
export const ActionTypes = {
  SIGN_IN_PROGRESS: 'global/SIGN_IN_PROGRESS',
  SIGN_IN_SUCCESS: 'global/SIGN_IN_SUCCESS',
  SIGN_IN_ERROR: 'global/SIGN_IN_ERROR',
  SIGN_OUT_PROGRESS: 'global/SIGN_OUT_PROGRESS',
  SIGN_OUT_SUCCESS: 'global/SIGN_OUT_SUCCESS',
  SIGN_OUT_ERROR: 'global/SIGN_OUT_ERROR',
  CLOCK_CHECK_PROGRESS: 'global/CLOCK_CHECK_PROGRESS',
  CLOCK_CHECK_SUCCESS: 'global/CLOCK_CHECK_SUCCESS',
  CLOCK_CHECK_ERROR: 'global/CLOCK_CHECK_ERROR',
  TOKEN_REFRESH_PROGRESS: 'global/TOKEN_REFRESH_PROGRESS',
  TOKEN_REFRESH_SUCCESS: 'global/TOKEN_REFRESH_SUCCESS',
  TOKEN_REFRESH_ERROR: 'global/TOKEN_REFRESH_ERROR',
  STORE_CONFIG_PROGRESS: 'global/STORE_CONFIG_PROGRESS',
  STORE_CONFIG_SUCCESS: 'global/STORE_CONFIG_SUCCESS',
  // Spelled so wherever it is listened to: always use the constant.
  STORE_CONFIG_ERROR: 'global/STORE_CONIG_ERROR',
  LOCALE_CONFIG_PROGRESS: 'global/LOCALE_CONFIG_PROGRESS',
  LOCALE_CONFIG_SUCCESS: 'global/LOCALE_CONFIG_SUCCESS',
  LOCALE_CONFIG_ERROR: 'global/LOCALE_CONFIG_ERROR',
  VERSIONS_FETCH_PROGRESS: 'global/VERSIONS_FETCH_PROGRESS',
  VERSIONS_FETCH_SUCCESS: 'global/VERSIONS_FETCH_SUCCESS',
  VERSIONS_FETCH_ERROR: 'global/VERSIONS_FETCH_ERROR',
  DEVICE_INFO_FETCH_PROGRESS: 'global/DEVICE_INFO_FETCH_PROGRESS',
  DEVICE_INFO_FETCH_SUCCESS: 'global/DEVICE_INFO_FETCH_SUCCESS',
  DEVICE_INFO_FETCH_ERROR: 'global/DEVICE_INFO_FETCH_ERROR',
  CONFIG_FETCH_PROGRESS: 'global/CONFIG_FETCH_PROGRESS',
  CONFIG_FETCH_SUCCESS: 'global/CONFIG_FETCH_SUCCESS',
  CONFIG_FETCH_ERROR: 'global/CONFIG_FETCH_ERROR',
  CONFIG_INIT_PROGRESS: 'global/CONFIG_INIT_PROGRESS',
  CONFIG_INIT_SUCCESS: 'global/CONFIG_INIT_SUCCESS',
  CONFIG_INIT_ERROR: 'global/CONFIG_INIT_ERROR',
  CONFIG_BACKGROUND_REFRESH: 'global/CONFIG_BACKGROUND_REFRESH',
  ADD_NOTIFICATIONS_SETTINGS: 'global/ADD_NOTIFICATIONS_SETTINGS',
  START_IMPERSONATION: 'global/START_IMPERSONATION',
  SET_IMPERSONATOR_DATA: 'impersonation/SET_IMPERSONATOR_DATA',
  SET_IMPERSONATEE_DATA: 'impersonation/SET_IMPERSONATEE_DATA',
} as const;

/** After any of these the effective user may be someone else. */
export const USER_CHANGED_ACTIONS = [
  ActionTypes.SIGN_IN_SUCCESS,
  ActionTypes.START_IMPERSONATION,
  ActionTypes.SET_IMPERSONATOR_DATA,
] as const;

/**
 * Whoever clears on these has to do it itself: the `appConfig` reducer has no case for a sign-out
 * and keeps its data through it.
 */
export const APP_CONFIG_CLEAR_ACTIONS = [ActionTypes.SIGN_OUT_SUCCESS] as const;

/**
 * The action that brings a new token. A failed refresh and a sign-out set the token to null
 * without sending it.
 */
export const TOKEN_CHANGED_ACTION = ActionTypes.TOKEN_REFRESH_SUCCESS;

/**
 * An explicit null, so that each shared action has a `payload` to read, even where the type is not
 * narrowed yet.
 */
const nothing = () => ({ payload: null });
/**
 * A missing payload becomes null, while 0, false and '' pass unchanged. The cast hides that null
 * from the type: after `signInSuccess` with undefined, `loaded` is true and `data` is null.
 */
const carrying = <Payload>(payload: Payload) => ({ payload: (payload ?? null) as Payload });
/**
 * The same function with its type fixed to unknown: a caller may pass whatever was thrown, and it
 * travels on as it is.
 */
const anError = carrying<unknown>;

/**
 * `clockCheckError` takes no argument: whatever went wrong, it sends the status '9', which does
 * not count as clocked out. `startImpersonation` carries the same record as `signInSuccess`,
 * because both replace the effective user.
 */
export const ssoActionCreators = {
  signInProgress: defineAction(ActionTypes.SIGN_IN_PROGRESS, nothing),
  signInSuccess: defineAction(ActionTypes.SIGN_IN_SUCCESS, carrying<SSOUser>),
  signInError: defineAction(ActionTypes.SIGN_IN_ERROR, anError),
  signOutProgress: defineAction(ActionTypes.SIGN_OUT_PROGRESS, nothing),
  signOutSuccess: defineAction(ActionTypes.SIGN_OUT_SUCCESS, nothing),
  signOutError: defineAction(ActionTypes.SIGN_OUT_ERROR, anError),
  clockCheckProgress: defineAction(ActionTypes.CLOCK_CHECK_PROGRESS, nothing),
  clockCheckSuccess: defineAction(ActionTypes.CLOCK_CHECK_SUCCESS, carrying<ClockStatusRecord>),
  clockCheckError: defineAction(ActionTypes.CLOCK_CHECK_ERROR, () => carrying({ clockStatus: '9' })),
  tokenRefreshProgress: defineAction(ActionTypes.TOKEN_REFRESH_PROGRESS, nothing),
  tokenRefreshSuccess: defineAction(ActionTypes.TOKEN_REFRESH_SUCCESS, carrying<TokenRecord>),
  tokenRefreshError: defineAction(ActionTypes.TOKEN_REFRESH_ERROR, anError),
  startImpersonation: defineAction(ActionTypes.START_IMPERSONATION, carrying<SSOUser>),
};

/**
 * The `site` reducer does not store the error's payload: it raises its flags and keeps the last
 * configuration.
 */
export const storeConfigActionCreators = {
  storeConfigProgress: defineAction(ActionTypes.STORE_CONFIG_PROGRESS, nothing),
  storeConfigSuccess: defineAction(ActionTypes.STORE_CONFIG_SUCCESS, carrying<StoreConfiguration>),
  storeConfigError: defineAction(ActionTypes.STORE_CONFIG_ERROR, anError),
};

/**
 * Here a failure puts the error itself into the slice's `data`, so look at `error` before reading
 * a language from it.
 */
export const localeActionCreators = {
  localeConfigProgress: defineAction(ActionTypes.LOCALE_CONFIG_PROGRESS, nothing),
  localeConfigSuccess: defineAction(ActionTypes.LOCALE_CONFIG_SUCCESS, carrying<LanguageRecord>),
  localeConfigError: defineAction(ActionTypes.LOCALE_CONFIG_ERROR, anError),
};

/**
 * A success replaces the whole list; nothing is merged with the sections from before.
 */
export const versionsActionCreators = {
  versionsFetchProgress: defineAction(ActionTypes.VERSIONS_FETCH_PROGRESS, nothing),
  versionsFetchSuccess: defineAction(ActionTypes.VERSIONS_FETCH_SUCCESS, carrying<readonly VersionSection[]>),
  versionsFetchError: defineAction(ActionTypes.VERSIONS_FETCH_ERROR, anError),
};

export const deviceInfoActionCreators = {
  deviceInfoProgress: defineAction(ActionTypes.DEVICE_INFO_FETCH_PROGRESS, nothing),
  deviceInfoSuccess: defineAction(ActionTypes.DEVICE_INFO_FETCH_SUCCESS, carrying<DeviceRecord>),
  deviceInfoError: defineAction(ActionTypes.DEVICE_INFO_FETCH_ERROR, anError),
};

/**
 * Init and fetch are separate cycles: init moves only flags, fetch brings the data. A background
 * refresh is stored just as a fetch is, but has no progress action, so it can replace the data
 * without `loading` ever turning true. Either payload replaces all sections at once: one that it
 * leaves out is gone.
 */
export const appConfigActionCreators = {
  appConfigFetchProgress: defineAction(ActionTypes.CONFIG_FETCH_PROGRESS, nothing),
  appConfigFetchSuccess: defineAction(ActionTypes.CONFIG_FETCH_SUCCESS, carrying<AppConfigSections>),
  appConfigFetchError: defineAction(ActionTypes.CONFIG_FETCH_ERROR, anError),
  appConfigBackgroundRefresh: defineAction(
    ActionTypes.CONFIG_BACKGROUND_REFRESH,
    carrying<AppConfigSections>,
  ),
  appConfigInitProgress: defineAction(ActionTypes.CONFIG_INIT_PROGRESS, nothing),
  appConfigInitSuccess: defineAction(ActionTypes.CONFIG_INIT_SUCCESS, nothing),
  appConfigInitError: defineAction(ActionTypes.CONFIG_INIT_ERROR, anError),
};

/**
 * None of the `staticReducers` has a case for this action, so it leaves their slices as they are.
 */
export const settingsActionCreators = {
  addNotificationSettings: defineAction(ActionTypes.ADD_NOTIFICATIONS_SETTINGS, carrying<readonly object[]>),
};

/** Every "global/" action. */
export type SharedAction = ActionOf<
  typeof ssoActionCreators &
    typeof storeConfigActionCreators &
    typeof localeActionCreators &
    typeof versionsActionCreators &
    typeof deviceInfoActionCreators &
    typeof appConfigActionCreators &
    typeof settingsActionCreators
>;
