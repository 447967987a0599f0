import {
  type ActionOf,
  ActionTypes,
  createSelector,
  defineAction,
  defineActions,
  type GlobalState,
} from '@velmora/global-store';
import { withoutPayload, withPayload } from './payload';

export interface NotificationCategory {
  /** Also the key of the category's texts. */
  readonly id: string;
  readonly value: boolean;
  /** The switch shows the opposite of the stored value. */
  readonly inverse?: boolean;
  readonly loading?: boolean;
}

/** The user's choice for each category id. */
export type NotificationValues = Readonly<Record<string, boolean>>;

const categoryChange = withPayload<{ readonly key: string; readonly value: boolean }>;

const { types, creators } = defineActions('settings/', {
  toggleNotifications: withoutPayload,
  toggleCategoryNotificationLoading: categoryChange,
  toggleCategoryNotificationSuccess: categoryChange,
  toggleCategoryNotificationLoaded: categoryChange,
  tagInitProgress: withoutPayload,
  tagInitSuccess: withPayload<NotificationValues>,
  tagInitError: withoutPayload,
});

export const notificationActions = creators;

const ADD_CATEGORY_NOTIFICATIONS = ActionTypes.ADD_NOTIFICATIONS_SETTINGS;

export const registerNotificationSetting = defineAction(
  ADD_CATEGORY_NOTIFICATIONS,
  withPayload<readonly NotificationCategory[]>,
);

type Action = ActionOf<typeof creators> | ReturnType<typeof registerNotificationSetting>;

export function notifications(state: NotificationValues = {}, action: Action): NotificationValues {
  switch (action.type) {
    case ADD_CATEGORY_NOTIFICATIONS:
      return { ...state, ...Object.fromEntries(action.payload.map(({ id, value }) => [id, value])) };
    case types.TAG_INIT_SUCCESS:
      return { ...state, ...action.payload };
    case types.TOGGLE_CATEGORY_NOTIFICATION_SUCCESS:
      return { ...state, [action.payload.key]: action.payload.value };
    default:
      return state;
  }
}

export function categoryNotifications(
  state: readonly NotificationCategory[] = [],
  action: Action,
): readonly NotificationCategory[] {
  switch (action.type) {
    case ADD_CATEGORY_NOTIFICATIONS:
      return [...state, ...action.payload];
    case types.TOGGLE_CATEGORY_NOTIFICATION_LOADING:
    case types.TOGGLE_CATEGORY_NOTIFICATION_LOADED: {
      const loading = action.type === types.TOGGLE_CATEGORY_NOTIFICATION_LOADING;
      return state.map(row => (row.id === action.payload.key ? { ...row, loading } : row));
    }
    default:
      return state;
  }
}

/** Turns a stored value into the position of the switch, and back. */
export const flipIfInverse = ({ inverse }: NotificationCategory, value: boolean) =>
  inverse ? !value : value;

export const getCategorySwitches = createSelector(
  (state: GlobalState) => state.settingsMiniApp?.categoryNotifications,
  (state: GlobalState) => state.settings?.notifications,
  (categories = [], values = {}) =>
    categories.map(category => ({ category, on: flipIfInverse(category, !!values[category.id]) })),
);
