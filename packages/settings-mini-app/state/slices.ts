import { combineReducers, type PushOptInState } from '@velmora/global-store';
import { cellularData } from './cellularData';
import { type LanguageOption, languages } from './languages';
import {
  categoryNotifications,
  type NotificationCategory,
  type NotificationValues,
  notifications,
} from './notifications';
import { pelko } from './pushOptIn';
import { type TimeclockState, timeclock } from './timeclock';

declare module '@velmora/global-store' {
  interface SettingsState {
    readonly notifications: NotificationValues;
    readonly pelko: PushOptInState;
    readonly timeclock: TimeclockState;
  }
  interface GlobalState {
    /** Read by this package alone. */
    readonly settingsMiniApp?: {
      readonly categoryNotifications: readonly NotificationCategory[];
      readonly languages: readonly LanguageOption[];
    };
  }
}

export const settingsReducer = combineReducers({ notifications, pelko, timeclock, cellularData });
export const settingsMiniAppReducer = combineReducers({ categoryNotifications, languages });
