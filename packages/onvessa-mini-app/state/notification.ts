import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';
import type { Status } from './candidate';

export interface NotificationData {
  readonly alertTitle?: string;
  readonly alertText?: string;
}

const ORIENTATION_TITLES = ['Orientation Scheduled', 'New orientation date', 'Orientation rescheduled'];

export const isAboutOrientation = ({ alertTitle = '' }: NotificationData) =>
  ORIENTATION_TITLES.includes(alertTitle);
export const isAboutGear = ({ alertTitle }: NotificationData) => alertTitle === 'Customize your gear';

/** The latest push, until its pop-up is closed. */
export interface NotificationState {
  readonly status: Status;
  readonly notificationData: NotificationData | null;
}

export const { types: notificationTypes, creators: notificationActions } = defineActions(
  'onvessaMini/pelkoNofity/',
  {
    notificationEventChange: noFields,
    notificationEventData: (notificationData: NotificationData) => ({ notificationData }),
    notificationReset: noFields,
  },
);

const INITIAL_STATE: NotificationState = { status: 'idle', notificationData: null };

export function NotificationReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof notificationActions>,
): NotificationState {
  switch (action.type) {
    case notificationTypes.NOTIFICATION_EVENT_CHANGE:
      return { ...INITIAL_STATE, status: 'loading' };
    case notificationTypes.NOTIFICATION_EVENT_DATA:
      return { status: 'succeeded', notificationData: action.notificationData };
    case notificationTypes.NOTIFICATION_RESET:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const notificationSelectors = {
  getNotification: (state: GlobalState) => state[REDUX_STORE_KEY]?.notification ?? INITIAL_STATE,
};
