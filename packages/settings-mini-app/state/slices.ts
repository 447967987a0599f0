import { combineReducers } from '@velmora/global-store';
import { type CellularDataState, cellularData } from './cellularData';
import { type LanguageOption, languages } from './languages';
import {
  categoryNotifications,
  type NotificationCategory,
  type NotificationValues,
  notifications,
} from './notifications';
import { type PushOptInState, pelko } from './pushOptIn';
import { type TimeclockState, timeclock } from './timeclock';

declare module '@velmora/global-store' {
  interface GlobalState {
    /** Read across the whole app. */
    readonly settings?: {
      readonly notifications: NotificationValues;
      readonly pelko: PushOptInState;
      readonly timeclock: TimeclockState;
      readonly cellularData: CellularDataState;
    };
    /** Read by this package alone. */
    readonly settingsMiniApp?: {
      readonly categoryNotifications: readonly NotificationCategory[];
      readonly languages: readonly LanguageOption[];
    };
  }
}

export const settingsReducer = combineReducers({ notifications, pelko, timeclock, cellularData });
export const settingsMiniAppReducer = combineReducers({ categoryNotifications, languages });
