/*
 * Turns the notification switches into store actions and logged events. The global switch is
 * passed on as an opt-in request, while a category goes through loading, success and loaded by
 * means of a timer.
 */
import { type FunctionAction, pelkoOptInRequest } from '@velmora/global-store';
import { logEvent, onOrOff } from '../services/reporting';
import { notificationActions } from '../state/notifications';

const CATEGORY_CHANGE_MS = 3000;

export const changeShowNotifications =
  (optIn: boolean): FunctionAction =>
  dispatch => {
    logEvent(`global_push_notification_${onOrOff(optIn)}`);
    dispatch(pelkoOptInRequest(optIn));
  };

/** No service keeps the user's categories, so their first reading adds nothing. */
export const getCategorySuccess = (): FunctionAction => dispatch => {
  dispatch(notificationActions.tagInitSuccess({}));
};

export const toggleCategoryNotifications =
  (key: string, value: boolean): FunctionAction =>
  dispatch => {
    dispatch(notificationActions.toggleCategoryNotificationLoading({ key, value }));
    logEvent('category_push_notification_changed', { tag: key, value: String(value) });
    // Each toggle has its own timer and none is cancelled: two presses one second apart finish
    // after 3 and 4 seconds, in the order they were made.
    setTimeout(() => {
      dispatch(notificationActions.toggleCategoryNotificationSuccess({ key, value }));
      dispatch(notificationActions.toggleCategoryNotificationLoaded({ key, value }));
    }, CATEGORY_CHANGE_MS);
  };
