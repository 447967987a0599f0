/*
 * Keeps the latest answer for location and notifications in the store and decides which answers
 * count as settled. The status actions belong to the global store and the others are defined here;
 * merging them gives screens, sagas and reducer one set of creators and types. The selectors fall
 * back to the initial state while the slice has not been added.
 */
import {
  type ActionOf,
  defineActions,
  type GlobalState,
  noFields,
  type PermissionAnswer,
  setLocationStatus,
  setNotificationStatus,
} from '@velmora/global-store';

export interface PermissionsState {
  /**
   * One flag for both permissions: true at first and from each request on, false as soon as either
   * status is recorded.
   */
  readonly fetchingPermissions: boolean;
  readonly location: PermissionAnswer;
  readonly notifications: PermissionAnswer;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    /**
     * Optional, because the reducer is added at run time by initPermissions.
     */
    readonly permissions?: PermissionsState;
  }
}

const { types, creators } = defineActions('core/', {
  permissionsStart: noFields,
  requestLocation: noFields,
  requestNotifications: noFields,
  permissionsComplete: noFields,
});

export const PermissionActionCreators = { ...creators, setLocationStatus, setNotificationStatus };
export const PermissionTypes = {
  ...types,
  SET_LOCATION_STATUS: setLocationStatus.type,
  SET_NOTIFICATION_STATUS: setNotificationStatus.type,
};

/**
 * 'unavailable' is not settled, so both questions are open until a check or an answer says
 * otherwise.
 */
const INITIAL_STATE: PermissionsState = {
  fetchingPermissions: true,
  location: 'unavailable',
  notifications: 'unavailable',
};

export function permissionsReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof PermissionActionCreators>,
): PermissionsState {
  switch (action.type) {
    case PermissionTypes.REQUEST_LOCATION:
    case PermissionTypes.REQUEST_NOTIFICATIONS:
      // The previous answer stays in place while the new one is awaited.
      return { ...state, fetchingPermissions: true };
    case PermissionTypes.SET_LOCATION_STATUS:
      return { ...state, fetchingPermissions: false, location: action.status };
    case PermissionTypes.SET_NOTIFICATION_STATUS:
      return { ...state, fetchingPermissions: false, notifications: action.status };
    default:
      return state;
  }
}

/**
 * 'denied' and 'unavailable' are left out, which keeps a question open. With location 'blocked'
 * and notifications 'denied', getLocationSet is true and getPermissionsSet false.
 */
const isStatusSet = (status: PermissionAnswer) => ['granted', 'blocked', 'skipped'].includes(status);

export const getLocationStatus = (state: GlobalState) => (state.permissions ?? INITIAL_STATE).location;
export const getNotificationStatus = (state: GlobalState) =>
  (state.permissions ?? INITIAL_STATE).notifications;
export const getLocationSet = (state: GlobalState) => isStatusSet(getLocationStatus(state));
/**
 * Narrower than "set": a skipped or blocked permission is settled but not granted.
 */
export const getLocationGranted = (state: GlobalState) => getLocationStatus(state) === 'granted';
export const getNotificationSet = (state: GlobalState) => isStatusSet(getNotificationStatus(state));
export const getNotificationGranted = (state: GlobalState) => getNotificationStatus(state) === 'granted';
export const getPermissionsSet = (state: GlobalState) => getLocationSet(state) && getNotificationSet(state);
