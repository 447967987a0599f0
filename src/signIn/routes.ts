/*
 * Names two screens and puts off importing each until its loader is called.
 */
import { rootScreen } from '../navigation/rootScreen';

export const errorScreen = rootScreen(
  'Core.ErrorScreen',
  async () => (await import('./ErrorScreen')).ErrorScreen,
);
export const guestTour = rootScreen(
  'OnvessaMiniApp',
  async () => (await import('@velmora/onvessa-mini-app')).default,
);
