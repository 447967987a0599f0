/*
 * Keeps the latest talk notifications, the one that is arriving and whether the tooltip shows.
 * `addNotification` makes the id in the creator, so the reducer stays free of random values and
 * `removeNotification` can find the entry by that id. New entries go to the end of the list, and
 * the selector of the recent ones cuts from that end. `setTooltipDisplay` changes nothing here.
 */
import { type ActionOf, createSelector, defineActions, noFields } from '@velmora/global-store';
import { uuid } from '@velmora/platform/random';
import type { PttTalkNotification } from '../shared/types';
import { subSlice } from './subSlice';

const MOST_KEPT = 50;
const MOST_LISTED = 4;

const INITIAL_STATE = {
  /** Oldest first. */
  notificationList: [] as readonly PttTalkNotification[],
  showTooltip: false,
  /** Of the talk that is arriving, for the floating button. */
  incomingNotification: undefined as PttTalkNotification | undefined,
};
type State = Readonly<typeof INITIAL_STATE>;

export const { types: NotificationTypes, creators: NotificationActions } = defineActions(
  'ptt/notifications/',
  {
    // The new id stands after the spread and so overrides an id that the caller passed.
    addNotification: (notification: PttTalkNotification) => ({
      notification: { ...notification, id: uuid() },
    }),
    removeNotification: (id: string) => ({ id }),
    setIncomingNotification: (notification: PttTalkNotification) => ({ notification }),
    unsetIncomingNotification: noFields,
    setTooltip: (showTooltip: boolean) => ({ showTooltip }),
    setTooltipDisplay: noFields,
    resetNotifications: noFields,
  },
);

/**
 * Both fields must be filled and equal. A notification without a key or a category replaces
 * nothing and simply joins the others.
 */
const replaces = ({ key, category }: PttTalkNotification, other: PttTalkNotification) =>
  !!key && !!category && other.key === key && other.category === category;

export function NotificationReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof NotificationActions>,
): State {
  switch (action.type) {
    case NotificationTypes.ADD_NOTIFICATION: {
      // A replaced entry gives up its old place and the new one goes last, which keeps the order.
      // With 50 entries and no match, the list grows to 51 and the slice drops the oldest. With
      // one match, 49 stay, the new one makes 50 and nothing is dropped.
      const kept = state.notificationList.filter(other => !replaces(action.notification, other));
      return { ...state, notificationList: [...kept, action.notification].slice(-MOST_KEPT) };
    }
    case NotificationTypes.REMOVE_NOTIFICATION:
      return { ...state, notificationList: state.notificationList.filter(({ id }) => id !== action.id) };
    case NotificationTypes.SET_INCOMING_NOTIFICATION:
      return { ...state, incomingNotification: action.notification };
    case NotificationTypes.UNSET_INCOMING_NOTIFICATION:
      return { ...state, incomingNotification: undefined };
    case NotificationTypes.SET_TOOLTIP:
      return { ...state, showTooltip: action.showTooltip };
    case NotificationTypes.RESET_NOTIFICATIONS:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const getNotificationState = subSlice<State>('notifications', INITIAL_STATE);
const getNotifications = getNotificationState.at('notificationList');

export const NotificationSelectors = {
  getNotifications,
  getRecentNotifications: createSelector([getNotifications], list => list.slice(-MOST_LISTED)),
  getIncomingNotification: getNotificationState.at('incomingNotification'),
  showTooltip: getNotificationState.at('showTooltip'),
};
