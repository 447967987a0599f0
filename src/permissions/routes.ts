/*
 * Pairs the permission routes with loaders for the workflows to open; all three import one module,
 * so loading the welcome also brings the code of the questions.
 */
import { rootScreen } from '../navigation/rootScreen';

const screens = () => import('./PermissionScreens');

export const welcomeScreen = rootScreen(
  'Core.PermissionsWelcome',
  async () => (await screens()).WelcomeScreen,
);
export const locationScreen = rootScreen(
  'Core.PermissionsLocation',
  async () => (await screens()).LocationScreen,
);
export const notificationsScreen = rootScreen(
  'Core.PermissionsNotifications',
  async () => (await screens()).NotificationsScreen,
);
