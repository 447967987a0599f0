/*
 * Queues toast messages and records which of them have been read. `showToast` builds the display
 * action with a fresh id, and the reducer appends the toast as unread. Marking it by its id takes
 * it out of the unread selector, while the full list keeps it until a reset. The selectors do not
 * sort by toast area, so whoever shows toasts has to look at `notificationType`.
 */
import { type ActionOf, createSelector, defineActions, noFields } from '@velmora/global-store';
import { uuid } from '@velmora/platform/random';
import { subSlice } from './subSlice';

/** Which toast area shows it. */
export enum ToastNotificationType {
  HOME,
  DND,
  VM_MODAL,
}

export enum ToastNotificationStatus {
  READ,
  UNREAD,
}

export interface ToastNotification {
  readonly id: string;
  readonly text: string;
  readonly notificationType: ToastNotificationType;
  readonly testId?: string;
  readonly dismissText?: string;
  readonly dismissEvent?: () => void;
  readonly moveUp?: number;
  readonly status?: ToastNotificationStatus;
}

const INITIAL_STATE = { notifications: [] as readonly ToastNotification[] };
type State = Readonly<typeof INITIAL_STATE>;

export const { types: ToastNotificationsTypes, creators: ToastNotificationsAction } = defineActions(
  'ptt/toastNotifications/',
  {
    displayNotification: (notification: ToastNotification) => ({ notification }),
    markNotificationAsRead: (notification: Pick<ToastNotification, 'id'>) => ({ notification }),
    resetToastNotifications: noFields,
  },
);

/** On the main screen, unless told otherwise. */
export const showToast = (text: string, more: Partial<ToastNotification> = {}) =>
  ToastNotificationsAction.displayNotification({
    id: uuid(),
    text,
    notificationType: ToastNotificationType.HOME,
    ...more,
  });

export function ToastNotificationsReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof ToastNotificationsAction>,
): State {
  const { notifications } = state;
  switch (action.type) {
    // The status stands after the spread, so a toast starts unread even if the caller passed
    // another status.
    case ToastNotificationsTypes.DISPLAY_NOTIFICATION:
      return {
        notifications: [...notifications, { ...action.notification, status: ToastNotificationStatus.UNREAD }],
      };
    // The toast that was read moves to the end: marking A in [A, B] gives [B, A]. The filter
    // removes each entry with that id, so duplicates would shrink to one.
    case ToastNotificationsTypes.MARK_NOTIFICATION_AS_READ: {
      const read = notifications.find(({ id }) => id === action.notification.id);
      // An unknown id returns the same object, so nothing counts as changed.
      if (!read) return state;
      const others = notifications.filter(({ id }) => id !== read.id);
      return { notifications: [...others, { ...read, status: ToastNotificationStatus.READ }] };
    }
    case ToastNotificationsTypes.RESET_TOAST_NOTIFICATIONS:
      return INITIAL_STATE;
    default:
      return state;
  }
}

const getAllNotifications = subSlice<State>('toastNotifications', INITIAL_STATE).at('notifications');

export const ToastNotificationsSelectors = {
  getAllNotifications,
  getAllUnreadNotifications: createSelector([getAllNotifications], notifications =>
    notifications.filter(({ status }) => status === ToastNotificationStatus.UNREAD),
  ),
};
