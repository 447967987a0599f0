/*
 * Names the screens of the settings stack for type checking and offers a shortcut that opens one
 * of them from elsewhere in the app.
 */
import { navigate } from '@velmora/shared-navigation';

/**
 * `undefined` means that a route takes no parameters; one that needs some must get its own type
 * here.
 */
export type SettingsRoutes = Record<
  | 'SettingsHome'
  | 'Language'
  | 'Notification'
  | 'TimeClock'
  | 'CellularDataSaver'
  | 'Versions'
  | '3rdPartyNotice'
  | 'Tnc',
  undefined
>;

/**
 * Goes through the Settings navigator to the screen nested in it, so it also works when Settings
 * is not open yet.
 */
export const navigateToCellularScreen = () => navigate('Settings', { screen: 'CellularDataSaver' });
